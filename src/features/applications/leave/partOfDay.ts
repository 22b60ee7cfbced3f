import type { DropDownOption } from '@/ui/fields/options';
import { pickerTime } from '@/ui/format/dates';

// Leave of less than a day: half days on the shared root, hours on the Zub root.

export const FULL_DAY = { value: 1, label: 'Full Day' };
export const HALF_DAY = { value: 2, label: 'Half Day' };

export const isHalfDay = (length: DropDownOption | null) => length?.value === HALF_DAY.value;

export const MORNING = { value: 1, label: '8:30 AM – 12:30 PM' };
export const AFTERNOON = { value: 2, label: '1:30 PM – 05:30 PM' };

/** Every half hour from "9:00 AM" (1) to "6:00 PM" (19). */
export const SLOTS = Array.from({ length: 19 }, (_, at) => ({
  value: at + 1,
  label: pickerTime(`${9 + Math.floor(at / 2)}:${at % 2 === 0 ? '00' : '30'}`),
}));

/** A stored time that is no slot keeps its words, and has the value 0. */
export const slotCalled = (label: string | undefined): DropDownOption | null =>
  label ? (SLOTS.find((slot) => slot.label === label) ?? { value: 0, label }) : null;

export const isHourly = (type: DropDownOption | null) =>
  ['casual leave', 'earn leave/annual leave', 'sick leave'].includes(
    type?.label.trim().toLowerCase() ?? '',
  );

/** In slots. The names count letter for letter here. */
const shortestLeave = new Map([
  ['Casual Leave', 8],
  ['Sick Leave', 4],
]);

export const firstEndAfter = (start: DropDownOption | null, type: DropDownOption | null) =>
  Number(start?.value) + (shortestLeave.get(type?.label ?? '') ?? 1);

export const hoursBetween = (start: DropDownOption | null, end: DropDownOption | null) =>
  start && end && start.value !== 0 ? String((Number(end.value) - Number(start.value)) / 2) : '';

export const hoursOf = (minutes: number | undefined) =>
  Number(minutes) > 0 ? String(Number(minutes) / 60) : '';
