import { mistyped } from '@/ui/fields/figures';
import { amountOf, plain, sumOf } from '@/ui/format/fallbacks';
import { portsOf } from '../../lists';
import type { ItemBid, ItemWiseCSRow, ItemWiseStatement } from '../../records';
import { notesOf, savedPort } from '../wire';
import type { Split } from './drafts';

/** One for each bid of the item, in the bids' order. */
export type PortShare = {
  quantity: string;
  /** The position of the chosen port. */
  port: number;
  /** One for each port. Only the chosen port's is saved. */
  freights: string[];
};

/** The chosen port gets its quoted freight charge; the others get none. */
export const throughPort = (bid: ItemBid, port: number) => ({
  port,
  freights: portsOf(bid).map(({ freightCharge }, at) => (at === port ? plain(freightCharge) : '')),
});

/** Every bidder begins with the whole quantity, through its first port. */
export const presetPortShares = (item: ItemWiseStatement, bids: readonly ItemBid[]): PortShare[] =>
  bids.map((bid) => ({ quantity: plain(item.rfqquantity), ...throughPort(bid, 0) }));

/** The shares of a split that was made before. */
export const madePortShares = (bids: readonly ItemBid[], { rows }: Split): PortShare[] =>
  bids.map((bid) => {
    const { takenQuantity = 0, portList = {} } =
      rows.find(({ rowId }) => rowId === bid.rowId) ?? {};
    const at = portsOf(bid).findIndex(
      ({ portId }) => 'portId' in portList && portId === portList.portId,
    );
    const port = Math.max(0, at);
    const { freights } = throughPort(bid, port);
    if ('freightCharge' in portList) freights[port] = plain(portList.freightCharge);
    return { quantity: plain(takenQuantity), port, freights };
  });

/** Every bidder has a row, also who takes nothing. */
export function foreignSplit(
  item: ItemWiseStatement,
  bids: readonly ItemBid[],
  shares: readonly PortShare[],
): Split {
  const rows = bids.map((bid, at): Split['rows'][number] => {
    const { quantity, port = 0, freights = [] } = shares[at] ?? {};
    const chosen = portsOf(bid)[port];
    return {
      partnerRfqId: bid.partnerRfqId ?? 0,
      rowId: bid.rowId ?? 0,
      itemId: item.itemId ?? 0,
      takenQuantity: amountOf(quantity),
      portList: chosen
        ? { ...savedPort(chosen, amountOf(freights[port])), isPortSelected: true }
        : {},
    };
  });
  const taken = rows.map(({ takenQuantity }) => takenQuantity).filter((quantity) => quantity > 0);
  return { line: item.rowId, quantity: sumOf(taken), suppliers: taken.length, rows };
}

/** Why a split cannot be added, if there is a reason. What has been `made` before can be given to nobody again. */
export function faultOf(
  item: ItemWiseStatement,
  split: Split,
  shares: readonly PortShare[],
  made?: Split,
) {
  const odd = mistyped(
    shares.flatMap(({ quantity, port, freights }) => [quantity, freights[port]]),
  );
  if (odd) return odd;
  const isTakenBack = made && split.rows.length > 0; // without the bids nobody has decided that
  if (split.suppliers === 0 && !isTakenBack) return 'Please select quantity!';
  return split.quantity > (item.rfqquantity ?? Infinity)
    ? 'Taken quantity can not be grater than RFQ quantity!'
    : undefined;
}

/** In the order in which the items were split. */
export const foreignItemRows = (
  rfqId: number | undefined,
  splits: readonly Split[],
  notes: string | undefined,
): ItemWiseCSRow[] =>
  splits
    .flatMap(({ rows }) => rows)
    .map((row) => ({ requestForQuotationId: rfqId ?? 0, ...row, ...notesOf(notes) }));
