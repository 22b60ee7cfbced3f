/** 'YYYY-MM-DD': a day of the organisation, which lives at UTC+6 whatever this machine's zone. */
export type Day = string;
/** 'YYYY-MM-DDTHH:mm:ss' on the organisation's wall clock, never with a "Z". */
export type Time = string;

/** The world's clock runs on by itself, `aheadMs` ahead of this machine's. */
type Clocked = { aheadMs: number };

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
const ZONE = 6 * HOUR;

/** A day counts as its midnight. */
const msOf = (at: Time) => Date.parse(at.length === 10 ? at : `${at}Z`);
const timeOf = (ms: number): Time => new Date(ms).toISOString().slice(0, 19);

export const now = (world: Clocked): Time => timeOf(Date.now() + world.aheadMs + ZONE);
export const today = (world: Clocked): Day => now(world).slice(0, 10);

export const yearOf = (at: Time) => Number(at.slice(0, 4));
/** January is 1. */
export const firstOf = (year: number, month: number): Day =>
  `${year}-${String(month).padStart(2, '0')}-01`;
export const firstOfMonth = (day: Day): Day => `${day.slice(0, 8)}01`;
export const lastOfMonth = (day: Day): Day =>
  addDays(firstOfMonth(addDays(firstOfMonth(day), 31)), -1);
/** 0 is Sunday. */
export const weekdayOf = (day: Day) => new Date(msOf(day)).getUTCDay();
/** A day as the tenants write it. */
export const midnight = (day: Day): Time => `${day}T00:00:00`;
/** A day in words: "26 Dec 2026". */
export const spoken = (day: Day) => new Date(msOf(day)).toUTCString().slice(5, 16);
export const addDays = (day: Day, days: number): Day => timeOf(msOf(day) + days * DAY).slice(0, 10);
export const addMinutes = (at: Time, minutes: number): Time => timeOf(msOf(at) + minutes * MINUTE);
export const msBetween = (from: Time, to: Time) => msOf(to) - msOf(from);

/** Both ends included. */
export const daysFrom = (from: Day, to: Day): Day[] =>
  Array.from({ length: Math.max(msBetween(from, to) / DAY + 1, 0) }, (_, n) => addDays(from, n));

/** A text without a zone is the organisation's wall clock; any other is the moment it names. */
export function setClock(world: Clocked, at: Time) {
  const moment = /(Z|[+-]\d\d:\d\d)$/.test(at) ? Date.parse(at) : msOf(at) - ZONE;
  if (Number.isNaN(moment)) throw new Error(`"${at}" is no time`);
  world.aheadMs = moment - Date.now();
}

/** For stories: makes a move in the past, by the same rules as one made now. */
export function ago<Result>(
  world: Clocked,
  { days = 0, hours = 0, minutes = 0 },
  move: () => Result,
): Result {
  const { aheadMs } = world;
  world.aheadMs -= days * DAY + hours * HOUR + minutes * MINUTE;
  try {
    return move();
  } finally {
    world.aheadMs = aheadMs;
  }
}

/** Whole months. */
export function monthsBetween(from: Day, to: Day) {
  const monthOf = (day: Day) => yearOf(day) * 12 + Number(day.slice(5, 7));
  return monthOf(to) - monthOf(from) - (to.slice(8) < from.slice(8) ? 1 : 0);
}

/** By the time in this field. Of two at the same moment, the one stored last comes first. */
export const newestFirst = <Field extends string, Row extends Record<Field, string>>(
  rows: readonly Row[],
  field: Field,
) => [...rows].reverse().sort((a, b) => b[field].localeCompare(a[field]));
