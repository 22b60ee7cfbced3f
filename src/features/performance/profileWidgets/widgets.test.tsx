/*
 * Opens the profile screen and checks its three list widgets from outside: how many rows they
 * draw, when the link to the full list appears, and what they ask the server. Answers are queued
 * in the sandbox before the app opens, and the checks wait until every request has been answered.
 */
import { allAnswered, openApp } from '@testing/app';
import { isShown, queries } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';

/**
 * Fills one field per row: rowsOf(2, 'strTaskName') gives the data [{ strTaskName: 'Row 1' }, {
 * strTaskName: 'Row 2' }].
 */
const rowsOf = (count: number, field: string) => ({
  data: Array.from({ length: count }, (_, at) => ({ [field]: `Row ${at + 1}` })),
});

/**
 * Core values have number and name in one text, "1. Row 1". The other widgets keep the name in a
 * text of its own, so there "Row 1" is looked for.
 */
const shownRows = (numbers: boolean) =>
  [1, 2, 3, 4, 5, 6].filter((n) => isShown(numbers ? `${n}. Row ${n}` : `Row ${n}`)).length;

// Each widget is tried with the last count that shows no link and the first that does. Four
// competencies are all drawn and still bring the link; of four tasks the fourth is held back.
test.each([
  ['GetCoreValuesLandingPagination', 'strCoreValueName', 5, 5, 'View All Behavior in List', false],
  ['GetCoreValuesLandingPagination', 'strCoreValueName', 6, 5, 'View All Behavior in List', true],
  ['GetCompetencyLandingPagination', 'competencyName', 3, 3, 'View All Competency in List', false],
  ['GetCompetencyLandingPagination', 'competencyName', 4, 4, 'View All Competency in List', true],
  ['MyTaskLanding', 'strTaskName', 3, 3, 'View all tasks', false],
  ['MyTaskLanding', 'strTaskName', 4, 3, 'View all tasks', true],
])('%s with %s of %p rows shows %p; "%s": %p', async (path, field, count, shown, link, hasLink) => {
  sandbox.next({ path, do: 'answer', answer: rowsOf(count, field) });
  await openApp({ as: 'rahim', at: ['EmpolyeeSelfDetails', { empDashboardData: undefined }] });
  await allAnswered();
  expect([shownRows(field === 'strCoreValueName'), isShown(link)]).toEqual([shown, hasLink]);
});

// The expected queries stand in the order of the paths below, not in the order of sending. For
// salma none of the three may be sent.
test.each([
  ['salma', []],
  [
    'rahim',
    [
      'accountId=1&businessUnitId=0&pageNo=1&pageSize=6&viewOrder=ASC',
      'accountId=1&businessUnitId=0&viewOrder=ASC&pageNo=1&pageSize=6',
      'employeeId=1101&BusinessUnitId=4&pageNo=1&pageSize=6',
    ],
  ],
])('for %s they ask %j', async (as, asked) => {
  await openApp({ as, at: ['EmpolyeeSelfDetails', { empDashboardData: undefined }] });
  await allAnswered();
  const paths = ['CoreValuesLanding', 'CompetencyLanding', 'MyTaskLanding'];
  expect(paths.flatMap((path) => queries(path))).toEqual(asked);
});
