import { asList } from '@/network/answers';
import type { Restored } from '@/patterns/forms/restored';
import { pickedDay, storedDay } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import { standingPorts, textsIn } from '../common/bids/bodies';
import type { ForeignBidValues, LocalBidValues } from '../common/bids/bodies';
import type { QuotationEntry, QuotationLine } from '../common/bids/records';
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

/** What was never offered stays untyped. */
export const standingLocal = (
  lines: readonly BiddingItemLine[],
  bid: QuotationEntry | undefined,
): Restored<LocalBidValues> => ({
  termsAndCondition: bid?.termsAndConditions,
  transportCost: paysTransport(lines) ? plain(bid?.transportCost) : undefined,
  grossDiscount: orText(bid?.grossDiscount),
  lines: offersOn(lines, bid).map(
    (offer) =>
      offer && {
        rate: orText(offer.rate) || undefined,
        vat: orText(offer.vatPercentage) || undefined,
        description: orText(offer.description),
      },
  ),
});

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
