import { nameIn } from '../organisation';
import { person, type Person } from '../people';
import { tell, type News } from '../tell';
import { midnight, spoken } from '../time';
import type { World } from '../world';
import type { Application, Kind } from './applications';
import { stageOf, statusOf, turnOf } from './approval';
import { MOVEMENT_TYPES } from './calendar';
import { lengthOf } from './hours';
import { KINDS } from './kinds';
import { LEAVE_TYPES } from './leave';

/** The applicant's card and the state of the approval, as pushes and approval lists word them. */
export function cardOf(world: World, application: Application) {
  const { name, designation, department, photo } = person(world, application.employee);
  return {
    employeeName: name,
    designation,
    department,
    profileUrlId: photo,
    status: statusOf(application),
    waitingStage: stageOf(application),
    currentStage: stageOf(application),
  };
}

/** What the record inside a notification or an approval row holds for every kind. */
export function recordOf(world: World, application: Application) {
  const { id, unit, group } = person(world, application.employee);
  return {
    intApplicationId: application.id,
    intEmployeeId: id,
    intBusinessUnitId: unit,
    intWorkplaceGroupId: group,
    dteApplicationDate: application.at,
    dteCreatedAt: application.at,
    dteFromDate: midnight(application.from),
    dteToDate: midnight(application.to),
    intDocumentFileId: application.file,
    strStatus: statusOf(application),
  };
}

/** Hourly leave only: a half day is told in words. */
export const leaveMinutes = ({ facts: { hours, halfDay } }: Application<'leave'>) =>
  hours && !halfDay ? lengthOf(hours) : 0;

type Details<K extends Kind> = {
  routeName: string;
  type: (application: Application<K>) => Record<string, string>;
  record: (world: World, application: Application<K>) => object;
};

/** The kinds whose details the app opens straight from a notification or a push. */
const DETAILS: { [K in Kind]?: Details<K> } = {
  leave: {
    routeName: 'Leave',
    type: ({ facts }) => ({ leaveType: nameIn(LEAVE_TYPES, facts.type) }),
    record: (world, leave) => ({
      leaveApplication: {
        ...recordOf(world, leave),
        numLeaveTime: leaveMinutes(leave),
        strReason: leave.facts.reason,
        strAddressDuetoLeave: leave.facts.address,
      },
    }),
  },
  movement: {
    routeName: 'Movement',
    type: ({ facts }) => ({ movementType: nameIn(MOVEMENT_TYPES, facts.type) }),
    record: (world, movement) => ({
      movementApplication: {
        ...recordOf(world, movement),
        strReason: movement.facts.reason,
        strLocation: movement.facts.place,
      },
    }),
  },
};

/** One details screen reads the notification and the approval row, so both carry this. */
export function detailsOf<K extends Kind>(world: World, application: Application<K>) {
  const details = DETAILS[application.kind];
  return { ...details?.type(application), ...details?.record(world, application) };
}

function opening<K extends Kind>(world: World, application: Application<K>): Partial<News> {
  const details = DETAILS[application.kind];
  if (!details) return {};
  return {
    row: () => detailsOf(world, application),
    push: {
      routeName: details.routeName,
      intId: application.id,
      empId: application.employee,
      ...cardOf(world, application),
      ...details.type(application),
    },
  };
}

const subjectOf = ({ kind, from, to }: Application) =>
  `${KINDS[kind].name} application for ${spoken(from)}${from === to ? '' : ` to ${spoken(to)}`}`;

const newsOf = ({ kind, id, employee }: Application, text: string): News => ({
  title: `${KINDS[kind].name} Application`,
  text,
  feature: `${kind.replaceAll(' ', '_')}_application`,
  about: id,
  from: employee,
});

/** Tells whoever's turn it is now, unless it was their own move. */
export function tellApprover(world: World, application: Application, actor: Person) {
  const approver = turnOf(application)?.approver;
  if (approver === undefined || approver === actor.id) return;
  const { name } = person(world, application.employee);
  tell(world, person(world, approver), {
    ...newsOf(application, `${name}'s ${subjectOf(application)} waits for your approval.`),
    ...opening(world, application),
  });
}

export function tellApplicant(world: World, application: Application, approver: Person) {
  const next = turnOf(application);
  const what = next ? `passed on to your ${next.stage}` : statusOf(application);
  const text = `Your ${subjectOf(application)} was ${what.toLowerCase()} by ${approver.name}.`;
  // While it is pending, the details would offer the applicant "Approve"; another title opens none.
  const more = next
    ? { title: `${KINDS[application.kind].name} Application Forwarded` }
    : opening(world, application);
  tell(world, person(world, application.employee), { ...newsOf(application, text), ...more });
}
