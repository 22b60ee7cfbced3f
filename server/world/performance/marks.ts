/*
 * Keeps each employee's marks on a duty, and their reports about it, as rows that carry the
 * employee and the duty. Both ways of writing check that the duty is the person's own and that the
 * input is valid, then remove the old rows and add the new ones. Readers select with the same
 * `isAbout`, which keeps people's rows apart.
 */
import type { Person } from '../people';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { dutyOf, PRIORITIES, RESPONSIBILITIES, type Duty } from './jobRoles';

// What people make of their duties. Nobody's mark is seen by anybody else.

type Marks = { reaction: string; isBookmark: boolean; priority: string; responsibility: string };
type Report = { id: Id; reason: Id; text: string };

/**
 * The parameter hides TypeScript's built-in `Record` within this line.
 */
type OfDuty<Record> = Record & { employee: Id; duty: Id };

const marks = recordsOf<OfDuty<Marks>>();
const reports = recordsOf<OfDuty<Report>>();

/**
 * The ids start at 1, which leaves 0 free for `COMMENT`.
 */
export const REASONS = [
  'It is not part of my work',
  'It is described wrongly',
  'It appears twice',
  'It belongs to another role',
  'It is out of date',
].map((text, at) => ({ id: at + 1, text }));

const REACTIONS = ['like', 'dislike'];

/** The reason of the employee's own words. */
export const COMMENT = 0;

const isAbout =
  ({ id: employee }: Person, duty: Id) =>
  (one: OfDuty<object>) =>
    one.employee === employee && one.duty === duty;

function needDuty(one: Person, id: Id) {
  const duty = dutyOf(one, id);
  if (!duty) throw new Refusal('This duty is not part of your job description');
  return duty;
}

/**
 * The role's defaults hold only until something is saved. After that the saved row counts as a
 * whole, so an emptied priority stays empty.
 */
export const marksOn = (world: World, one: Person, duty: Duty): Marks =>
  marks(world).find(isAbout(one, duty.id)) ?? {
    reaction: '',
    isBookmark: false,
    priority: duty.priority ?? '',
    responsibility: duty.responsibility ?? '',
  };

/** All four together: one that comes empty is gone. */
export function mark(world: World, one: Person, id: Id, given: Marks) {
  needDuty(one, id);
  const allowed: [string, string[]][] = [
    [given.reaction, REACTIONS],
    [given.priority, PRIORITIES],
    [given.responsibility, RESPONSIBILITIES],
  ];
  // An empty word is allowed and clears that mark. The check comes before the removal, so a
  // refusal keeps the earlier marks.
  for (const [word, words] of allowed)
    if (word !== '' && !words.includes(word)) throw new Refusal(`"${word}" is no mark`);
  remove(marks(world), isAbout(one, id));
  marks(world).push({ ...given, employee: one.id, duty: id });
}

export const reportsOn = (world: World, one: Person, duty: Id): Report[] =>
  reports(world).filter(isAbout(one, duty));

/** A report replaces the one before: that is how a reason is taken back. */
export function report(world: World, one: Person, id: Id, lines: Omit<Report, 'id'>[]) {
  needDuty(one, id);
  // A comment alone is not enough, and an empty list is refused too.
  if (!lines.some(({ reason }) => reason !== COMMENT)) throw new Refusal('Choose a reason');
  // Has to be read before the rows are removed: a line whose reason was reported earlier gets its
  // old id back, and only new reasons draw a fresh one.
  const before = reportsOn(world, one, id);
  remove(reports(world), isAbout(one, id));
  for (const line of lines) {
    const stored = before.find(({ reason }) => reason === line.reason);
    reports(world).push({
      ...line,
      id: stored?.id ?? nextId(world),
      employee: one.id,
      duty: id,
    });
  }
}
