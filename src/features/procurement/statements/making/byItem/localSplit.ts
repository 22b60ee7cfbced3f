import { mistyped, type Guard } from '@/ui/fields/figures';
import { amountOf, figure, plain, sumOf, tidy } from '@/ui/format/fallbacks';
import { sharedCurrency } from '../../../common/currency';
import { TAKA } from '../../../common/lookUps';
import type { ItemBid, ItemWiseCSRow, ItemWiseStatement } from '../../records';
import { lacksRate, rateMissing } from '../wire';
import type { Split } from './drafts';

/** What is typed for one bid. */
export type Entry = { quantity: string; rate: string; vat: string };

/** One for each bid of the item, in the bids' order. */
export type Share = Entry & { isEdited: boolean };

/** The first of the lowest rates. Of several currencies none is the lowest. */
function cheapestOf(bids: readonly ItemBid[]) {
  const rateOf = ({ supplierRate }: ItemBid) =>
    plain(supplierRate) ? amountOf(supplierRate) : Infinity;
  const lowest = sharedCurrency(bids) ? Math.min(...bids.map(rateOf)) : Infinity;
  return bids.find((bid) => rateOf(bid) === lowest && lowest !== Infinity);
}

/** The cheapest bid gets all that it has offered, even beyond the RFQ's quantity. */
export function presetShares(bids: readonly ItemBid[]): Share[] {
  const cheapest = cheapestOf(bids);
  return bids.map((bid) => ({
    quantity: figure(bid === cheapest ? bid.quantity : 0),
    rate: plain(bid.supplierRate),
    vat: figure(bid.vatPercentage),
    isEdited: false,
  }));
}

/** The shares of a split that was made before. Who got nothing has its own bid's prices again. */
export const madeShares = (bids: readonly ItemBid[], { rows }: Split): Share[] =>
  presetShares(bids).map((share, at) => {
    const row = rows.find(({ rowId }) => rowId === bids[at]?.rowId);
    if (!row) return { ...share, quantity: '0' };
    const { takenQuantity, rate, vatPercentage } = row;
    return {
      quantity: figure(takenQuantity),
      rate: figure(rate),
      vat: figure(vatPercentage),
      isEdited: true,
    };
  });

const takenOf = (shares: readonly Share[]) => sumOf(shares.map(({ quantity }) => quantity));

const isTaken = (share: Share | undefined) => amountOf(share?.quantity) !== 0;

/** The preset's zeros go with the first entry in their row; a typed one stays. */
function edited(share: Share): Share {
  const blank = (text: string) => (share.isEdited || text !== '0' ? text : '');
  const { quantity, rate, vat } = share;
  return { quantity: blank(quantity), rate: blank(rate), vat: blank(vat), isEdited: true };
}

/** A share after an entry in any of its fields. A refusal empties its quantity and nothing else. */
export function enter(
  shares: readonly Share[],
  at: number,
  typed: Partial<Entry>,
  { rfqquantity }: ItemWiseStatement,
): { share: Share; refusal?: string } {
  const share = { ...edited(shares[at]!), ...typed };
  const refused = (refusal: string) => ({ share: { ...share, quantity: '' }, refusal });
  if (amountOf(share.quantity) < 0) return refused('Quantity can not be negative');
  const taken = takenOf(shares.map((one, place) => (place === at ? share : one)));
  return taken > (rfqquantity ?? Infinity)
    ? refused('Quantity is more than RFQ quantity')
    : { share };
}

/** The same for the field of a quantity. */
export const quantityGuard =
  (shares: readonly Share[], at: number, item: ItemWiseStatement): Guard =>
  (quantity) => {
    const { refusal } = enter(shares, at, { quantity }, item);
    return refusal ? { field: 'emptied', say: refusal, tone: 'warning' } : undefined;
  };

/** The VAT amount is rounded to cents only until its row has had an entry. */
export function figuresOf({ quantity, rate, vat, isEdited }: Share) {
  const base = amountOf(rate) * amountOf(quantity);
  const vatAmount = (base * amountOf(vat)) / 100;
  return {
    amount: base + vatAmount,
    vatAmount: isEdited ? String(tidy(vatAmount)) : figure(vatAmount, 2),
  };
}

/** Until the first entry the amount is the server's for the preset bid, plus its VAT. */
function amountOfAll(bids: readonly ItemBid[], shares: readonly Share[]) {
  if (shares.some(({ isEdited }) => isEdited))
    return sumOf(shares.map((share) => figuresOf(share).amount));
  const preset = shares.findIndex(({ quantity }) => amountOf(quantity) > 0);
  const total = amountOf(bids[preset]?.totalAmount);
  return total === 0 ? 0 : sumOf([total, figuresOf(shares[preset]!).vatAmount]);
}

/** Only who takes something has a row. */
export function localSplit(
  item: ItemWiseStatement,
  bids: readonly ItemBid[],
  shares: readonly Share[],
): Split {
  const rows = bids.flatMap(({ rowId = 0, partnerRfqId }, at) => {
    const share = shares[at];
    if (!share || !isTaken(share) || amountOf(rowId) === 0) return [];
    return {
      rowId,
      partnerRfqId: partnerRfqId ?? 0,
      itemId: item.itemId ?? 0,
      takenQuantity: amountOf(share.quantity),
      rate: amountOf(share.rate),
      vatPercentage: amountOf(share.vat),
      portList: {},
    };
  });
  const takers = bids.filter((_, at) => isTaken(shares[at]));
  const currency = sharedCurrency(takers.length > 0 ? takers : bids);
  return {
    line: item.rowId,
    quantity: takenOf(shares),
    suppliers: takers.length,
    ...(currency && { currency, amount: amountOfAll(bids, shares) }),
    rows,
  };
}

/** What a split comes to, unless that is no one sum. Taka alone go without saying. */
export function totalLine(split: Split | undefined, print: (amount: unknown) => string) {
  if (!split) return 'Total Amount';
  if (!split.currency) return undefined;
  const code = split.currency === TAKA.code ? '' : `${split.currency} `;
  return `Total Amount ${code}${print(split.amount)}`;
}

/**
 * Why a split cannot be added, if there is a reason. Every quantity has to be a number, since "1,500"
 * would drop its supplier, and so have a taker's prices.
 */
export function localFault(bids: readonly ItemBid[], shares: readonly Share[]) {
  const unpriced = bids.find(
    ({ supplierRate }, at) => isTaken(shares[at]) && lacksRate(supplierRate, shares[at]?.rate),
  );
  if (unpriced) return rateMissing(unpriced.businessPartnerName);
  return mistyped(
    shares.flatMap((share) => [share.quantity, ...(isTaken(share) ? [share.rate, share.vat] : [])]),
  );
}

/** In the order of the items, whatever the order in which they were split. */
export const localItemRows = (
  rfqId: number | undefined,
  items: readonly ItemWiseStatement[],
  splits: readonly Split[],
  approvalNotes: string,
): ItemWiseCSRow[] =>
  items
    .flatMap(({ rowId }) => splits.find(({ line }) => line === rowId)?.rows ?? [])
    .map((row) => ({ requestForQuotationId: rfqId ?? 0, ...row, approvalNotes }));
