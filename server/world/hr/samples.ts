/*
 * Completes a short sketch into a full wish that can be submitted; nothing is filed here. wishFrom
 * chooses the day with one of two searches, both of which walk outwards through daysAround until
 * firstFit accepts a day, and then lays the given facts over a sample. No chance is involved: the
 * result follows from the date, the employee and what is already filed, so the order in which
 * sketches are filed matters.
 */
import { addDays, daysFrom, today, yearOf, type Day } from '../time';
import type { Id, World } from '../world';
import { applications, covers, filed, type Facts, type FormKind, type Wish } from './applications';
import { dayOf, isWorkingDay, needsAdjusting } from './calendar';

/** An application in a few words. Whatever is left out is made up so that the rules accept it. */
export type Sketch<K extends FormKind = FormKind> = {
  /**
   * Mapping over the kinds and indexing with K gives a union with one member for each kind, so
   * that `kind` decides which facts are allowed.
   */
  [One in K]: {
    kind: One;
    from?: Day;
    /** Without `from`: about this many days from today. */
    near?: number;
    days?: number;
    file?: Id;
    facts?: Partial<Facts[One]>;
  };
}[K];

const hours = (start: string, end: string) => ({ start: `${start}:00`, end: `${end}:00` });

/**
 * The instalment is derived: 60,000 in 12 parts gives 5,000.
 */
const loan = (type: Id, amount: number, instalments: number, reason: string) => ({
  type,
  amount,
  instalments,
  instalment: amount / instalments,
  reason,
});

/**
 * wishFrom picks by position, so reordering or adding samples changes which one an employee gets.
 * An `iou` of 0 names no IOU; `completed` in moves.ts supplies a real one through the sketch's
 * facts.
 */
const SAMPLES: { [K in FormKind]: Facts[K][] } = {
  leave: [
    { type: 401, reason: "My cousin's wedding", address: 'Kandirpar, Cumilla' },
    { type: 403, reason: 'পরিবারের সাথে গ্রামের বাড়ি যাব', address: 'Sreemangal, Moulvibazar' },
    { type: 402, reason: 'Dental treatment', address: 'At home, Dhaka' },
  ],
  movement: [
    { type: 411, reason: 'Stock audit', place: 'North Works', hours: hours('09:00', '18:00') },
    {
      type: 412,
      reason: 'Cheques & L/C papers',
      place: 'Riverbend Bank',
      hours: hours('11:30', '13:00'),
    },
    {
      type: 413,
      reason: 'VAT workshop',
      place: 'Karwan Bazar, Dhaka',
      hours: hours('09:30', '16:30'),
    },
  ],
  overtime: [
    { length: 2.5, reason: 'Month-end closing', hours: hours('18:00', '20:30') },
    { length: 3, reason: 'Papers for the auditors' },
  ],
  loan: [
    loan(422, 60_000, 12, "My daughter's school admission"),
    loan(421, 15_000, 3, 'Advance on the rent of a new flat'),
    loan(423, 240_000, 24, "Repairs to my parents' roof"),
  ],
  iou: [
    { amount: 4500, reason: 'Travel & lodging, Chattogram' },
    { amount: 12_000, reason: 'Printer toner + paper, 15% VAT included' },
    { amount: 2750, reason: 'Lunch for the visiting auditors' },
  ],
  'iou adjustment': [
    { iou: 0, spent: 3900 },
    { iou: 0, spent: 5200 },
  ],
  'attendance adjustment': [
    { wanted: 'Present', reason: 'Went to the bank before the office' },
    { wanted: 'Present', reason: 'The card reader did not take my card' },
  ],
};

/** Samples keep out of the coming days, which belong to tests and to people trying the app. */
const FORTNIGHT = 14;
const YEAR = 366;

/** Counted from today, nearest first. */
function* daysAround(world: World, near: number) {
  // Alternates around `near`: for 15 it yields 15, 16, 14, 17, 13 and so on, up to two years away,
  // computing days only as they are asked for.
  for (let away = 0; away <= 2 * YEAR; away++)
    for (const offset of [near - away, near + away + 1]) yield addDays(today(world), offset);
}

function firstFit(days: Iterable<Day>, fits: (day: Day) => boolean) {
  for (const day of days) if (fits(day)) return day;
  // The search has an end, so a full calendar shows up as an error and not as an endless loop.
  throw new Error('No day is free for this application');
}

/** The newest late day and the newest absent day are spared: there is always one to ask about. */
function dayToAdjust(world: World, employee: Id) {
  const asked = filed(world, 'attendance adjustment', employee).map(({ from }) => from);
  const spared = new Set<unknown>();
  return firstFit(daysAround(world, -1), (day) => {
    // The walk starts at yesterday and swings both ways; dropping today and later leaves it going
    // steadily back in time.
    if (day >= today(world) || asked.includes(day)) return false;
    const attendance = dayOf(world, employee, day);
    if (!needsAdjusting(attendance)) return false;
    // The first day met with a status is put aside and the next one with that status is taken.
    // With late days yesterday and three days ago, yesterday is spared and the other is returned.
    if (spared.has(attendance.status)) return true;
    spared.add(attendance.status);
    return false;
  });
}

/** Inside this year, because the lists show no other; overtime is in the past, whatever the year. */
function freeDay(world: World, employee: Id, { kind, near = FORTNIGHT + 1, days = 1 }: Sketch) {
  const from = today(world);
  // Both ends are covered, so today + 14 is still kept free and the default `near` of 15 is the
  // first day beyond.
  const fortnight = { from, to: addDays(from, FORTNIGHT) };
  const taken = applications(world).filter((one) => one.employee === employee);
  const isFree = (day: Day) =>
    (kind === 'overtime' ? day < from : yearOf(day) === yearOf(from)) &&
    ![fortnight, ...taken].some((span) => covers(span, day)) &&
    !needsAdjusting(dayOf(world, employee, day));
  // Only the first day must be a working day, but each day of the span must be free: one taken day
  // in the middle rules out the start.
  return firstFit(
    daysAround(world, near),
    (day) => isWorkingDay(day) && daysFrom(day, addDays(day, days - 1)).every(isFree),
  );
}

export function wishFrom<K extends FormKind>(
  world: World,
  employee: Id,
  sketch: Sketch<K>,
): Wish<K> {
  const { kind, days = 1, file, facts } = sketch;
  // A given day is used as it is, without the searches' checks.
  const from =
    sketch.from ??
    (kind === 'attendance adjustment'
      ? dayToAdjust(world, employee)
      : freeDay(world, employee, sketch as Sketch));
  const samples = SAMPLES[kind];
  // Each application filed moves the employee on to the next sample: id 7 with 2 filed takes 9 % 3
  // = 0, the first of three.
  const sample = samples[(employee + filed(world, kind, employee).length) % samples.length]!;
  // Given facts win over the sample's. `file` may stay undefined, which submit turns into the
  // earlier document or 0.
  return {
    kind,
    employee,
    from,
    to: addDays(from, days - 1),
    file,
    facts: { ...sample, ...facts },
  };
}
