/*
 * Converts times of day between 'HH:mm:ss' and minutes, and words them for display.
 */
import type { Hours } from './applications';

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Minutes since midnight as 'HH:mm:ss'. */
export const clockOf = (minutes: number) =>
  `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}:00`;

const minutesOf = (clock: string) => Number(clock.slice(0, 2)) * 60 + Number(clock.slice(3, 5));

/**
 * In minutes, ignoring seconds. Negative when the end comes before the start, which the leave
 * rules use to refuse such hours.
 */
export const lengthOf = ({ start, end }: Hours) => minutesOf(end) - minutesOf(start);

/** "1:30 PM" */
export function twelveHour(clock: string) {
  // Hour 0 gives 12 AM, 12 gives 12 PM and 13 gives 1 PM.
  const hour = Number(clock.slice(0, 2));
  return `${((hour + 11) % 12) + 1}:${clock.slice(3, 5)} ${hour < 12 ? 'AM' : 'PM'}`;
}

/** "7 Hrs, 05 Min" */
export const inWords = (minutes: number) =>
  `${Math.floor(minutes / 60)} Hrs, ${twoDigits(minutes % 60)} Min`;
