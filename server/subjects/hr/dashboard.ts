/*
 * Builds the employee's dashboard in one answer from service, managers, today's attendance, leave
 * balances, pending applications and roles. Small functions each give a part, and `dashboardWith`
 * spreads or places them in one object. The two routes differ solely in how a leave balance is
 * worded. All of it is worked out on request from the world and its clock, and nothing is stored.
 */
import { option } from '../../core/answers';
import { filed } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { OFFICE_HOURS, dayOf } from '../../world/hr/calendar';
import { employmentOf } from '../../world/hr/headcount';
import { inWords } from '../../world/hr/hours';
import { FORM_KINDS, KINDS } from '../../world/hr/kinds';
import { balancesOf, type Balance } from '../../world/hr/leave';
import { numbered, type Designation } from '../../world/organisation';
import { findPerson, isManager, type Person } from '../../world/people';
import { addDays, midnight, monthsBetween, today, yearOf } from '../../world/time';
import type { World } from '../../world/world';
import { ofEmployee, type Subject } from '../subject';
import { monthSummary } from './attendance';
import { sharedBalanceRow } from './leave';

/**
 * Counted from the joining date to give the confirmation date. It does not decide who is
 * confirmed; that comes from the employment type.
 */
const PROBATION_DAYS = 180;
/**
 * `undefined` is in the type so that `includes` accepts a person without a designation, who then
 * does not count as management.
 */
const MANAGEMENT: (Designation | undefined)[] = ['Manager', 'Head of Department', 'Plant Manager'];

/** The app goes by position, not by label. */
function rolesOf(world: World, one: Person) {
  // Managing people comes first: someone with a management title who manages nobody still gets one
  // role. A manager gets two, or three with one of the titles above.
  const count = !isManager(world, one) ? 1 : MANAGEMENT.includes(one.designation) ? 3 : 2;
  // The roles are cut from the front of the list, so their order is part of the rule: a count of 2
  // gives Employee and Supervisor.
  return numbered(1, 'Employee', 'Supervisor', 'Management').slice(0, count).map(option);
}

function serviceOf(world: World, one: Person) {
  const { joined } = one;
  const isConfirmed = employmentOf(world, one) === 'Permanent';
  // Whole months are split into years and the rest: 27 months read "2 Years, 3 Months".
  const months = monthsBetween(joined, today(world));
  return {
    serviceLength: `${Math.floor(months / 12)} Years, ${months % 12} Months`,
    joiningDate: midnight(joined),
    confirmationDate: isConfirmed ? midnight(addDays(joined, PROBATION_DAYS)) : null,
  };
}

function managersOf(world: World, one: Person) {
  // There is no fallback here: a person without a supervisor or line manager leaves those fields
  // undefined.
  const supervisor = findPerson(world, one.supervisor);
  const lineManager = findPerson(world, one.lineManager);
  return {
    supervisor: supervisor?.name,
    supervisorEnroll: supervisor?.id,
    intSupervisorImageUrlId: supervisor?.photo,
    // Nobody here has a second supervisor, and the servers then repeat the first.
    dottedSupervisor: supervisor?.name,
    intDottedSupervisorImageUrlId: supervisor?.photo,
    lineManager: lineManager?.name,
    lineManagerEnroll: lineManager?.id,
    intLineManagerImageUrlId: lineManager?.photo,
  };
}

function attendanceOf(world: World, { id }: Person) {
  // `worked` is undefined on a day without working time, which gives an empty text. The check is
  // against undefined because a plain truth test would also blank a period of 0.
  const { worked, ...times } = dayOf(world, id, today(world));
  // The month's summary comes from the same function as the calendar route, so the two show the
  // same days.
  return {
    calendarStartTime: OFFICE_HOURS.start,
    calendarEndTime: OFFICE_HOURS.end,
    checkIn: times.in ?? null,
    checkOut: times.out ?? null,
    workingPeriod: worked === undefined ? '' : inWords(worked),
    attendanceSummaryViewModel: monthSummary(world, id, today(world)),
  };
}

const balanceRow = ({ type, left, taken }: Balance) => ({
  leaveType: type.name,
  remainingDays: left.days,
  leaveTakenDays: taken.days,
  remainingDaysForApp: left.hours,
  leaveTakenDaysForApp: taken.hours,
});

/**
 * Approved, rejected and withdrawn applications drop out here. The rows are grouped by kind in the
 * order of `FORM_KINDS`, not sorted by date.
 */
const pendingOf = (world: World, { id }: Person) =>
  FORM_KINDS.flatMap((kind) => filed(world, kind, id))
    .filter((one) => statusOf(one) === 'Pending')
    .map(({ kind, at }) => ({
      applicationType: `${KINDS[kind].name} Application`,
      applicationDate: at,
      approvalStatus: 'Pending',
    }));

/**
 * Takes the wording of a balance and returns the handler. The balances are those of the current
 * year by the world's clock.
 */
const dashboardWith = (rowOf: (balance: Balance) => object) =>
  ofEmployee(({ world }, one) => ({
    employeeDashboardViewModel: {
      employeeId: one.id,
      employeeCode: one.code,
      employeeName: one.name,
      employeeProfileUrlId: one.photo ?? 0,
      designationName: one.designation,
      departmentName: one.department,
      employmentType: employmentOf(world, one),
      ...serviceOf(world, one),
      ...managersOf(world, one),
      ...attendanceOf(world, one),
      leaveBalanceHistoryList: balancesOf(world, one.id, yearOf(today(world))).map(rowOf),
      applicationPendingViewModels: pendingOf(world, one),
      dashboardRoles: rolesOf(world, one),
    },
  }));

export const dashboard: Subject = {
  'GET /Dashboard/EmployeeDashboard': dashboardWith(balanceRow),
  // The shared root's form of it.
  'GET /Dashboard/EmployeeDashboardApps': dashboardWith(sharedBalanceRow),
};
