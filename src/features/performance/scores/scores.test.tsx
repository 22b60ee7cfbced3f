/*
 * Runs the score screens against a sandbox that stands in for the server, and checks both what is
 * shown and what was sent. Answers are queued with `sandbox.next` before the step that asks for
 * them, so the order of those lines matters. The tests cover the summed report, entering one's own
 * achievement, entering a business unit's achievements by period, and the score views with their
 * failures, repeated picks and late answers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, retype, setDay, type } from '@testing/app';
import { go, isShown, openScreen, queries, tap } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';

const REPORT = 'GetKpiChartReport';

const open = (...at: To) => openScreen('imran', ...at);

/**
 * Queues one answer for the report path, with each argument as a group. Called with none, it
 * answers with an empty list.
 */
const report = (...infoList: object[]) =>
  sandbox.next({ path: REPORT, do: 'answer', answer: { infoList } });

/**
 * Chosen for the sums in the first test: 10.5 + 20.25 gives 30.75, while 0.1 + 0.2 is
 * 0.30000000000000004 in floating point and has to appear as 0.3.
 */
const kpi = { kpi: 'Bills', numWeight: 10.5, benchmark: 0.1, numTarget: 3, score: null };

describe('my performance', () => {
  // The group whose list is null has to count as empty and not break the sums.
  test('sums what it shows, and another year brings its own', async () => {
    report(
      { bsc: 'Financial', dynamicList: [kpi, { kpi: 'Files', numWeight: 20.25, benchmark: 0.2 }] },
      { bsc: 'Empty', dynamicList: null },
    );
    await open('PerformanceEntry');
    await tap('KPI Score');
    expect(['30.75', '0.3', 'Fiscal Year 2023 - 2024'].map(isShown)).toEqual([true, true, true]);
    await tap('Close');

    // The rows of the first year must be gone once another is picked, even if the new report
    // brings nothing to replace them.
    sandbox.next({ path: REPORT, do: 'dead' });
    await choose('Select Fiscal Year', '2022 - 2023');
    await allAnswered();
    expect(isShown('Bills')).toBe(false);
    // The first query is compared as a whole string, so the names, values and order of its
    // parameters are all fixed by this test.
    expect(queries(REPORT)[0]).toBe(
      'PartName=TargetedKPI&BusinessUnit=4&YearId=14&KpiForId=1&KpiForReffId=1103&accountId=1&from=1&to=12',
    );
    expect(asked(REPORT)[1]).toMatchObject({ YearId: '13' });
  });

  test('an achievement is a number, goes alone, once, and moves the score', async () => {
    // Fixes today, which is expected below as `dteCreatedAt`.
    setDay('2026-05-04T10:00:00');
    const SAVE = 'SaveTargetVsAchievement';
    await open('PerformanceEntry');
    // Counts the rows without a score. A stored achievement gives one row a figure, so the count
    // must fall by exactly one.
    const scoreOf = () => screen.getAllByText('N/A%').length;
    const before = scoreOf();
    await act(async () => fireEvent.press(screen.getAllByText('Enter Achievement')[3]!));
    await allAnswered();
    await tap('Save');
    expect([isShown('Please enter an achievement'), isShown('2023 - 2024')]).toEqual([true, true]);

    // `parseFloat` would read 12 out of this text; the test demands that the whole text be a
    // number, and that nothing is sent otherwise.
    await type('Achievement', '12 hours');
    await tap('Save');
    expect(isShown('"12 hours" is not a number')).toBe(true);
    expect(bodies(SAVE)).toEqual([]);

    await retype('Achievement', '12.5');
    // A refusal shows the server's own text and leaves the user on the entry screen, with the
    // typed value ready for another try.
    sandbox.next({ path: SAVE, do: 'refuse', text: 'The year is closed' });
    await tap('Save');
    expect([isShown('The year is closed'), onView()]).toEqual([true, 'EnterAchievement']);
    // Both presses fall into one `act`, before a render can disable the button, so the guard
    // against a second save cannot rest on a render.
    await act(async () => {
      fireEvent.press(screen.getByText('Save'));
      fireEvent.press(screen.getByText('Save'));
    });
    await allAnswered();
    expect([onView(), scoreOf()]).toEqual(['PerformanceEntry', before - 1]);
    // One body is from the refused save and one from the double press; a third would mean that
    // both presses were sent.
    expect(bodies(SAVE)).toHaveLength(2);
    expect(bodies(SAVE)[1]).toEqual([
      {
        intTargetId: expect.any(Number),
        strFrequencyValue: '2023 - 2024',
        numTarget: 24,
        achievement: '12.5',
        intCreatedBy: 1103,
        saveTargetOrAchievement: 'Achievement',
        intAccountId: 1,
        numWeightage: 15,
        numBenchmark: 0,
        strUrl: null,
        strDataSource: 'Training records',
        isActive: true,
        intChartId: 0,
        isShownDashboard: true,
        dteCreatedAt: '2026-05-04',
      },
    ]);
  });

  // The untouched field goes back just as it was stored, so achievement stays the number 5, while
  // a typed one is sent as the text '7'.
  test.each([
    ['Remarks', 'Late', { achievement: 5, remarks: 'Late' }],
    ['Achievement', '7', { achievement: '7', remarks: 'Good' }],
  ])('%s alone leave the other as it was stored', async (label, text, sent) => {
    const stored = { intTargetId: 7, achievement: 5, remarks: 'Good' };
    sandbox.next({ path: 'GetTargetVsAchievementById', do: 'answer', answer: [stored] });
    await open('EnterAchievement', { perItem: {}, infoItem: { intYearId: 13, kpiId: 5 } });
    await type(label, text);
    await tap('Save');
    expect(bodies('SaveTargetVsAchievement')).toMatchObject([[{ intTargetId: 7, ...sent }]]);
  });
});

