/*
 * Serves overtime entries: an employee's list, the single save operation, and the inbox where they
 * are decided. `save` either withdraws an entry or files one whose facts `factsIn` works out from
 * the times and hours sent. Since an entry can have a length but no times, both row builders send
 * null for missing times and take the hours from `length`.
 */
import { by } from '../../core/operations';
import { filed, findApplication, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { lengthOf } from '../../world/hr/hours';
import { recordOf } from '../../world/hr/news';
import { person } from '../../world/people';
import { twoDecimals } from '../../world/sums';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { inbox, prefixedCardOf } from './approvals';
import { hoursIn, saved, withdrawn } from './filing';

const MINUTES_A_DAY = 24 * 60;

/** Hours without times come with one moment as both. Where no times came at all, the stored ones stay. */
function factsIn({ world, body }: Call) {
  const [start, end] = [body.text('startTime'), body.text('endTime')];
  // An id that matches no entry leaves `stored` undefined, so a new entry sent without times has
  // no hours.
  const stored = findApplication(world, 'overtime', body.int('autoId'))?.facts.hours;
  // Two equal times are no range. Sent as 09:00 and 09:00 they give undefined hours, which also
  // replace any stored ones; only when both texts are empty does the next line fall back to
  // `stored`.
  const given = start === end ? undefined : hoursIn(start, end);
  const hours = start || end ? given : stored;
  // A range may run past midnight.
  const minutes = hours ? (lengthOf(hours) + MINUTES_A_DAY) % MINUTES_A_DAY : 0;
  const typed = body.number('overtimeHour');
  // Typed hours win over the length of the range, and 0 counts as nothing typed. With 0 typed and
  // 90 minutes between the times, the length is 1.5.
  const length = typed !== 0 ? typed : twoDecimals(minutes / 60);
  return { hours, length, reason: body.text('reason') };
}

function save(call: Call) {
  const { body } = call;
  const id = body.int('autoId');
  if (!body.flag('isActive')) return withdrawn(call, 'overtime', id);
  return saved(call, 'overtime', () => ({
    id,
    employee: body.int('employeeId'),
    days: [body.day('overtimeDate')],
    facts: factsIn(call),
  }));
}

function listRow(world: World, entry: Application<'overtime'>) {
  const { id, name, designation } = person(world, entry.employee);
  return {
    OvertimeId: entry.id,
    EmployeeId: id,
    EmployeeName: name,
    DesignationName: designation,
    OvertimeDate: midnight(entry.from),
    StartTime: entry.facts.hours?.start ?? null,
    EndTime: entry.facts.hours?.end ?? null,
    OvertimeHour: entry.facts.length,
    Reason: entry.facts.reason,
    ApprovalStatus: statusOf(entry),
  };
}

const approvalRow = (world: World, entry: Application<'overtime'>) => ({
  ...prefixedCardOf(world, entry),
  intOverTimeId: entry.id,
  dteOverTimeDate: midnight(entry.from),
  strReason: entry.facts.reason,
  application: {
    ...recordOf(world, entry),
    numOverTimeHour: entry.facts.length,
    tmeStartTime: entry.facts.hours?.start ?? null,
    tmeEndTime: entry.facts.hours?.end ?? null,
  },
});

export const overtime: Subject = {
  'POST /Employee/OverTimeFilter': ({ world, me, body }) =>
    filed(world, 'overtime', body.has('employeeId') ? body.int('employeeId') : me.id).map((one) =>
      listRow(world, one),
    ),
  'POST /TimeSheet/TimeSheetCRUD': by('partType', { Overtime: save }),
  ...inbox('overtime', { list: 'OverTimeLanding', decision: 'OverTimeApproval', row: approvalRow }),
};
