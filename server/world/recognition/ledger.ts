/*
 * Records the points that people give each other and holds each giver to a monthly allowance. No
 * balance is stored: what is left is worked out from the month's entries whenever it is asked for,
 * so the ledger is the one source. A call to give checks everything first, then writes, and then
 * tells the recipients.
 */
import { numbered } from '../organisation';
import { findPerson, person, type Person } from '../people';
import { sum, tidy } from '../sums';
import { tell } from '../tell';
import { newestFirst, now, type Time } from '../time';
import { Refusal, recordsOf, type Id, type World } from '../world';

/** What everybody may give in a calendar month. What is left at its end expires. */
const ALLOWANCE = 100;

/**
 * Entries keep only the id, and the name is looked up here, so the order matters. The sample
 * chapters count on ids 1 to 16.
 */
export const PURPOSES = numbered(
  1,
  'Thank You',
  'Good Job',
  'Leadership',
  'Exceptional',
  'Impressive',
  'Dedication',
  'Positivity',
  'Milestone',
  'Teamwork',
  'Mentoring',
  'Courage',
  'Green Action',
  'Bright Idea',
  'Growth',
  'Team Spirit',
  'Insight',
);

export type Gift = { to: Id; purpose: Id; points: number; message: string };
export type Entry = Gift & { from: Id; at: Time };

const ledger = recordsOf<Entry>();

export const purposeName = (id: Id) => PURPOSES.find((one) => one.id === id)?.name;

/** `month` is 'YYYY-MM'. Whatever is left out narrows nothing. */
type Filter = { from?: Id; to?: Id; purpose?: Id; month?: string };

/**
 * An empty month is the start of every time and lets all through. A key that is present but
 * undefined is still compared, and matches nothing.
 */
export const entries = (world: World, { month = '', ...wanted }: Filter) =>
  newestFirst(ledger(world), 'at')
    .filter((one) => one.at.startsWith(month))
    .filter((one) => Object.entries(wanted).every(([key, id]) => one[key as keyof Entry] === id));

export const pointsOf = (gifts: Gift[]) => sum(gifts.map(({ points }) => points));

/**
 * After gifts of 20 and 15 in the month, 65 are left.
 */
export const pointsLeft = (world: World, from: Id, month: string) =>
  tidy(ALLOWANCE - pointsOf(entries(world, { from, month })));

/** Enters all of the gifts, or none. */
export function give(world: World, giver: Person, gifts: Gift[]) {
  // Read once, so that the month that is checked and the time of all the entries agree.
  const at = now(world);
  if (gifts.length === 0) throw new Refusal('Choose at least one colleague');
  for (const { to, purpose, points } of gifts) {
    // Somebody unknown gives undefined here and is refused like a person of another type.
    if (findPerson(world, to)?.type !== 1) throw new Refusal('Employee not found');
    if (to === giver.id) throw new Refusal('You cannot give points to yourself');
    if (!purposeName(purpose)) throw new Refusal('Purpose not found');
    if (points < 5 || points > 20) throw new Refusal('A colleague can be given 5 to 20 points');
  }
  const left = pointsLeft(world, giver.id, at.slice(0, 7));
  // The sum of the batch counts: six gifts of 20 make 120 and are refused together, though each
  // alone would pass.
  if (pointsOf(gifts) > left) throw new Refusal(`You have only ${left} points left this month`);
  ledger(world).push(...gifts.map((gift) => ({ ...gift, from: giver.id, at })));
  for (const { to, purpose, points } of gifts) {
    const text = `${giver.name} gave you ${points} points: ${purposeName(purpose)}`;
    tell(world, person(world, to), { title: 'Appreciation', text, from: giver.id });
  }
}
