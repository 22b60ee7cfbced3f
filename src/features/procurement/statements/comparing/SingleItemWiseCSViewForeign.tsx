/*
 * Lists the bids for one foreign item under a summary of it, each with its ports to choose from
 * and fields for quantity and freight. The typed values live in a form and the chosen ports in a
 * separate state, because the two are keyed differently and don't last equally long.
 */
import { useForm } from 'react-hook-form';
import { useUntilReload } from '@/patterns/loading/useUntilReload';
import type { ScreenProps } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import type { PortRate } from '../../common/bids/records';
import { portsOf } from '../lists';
import { ItemSummary, TakenLine } from '../parts/ItemSummary';
import { PortChoiceCard } from '../parts/PortChoiceCard';
import type { ItemBid, SplitItem } from '../records';
import { BidList } from './BidList';
import { useItemBids, type OfItem } from './useItemBids';

/** A foreign item as it is laid out for its split. No screen opens it, and nothing typed is sent. */
export function SingleItemWiseCSViewForeign({ route }: ScreenProps<OfItem<SplitItem>>) {
  const item = route.params.itemLanding;
  const bids = useItemBids(route.params);
  // By the bids' own ids: what is typed outlasts a reload, which may bring another order.
  const { control } = useForm<Record<string, string>>();
  // From a bid's position in the list to the position of its chosen port. Positions mean nothing
  // once the rows are read anew, so the choice starts afresh then.
  const [chosen, setChosen] = useUntilReload<Record<number, number>>(bids.rows, {});

  // With ports 7 and 9, choosing 9 stores 1. A bid without a choice shows its port 0.
  function portHandler(row: number, bid: ItemBid, { portId }: PortRate) {
    const first = portsOf(bid).findIndex((port) => port.portId === portId);
    setChosen({ ...chosen, [row]: first });
  }

  return (
    <BidList
      title="Details Foreign"
      list={bids}
      head={
        <ItemSummary
          item={item}
          words={{ quantity: 'RFQ QTY', noDescription: 'N/A', noBidders: '0' }}
          hasArrow
        >
          <TakenLine
            quantity={`${orText(item?.totalTakenQuantity, '0')} Quantity`}
            suppliers={orText(item?.totalTakenSupplier, '0')}
          />
        </ItemSummary>
      }
      card={(bid, row) => {
        // A bid with `rowId` 31 has the field `taken-31`; one without an id falls back to its
        // position, as in `taken-at2`.
        const key = orText(bid.rowId, `at${row}`);
        return (
          <PortChoiceCard
            key={key}
            bid={bid}
            unit={item?.uoMname}
            control={control}
            quantityField={`taken-${key}`}
            freightField={(at, port) => `freight-${key}-${orText(port.portId, `at${at}`)}`}
            chosen={chosen[row] ?? 0}
            onChoose={(_, port) => portHandler(row, bid, port)}
            noRemarks="N/A"
          />
        );
      }}
    />
  );
}
