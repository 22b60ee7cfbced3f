/*
 * Loads one record with the user's three share totals and the holdings behind them. The totals go
 * into the head and the holdings become cards. A card's button opens CreateSellingAdvertise with
 * that card's holding.
 */
import { asList } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useRecord } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Facts } from '@/ui/Facts';
import { figureIn, orText, plain } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import { getAvailableSharesToSell } from '../operations';
import type { ShareHolding } from '../records';

/** What can be advertised. */
export function SellShareDetails() {
  const { intEmployeeId } = useUser();
  const open = useOpen();
  // The record is taken apart from the load state because RecordList wants rows, and these sit in
  // one field of the record.
  const { record, ...load } = useRecord(() => getAvailableSharesToSell(intEmployeeId), {
    bad: 'keep',
  });
  // Bound to the record of this render, so it has to be made again whenever the record changes.
  const figure = figureIn(record);

  // The totals are read with "?." because the list is drawn before there is a record. The button
  // hands on the whole holding, so the next screen's rate and limit are those of this load, not
  // freshly asked for.
  return (
    <RecordList
      title="Sell Share Details"
      list={{ ...load, rows: asList<ShareHolding>(record?.allAvailableToSell) }}
      empty={{ from: 'never' }}
      head={
        <Facts
          values="beside"
          facts={[
            { label: 'Total Balance Qty', value: figure(record?.totalShareQty) },
            { label: 'Total Advertise Qty', value: figure(record?.totalAdvertiseQty) },
            {
              label: 'Total Available For Advertise',
              value: figure(record?.totalAvailableForAdQty),
            },
          ]}
        />
      }
      card={(holding) => (
        <PairsCard
          lines={[
            [orText(holding.businessUnitName), `Rate: ${plain(holding.shareRate)}`],
            [
              `Live Advertise Qty: ${plain(holding.advertiseShareQty)}`,
              `Balance: ${plain(holding.shareValue)}`,
            ],
            [
              `Available For Advertise: ${plain(holding.availableShareQty)}`,
              <CustomButtonNew
                key="advertise"
                btnText="Advertise"
                icon="campaign"
                onBtnPress={() => open(['CreateSellingAdvertise', { data: holding }])}
              />,
            ],
          ]}
        />
      )}
    />
  );
}
