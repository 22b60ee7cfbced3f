/*
 * Serves movement applications: the choice of types, one employee's list, saving and withdrawing,
 * and the inbox of those who decide. A write goes through `save`, which passes it to `withdrawn`
 * or `saved`; a read takes filed applications from the world and renames their fields for the
 * wire. `wordsOf` holds the three fields that the landing list and the lookup by id share, so a
 * change there shows in both.
 */
import { by } from '../../core/operations';
import { filed, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { MOVEMENT_TYPES } from '../../world/hr/calendar';
import { twelveHour } from '../../world/hr/hours';
import { cardOf, detailsOf } from '../../world/hr/news';
import { ACCOUNT, nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { byId, inbox } from './approvals';
import { fallingIn, hoursIn, saved, withdrawn } from './filing';

function save(call: Call) {
  const { body } = call;
  const id = body.int('movementId');
  // A delete says `isActive` true like every other body.
  if (body.int('partId') === 3) return withdrawn(call, 'movement', id);
  // The application is built in a callback, so the body's dates and times are read only when
  // `saved` asks for them. A withdrawal has returned by then and needs none of these fields.
  return saved(call, 'movement', () => ({
    id,
    employee: body.int('intEmployeeId'),
    days: [body.day('fromDate'), body.day('toDate')],
    facts: {
      type: body.int('movementTypeId'),
      reason: body.text('reason'),
      place: body.text('location'),
      hours: hoursIn(body.text('fromTime'), body.text('toTime')),
    },
  }));
}

const wordsOf = ({ facts }: Application<'movement'>) => ({
  MovementType: nameIn(MOVEMENT_TYPES, facts.type),
  Reason: facts.reason,
  Location: facts.place,
});

/**
 * Days and clock times travel apart: the dates are midnights, and each time goes out twice, once
 * as stored and once through `twelveHour`.
 */
function listRow(world: World, movement: Application<'movement'>) {
  const { type, hours } = movement.facts;
  return {
    ...wordsOf(movement),
    MovementId: movement.id,
    MovementTypeId: type,
    EmployeeId: movement.employee,
    AccountId: ACCOUNT.id,
    BusinessUnitId: person(world, movement.employee).unit,
    ApplicationDate: movement.at,
    FromDate: midnight(movement.from),
    ToDate: midnight(movement.to),
    FromTime: hours.start,
    ToTime: hours.end,
    FromTimeAMPM: twelveHour(hours.start),
    ToTimeAMPM: twelveHour(hours.end),
    Status: statusOf(movement),
    DocumentFileUrl: movement.file,
  };
}

export const movement: Subject = {
  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    MovementType: () =>
      MOVEMENT_TYPES.map(({ id, name }) => ({ MovementTypeId: id, MovementType: name })),
  }),
  'GET /MasterData/QuillmoranAllLanding': by<Call>('TableName', {
    // `fallingIn(query)` runs once and gives the test that each filed application must pass.
    MovementApplication: ({ world, query }) =>
      filed(world, 'movement', query.int('EmpId'))
        .filter(fallingIn(query))
        .map((one) => listRow(world, one)),
  }),
  'POST /LeaveMovement/CRUDMovementApplication': save,

  ...inbox('movement', {
    list: 'MovementApplicationLanding',
    decision: 'MovementApplicationApproval',
    // `detailsOf` is spread last, so it wins wherever both give a field of the same name.
    row: (world, one) => ({ ...cardOf(world, one), ...detailsOf(world, one) }),
  }),
  'GET /Employee/QuillmoranAllLanding': by('TableName', {
    MovementApplicationGetByEmployeeIdAndApplicationId: byId('movement', wordsOf),
  }),
};
