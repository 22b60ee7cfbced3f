/*
 * Works out the manager's dashboard from the people, pay and applications in the world. Nothing is
 * stored here: a request counts everything again, so an approval shows in the next answer. Small
 * helpers turn counts into percentages, months or turnover, and the routes give the results the
 * names that the charts read. The last subject is separate and serves the charting script itself.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { Content } from '../../core/answers';
import { filed } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { employmentOf, leavers, tally } from '../../world/hr/headcount';
import { salaryOf } from '../../world/hr/pay';
import { DEPARTMENTS, EMPLOYMENT_TYPES } from '../../world/organisation';
import { employees } from '../../world/people';
import { sum } from '../../world/sums';
import {
  addDays,
  daysFrom,
  firstOf,
  midnight,
  monthsBetween,
  today,
  yearOf,
  type Day,
} from '../../world/time';
import type { World } from '../../world/world';
import { open, type Call, type Subject } from '../subject';
import { awayCounts } from './supervisorView';

/**
 * Both ends of the range count, so today and the 30 days after it make 31 days.
 */
const BIRTHDAYS_AHEAD = 30;

/**
 * Rounds to one decimal: 1 of 82 is 12.195 per thousand, rounded to 12, so 1.2. An empty group
 * gives 0 where a division would give NaN.
 */
const percent = (part: number, all: number) =>
  all === 0 ? 0 : Math.round((1000 * part) / all) / 10;

function awayShares(world: World, as: 'Leave' | 'Movement') {
  const all = employees(world);
  const counts = awayCounts(world, all, as);
  // The new keys are built from the names of the counts, so `tommorrowLeave` gets
  // `tommorrowLeavePercentage`. Renaming a count in awayCounts therefore changes two fields of the
  // answer.
  const shares = Object.entries(counts).map(
    ([name, count]) => [`${name}Percentage`, percent(count, all.length)] as const,
  );
  return { ...counts, ...Object.fromEntries(shares) };
}

/**
 * Goes day by day and compares month and day alone, so "1990-06-12" matches 12 June of this year.
 * Starting from the days also puts the list in order of the coming birthdays, even across New
 * Year, which sorting by date of birth would not.
 */
const birthdays = (world: World) =>
  daysFrom(today(world), addDays(today(world), BIRTHDAYS_AHEAD))
    .flatMap((day) => employees(world).filter(({ born }) => born.slice(5) === day.slice(5)))
    .map((one) => ({
      profileUrl: one.photo ?? null,
      employeeName: one.name,
      department: one.department,
      dateOfBirth: midnight(one.born),
    }));

const departmentSalaries = (world: World) =>
  DEPARTMENTS.map(({ name }) => {
    // A department without people keeps its row, with a count of 0.
    const people = employees(world).filter(({ department }) => department === name);
    return {
      department: name,
      employeeCount: people.length,
      salary: sum(people.map((one) => salaryOf(world, one))),
    };
  });

/** Those who left in a year, of all who worked in it. */
function turnoverIn(world: World, year: number, department?: string) {
  // The same test serves present employees and leavers, so both parts of the rate cover the same
  // department and leave out those who joined after the year.
  const counts = (one: { joined: Day; department?: string }) =>
    yearOf(one.joined) <= year && (department === undefined || one.department === department);
  // Someone who left in a later year still worked in this one and belongs in the total: a leaver
  // of 2025 counts towards 2024, but not as having left in it.
  const former = leavers(world).filter((one) => counts(one) && yearOf(one.left) >= year);
  const left = former.filter((one) => yearOf(one.left) === year).length;
  // With 95 present employees and 5 former ones, 2 of whom left in the year, the rate is 2 of 100,
  // or 2 per cent.
  return { left, rate: percent(left, employees(world).filter(counts).length + former.length) };
}

/**
 * Pending and rejected applications stay out of the graphs. The type parameter keeps the kind, so
 * that the IOU graph can read `facts.amount`.
 */
const granted = <K extends 'leave' | 'iou'>(world: World, kind: K) =>
  filed(world, kind).filter((one) => statusOf(one) === 'Approved');

/** A row for each month of the year that is asked for. */
const monthly =
  (figure: (world: World, isInMonth: (day: Day) => boolean) => object) =>
  ({ world, query }: Call) =>
    Array.from({ length: 12 }, (_, at) => {
      // Cuts the first day of the month down to "2026-06", which a day in that month starts with.
      // Leave running from 30 June to 2 July is thus split: one day for June and two for July.
      const month = firstOf(query.int('IntYear'), at + 1).slice(0, 7);
      return { monthId: at + 1, ...figure(world, (day) => day.startsWith(month)) };
    });

