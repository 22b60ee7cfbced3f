/*
 * Lists share adverts by company, seller and status, and lets the user ask to buy one. The form
 * holds the filter, and the list reads it at the moment it asks. Changing the status asks at once,
 * whereas company and seller wait for "View" or the next question. Pressing an open advert runs
 * `buy`, which confirms, sends the request, reloads the list and resets the form.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { COLORS } from '@/ui/theme';
import {
  getCompaniesOfShare,
  getSellersOfShare,
  getSharesToBuy,
  requestToBuyThisShare,
  type AdvertFilter,
} from '../operations';
import type { ShareAdvert } from '../records';
import { Status } from '../Status';

/**
 * The label does the work: it is sent as the filter and compared with an advert's status.
 * Rewording one for display would break both.
 */
const NEW = { value: 1, label: 'New' };
const REQUESTED = { value: 2, label: 'Requested' };
const STATUSES = [NEW, REQUESTED, { value: 3, label: 'Gained' }, { value: 4, label: 'Lost' }];

const search = { from: 3, short: 'keep' } as const;

/** The adverts of others, as they stand for the user. A request only tells the seller. */
export function BuyShareMainIndex() {
  const { intEmployeeId } = useUser();
  const form = useForm<AdvertFilter>({
    defaultValues: { buUnit: null, seller: null, status: NEW },
  });
  // Watching the status renders the screen anew when it changes, and the list sees the new value
  // in `again`. Values read with `getValues` cause no render.
  const status = useWatch({ control: form.control, name: 'status' });

  const companies = useOptions((text) => getCompaniesOfShare(text), { search });
  const sellers = useOptions((text) => getSellersOfShare(text), { search });
  // A status asks by itself; company and seller count from the next question on.
  const adverts = useList(() => getSharesToBuy(intEmployeeId, form.getValues()), {
    again: [status.value],
  });
  // Clears company and seller, which could hide the new request. The reset has to come first, as
  // it also puts the status back to New.
  useShownWhole((tab) => {
    if (tab !== REQUESTED.label) return;
    form.reset();
    form.setValue('status', REQUESTED);
  });
  // Serves the button and a status that is picked again. In the latter case `again` has the same
  // value as before and would not ask.
  const view = () => void adverts.reload();

  // Takes the pressed advert as its argument, and the question to the user names that advert's
  // company, quantity and rate.
  const buy = useAction({
    changes: (advert) => [advert],
    call: (advert: ShareAdvert) => requestToBuyThisShare(intEmployeeId, advert),
    ask: (advert) => ({
      text: `I want to buy this share ${orText(advert.businessUnitName)}. Qty:${orText(advert.shareQty)} Rate:${orText(advert.shareRate)}`,
    }),
    about: ({ advertiseId }) => String(advertiseId),
    says: {
      done: serverTextOr('Confirm Successfully!'),
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    // The same label that the `useShownWhole` callback above checks for, so the two have to stay
    // equal.
    tab: () => REQUESTED.label,
    reload: adverts.reload,
    // Company and seller become empty and the status New again.
    after: () => form.reset(),
  });

  return (
    <RecordList
      title="Buying Portal"
      list={adverts}
      empty={{ from: 'never' }}
      head={
        <View style={styles.filter}>
          <Fields
            form={form}
            fields={[
              [
                { name: 'buUnit', as: 'choice', label: 'BU Unit', from: companies },
                { name: 'seller', as: 'choice', label: 'Seller', from: sellers },
              ],
            ]}
          />
          <View style={styles.lastLine}>
            <View style={styles.status}>
              <Fields
                form={form}
                fields={[
                  {
                    name: 'status',
                    as: 'choice',
                    label: 'Status',
                    required: true,
                    options: STATUSES,
                    onAgain: view,
                  },
                ]}
              />
            </View>
            <CustomButtonNew
              btnText="View"
              onBtnPress={() => void form.handleSubmit(view)()}
              btnstyle={styles.status}
            />
          </View>
        </View>
      }
      card={(advert) => <Advert advert={advert} userId={intEmployeeId} onBuy={buy.run} />}
    >
      {buy.dialog}
    </RecordList>
  );
}

/**
 * `onBuy` gets the advert itself, so one action serves each card of the list.
 */
type Props = {
  advert: ShareAdvert;
  userId: number | null | undefined;
  onBuy: (advert: ShareAdvert) => void;
};

/**
 * A card can be pressed only while its advert is New and the seller is somebody else. One that is
 * Requested, Gained or Lost is there to read, and so is the user's own.
 */
function Advert({ advert, userId, onBuy }: Props) {
  const status = trimmed(advert.status);
  const isOpen = status === NEW.label && advert.sellerEmployeeId !== userId;
  return (
    <PairsCard
      onPress={isOpen ? () => onBuy(advert) : undefined}
      lines={[
        [orText(advert.businessUnitName), `Qty ${plain(advert.shareQty)}`],
        [`Seller: ${orText(advert.sellerEmployeeName)}`, `Rate ${plain(advert.shareRate)}`],
        [
          `Designation: ${orText(advert.sellerEmployeeDesignation)}`,
          <Status
            key="status"
            text={status}
            colour={status === 'Gained' ? COLORS.primary : COLORS.textNewColor}
          />,
        ],
      ]}
    />
  );
}

/**
 * `status` is used for both the field and the button, which gives them equal halves of the line.
 */
const styles = StyleSheet.create({
  filter: { gap: 16, paddingTop: 10, paddingBottom: 8 },
  lastLine: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  status: { flex: 1 },
});
