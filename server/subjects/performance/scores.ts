/*
 * Serves goals with their figures as grouped reports, lists the periods of one goal and stores
 * what was achieved in them. Both reports take their goals from goalsOf and share the same rows
 * and grouping; they differ in the arrow words and in when totals are added. Both save requests
 * read their own field names and end in achieve. Figures are worked out again for each report, so
 * a saved achievement shows in the next one.
 */
import { option } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { UNITS } from '../../world/organisation';
import {
  achieve,
  figuresOf,
  findGoal,
  FISCAL_YEARS,
  goalsOf,
  type Goal,
} from '../../world/performance/goals';
import { sum } from '../../world/sums';
import { acting, type Subject } from '../subject';

/**
 * Only these type ids narrow the chart report to one kind of goal.
 */
const KINDS: Record<number, Goal['measure']['kind']> = { 1: 'KPI', 5: 'ESG' };

const AN_EMPLOYEE = 1;
const A_UNIT = 3;

/** The chart report and the target report each have their own words for up and down. */
type Arrows = readonly [up: string, down: string];

const goalRow = (goal: Goal, [up, down]: Arrows) => {
  const { measure } = goal;
  const figures = figuresOf(goal);
  // A goal's holder may be a unit or an employee, and being listed in UNITS is what decides. Ids
  // of units and employees must therefore not overlap.
  return {
    objective: measure.objective,
    kpi: measure.name,
    strFrequency: measure.frequency,
    numWeight: measure.weight,
    benchmark: measure.benchmark,
    progress: figures.progress,
    arrowText: figures.isRising ? up : down,
    score: figures.score,
    numTarget: figures.target,
    numAchivement: figures.achieved,
    intYearId: goal.year,
    kpiForId: UNITS.some(({ id }) => id === goal.holder) ? A_UNIT : AN_EMPLOYEE,
    intStrategicParticularsID: goal.id,
    kpiId: goal.id,
    strURL: null,
    strDataSource: measure.source,
  };
};

type Row = ReturnType<typeof goalRow>;

/**
 * Adds up five columns only. Progress is left out, so the totals row has no progress and no arrow.
 */
const total = (rows: Row[]) => {
  const of = (field: 'numWeight' | 'benchmark' | 'score' | 'numTarget' | 'numAchivement') =>
    sum(rows.map((row) => row[field]));
  return {
    numWeight: of('numWeight'),
    benchmark: of('benchmark'),
    score: of('score'),
    numTarget: of('numTarget'),
    numAchivement: of('numAchivement'),
  };
};

/** A group for each perspective, and the totals as the last one where they are asked for. */
function report(goals: Goal[], arrows: Arrows, hasTotals: boolean) {
  // A Set keeps the order in which areas first appear, so goals with areas A, B, A give group A
  // with two rows and then group B with one.
  const areas = [...new Set(goals.map(({ measure }) => measure.area))];
  const groups = areas.map((bsc) => ({
    bsc,
    dynamicList: goals
      .filter(({ measure }) => measure.area === bsc)
      .map((goal) => goalRow(goal, arrows)),
  }));
  // Every goal belongs to exactly one group, so flattening the groups counts it once. With no
  // goals the list stays empty and gets no row of zeros.
  const totals = { bsc: 'Total', dynamicList: [total(groups.flatMap((one) => one.dynamicList))] };
  return { infoList: hasTotals && groups.length > 0 ? [...groups, totals] : groups };
}

/** An absent one stays as it is, and a text that is no number is none. */
const achievedIn = (row: Fields, field: string) =>
  row.has(field) ? Number(row.text(field)) : undefined;

export const scores: Subject = {
  'GET /PMS/GetFiscalYearDDL': () => FISCAL_YEARS.map(option),

  'GET /PMS/GetKpiChartReport': ({ world, query }) => {
    // A type id that is not in KINDS gives undefined, which means goals of every kind and no
    // totals.
    const kind = KINDS[query.int('pmTypeId')];
    const all = goalsOf(world, query.int('KpiForReffId'), query.int('YearId'));
    const goals = all.filter(({ measure }) => !kind || measure.kind === kind);
    return report(goals, ['up', 'down'], kind !== undefined);
  },

  'GET /PMS/PMSTargetEntryReport': ({ world, query }) => {
    // The unit's id goes where the chart report passes the employee's, since goals are looked up
    // by holder.
    const goals = goalsOf(world, query.int('intUnitID'), query.int('intYearId'));
    return report(goals, ['circle-up success', 'circle-down danger'], true);
  },

  'GET /PMS/GetTargetVsAchievementById': ({ world, query }) =>
    findGoal(world, query.int('kpiId'))?.periods.map(({ id, name, target }) => ({
      intTargetId: id,
      strFrequencyValue: name,
      numTarget: target,
    })) ?? [],

  'GET /PMS/GetbyEntryAchivement': ({ world, query }) =>
    findGoal(world, query.int('KpiId'))?.periods.map(({ id, target, achieved, remarks }) => ({
      targetId: id,
      target,
      achivement: achieved,
      remarks,
    })) ?? [],

  'POST /PMS/SaveTargetVsAchievement': acting(({ world, me, body }) => {
    // An absent achievement becomes undefined, '12' becomes 12, an empty text 0 and 'abc' NaN,
    // which is refused later.
    const entries = body.list().map((row) => ({
      period: row.int('intTargetId'),
      achieved: achievedIn(row, 'achievement'),
      remarks: row.has('remarks') ? row.text('remarks') : undefined,
    }));
    // All entries go over in one call, so that a bad one can refuse the whole list.
    achieve(world, me, entries);
    return 'Achievement saved successfully';
  }),

  'POST /PMS/EmployeeTargetUpdate': acting(({ world, me, body }) => {
    // The same step under other field names; remarks is read as text here without asking whether
    // it is present.
    const entries = body.list().map((row) => ({
      period: row.int('targetId'),
      achieved: achievedIn(row, 'numAchivment'),
      remarks: row.text('remarks'),
    }));
    achieve(world, me, entries);
    return 'Achievement updated successfully';
  }),
};
