import { bidsOf } from '../../lists';
import type { PlaceBid, PlaceHolder, SupplierWiseCSItem } from '../../records';

export type PlaceNo = 1 | 2;

/** Who holds the first place and who the second. Either may be free. */
export type Holders = readonly [PlaceHolder | undefined, PlaceHolder | undefined];

export const holdersOf = (held: readonly PlaceHolder[]): Holders => [
  held.find(({ placeNoForCs }) => placeNoForCs === 1),
  held.find(({ placeNoForCs }) => placeNoForCs === 2),
];

/** What a press on a supplier does in the picker of a place. A place is freed before it is given anew. */
export function effectOfPress(holders: Holders, place: PlaceNo, partner: number | undefined) {
  const [own, other] = place === 1 ? holders : [holders[1], holders[0]];
  if (other && other.businessPartnerId === partner) return 'cannot be pressed';
  if (!own) return 'takes the place';
  return own.businessPartnerId === partner ? 'frees the place' : 'nothing';
}

/** An item of the RFQ, with the bids of its places. */
export type Line = {
  /** Of its fields in the form. It lasts from one load to the next, whatever their order. */
  key: string;
  item: SupplierWiseCSItem;
  /** The first place's first. Where a place has no bid, the record is empty. */
  bids: PlaceBid[];
};

/** Asked for the second place alone, a server may answer its bid at the first position. */
function byPlace(bids: PlaceBid[], [first, second]: Holders) {
  const isBid = (at: number) => Boolean(bids[at]?.rowId);
  return !first && second && isBid(0) && !isBid(1) ? [{}, bids[0]!] : bids;
}

export function linesOf(items: readonly SupplierWiseCSItem[], holders: Holders): Line[] {
  const seen = new Map<unknown, number>();
  return items.map((item) => {
    // Two lines may ask for the same item.
    const nth = seen.get(item.itemId) ?? 0;
    seen.set(item.itemId, nth + 1);
    // The last mark keeps one key from being the start of another, by which the form would watch both.
    return { key: `item${item.itemId}_${nth}_`, item, bids: byPlace(bidsOf(item), holders) };
  });
}
