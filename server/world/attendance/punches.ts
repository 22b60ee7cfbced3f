/*
 * Takes in punches for remote attendance and market visits, and tells from them who is checked in.
 * A punch is first checked for the right to file, then against the demands of the actor's unit,
 * and only then joins or opens an application for the day. Nothing records whether a punch was in
 * or out: that follows from its place in the day's sequence, so punches must stay complete and in
 * order.
 */
import { findFile } from '../files';
import { approved, covers, filed, type Phone, type Punch } from '../hr/applications';
import { statusOf } from '../hr/approval';
import { applicantFor, submit } from '../hr/pipeline';
import type { Person } from '../people';
import { now, today, type Day } from '../time';
import { recordsOf, Refusal, type Id, type World } from '../world';

export type PunchKind = 'remote attendance' | 'market visit';

/** What a business unit demands of every punch. A unit without a row demands nothing. */
export type Setup = { unit: Id; needsPhoto: boolean; needsPhone: boolean };

export const setups = recordsOf<Setup>();

/**
 * The latest row wins as a whole. Rows are not merged, so a need left out of a newer row no longer
 * holds.
 */
export const setupOf = (world: World, unit: Id) =>
  setups(world).findLast((one) => one.unit === unit);

export const CUSTOMERS = [
  { id: 4101, name: 'Bright & Sons Hardware' },
  { id: 4102, name: 'মেসার্স হক ট্রেডার্স' },
  { id: 4103, name: 'Riverbend Builders and Engineering Consortium Ltd.' },
];

/**
 * Each kind is counted by itself, so a market visit does not check anybody out of remote
 * attendance.
 */
const daysOf = (world: World, kind: PunchKind, employee: Id, day: Day) =>
  filed(world, kind, employee).filter((one) => covers(one, day));

/** Oldest first; every second one is a check-out. */
export const punchesOn = (world: World, kind: PunchKind, employee: Id, day: Day) =>
  daysOf(world, kind, employee, day)
    .reverse()
    .flatMap(({ facts }) => facts.punches);

/**
 * One punch today means checked in, two mean checked out, none means not checked in. Only today
 * counts, so a check-out forgotten yesterday does not carry over.
 */
export const isCheckedIn = (world: World, kind: PunchKind, employee: Id) =>
  punchesOn(world, kind, employee, today(world)).length % 2 === 1;

type Sent = Omit<Punch, 'at' | 'point'> & Partial<Punch> & { employee: Id; phone?: Phone['id'] };

/**
 * Answers the first fault found, or `undefined`. The demands are those of the actor's unit, while
 * the phone must be one approved for the employee.
 */
function faultOf(world: World, actor: Person, kind: PunchKind, sent: Sent) {
  const setup = setupOf(world, actor.unit);
  const phones = approved(world, 'registration', sent.employee).flatMap(
    ({ facts }) => facts.phone ?? [],
  );
  if (setup?.needsPhone && !phones.some(({ id }) => id === sent.phone))
    return 'This device is not registered, or not approved yet.';
  // An id that leads to no stored file counts as no photo.
  if (setup?.needsPhoto && !findFile(world, sent.photo ?? 0)) return 'A live photo is required.';
  // A market visit needs its company whatever the unit demands.
  return kind === 'market visit' && !sent.company ? 'The company is missing.' : undefined;
}

/** Joins the day's pending application, or files a new one. Answers that application. */
export function punch(world: World, actor: Person, kind: PunchKind, sent: Sent) {
  const { employee, point, address, photo, company, remarks } = sent;
  applicantFor(world, actor, employee);
  const fault = faultOf(world, actor, kind, sent);
  if (fault || !point) throw new Refusal(fault ?? 'The position is missing.');

  const day = today(world);
  const made = { at: now(world), point, address, photo, company, remarks };
  // Once the day's application is decided, the next punch opens another. A day can therefore have
  // several, which `punchesOn` strings together.
  const pending = daysOf(world, kind, employee, day).find((one) => statusOf(one) === 'Pending');
  // Changes the facts of the stored application itself, so nothing is submitted again.
  pending?.facts.punches.push(made);
  const facts = { punches: [made] };
  return pending ?? submit(world, actor, { kind, employee, from: day, to: day, facts });
}