describe("the business unit's targets", () => {
  const item = { numTarget: 960, arrowText: 'circle-up success' };
  // The second row has nulls for both entries, which shows below what is sent for remarks that
  // were never given.
  const rows = [
    { targetId: 7, target: 240, achivement: 5, remarks: 'Good' },
    { targetId: 8, target: 240, achivement: null, remarks: null },
  ];
  const openEntry = (frequency: string) => {
    sandbox.next({ path: 'GetbyEntryAchivement', do: 'answer', answer: rows });
    const fascleYear = { value: 13, label: '2022 - 2023' };
    return open('AchievementEntry', { bsc: 'Process', item, fascleYear, kpiId: 5, frequency });
  };

  // With two rows, quarters and months show their first two names, and a year shows its label.
  // Weekly gets month names too, beginning with July, which is why January is among the names that
  // must not appear.
  test.each([
    ['Quarterly', ['Quarter 1', 'Quarter 2']],
    ['Yearly', ['2022 - 2023']],
    ['Weekly', ['July', 'August']],
  ])('%s periods are called %j', async (frequency, names) => {
    await openEntry(frequency);
    const all = ['Quarter 1', 'Quarter 2', '2022 - 2023', 'July', 'August', 'January'];
    expect(all.filter(isShown)).toEqual(names);
  });

  test('are saved together, and not while one is below 0', async () => {
    const SAVE = 'EmployeeTargetUpdate';
    await openEntry('Monthly');
    const [first, second] = screen.getAllByLabelText('Achievement');
    await retype(second!, '-5');
    expect(isShown('Achivement must be a positive number.')).toBe(true);
    // The rejected text stays in the field, so the user can correct it.
    expect(second).toHaveDisplayValue('-5');
    await tap('Save');
    expect(bodies(SAVE)).toEqual([]);

    await retype(second!, '12.5');
    await retype(first!, '');
    // The request itself is answered here; the failure is only in the `statusCode` of the body,
    // and must still be reported as one.
    sandbox.next({ path: SAVE, do: 'answer', answer: { statusCode: 500 } });
    await tap('Save');
    expect(isShown('Something went wrong.')).toBe(true);
    sandbox.next({ path: SAVE, do: 'answer', answer: { statusCode: 200, message: 'Saved' } });
    await tap('Save');
    expect([isShown('Saved'), onView()]).toEqual([true, BELOW]);
    // This is the second attempt, after the failed one. The cleared field is sent as the number 0,
    // the typed one as text, and null remarks as an empty text.
    expect(bodies(SAVE)[1]).toEqual([
      { targetId: 7, numAchivment: 0, remarks: 'Good' },
      { targetId: 8, numAchivment: '12.5', remarks: '' },
    ]);
  });
});

