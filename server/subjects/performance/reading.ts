/*
 * Answers requests that only read: the core values, the competencies and an employee's routine
 * tasks. The landing requests give pages of short rows, and the requests by id give the full
 * texts, always as a list, which is empty for an unknown id. Values and competencies are the same
 * for every caller, while the tasks depend on the employee in the query.
 */
import { paged } from '../../core/answers';
import { findPerson } from '../../world/people';
import { COMPETENCIES, CORE_VALUES } from '../../world/performance/culture';
import { routineOf } from '../../world/performance/routine';
import type { Call, Subject } from '../subject';

/** The one that is asked for, as a list; everything for 0. */
const chosen = <Row extends { id: number }>(rows: Row[], id: number) =>
  rows.filter((row) => id === 0 || row.id === id);

/**
 * The flag tells behaviour that shows a value from behaviour that lacks it, even though the two
 * also go out as separate lists.
 */
const indicators = (texts: string[], isPositive: boolean) =>
  texts.map((demonstratedBehaviour) => ({ demonstratedBehaviour, isPositive }));

function routine({ world, query }: Call) {
  const one = findPerson(world, query.int('employeeId'));
  // An unknown employee has no tasks, so the answer has no rows instead of being a refusal.
  const tasks = one ? routineOf(one) : [];
  // Counts over all tasks, before any paging, and compares the word exactly, capitals included.
  const count = (field: 'importance' | 'frequency', word: string) =>
    tasks.filter((task) => task[field] === word).length;
  // The keys go out as they are spelled here, so changing a spelling changes the answer.
  const counts = {
    importanceHigh: count('importance', 'High'),
    importanceMedium: count('importance', 'Medium'),
    importanceLow: count('importance', 'Low'),
    frequecyMonthly: count('frequency', 'Monthly'),
    frequecyQuertly: count('frequency', 'Quarterly'),
    frequencyYearly: count('frequency', 'Yearly'),
  };
  // The counts are repeated on every row: with 3 tasks of high importance among 40, each row says
  // 3, whichever page it is on. Without tasks there is no row to carry them.
  return paged(tasks, query, (task) => ({
    intTaskId: task.id,
    intRoleId: task.role.id,
    roleName: task.role.name,
    strTaskName: task.name,
    priority: task.priority,
    strImportance: task.importance,
    strDifficulty: task.difficulty,
    strFrequency: task.frequency,
    strVca: task.process,
    empRoleWiseSystem: task.system,
    empRoleWiseProcess: task.process,
    emproleWiseActivity: task.activity ?? null,
    empRoleWiseBusinessRules: task.rules ?? null,
    ...counts,
  }));
}

export const reading: Subject = {
  'GET /PMS/GetCoreValuesById': ({ query }) =>
    chosen(CORE_VALUES, query.int('coreValueId')).map((value) => ({
      objHeader: {
        coreValueName: value.name,
        coreValueDefinition: value.definition,
        statement: value.statement,
      },
      objListRow: indicators(value.shows, true),
      objListRowNeg: indicators(value.lacks, false),
    })),

  'GET /PMS/GetCoreValuesLandingPagination': ({ query }) =>
    paged(CORE_VALUES, query, ({ id, name }) => ({ intCoreValueId: id, strCoreValueName: name })),

  'GET /PMS/GetCompetencydetailsById': ({ query }) =>
    chosen(COMPETENCIES, query.int('competencyId')).map(({ name, definition, shows }) => ({
      objCompetency: { competencyName: name, competencyDefinition: definition },
      objDemo: shows.map((demonstratedBehaviour) => ({ demonstratedBehaviour })),
    })),

  'GET /PMS/GetCompetencyLandingPagination': ({ query }) =>
    paged(COMPETENCIES, query, ({ id, name }) => ({ competencyId: id, competencyName: name })),

  'GET /PMS/MyTaskLanding': routine,
};