export const managerView: Subject = {
  'GET /Dashboard/TopLevelDashboard': ({ world }) => ({
    topLevelDashboardViewModel: {
      departmentWiseEmployeeSalaryCount: departmentSalaries(world),
      upcomingBirthdayEmployeeList: birthdays(world),
      leaveStatusViewModel: awayShares(world, 'Leave'),
      movementStatusViewModel: awayShares(world, 'Movement'),
    },
  }),

  'GET /Dashboard/AttendanceGraphData': ({ world, query }) => {
    // Offsets in days from today: 2 asks for yesterday, 3 for the seven days ending today, and
    // another value, such as 1, for today alone.
    const [from = 0, to = 0] = { 2: [-1, -1], 3: [-6, 0] }[query.int('intDay')] ?? [];
    const all = employees(world);
    const count = tally(
      world,
      all,
      daysFrom(addDays(today(world), from), addDays(today(world), to)),
    );
    return {
      totalEmployeeCount: all.length,
      // The app colours the slices by their position.
      attendanceDonutChartData: (['Present', 'Absent', 'Late'] as const).map((name) => ({
        name,
        value: count(name),
      })),
    };
  },

  'GET /Dashboard/EmployeeStatusGraph': ({ world }) => {
    const all = employees(world);
    const totalMale = all.filter(({ gender }) => gender === 'Male').length;
    // Taken as the remainder, so the two counts add up to the total.
    const totalFemale = all.length - totalMale;
    return {
      totalEmployee: all.length,
      totalMale,
      malePercentage: percent(totalMale, all.length),
      totalFemale,
      femalePercentage: percent(totalFemale, all.length),
      employeeStatusGraphs: EMPLOYMENT_TYPES.map(({ name: graphText }) => ({
        graphText,
        graphValue: all.filter((one) => employmentOf(world, one) === graphText).length,
      })),
    };
  },

  'GET /Dashboard/MonthWiseLeaveTakenGraph': monthly((world, isInMonth) => ({
    leaveCount: granted(world, 'leave').flatMap(({ from, to }) =>
      daysFrom(from, to).filter(isInMonth),
    ).length,
  })),

  'GET /Dashboard/MonthWiseIOUGraph': monthly((world, isInMonth) => ({
    iou: sum(granted(world, 'iou').map(({ from, facts }) => (isInMonth(from) ? facts.amount : 0))),
  })),

  'GET /Dashboard/EmployeeTurnOverRatio': ({ world }) => {
    const year = yearOf(today(world));
    // Gives the figures for the whole company; the departments below are reckoned one by one,
    // sorted from the highest rate and cut to five.
    const { left, rate } = turnoverIn(world, year);
    return {
      totalEmployee: employees(world).length,
      totalLeft: left,
      turnoverRate: rate,
      departmentWiseTurnoverRateViewModel: DEPARTMENTS.map(({ name }) => ({
        departmentName: name,
        turnoverRatio: turnoverIn(world, year, name).rate,
      }))
        .sort((a, b) => b.turnoverRatio - a.turnoverRatio)
        .slice(0, 5),
    };
  },

  // The app's axis shows ten times these values as per cent.
  'GET /Dashboard/LastFiveYearEmployeeTurnOverRatio': ({ world }) =>
    [4, 3, 2, 1, 0]
      .map((back) => yearOf(today(world)) - back)
      .map((years) => ({
        years,
        yearlyTurnover: Math.round(turnoverIn(world, years).rate * 10) / 100,
      })),

  'GET /Dashboard/EmployeeCountBySalaryRange': ({ world, query }) => {
    const salaries = employees(world).map((one) => salaryOf(world, one));
    // Without a `MaxSalary` the range is open at the top. Both limits belong to the range, so a
    // salary equal to either one is counted.
    const highest = query.has('MaxSalary') ? query.number('MaxSalary') : Infinity;
    // The fixed minimum and maximum come from all salaries, not from the chosen range, so they
    // stay put while the range changes.
    return {
      fixedMinimumSalary: Math.min(...salaries),
      fixedMaximumSalary: Math.max(...salaries),
      numberOfEmployee: salaries.filter((one) => one >= query.number('MinSalary') && one <= highest)
        .length,
    };
  },

  'GET /Dashboard/InternNProbationPeriodGraphData': ({ world }) => {
    // Counts people of one employment type whose months since joining pass the test. The pairs
    // below share their boundary without overlap: an intern of exactly three months is in the
    // "above" group.
    const count = (as: string, fits: (months: number) => boolean) =>
      employees(world).filter(
        (one) => employmentOf(world, one) === as && fits(monthsBetween(one.joined, today(world))),
      ).length;
    return {
      internBellowThreeMonth: count('Intern', (months) => months < 3),
      internAboveThreeMonth: count('Intern', (months) => months >= 3),
      probationBellowSixMonth: count('Probation', (months) => months < 6),
      probationAboveSixMonth: count('Probation', (months) => months >= 6),
    };
  },
};

/** Stands in for the public host of the charting library. */
export const chartScript: Subject = {
  'GET /chart.js': open(() => {
    // Finds the browser build beside the package's entry file, so the path does not depend on
    // where the package is installed.
    const script = readFileSync(
      path.join(path.dirname(require.resolve('chart.js')), 'chart.umd.min.js'),
    );
    // A script of another origin is checked against its hash only if its host allows it to be read.
    return new Content('text/javascript', script, 200, { 'Access-Control-Allow-Origin': '*' });
  }),
};