describe('the scores', () => {
  test.each([
    ['PerformanceManagementIndexNew', '1', 'KPI Score', ['BSC', 'KPI']],
    ['EsgManagement', '5', 'ESG Score', ['Sustainability', 'ESG']],
  ] as const)('of %s are those of kind %s', async (route, pmTypeId, title, words) => {
    // Counts a text without the screen's title, which may read the same. On the first route 'KPI
    // Score' is found twice, less one for the title, giving 1; on the ESG route it is not the
    // title, so nothing is taken off.
    const captions = (text: string) =>
      screen.queryAllByText(text).length - (text === title ? 1 : 0);
    await open(route);
    expect(asked(REPORT)).toEqual([expect.objectContaining({ pmTypeId, YearId: '14' })]);
    await act(async () => fireEvent(screen.getByLabelText('Details View'), 'valueChange', true));
    expect([...words.map(isShown), captions(title)]).toEqual([true, true, 1]);
    await tap('ORG. SCORE');
    await choose('Vusk Resource All Business Units', 'Quistral Cement');
    await allAnswered();
    expect([captions('KPI Score'), asked(REPORT)[1]]).toEqual([
      1,
      expect.objectContaining({ pmTypeId, BusinessUnit: '52', KpiForId: '3', KpiForReffId: '52' }),
    ]);
    // Going back to one's own score must not ask again: the count stays at the two reports already
    // fetched.
    await go('MY SCORE');
    expect([asked(REPORT).length, isShown('Individual KPI')]).toEqual([2, false]);
  });

  test('of somebody who has none are no failure', async () => {
    report();
    await open('PerformanceManagementIndexNew');
    expect(isShown(/could not be loaded/)).toBe(false);
  });

  // The second pick is the same unit, so no value changes; the pick itself has to start the new
  // load.
  test('that did not come are asked for again by the same pick', async () => {
    await open('PerformanceManagementIndexNew');
    await tap('ORG. SCORE');
    sandbox.next({ path: REPORT, do: 'fail' });
    await choose('Vusk Resource All Business Units', 'Dreswick');
    await allAnswered();
    expect(isShown('Financial')).toBe(false);
    await choose('Vusk Resource All Business Units', 'Dreswick');
    await allAnswered();
    expect(isShown('Financial')).toBe(true);
  });

  test("a late answer of one unit never shows as another's", async () => {
    await open('PerformanceManagementIndexNew');
    await tap('ORG. SCORE');
    // Holds back the first unit's answer until `release`, which comes after the second unit is
    // picked. The older answer thus arrives last and must be dropped, leaving 77.00 from the
    // second on show.
    sandbox.next({ path: REPORT, do: 'stall', held: true });
    await choose('Vusk Resource All Business Units', 'Dreswick');
    report({ bsc: 'Process', dynamicList: [{ score: 1 }] }, { dynamicList: [{ score: 77 }] });
    await choose('Vusk Resource All Business Units', 'Quistral Cement');
    sandbox.release();
    await allAnswered();
    expect([isShown('77.00'), isShown('Financial')]).toEqual([true, false]);
  });
});
