import { filed, type Application, type Facts } from '../hr/applications';
import { statusOf } from '../hr/approval';
import { applicantFor, submit } from '../hr/pipeline';
import { person, type Person } from '../people';
import { today } from '../time';
import { listed, recordsOf, Refusal, remove, type Id, type World } from '../world';

export function register(world: World, actor: Person, employee: Id, facts: Facts['registration']) {
  const day = today(world);
  return submit(world, actor, { kind: 'registration', employee, from: day, to: day, facts });
}

/** Whatever their status: an approved phone or place can be struck off too. */
export function unregister(
  world: World,
  actor: Person,
  employee: Id,
  isMeant: (registration: Application<'registration'>) => boolean,
) {
  applicantFor(world, actor, employee);
  const meant = filed(world, 'registration', employee).filter(isMeant);
  if (meant.length === 0) throw new Refusal('There is no such registration.');
  for (const one of meant) one.isWithdrawn = true;
}

function mustKeepOffices({ officeAdmin }: Person) {
  if (!officeAdmin) throw new Refusal('Only an office admin keeps the master locations.');
}

/** It waits for the supervisor of the employee in whose name it is added. */
export function addOffice(
  world: World,
  actor: Person,
  employee: Id,
  facts: Facts['master location'],
) {
  mustKeepOffices(actor);
  const day = today(world);
  return submit(world, actor, { kind: 'master location', employee, from: day, to: day, facts });
}

export const offices = (world: World) => filed(world, 'master location');

export function removeOffice(world: World, actor: Person, id: Id) {
  mustKeepOffices(actor);
  listed(offices(world), id, 'location').isWithdrawn = true;
}

const assignments = recordsOf<{ employee: Id; office: Id }>();

export const assignable = (world: World) =>
  offices(world).filter((one) => statusOf(one) !== 'Rejected');

/** An assignment is in process for as long as its office waits for approval. */
export function assignmentOf(world: World, employee: Id, office: Application) {
  if (!assignments(world).some((one) => one.employee === employee && one.office === office.id))
    return undefined;
  return statusOf(office) === 'Pending' ? 'Process' : 'Approved';
}

/** Offices that are not named, and assignments in process, stay as they are. */
export function assign(world: World, actor: Person, employee: Id, wanted: Map<Id, boolean>) {
  applicantFor(world, actor, employee);
  if (actor.id === employee && !person(world, employee).officeAdmin)
    throw new Refusal('Your locations are assigned by your manager.');
  for (const office of assignable(world)) {
    if (!wanted.has(office.id) || assignmentOf(world, employee, office) === 'Process') continue;
    remove(assignments(world), (one) => one.employee === employee && one.office === office.id);
    if (wanted.get(office.id)) assignments(world).push({ employee, office: office.id });
  }
}
