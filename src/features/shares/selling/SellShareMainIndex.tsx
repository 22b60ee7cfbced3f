/*
 * Shows the user's share totals and those adverts that have the chosen status. The choice in the
 * form drives the query, and each answer is marked with the status it was asked for, so adverts
 * are drawn only under their own status. A pending advert with requests leads on to its bidders,
 * and the add button to the holdings that can be advertised.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList, isRecord, trimmed } from '@/network/answers';
import { Fields } from '@/patterns/forms/Fields';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useRecord } from '@/patterns/loading/useLoad';
import { usePull } from '@/patterns/loading/usePull';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Facts } from '@/ui/Facts';
import { figureIn, orText, plain } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { COLORS } from '@/ui/theme';
import { getAllSellingShares } from '../operations';
import type { SellingShareSummary, ShareAdvert } from '../records';
import { Status } from '../Status';

/**
 * The label is what the query sends and what an advert's status is compared with, so rewording it
 * changes more than the display.
 */
const PENDING = { value: 2, label: 'Pending' };
const SOLD = { value: 3, label: 'Sold' };

/** The user's own adverts. */
export function SellShareMainIndex() {
  const { intEmployeeId } = useUser();
  const form = useForm({ defaultValues: { status: PENDING } });
  const { label } = useWatch({ control: form.control, name: 'status' });
  // Setting the field changes the label and with it the query, so no reload is needed here.
  useShownWhole(() => form.setValue('status', PENDING));

  // The totals stay on show while the other status is asked for; its adverts do not.
  const { record, reload, ...load } = useRecord<SellingShareSummary & { asked?: string }>(
    async () => {
      // The label is the one of the render that asked, even if the user has chosen another by the
      // time the answer comes.
      const answer = await getAllSellingShares(intEmployeeId, label);
      // What is not a record cannot carry the mark and is passed on as it came.
      return isRecord(answer) ? { ...answer, asked: label } : answer;
    },
    { refresh: [label], bad: 'keep' },
  );
  const figure = figureIn(record);
  // After a change from Pending to Sold the record still says "Pending", so the rows are empty
  // until the answer for Sold is in.
  const rows = record?.asked === label ? asList<ShareAdvert>(record.allSellingShares) : [];

  return (
    <RecordList
      title="Selling Portal"
      list={{ ...load, rows }}
      empty={{ from: 'never' }}
      pull={usePull(reload)}
      add={['SellShareDetails']}
      head={
        <View style={styles.head}>
          <Facts
            values="beside"
            facts={[
              { label: 'Total Share Qty', value: figure(record?.totalShareQty) },
              { label: 'Total Pending', value: figure(record?.totalPendingToSellQty) },
              { label: 'Total Sold Qty', value: figure(record?.totalSoldQty) },
            ]}
          />
          <Fields
            form={form}
            fields={[
              {
                name: 'status',
                as: 'choice',
                label: 'Status',
                options: [PENDING, SOLD],
                // Choosing the same status again leaves the label as it was, so the refresh would
                // not notice and the reload is called directly.
                onAgain: () => void reload(),
              },
            ]}
          />
        </View>
      }
      card={(advert) => <OwnAdvert advert={advert} />}
    />
  );
}

function OwnAdvert({ advert }: { advert: ShareAdvert }) {
  const open = useOpen();
  const status = trimmed(advert.status);
  // A missing count becomes NaN, which is not above 0, so such an advert cannot be pressed. A sold
  // one cannot either, however many requests it had.
  const hasBidders = status === PENDING.label && Number(advert.requestCount) > 0;
  return (
    <PairsCard
      onPress={hasBidders ? () => open(['SellShareFromDetails', { item: advert }]) : undefined}
      lines={[
        [orText(advert.businessUnitName), `Qty: ${plain(advert.shareQty)}`],
        [`Number of Request: ${plain(advert.requestCount)}`, `Rate: ${plain(advert.shareRate)}`],
        [
          '',
          <Status
            key="status"
            text={status}
            colour={status === SOLD.label ? COLORS.primary : COLORS.warning}
          />,
        ],
      ]}
    />
  );
}

const styles = StyleSheet.create({ head: { gap: 12, paddingBottom: 8 } });
