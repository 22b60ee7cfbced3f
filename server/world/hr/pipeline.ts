/*
 * Takes applications through filing, changing, withdrawal and decision. Every step checks first
 * and throws a Refusal before it changes the application, so a refused call leaves it as it was.
 * Whose turn it is gets derived from the steps by turnOf, so writing a verdict is enough to move
 * an application on. The notes to approver and applicant go out last, because they are worded from
 * the new state.
 */
import { findFile } from '../files';
import { findPerson, person, type Person } from '../people';
import { DAY, msBetween, now } from '../time';
import { nextId, Refusal, type Id, type World } from '../world';
import {
  applications,
  filed,
  findApplication,
  type Application,
  type Kind,
  type Wish,
} from './applications';
import { statusOf, stepsFor, turnOf, type Step } from './approval';
import { KINDS } from './kinds';
import { tellApplicant, tellApprover } from './news';

const LONGEST_SPAN = 366 * DAY;

/**
 * People act for themselves and for those whose supervisor or line manager they are; an office
 * admin acts for anybody.
 */
export const mayActFor = (actor: Person, { id, supervisor, lineManager }: Person) =>
  actor.officeAdmin === true || [id, supervisor, lineManager].includes(actor.id);

export function applicantFor(world: World, actor: Person, employee: Id) {
  const applicant = findPerson(world, employee);
  // An unknown id and a person of another type get the same refusal.
  if (applicant?.type !== 1) throw new Refusal('There is no such employee.');
  if (!mayActFor(actor, applicant)) throw new Refusal(`You cannot act for ${applicant.name}.`);
  return applicant;
}

function pending<K extends Kind>(world: World, kind: K, id: Id) {
  const application = findApplication(world, kind, id);
  if (!application) throw new Refusal('There is no such application.');
  const status = statusOf(application);
  if (status !== 'Pending')
    throw new Refusal(`This application has already been ${status.toLowerCase()}.`);
  return application;
}

function check<K extends Kind>(world: World, wish: Wish<K>) {
  const span = msBetween(wish.from, wish.to);
  // This has to come first: comparisons with NaN are false, so a missing date would pass both
  // checks below.
  if (Number.isNaN(span)) throw new Refusal('A date is missing.');
  if (span < 0) throw new Refusal('The last day cannot be before the first.');
  if (span > LONGEST_SPAN) throw new Refusal('An application can cover one year at most.');
  // 0 stands for no document and is not looked up.
  const { file = 0 } = wish;
  if (file !== 0 && !findFile(world, file)) throw new Refusal('The document was not uploaded.');
  const fault = KINDS[wish.kind].faults(world, wish).find(Boolean);
  if (typeof fault === 'string') throw new Refusal(fault);
}

/** Files an application, or changes a pending one, whose steps then start afresh. */
export function submit<K extends Kind>(world: World, actor: Person, wish: Wish<K>): Application<K> {
  const applicant = applicantFor(world, actor, wish.employee);
  const earlier = wish.id === undefined ? undefined : pending(world, wish.kind, wish.id);
  if (earlier && earlier.employee !== applicant.id)
    throw new Refusal('This application belongs to another employee.');
  check(world, wish);

  // The wish is spread first, so that an id, a filing time or old steps carried in it cannot win
  // over the values below. A change keeps the id, the time and the filer. It also keeps the
  // document if the wish leaves it out, while a file of 0 removes it.
  const application = {
    ...wish,
    id: earlier?.id ?? nextId(world),
    file: wish.file ?? earlier?.file ?? 0,
    at: earlier?.at ?? now(world),
    filedBy: earlier?.filedBy ?? actor.id,
    steps: stepsFor(applicant, KINDS[wish.kind].stages?.(wish) ?? ['Supervisor']),
  };
  // Changed in place: the notes that tell of it show it as it is now.
  if (earlier) Object.assign(earlier, application);
  else applications(world).push(application);
  // After a change it is the earlier object that sits in the list, so that one is passed on and
  // returned, not the new copy.
  tellApprover(world, earlier ?? application, actor);
  return earlier ?? application;
}

export function withdraw(world: World, actor: Person, kind: Kind, id: Id) {
  const application = pending(world, kind, id);
  // Called for its refusal only.
  applicantFor(world, actor, application.employee);
  // The application stays in the list and is merely marked.
  application.isWithdrawn = true;
}

export const waitingFor = <K extends Kind>(world: World, kind: K, approver: Id) =>
  filed(world, kind).filter((one) => turnOf(one)?.approver === approver);

type Decision = { id: Id; verdict: NonNullable<Step['verdict']> };

/** All of them or none. An office admin may decide in anybody's turn. */
export function decide(world: World, approver: Person, kind: Kind, decisions: Decision[]) {
  if (decisions.length === 0) throw new Refusal('No application was named.');
  // The steps are collected before any verdict is written, so a repeated id would settle the same
  // step twice.
  if (new Set(decisions.map(({ id }) => id)).size < decisions.length)
    throw new Refusal('An application was named twice.');
  // Everything is checked in this pass and written in the next, which is what makes it all or
  // none.
  const turns = decisions.map(({ id, verdict }) => {
    const application = pending(world, kind, id);
    const step = turnOf(application)!;
    if (step.approver !== approver.id && !approver.officeAdmin)
      throw new Refusal(`This application waits for ${person(world, step.approver).name}.`);
    return { application, step, verdict };
  });

  for (const { application, step, verdict } of turns) {
    // The verdict comes before the notes: both ask turnOf, which would otherwise still name the
    // step just decided.
    step.verdict = verdict;
    tellApplicant(world, application, approver);
    tellApprover(world, application, approver);
  }
}
