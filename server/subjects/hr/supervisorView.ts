/*
 * Builds a supervisor's dashboard: counts of the team's attendance and absences, with a row for
 * each member. Both routes choose a team and a day and leave the rest to `teamView`; they differ
 * in whether the rows come whole or paged. The counts come from `tally`, while each row reads the
 * person's own day.
 */
import { paged } from '../../core/answers';
import { dayOf } from '../../world/hr/calendar';
import { tally } from '../../world/hr/headcount';
import { inWords } from '../../world/hr/hours';
import { findPerson, teamOf, type Person } from '../../world/people';
import { addDays, today, type Day } from '../../world/time';
import type { World } from '../../world/world';
import type { Subject } from '../subject';

/** `todayLeave`, `tommorrowLeave` and `yesterdayLeave`, or the same of movement. */
export function awayCounts(world: World, people: Person[], as: 'Leave' | 'Movement') {
  // The keys become the start of field names, so their spelling is part of the wire format:
  // `tommorrow` and `Leave` make `tommorrowLeave`. The numbers are offsets in days; on 10 March
  // they select the 10th, 11th and 9th.
  const days = Object.entries({ today: 0, tommorrow: 1, yesterday: -1 });
  return Object.fromEntries(
    days.map(([name, off]) => [name + as, tally(world, people, [addDays(today(world), off)])(as)]),
  );
}

function attendanceRow(world: World, one: Person, day: Day) {
  // `in` is a reserved word and cannot be a variable of its own, so both clock times stay together
  // in `times`.
  const { status, worked, ...times } = dayOf(world, one.id, day);
  // Only an undefined `worked` becomes null; zero still goes through `inWords`.
  return {
    employeeId: one.id,
    employeeCode: one.code,
    employeeName: one.name,
    employeeProfileUrlId: one.photo ?? null,
    designation: one.designation,
    departmant: one.department,
    status: status ?? '',
    inTime: times.in ?? null,
    outTime: times.out ?? null,
    strWorkingHours: worked === undefined ? null : inWords(worked),
  };
}

function teamView(world: World, team: Person[], day: Day, listed: (rows: object[]) => unknown) {
  const count = tally(world, team, [day]);
  return {
    midLevelDashboardViewModel: {
      todayPresent: count('Present'),
      todayLate: count('Late'),
      todayAbsent: count('Absent'),
      ...awayCounts(world, team, 'Leave'),
      ...awayCounts(world, team, 'Movement'),
      employeeAttandanceListViewModels: listed(team.map((one) => attendanceRow(world, one, day))),
    },
  };
}

export const supervisorView: Subject = {
  'GET /Dashboard/MidLevelDashboard': ({ world, query }) => {
    // An unknown employee gets the dashboard of an empty team instead of an error.
    const supervisor = findPerson(world, query.int('EmployeeId'));
    return teamView(
      world,
      supervisor ? teamOf(world, supervisor) : [],
      today(world),
      (rows) => rows,
    );
  },
  // The shared root's form of it.
  'POST /Dashboard/MidLevelDashboard': ({ world, me, body }) =>
    teamView(world, teamOf(world, me), body.day('attendanceDate') ?? today(world), (rows) =>
      paged(rows, body, (row) => row),
    ),
};
