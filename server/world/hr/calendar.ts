import { findPerson } from '../people';
import { addDays, daysFrom, firstOfMonth, now, today, weekdayOf, type Day } from '../time';
import type { Id, World } from '../world';
import { approved, covers, type Hours } from './applications';
import { clockOf, lengthOf } from './hours';

export const OFFICE_HOURS: Hours = { start: '09:00:00', end: '18:00:00' };

export const MOVEMENT_TYPES = [
  { id: 411, name: 'Official Visit', countsAsDay: true },
  { id: 412, name: 'Short Movement', countsAsDay: false },
  { id: 413, name: 'Training', countsAsDay: true },
];

const FRIDAY = 5;
const HOLIDAYS = ['02-21', '03-26', '04-14', '05-01', '12-16', '12-25'];
const NOON = '12:00:00';

export type Presence = 'Present' | 'Late' | 'Absent' | 'Offday' | 'Holiday' | 'Leave' | 'Movement';

/**
 * A working day has no status until the person has come, or has failed to by noon. No day has one
 * before the person joined.
 */
type Attendance = {
  day: Day;
  status?: Presence;
  in?: string;
  out?: string;
  worked?: number;
};

function closedAs(day: Day): Presence | undefined {
  if (HOLIDAYS.includes(day.slice(5))) return 'Holiday';
  return weekdayOf(day) === FRIDAY ? 'Offday' : undefined;
}

export const isWorkingDay = (day: Day) => !closedAs(day);

/** All the days of this day's month. */
export const monthOf = (day: Day) =>
  daysFrom(firstOfMonth(day), addDays(firstOfMonth(day), 30)).filter((one) =>
    one.startsWith(day.slice(0, 7)),
  );

function awayAs(world: World, employee: Id, day: Day): Presence | undefined {
  if (approved(world, 'leave', employee).some((one) => covers(one, day) && !one.facts.hours))
    return 'Leave';
  const isOut = approved(world, 'movement', employee).some(
    (one) =>
      covers(one, day) && MOVEMENT_TYPES.find(({ id }) => id === one.facts.type)?.countsAsDay,
  );
  return isOut ? 'Movement' : undefined;
}

/** Everybody is late on every fifth working day of a month, and absent on every thirteenth. */
function habitOf(employee: Id, day: Day): (Hours & { status: Presence }) | undefined {
  const n = employee + daysFrom(firstOfMonth(day), day).filter(isWorkingDay).length;
  if (n % 13 === 12) return undefined;
  const isLate = n % 5 === 3;
  return {
    status: isLate ? 'Late' : 'Present',
    start: clockOf((isLate ? 9 * 60 + 20 : 8 * 60 + 30) + ((n * 7) % 29)),
    end: clockOf(18 * 60 + ((n * 11) % 47)),
  };
}

/** What the door has seen of a working day so far. */
function atTheDoor(world: World, employee: Id, day: Day): Attendance {
  const at = now(world);
  const isPast = (clock: string) => `${day}T${clock}` <= at;
  const habit = habitOf(employee, day);
  if (!habit) return { day, status: isPast(NOON) ? 'Absent' : undefined };
  if (!isPast(habit.start)) return { day };
  const out = isPast(habit.end) ? habit.end : undefined;
  const worked = lengthOf({ start: habit.start, end: out ?? at.slice(11) });
  return { day, status: habit.status, in: habit.start, out, worked };
}

/** Approved check-ins and visits stand for the door: from the first punch to the last check-out. */
function byPhone(world: World, employee: Id, day: Day): Attendance | undefined {
  const times = (['remote attendance', 'market visit'] as const).map((kind) =>
    approved(world, kind, employee)
      .filter((one) => covers(one, day))
      .flatMap(({ facts }) => facts.punches.map(({ at }) => at.slice(11))),
  );
  const [start, ...later] = times.flat().sort();
  if (!start) return undefined;
  const out = times.every(({ length }) => length % 2 === 0) ? later.at(-1) : undefined;
  const end = out ?? (day === today(world) ? now(world).slice(11) : (later.at(-1) ?? start));
  return { day, status: 'Present', in: start, out, worked: lengthOf({ start, end }) };
}

/** The one calendar: dashboards, month views and adjustments all read a day here. */
export function dayOf(world: World, employee: Id, day: Day): Attendance {
  if (day < (findPerson(world, employee)?.joined ?? day)) return { day };
  const status = closedAs(day) ?? awayAs(world, employee, day);
  if (status) return { day, status };
  const seen = byPhone(world, employee, day) ?? atTheDoor(world, employee, day);
  const mended = approved(world, 'attendance adjustment', employee).find((one) => covers(one, day));
  return mended ? { ...seen, status: mended.facts.wanted === 'Late' ? 'Late' : 'Present' } : seen;
}

export const needsAdjusting = ({ status }: Attendance) => status === 'Late' || status === 'Absent';
