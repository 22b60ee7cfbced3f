import type { Restored } from '@/patterns/forms/restored';
import type { DropDownOption } from '@/ui/fields/options';
import {
  _firstDateOfMonth,
  _lastDateOfMonth,
  _todayDateTime,
  dateFormater,
  MONTHS,
  type DateInput,
} from '@/ui/format/dates';

// "This year" and "this month" are six hours ahead: from 18:00 on its last day, a month is over.

/** It carries its own year: the list may have been made last year. */
type MonthOption = DropDownOption<{ value: number; year: number }>;

export type Period = {
  appliedFor?: MonthOption;
  startDate: DateInput;
  endDate: DateInput;
  /** The bounds of the start date; the end date lies between it and the latest. */
  earliest: DateInput;
  latest: DateInput;
};

/** This year's months, then the second half of last year. */
export function monthOptions(): MonthOption[] {
  const year = _todayDateTime().getFullYear();
  const monthsOf = (of: number) =>
    MONTHS.map((name, at) => ({ value: at + 1, label: `${name} ${of}`, year: of }));
  return [...monthsOf(year), ...monthsOf(year - 1).slice(6)];
}

export function wholeMonth(appliedFor: MonthOption): Period {
  const last = dateFormater(+new Date(appliedFor.year, appliedFor.value, 0));
  const first = _firstDateOfMonth(last);
  return { appliedFor, startDate: first, endDate: last, earliest: first, latest: last };
}

export const thisMonth = () => wholeMonth(monthOptions()[_todayDateTime().getMonth()]!);

/** A draft's period, which can be stretched to the end of this month. */
export function storedPeriod(from: DateInput, to: DateInput): Restored<Period> {
  const [startDate, endDate] = [dateFormater(from), dateFormater(to)];
  const { latest } = thisMonth();
  if (!startDate) return { appliedFor: undefined, startDate, endDate, earliest: undefined, latest };

  const start = new Date(`${startDate}T00:00:00`);
  const [year, value] = [start.getFullYear(), start.getMonth() + 1];
  const label = `${start.toLocaleString(undefined, { month: 'long' })} ${year}`;
  return {
    appliedFor: { value, label, year },
    startDate,
    endDate,
    earliest: _firstDateOfMonth(startDate),
    // The draft of a month to come would else have no day to offer.
    latest: startDate > dateFormater(latest) ? _lastDateOfMonth(startDate) : latest,
  };
}
