import { isFigure, mistyped } from '@/ui/fields/figures';
import { cut } from '@/ui/format/cut';
import { amountOf, orNA } from '@/ui/format/fallbacks';
import { portsOf } from '../../lists';
import type { PlaceHolder, SupplierWiseCSEntry } from '../../records';
import { aboutItems, lacksRate, notesOf, rateMissing, savedPort } from '../wire';
import { offerKey, type GridValues } from './grid';
import type { Holders, Line } from './places';

/** What a supplier-wise screen shows. */
export type Shown = {
  rfqId: number | undefined;
  holders: Holders;
  lines: readonly Line[];
  values: GridValues;
};

type Row = SupplierWiseCSEntry['csQuantityList'][number];
type More = (line: Line, holder: PlaceHolder) => Omit<Row, 'rowId' | 'csQuantity'>;

const entriesOf = ({ rfqId, holders, lines, values }: Shown, more: More) =>
  holders.flatMap((holder, at): SupplierWiseCSEntry[] => {
    if (!holder) return [];
    const entry = {
      requestForQuotationId: rfqId ?? 0,
      partnerRfqId: holder.partnerRfqId ?? 0,
      placeNoForCs: at + 1,
      ...notesOf(values.approvalNotes),
      csQuantityList: lines.map((line) => ({
        rowId: line.bids[at]?.rowId ?? 0,
        csQuantity: amountOf(values.lines?.[line.key]?.quantity),
        ...more(line, holder),
      })),
    };
    return [entry];
  });

export const localEntries = (shown: Shown) =>
  entriesOf(shown, ({ key }, holder) => {
    const { rate, vat } = shown.values.lines?.[key]?.offers?.[offerKey(holder)] ?? {};
    return { rate: amountOf(rate), portList: [], vatPercentage: amountOf(vat) };
  });

/** Each place carries the ports of both, and no freight: the screen has no field for it. */
export const foreignEntries = (shown: Shown) =>
  entriesOf(shown, ({ bids }) => ({
    portList: bids.flatMap(portsOf).map((one) => savedPort(one, 0)),
  }));

type HasRate = (line: Line, holder: PlaceHolder, at: number) => boolean;

/**
 * What to know before a statement goes: for which items a place's supplier has no rate, since whoever wins,
 * nobody else will sell them; and of which more is taken than the RFQ asks for.
 */
function doubtsIn({ holders, lines, values }: Shown, hasRate: HasRate) {
  const about = (what: string, isMeant: (line: Line) => boolean) =>
    aboutItems(
      what,
      lines.filter(isMeant).map(({ item }) => item),
      lines.length,
    );

  const unpriced = holders.map((holder, at) => {
    if (!holder) return '';
    const name = cut(orNA(holder.businessPartnerName), 28);
    return about(`${name} has no rate for`, (line) => !hasRate(line, holder, at));
  });
  const above = about('More than RFQ quantity for', ({ key, item }) => {
    const taken = amountOf(values.lines?.[key]?.quantity);
    return taken > (item.quantity ?? Infinity);
  });
  return [...unpriced, above].filter(Boolean).join('\n\n');
}

/** A rate may have been typed for what was not quoted. */
export const localDoubts = (shown: Shown) =>
  doubtsIn(shown, ({ key }, holder) => {
    const typed = shown.values.lines?.[key]?.offers?.[offerKey(holder)]?.rate;
    return amountOf(typed) !== 0;
  });

export const foreignDoubts = (shown: Shown) =>
  doubtsIn(shown, ({ bids }, _, at) => portsOf(bids[at]).length > 0);

const NO_ITEMS = { say: 'The items have not loaded. Nothing was saved.' };

const typedOf = ({ lines, values }: Shown) => lines.map(({ key }) => values.lines?.[key] ?? {});

/** Why a statement cannot go, and the position of the line that lacks something. */
type Fault = { say: string; row?: number };

export function localFault(shown: Shown): Fault | undefined {
  const typed = typedOf(shown);
  if (typed.length === 0) return NO_ITEMS;
  const odd = oddIn(typed.map(({ quantity }) => [quantity]));
  if (odd) return odd;
  const empty = typed.findIndex(({ quantity }) => amountOf(quantity) === 0);
  if (empty >= 0) return { say: 'Please Provide CS Quantity for all items', row: empty };

  const offers = shown.lines.map(({ bids }, row) =>
    shown.holders.flatMap((holder, at) =>
      holder ? { ...typed[row]?.offers?.[offerKey(holder)], quoted: bids[at]?.supplierRate } : [],
    ),
  );
  const unpriced = offers.findIndex((row) => row.some((one) => lacksRate(one.quoted, one.rate)));
  if (unpriced >= 0)
    return { say: rateMissing(shown.lines[unpriced]?.item.itemName), row: unpriced };

  return oddIn(offers.map((row) => row.flatMap(({ rate, vat }) => [rate, vat])));
}

/** The first entry that is no number, row by row. */
function oddIn(entries: (string | undefined)[][]): Fault | undefined {
  const said = entries.map(mistyped);
  const row = said.findIndex(Boolean);
  return row < 0 ? undefined : { say: said[row]!, row };
}

/** The same for a foreign one, in which a typed 0 counts as filled. */
export function foreignFault(shown: Shown): Fault | undefined {
  const typed = typedOf(shown);
  if (typed.length === 0) return NO_ITEMS;
  const odd = oddIn(typed.map(({ quantity }) => [quantity]));
  if (odd) return odd;
  const empty = typed.findIndex(({ quantity }) => !isFigure(quantity));
  return empty < 0 ? undefined : { say: 'Please enter CS Quantity ', row: empty };
}
