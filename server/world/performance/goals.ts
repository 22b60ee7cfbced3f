/*
 * Keeps the goals of people and business units for two fiscal years and works out how well they
 * are met. `setGoals` creates the goals with empty periods, `achieve` writes results into those
 * same periods, and `figuresOf` calculates progress and score afresh from them. Since no figure is
 * stored, none can fall behind the entries.
 */
import type { Person } from '../people';
import { sum, twoDecimals } from '../sums';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

/**
 * The older year has to stay first: the chapter that enters past results takes the first one as
 * complete.
 */
export const FISCAL_YEARS = [
  { id: 13, name: '2022 - 2023' },
  { id: 14, name: '2023 - 2024' },
];

const QUARTERS = ['Quarter 1', 'Quarter 2', 'Quarter 3', 'Quarter 4'];
/**
 * The fiscal year begins in July, so period 0 is July and not January.
 */
const MONTHS =
  'July August September October November December January February March April May June';

type Measure = {
  kind: 'KPI' | 'ESG';
  area: string;
  objective: string;
  name: string;
  frequency: 'Monthly' | 'Quarterly' | 'Yearly';
  /** All of them make 100, the highest score. */
  weight: number;
  /**
   * Takes no part in the score; `figuresOf` works with the target and the weight only.
   */
  benchmark: number;
  /** What one person is to reach in one period. */
  target: number;
  source: string;
};

/**
 * The weights add up to 100 (20 + 20 + 15 + 15 + 10 + 10 + 10), so whoever changes one has to
 * balance it with another.
 */
const MEASURES: Measure[] = [
  {
    kind: 'KPI',
    area: 'Financial',
    objective: 'Pay what is due, and no interest on it',
    name: 'Bills settled before their due date',
    frequency: 'Monthly',
    weight: 20,
    benchmark: 18,
    target: 20,
    source: 'ERP',
  },
  {
    kind: 'KPI',
    area: 'Customer',
    objective: 'Be the department that others like to ask',
    name: 'Requests answered within a working day',
    frequency: 'Quarterly',
    weight: 20,
    benchmark: 50,
    target: 60,
    source: 'Mailbox',
  },
  {
    kind: 'KPI',
    area: 'Process',
    objective: 'মাসের হিসাব সময়মতো বন্ধ করা, যাতে সবাই সঠিক তথ্য নিয়ে সিদ্ধান্ত নিতে পারেন',
    name: 'Accounts closed by the third working day',
    frequency: 'Monthly',
    weight: 15,
    benchmark: 3,
    target: 4,
    source: 'ERP',
  },
  {
    kind: 'KPI',
    area: 'Learning & Growth',
    objective: 'Know more than last year',
    name: 'Hours of training',
    frequency: 'Yearly',
    weight: 15,
    benchmark: 0,
    target: 24,
    source: 'Training records',
  },
  {
    kind: 'ESG',
    area: 'Environment',
    objective: 'Use less paper',
    name: 'Reams of paper saved',
    frequency: 'Quarterly',
    weight: 10,
    benchmark: 4,
    target: 5,
    source: 'Stationery store',
  },
  {
    kind: 'ESG',
    area: 'Social',
    objective: 'Give time to the neighbourhood',
    name: 'Hours of voluntary work',
    frequency: 'Yearly',
    weight: 10,
    benchmark: 8,
    target: 16,
    source: 'Own record',
  },
  {
    kind: 'ESG',
    area: 'Governance',
    objective: 'Know the rules that we are held to',
    name: 'Policies read and signed',
    frequency: 'Yearly',
    weight: 10,
    benchmark: 8,
    target: 8,
    source: 'Policy inbox',
  },
];

/** 0 achieved is nothing entered yet. */
type Period = { id: Id; name: string; target: number; achieved: number; remarks: string };

/** One measure for one person, or one business unit, in one fiscal year. */
export type Goal = { id: Id; holder: Id; year: Id; measure: Measure; periods: Period[] };

