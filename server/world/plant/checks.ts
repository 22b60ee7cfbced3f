/*
 * Holds the daily check sheets of machine parts and saves what employees mark on them. The sheets
 * are constant, while checks and pictures belong to a world. `saveCheck` validates the marks
 * against the sheet, then updates today's check or adds a new one.
 */
import { storePhoto } from '../papers';
import type { Person } from '../people';
import { now, today, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

type Criterion = { id: Id; text: string; standard: string; isPictured?: boolean };

/** What is looked at every day in one part of a machine. */
export type Sheet = { id: Id; part: Id; criteria: Criterion[] };

export const SHEETS: Sheet[] = [
  {
    id: 9101,
    part: 9021,
    criteria: [
      { id: 9111, text: 'Motor temperature', standard: 'Below 75 °C', isPictured: true },
      { id: 9112, text: 'Noise & vibration', standard: 'No knocking, below 4.5 mm/s' },
      { id: 9113, text: 'গিয়ার বক্সের তেলের মাত্রা', standard: 'Between the two marks of the glass' },
    ],
  },
  {
    id: 9102,
    part: 9022,
    criteria: [
      { id: 9114, text: 'Oil pressure', standard: '1.5 to 2.5 bar' },
      { id: 9115, text: 'Filter', standard: 'Clean, changed within the last 30 days' },
    ],
  },
  {
    id: 9103,
    part: 9023,
    criteria: [{ id: 9116, text: 'Leaks at hoses and cylinders', standard: 'None' }],
  },
  {
    id: 9104,
    part: 9024,
    criteria: [{ id: 9117, text: 'Belt tension', standard: 'Yields 10 mm at most' }],
  },
];

/**
 * Any other status counts as not marked.
 */
export const STATES = ['Working', 'Damage'];

type Mark = { id: Id; criterion: Id; status: string; remarks: string };

export type Check = {
  sheet: Id;
  unit: Id;
  employee: Id;
  /**
   * Starts with the date in ten characters, which `findCheck` cuts off to compare days.
   */
  at: Time;
  section: string;
  floor: Id;
  marks: Mark[];
};

export const checks = recordsOf<Check>();

export const findSheet = (id: Id) => SHEETS.find((one) => one.id === id);

/** One employee's check of a sheet on one day: there is at most one. */
export const findCheck = (world: World, employee: Id, sheet: Id, day: Day | undefined) =>
  checks(world).find(
    (one) => one.employee === employee && one.sheet === sheet && one.at.slice(0, 10) === day,
  );

/**
 * Without a check the count is 0.
 */
export const countOf = (check: Check | undefined, state: string) =>
  check?.marks.filter(({ status }) => status === state).length ?? 0;

/**
 * Employee and time are left out because `saveCheck` takes them from the person and the clock.
 */
type Wish = Omit<Check, 'employee' | 'at'>;

export function saveCheck(world: World, { id: employee, erpUnits }: Person, wish: Wish) {
  const sheet = findSheet(wish.sheet);
  if (!sheet || !erpUnits.includes(wish.unit)) throw new Refusal('There is no such check sheet.');
  // Compares the ids as one text, such as "9114,9115", so a missing, additional or reordered
  // criterion is refused.
  const criteria = wish.marks.map(({ criterion }) => criterion).join();
  if (criteria !== sheet.criteria.map(({ id }) => id).join())
    throw new Refusal('These are not the criteria of the sheet.');
  // One marked criterion is enough; the others may still be open.
  if (!wish.marks.some(({ status }) => STATES.includes(status)))
    throw new Refusal('Nothing was marked.');
  const earlier = findCheck(world, employee, sheet.id, today(world));
  // Earlier marks are matched by position, which works because the order was just compared with
  // the sheet. Saving again on the same day therefore keeps their ids.
  const marks = wish.marks.map((mark, at) => ({
    ...mark,
    id: earlier?.marks[at]?.id ?? nextId(world),
  }));
  const check = { ...wish, employee, at: now(world), marks };
  // Overwrites the stored object in place, so there is still one check for the day.
  if (earlier) Object.assign(earlier, check);
  else checks(world).push(check);
  return check;
}

const pictures = recordsOf<{ criterion: Id; key: string }>();

/** The stored pictures that show how a criterion ought to look. */
export function picturesOf(world: World, { id, isPictured }: Criterion) {
  if (!isPictured) return [];
  // A picture is stored at the first request and its key remembered, so later requests get the
  // same file.
  const kept = pictures(world).find(({ criterion }) => criterion === id);
  if (kept) return [kept.key];
  const { key } = storePhoto(world, 'standard.png');
  pictures(world).push({ criterion: id, key });
  return [key];
}
