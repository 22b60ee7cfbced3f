/*
 * Works out what one employee is paid for a month, from the grade, the years of service, the
 * attendance tally and the approved overtime and loans. Nothing is stored: runsOf computes its
 * runs anew on each call. A run holds only the parts, and the small functions beside the type
 * derive the totals from them, so salary and bonus add up in the same way.
 */
import type { Designation } from '../organisation';
import type { Person } from '../people';
import { sum } from '../sums';
import { firstOf, firstOfMonth, monthsBetween, today, yearOf, type Day } from '../time';
import type { Id, World } from '../world';
import { approved } from './applications';
import { monthOf } from './calendar';
import { employmentOf, tally } from './headcount';

const GRADES: Partial<Record<Designation, number>> = {
  Driver: 22_000,
  Executive: 42_000,
  'Senior Executive': 55_000,
  'Assistant Manager': 72_000,
  Manager: 105_000,
  'Head of Department': 140_000,
  'Plant Manager': 180_000,
};
const OTHER_GRADES = 34_000;
const STIPEND = 15_000;
const TAX_FREE = 30_000;
const HOURS_A_MONTH = 208;
const BONUS_MONTHS = [3, 11];

/** The gross of a month: the grade's, and a thousand more for each full year of service. */
export function salaryOf(world: World, one: Person, on: Day = today(world)) {
  if (employmentOf(world, one) === 'Intern') return STIPEND;
  // Only full years count: 30 months of service give 2. A day before the joining date counts as 0
  // years, not as a deduction.
  const years = Math.max(Math.floor(monthsBetween(one.joined, on) / 12), 0);
  // Nobody is left without a grade: a missing or unlisted designation gets OTHER_GRADES. An
  // Executive after two years has 42,000 + 2,000 = 44,000.
  return ((one.designation && GRADES[one.designation]) ?? OTHER_GRADES) + years * 1000;
}

/** One payment to one employee. */
export type Run = {
  id: Id;
  code: string;
  /** The parts of the gross salary, or the bonus. */
  earned: Record<string, number>;
  mobile: number;
  overtime: number;
  lunch: number;
  absentDays: number;
  perDay: number;
  tax: number;
  fund: number;
  loan: number;
};

export const grossOf = (run: Run) => sum(Object.values(run.earned));
export const absenceOf = (run: Run) => run.absentDays * run.perDay;
export const benefitsOf = (run: Run) => grossOf(run) + run.mobile + run.overtime;
/**
 * Absence is charged here and leaves the gross as it is, so tax and fund do not shrink with absent
 * days.
 */
export const deductionsOf = (run: Run) =>
  run.lunch + absenceOf(run) + run.tax + run.fund + run.loan;

/** The first instalment is taken in the month in which the loan begins. */
const instalmentsIn = (world: World, employee: Id, first: Day) =>
  sum(
    approved(world, 'loan', employee).map(({ from, facts }) => {
      const paid = monthsBetween(firstOfMonth(from), first);
      // A loan of 15,000 in 3 instalments owes 15,000, 10,000 and 5,000 in its three months, and
      // nothing before or after them.
      const owed =
        paid < 0 || paid >= facts.instalments ? 0 : facts.amount - paid * facts.instalment;
      // The last instalment is cut to what is still owed.
      return Math.max(Math.min(facts.instalment, owed), 0);
    }),
  );

/** The salary, and in two months of the year a bonus. A month is paid once it is over. */
export function runsOf(world: World, one: Person, year: number, month: number): Run[] {
  const first = firstOf(year, month);
  if (month < 1 || month > 12 || one.type !== 1 || year < yearOf(one.joined)) return [];
  const days = monthOf(first);
  // Whoever joins after the first of a month gets no run for that month.
  if (first < one.joined || days.at(-1)! >= today(world)) return [];

  const gross = salaryOf(world, one, first);
  const basic = gross * 0.5;
  const count = tally(world, [one], days);
  const extraHours = approved(world, 'overtime', one.id).filter(({ from }) => days.includes(from));
  const name = first.slice(0, 7);
  // March 2024 gives 2024030, so the salary is 2024031 and the bonus 2024032. No employee is in
  // the id: it is unique only among one person's runs.
  const id = (year * 100 + month) * 10;

  // The four earned parts make up the whole gross. With a gross of 44,000 the basic is 22,000, 2.5
  // extra hours bring 2.5 * 2 * 22,000 / 208, rounded to 529, and the tax is 14,000 / 20 = 700.
  const salary: Run = {
    id: id + 1,
    code: `SAL-${name}`,
    earned: {
      Basic: basic,
      'House Rent': (gross * 3) / 10,
      Medical: gross / 10,
      Conveyance: gross / 10,
    },
    mobile: 800,
    overtime: Math.round(
      (sum(extraHours.map(({ facts }) => facts.length)) * 2 * basic) / HOURS_A_MONTH,
    ),
    lunch: (count('Present') + count('Late')) * 25,
    absentDays: count('Absent'),
    perDay: Math.round(basic / days.length),
    tax: Math.max(gross - TAX_FREE, 0) / 20,
    fund: employmentOf(world, one) === 'Permanent' ? basic / 10 : 0,
    loan: instalmentsIn(world, one.id, first),
  };
  if (!BONUS_MONTHS.includes(month)) return [salary];

  const nothingElse = {
    mobile: 0,
    overtime: 0,
    lunch: 0,
    absentDays: 0,
    perDay: 0,
    tax: 0,
    fund: 0,
    loan: 0,
  };
  return [
    salary,
    { id: id + 2, code: `BONUS-${name}`, earned: { 'Festival Bonus': basic }, ...nothingElse },
  ];
}
