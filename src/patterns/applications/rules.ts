import { trimmed } from '@/network/answers';
import { isFigure } from '@/ui/fields/figures';
import { _todayDateTime, dateFormater, type DateInput } from '@/ui/format/dates';
import { dateOr } from '@/ui/format/fallbacks';

// What several kinds of application have in common.

export const isPending = (status: unknown) => trimmed(status).toLowerCase() === 'pending';

export type Year = { year: number; first: string; last: string };

/** The year that lists ask for. Six hours ahead on purpose: it turns at 18:00 on 31 December. */
export function thisYear(): Year {
  const year = _todayDateTime().getFullYear();
  return { year, first: `${year}-01-01`, last: `${year}-12-31` };
}

/** For what goes on over New Year. */
export function sinceLastYear(): Year {
  const now = thisYear();
  return { ...now, first: `${now.year - 1}-01-01` };
}

export const dateRange = (from: DateInput, to: DateInput) =>
  [dateOr(from), dateOr(to)].filter(Boolean).join(' - ');

/** Compares days: a picked date and a stored one of the same day are different moments. */
export const refuseBackwards = (from: DateInput, to: DateInput) =>
  dateFormater(to) < dateFormater(from) ? 'Invalid date duration' : undefined;

/** NaN for anything but a plain number. `Number` would also take " ", "1e3" and "0x10". */
export const typedNumber = (text: string) => (isFigure(text) ? Number(text) : NaN);

export const NOT_AN_AMOUNT = 'Amount should be positive number.';

export const refuseAmounts = (...typed: string[]) =>
  typed.every((text) => typedNumber(text) >= 0) ? undefined : NOT_AN_AMOUNT;