/**
 * People and units share this list and are told apart by `holder` alone, so their ids must not
 * coincide.
 */
const goals = recordsOf<Goal>();

/**
 * Gives 1, 4 or 12 names; a yearly measure has a single period, named after the year itself.
 */
function periodsOf({ frequency }: Measure, year: string) {
  if (frequency === 'Yearly') return [year];
  return frequency === 'Quarterly' ? QUARTERS : MONTHS.split(' ');
}

/** Sets every measure for both years. A business unit's targets are those of many people. */
export function setGoals(world: World, holder: Id, people = 1) {
  // Adds without looking for goals that are already there: a second call for the same holder would
  // double them.
  for (const year of FISCAL_YEARS) {
    for (const measure of MEASURES) {
      // The periods are new objects for each holder, because `achieve` changes them in place,
      // while `measure` is shared by all. A monthly target of 20 becomes 800 for a unit of 40
      // people.
      const periods = periodsOf(measure, year.name).map((name) => ({
        id: nextId(world),
        name,
        target: measure.target * people,
        achieved: 0,
        remarks: '',
      }));
      goals(world).push({ id: nextId(world), holder, year: year.id, measure, periods });
    }
  }
}

export const goalsOf = (world: World, holder: Id, year: Id) =>
  goals(world).filter((goal) => goal.holder === holder && goal.year === year);

export const findGoal = (world: World, id: Id) => goals(world).find((goal) => goal.id === id);

/** Progress in percent, the score and its direction, all worked out from what was achieved. */
export function figuresOf({ measure, periods }: Goal) {
  // The target covers the whole year, with periods still to come. Four quarters of 60 make 240;
  // with 54 and 66 achieved, that is 120, so progress is 50 and a weight of 20 scores 10.
  const target = sum(periods.map((period) => period.target));
  const achieved = sum(periods.map((period) => period.achieved));
  const share = achieved / target;
  const entered = periods.filter((period) => period.achieved > 0);
  // The 0 in front gives a first entry something to be compared with, so a single entry counts as
  // rising. With no entries both are 0 and nothing rises. For 54 and 66 of 60 it compares 0.9 with
  // 1.1.
  const [before = 0, last = 0] = [0, ...entered.map((one) => one.achieved / one.target)].slice(-2);
  // Progress may pass 100, but the score stops at the full weight.
  return {
    target,
    achieved,
    progress: twoDecimals(share * 100),
    score: twoDecimals(measure.weight * Math.min(share, 1)),
    /** The last period went better than the one before. */
    isRising: last > before,
  };
}

/** What is left out stays as it is. */
type Entry = { period: Id; achieved?: number; remarks?: string };

/** Enters all of it, or nothing. People enter for themselves and for their business unit. */
export function achieve(world: World, one: Pick<Person, 'id' | 'unit'>, entries: Entry[]) {
  const own = goals(world).filter(({ holder }) => holder === one.id || holder === one.unit);
  // The map holds the stored periods themselves, not copies, so writing to one further down
  // changes the goal.
  const periods = new Map(own.flatMap((goal) => goal.periods).map((period) => [period.id, period]));
  if (entries.length === 0) throw new Refusal('There is nothing to save');
  // This loop checks every entry before the next one writes any, so a refusal leaves nothing half
  // saved.
  for (const { period, achieved = 0 } of entries) {
    if (!periods.has(period)) throw new Refusal('This target is not yours');
    // Written as a negation to catch NaN too, which `achieved < 0` would let through.
    if (!(achieved >= 0)) throw new Refusal('An achievement has to be a number from 0 on');
  }
  for (const { period: id, achieved, remarks } of entries) {
    const period = periods.get(id)!;
    // `??` and not `||`, so that 0 can be entered, and likewise empty remarks.
    period.achieved = achieved ?? period.achieved;
    period.remarks = remarks ?? period.remarks;
  }
}
