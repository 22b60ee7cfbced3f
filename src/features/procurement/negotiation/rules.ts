import type { Id } from '@/network/answers';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { standingPorts, typedPortsOf, typedNumber } from '../common/bids/bodies';
import type { ForeignBidValues, LocalLineValues } from '../common/bids/bodies';
import type { QuotationLine } from '../common/bids/records';
import { DOLLAR } from '../common/lookUps';
import type { NegotiationLine, SupplierBidSummary } from './operations';

/** Letter for letter. Only the chip's colour forgives another case. */
export const hasApplied = (supplier: SupplierBidSummary) => supplier.status === 'Applied';

/** A rank says nothing while there is nobody to compare with. */
export const showsRanks = (shown: readonly SupplierBidSummary[]) =>
  shown.filter(({ rank }) => Boolean(rank)).length > 1;

/** What is typed for a line stands at that line's position. */
export type RateValues = { lines?: (Omit<LocalLineValues, 'vat'> | undefined)[] };

type Entry = {
  lines: readonly QuotationLine[];
  typed: RateValues;
  isApplied: boolean;
  actionBy: Id;
};

/** Every line goes along, with a rate or without. */
export const negotiationLines = ({ lines, typed, isApplied, actionBy }: Entry) =>
  lines.map((line, at): NegotiationLine => {
    const { rate = '', description } = typed.lines?.[at] ?? {};
    // An emptied field counts as untouched: a 0 would replace the supplier's real rate.
    const supplierRate = rate.trim() === '' ? null : typedNumber(rate);
    return {
      rowId: line.rowId ?? 0,
      itemId: line.itemId ?? 0,
      supplierRate,
      negotiationRate: isApplied ? supplierRate : amountOf(line.negotiationRate),
      description: description || orText(line.description),
      actionBy,
      actionType: 'Supplier Rate As Admin',
    };
  });

export const hasRate = (lines: readonly NegotiationLine[]) =>
  lines.some(({ supplierRate }) => (supplierRate ?? 0) > 0);

const isTouched = (typed: ForeignBidValues, at: number) =>
  typedPortsOf(typed, at).some(({ port, rate }) => Boolean(port) || Boolean(rate));

/** A line on which no port and no rate was typed keeps those of the last bid, which the new one replaces. */
export const withLastPorts = (lines: readonly QuotationLine[], typed: ForeignBidValues) => ({
  ...typed,
  lines: lines.map((line, at) => {
    const own = typed.lines?.[at];
    if (isTouched(typed, at)) return own;
    const last = standingPorts(line);
    return { ports: last.ports, description: own?.description || last.description };
  }),
});

/** The new bid is in dollars, so that rates in another currency cannot be kept: they are asked for. */
export function lostRate(lines: readonly QuotationLine[], typed: ForeignBidValues) {
  const lost = lines.find(
    (line, at) =>
      orText(line.currencyCode, DOLLAR.code) !== DOLLAR.code &&
      standingPorts(line).ports.length > 0 &&
      !isTouched(typed, at),
  );
  return (
    lost && `Please add Rate for ${orText(lost.itemName)}, as its last is in ${lost.currencyCode}`
  );
}

export const hasPortRates = (lines: readonly QuotationLine[], typed: ForeignBidValues) =>
  lines.some((_, at) => typedPortsOf(typed, at).some(({ rate }) => amountOf(rate) > 0));
