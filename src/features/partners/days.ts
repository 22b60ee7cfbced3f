import { dateFormater, MONTHS, pickedDay, type DateInput } from '@/ui/format/dates';

/** "15 Jan 2000", as ID cards print it. The phone's engine cannot be relied on to read that. */
function printedDay(text: string) {
  const [, day, name, year] = /^(\d\d?)[ -]([a-z]{3})[a-z]*,?[ -](\d{4})$/i.exec(text) ?? [];
  const month = MONTHS.findIndex((one) => one.slice(0, 3).toLowerCase() === name?.toLowerCase());
  if (month < 0) return undefined;
  return [year, month + 1, day].map((part) => String(part).padStart(2, '0')).join('-');
}

/**
 * The calendar day that a value names, as a date field holds it; null when it names none. Read as a
 * local moment and sent in UTC, a birthday would be the day before.
 */
export function calendarDay(value: DateInput) {
  const text = typeof value === 'string' ? value.trim() : '';
  const day = /^\d{4}-\d\d-\d\d/.exec(text)?.[0] ?? printedDay(text) ?? dateFormater(value);
  const date = pickedDay(day);
  // A 30th of February is no day, though it can be read as one in March.
  return day && dateFormater(date) === day ? date : null;
}

export const wireDay = (value: DateInput) => calendarDay(value)?.toISOString() ?? null;
