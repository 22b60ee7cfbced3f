import { clock } from '@/platform/clock';
import { dateFormater, timeFormater, type DateInput } from '@/ui/format/dates';
import { amountOf, orText, timeOr } from '@/ui/format/fallbacks';

const MINUTE = 60_000;

/**
 * A time of day as "14:05:00", out of any form in which the desks' servers write one: "14:05",
 * "2:05 PM", "2026-03-05T14:05:00.393Z". It is the organisation's wall clock, also behind a "Z".
 */
function clockTime(time: unknown) {
  const text = orText(time).trim();
  const [, digits = '', seconds = ':00', half] =
    /(?:^|[T ])(\d{1,2}:\d\d)(:\d\d)?(?:\.\d+)?(?: ?([AP]M))?Z?$/i.exec(text) ?? [];
  if (half) return timeFormater(`${digits} ${half.toUpperCase()}`);
  return digits && digits.padStart(5, '0') + seconds;
}

/** "2:05 PM", or `alt` for no time. */
export const timeShown = (time: unknown, alt?: string) => timeOr(clockTime(time), alt);

/** A time with its own date, or else on `day`. */
export function momentOf(time: unknown, day: DateInput) {
  const date = /^\d{4}-\d\d-\d\d/.exec(orText(time))?.[0] ?? dateFormater(day);
  const moment = new Date(`${date}T${clockTime(time)}`);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

/** Whole minutes; 0 where there is no time between the two. */
export function minutesBetween(from: Date | undefined, to: Date | undefined) {
  const minutes = from && to ? Math.trunc((to.getTime() - from.getTime()) / MINUTE) : 0;
  return Math.max(minutes, 0);
}

/** Without a day it is a time of today. */
export const minutesUntil = (time: unknown, day: DateInput = clock.now()) =>
  minutesBetween(clock.now(), momentOf(time, day));

export const costOf = (minutes: number, ratePerHour: unknown) =>
  (minutes * (amountOf(ratePerHour) / 60)).toFixed(2);

type Stay = { bookDate?: DateInput; inTime?: unknown; outTime?: unknown; ratePerHour?: unknown };

/** What a stay has cost until now, or in all once it is over. */
export function costSoFar({ bookDate, inTime, outTime, ratePerHour }: Stay) {
  const end = orText(outTime) ? momentOf(outTime, bookDate) : clock.now();
  const minutes = minutesBetween(momentOf(inTime, bookDate), end);
  return minutes > 0 && amountOf(ratePerHour) > 0 ? costOf(minutes, ratePerHour) : '0';
}
