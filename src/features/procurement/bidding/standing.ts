import { asList } from '@/network/answers';
import type { Restored } from '@/patterns/forms/restored';
import { pickedDay, storedDay } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import { standingPorts, textsIn } from '../common/bids/bodies';
import type { ForeignBidValues, LocalBidValues } from '../common/bids/bodies';
import type { QuotationEntry, QuotationLine } from '../common/bids/records';
import { sharedCurrency } from '../common/currency';
import { TAKA } from '../common/lookUps';
import type { BiddingItemLine } from './records';

// A new bid replaces the one before it as a whole, so its form begins with what stands.

const dayOf = (stored: unknown) => {
  const day = storedDay(stored);
  return day ? pickedDay(day) : undefined;
};

const offersOn = (lines: readonly BiddingItemLine[], bid: QuotationEntry | undefined) => {
  const offers = asList<QuotationLine>(bid?.quotationList);
  return lines.map(({ rowId }) => offers.find((offer) => offer.rowId === rowId));
};

/** Only then is the cost asked for. */
export const paysTransport = (lines: readonly BiddingItemLine[]) =>
  lines[0]?.transportCostProvider === 'Supplier';

/** A local bid is in taka. Only one that a purchaser has entered may stand in another currency. */
export const isInTaka = (bid: QuotationEntry | undefined) =>
  sharedCurrency(asList<QuotationLine>(bid?.quotationList)) === TAKA.code;

/** What was never offered stays untyped, and so does what was offered in another currency. */
export function standingLocal(
  lines: readonly BiddingItemLine[],
  bid: QuotationEntry | undefined,
): Restored<LocalBidValues> {
  const isTaka = isInTaka(bid);
  const amount = (given: unknown) => (isTaka ? orText(given) : '');
  return {
    termsAndCondition: bid?.termsAndConditions,
    transportCost: paysTransport(lines) && isTaka ? plain(bid?.transportCost) : undefined,
    grossDiscount: amount(bid?.grossDiscount),
    lines: offersOn(lines, bid).map(
      (offer) =>
        offer && {
          rate: amount(offer.rate) || undefined,
          vat: orText(offer.vatPercentage) || undefined,
          description: orText(offer.description),
        },
    ),
  };
}

/** By field, each line's by its path. */
export function localFields({ lines = [], ...head }: LocalBidValues) {
  const ofLines = lines.flatMap((line, at) => [
    [`lines.${at}.rate`, line?.rate],
    [`lines.${at}.vat`, line?.vat],
    [`lines.${at}.description`, line?.description],
  ]);
  return { ...head, ...(Object.fromEntries(ofLines) as object) };
}

export const standingDates = ({
  edtDate,
  laycanOrEtaDate,
}: QuotationEntry): Restored<ForeignBidValues> => ({
  edtDate: dayOf(edtDate),
  etaDate: dayOf(laycanOrEtaDate),
  // These follow as their lists come.
  modeOfShipment: undefined,
  incoterm: undefined,
  currency: undefined,
  lines: undefined,
});

export const standingForeign = (
  lines: readonly BiddingItemLine[],
  bid: QuotationEntry | undefined,
): ForeignBidValues['lines'] => offersOn(lines, bid).map((offer) => offer && standingPorts(offer));

/** A line on which something was typed stays as it is. The others are those of the bid that stands now. */
export const foreignNews = (
  typed: ForeignBidValues['lines'] = [],
  before: ForeignBidValues['lines'] = [],
  now: ForeignBidValues['lines'] = [],
) => now.map((line, at) => (textsIn([typed[at]]) === textsIn([before[at]]) ? line : typed[at]));

/** The lines after a change of currency. Each rate belongs to the one in which it was typed or bid. */
export const underCurrency = (
  lines: ForeignBidValues['lines'] = [],
  before: string,
  now: string,
): ForeignBidValues['lines'] =>
  lines.map(
    (line) =>
      line && {
        ...line,
        ports: line.ports?.map((row) => {
          const rates = { ...row?.rates, [before]: row?.rate };
          return { ...row, rates, rate: rates[now] ?? '' };
        }),
      },
  );
