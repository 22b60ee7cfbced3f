/*
 * Handles leave forms, balances, history and approvals for roots that send and expect different
 * fields. `save` first decides between deleting and filing, then reads the form with `partOfDay`
 * adding what the root knows about shorter leave. The read routes take applications or balances
 * from the world and choose the row's fields by root. Listing and deciding for managers is left to
 * `inbox`.
 */
import { by } from '../../core/operations';
import { filed, type Application, type Facts } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { OFFICE_HOURS } from '../../world/hr/calendar';
import { twelveHour } from '../../world/hr/hours';
import { LEAVE_TYPES, balancesOf, type Balance } from '../../world/hr/leave';
import { cardOf, detailsOf, leaveMinutes } from '../../world/hr/news';
import { ACCOUNT, nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { midnight, today, yearOf } from '../../world/time';
import type { Call, Subject } from '../subject';
import { byId, inbox } from './approvals';
import { fallingIn, hoursIn, saved, withdrawn } from './filing';

/** The shared root knows half days, the Zub root hours, and the others whole days only. */
function partOfDay({ root, body }: Call): Pick<Facts['leave'], 'hours' | 'halfDay'> {
  if (root === 'shared' && body.flag('isHalfDay')) {
    const halfDay = body.text('strHalDayRange');
    // "1:30 PM – 05:30 PM" gives 13:30 and 17:30. Without the spaced dash `end` is undefined, and
    // hoursIn refuses a missing time. The original text is kept as well, because the history shows
    // it unchanged.
    const [start, end] = halfDay.split(' – ');
    return { halfDay, hours: hoursIn(start, end) };
  }
  // `leaveTime` only tells whether hours were chosen; the length follows from the two times.
  if (root === 'zub' && body.number('leaveTime') !== 0)
    return { hours: hoursIn(body.text('leaveFrom'), body.text('leaveTo')) };
  // With neither key present, the leave counts as whole days.
  return {};
}

function save(call: Call) {
  const { root, body } = call;
  const id = body.int('leaveApplicationId');
  // The shared root deletes by sending the form as inactive, the others by `partId` 3. This is
  // settled before the rest of the form is read, so a delete needs no valid dates or type.
  const isDelete = root === 'shared' ? !body.flag('isActive') : body.int('partId') === 3;
  if (isDelete) return withdrawn(call, 'leave', id);
  return saved(call, 'leave', () => ({
    id,
    employee: body.int('employeeId'),
    days: [body.day('appliedFromDate'), body.day('appliedToDate')],
    file: body.int('documentFile'),
    facts: {
      type: body.int('leaveTypeId'),
      reason: body.text('leaveReason'),
      address: body.text('addressDuetoLeave'),
      ...partOfDay(call),
    },
  }));
}

function historyRow({ world, root }: Call, leave: Application<'leave'>) {
  // Whole-day leave has no hours of its own, so office hours stand in for the times shown on the
  // Zub root. `numLeaveTime` is worked out from the leave itself and stays 0 in that case.
  const { type, reason, address, halfDay, hours = OFFICE_HOURS } = leave.facts;
  const { id, unit, group } = person(world, leave.employee);
  return {
    intApplicationId: leave.id,
    intEmployeeId: id,
    intWorkplaceGroupId: group,
    LeaveTypeId: type,
    LeaveType: nameIn(LEAVE_TYPES, type),
    ApplicationDate: leave.at,
    AppliedFromDate: midnight(leave.from),
    AppliedToDate: midnight(leave.to),
    Reason: reason,
    AddressDuetoLeave: address,
    ApprovalStatus: statusOf(leave),
    DocumentFileUrl: leave.file,
    ...(root === 'shared'
      ? { HalfDay: halfDay !== undefined, HalfDayRange: halfDay ?? '' }
      : { EmployeeId: id, AccountId: ACCOUNT.id, BusinessUnitId: unit }),
    ...(root === 'zub' && {
      numLeaveTime: leaveMinutes(leave),
      strLeaveFrom: twelveHour(hours.start),
      strLeaveTo: twelveHour(hours.end),
    }),
  };
}

/**
 * Gives the same balance in days and in hours, so the app can show either: 4.5 hours taken of 80
 * leaves 75.5 in `RemainingDaysForApp`.
 */
const balanceRow = ({ type, left, taken }: Balance) => ({
  LeaveType: type.name,
  RemainingDays: left.days,
  LeaveTakenDays: taken.days,
  RemainingDaysForApp: left.hours,
  LeaveTakenDaysForApp: taken.hours,
});

export const sharedBalanceRow = ({ type, left, taken }: Balance) => ({
  strLeaveType: type.name,
  intAllocatedLveInDay: type.days,
  intTakenLveInDay: taken.days,
  intBalanceLveInDay: left.days,
});

export const leave: Subject = {
  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    EmployeeLeaveType: () =>
      LEAVE_TYPES.map(({ id, name }) => ({ LeaveTypeId: id, LeaveType: name })),
  }),
  'GET /LeaveMovement/GetEmployeeLeaveBalanceAndHistory': by<Call>('ViewType', {
    // Balances are those of the current year by the world's clock, whatever period the query may
    // hold.
    LeaveBalance: ({ world, root, query }) =>
      balancesOf(world, query.int('EmployeeId'), yearOf(today(world))).map((balance) =>
        root === 'shared' ? sharedBalanceRow(balance) : balanceRow(balance),
      ),
    // Leave is listed if it overlaps the period, not by when it was handed in: 30 March to 2 April
    // appears under April as well as under March.
    LeaveHistory: (call) =>
      filed(call.world, 'leave', call.query.int('EmployeeId'))
        .filter(fallingIn(call.query))
        .map((one) => historyRow(call, one)),
  }),
  'POST /LeaveMovement/CRUDLeaveApplication': save,

  ...inbox('leave', {
    list: 'LeaveApplicationLanding',
    decision: 'LeaveApplicationApproval',
    row: (world, one) => ({ ...cardOf(world, one), ...detailsOf(world, one) }),
  }),
  'GET /Employee/QuillmoranAllLanding': by('TableName', {
    LeaveApplicationGetByEmployeeIdAndApplicationId: byId('leave', ({ facts }) => ({
      LeaveType: nameIn(LEAVE_TYPES, facts.type),
      Reason: facts.reason,
      strAddressDuetoLeave: facts.address,
    })),
  }),
};
