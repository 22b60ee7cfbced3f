/*
 * Checks goal reports and duty marks from the outside: a value is read, changed through a save
 * request and read again. Target ids are taken from earlier answers, so the tests follow the same
 * path as a client. Refused saves and other people's data are compared too, to show that nothing
 * else has changed.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

type Row = { kpiId: number; progress: number; score: number; arrowText: string };
type Report = { infoList: { bsc: string; dynamicList: Row[] }[] };

const SAVE = '/PMS/SaveTargetVsAchievement';

/**
 * Without a type the key is left out altogether, which asks for goals of all kinds and for no
 * totals.
 */
const report = (who: Client, pmTypeId?: number) =>
  who.get<Report>('/PMS/GetKpiChartReport', {
    KpiForReffId: who.id,
    YearId: 14,
    ...(pmTypeId !== undefined && { pmTypeId }),
  });

const periodsOf = (who: Client, kpiId: number) =>
  who.get<{ intTargetId: number }[]>('/PMS/GetTargetVsAchievementById', { kpiId });

test('progress, score and arrow follow what was achieved, in every report', async () => {
  const rahim = signedIn('rahim');
  const training = async () => {
    // Type 1 adds the totals as the last group, so at(-1) reads the total score next to the one
    // row that is followed.
    const { infoList } = await report(rahim, 1);
    return [infoList[3]!.dynamicList[0]!, infoList.at(-1)!.dynamicList[0]!.score] as const;
  };
  const [before, total] = await training();
  const [year] = await periodsOf(rahim, before.kpiId);
  const saved = [{ intTargetId: year!.intTargetId, achievement: '12' }];
  expect(await rahim.post(SAVE, saved)).toMatchObject({ statusCode: 200 });
  const [after, newTotal] = await training();
  expect(after).toMatchObject({ progress: 50, score: 7.5, arrowText: 'up', numAchivement: 12 });
  // The total must grow by the row's whole new score, which holds only if the row scored 0 before.
  // The comparison is approximate because the scores are floating-point sums.
  expect(newTotal).toBeCloseTo(total + 7.5);
  expect((await report(rahim)).infoList.map(({ bsc }) => bsc)).not.toContain('Total');
});

test.each([
  ['abc', 'rahim', /number/],
  ['-1', 'rahim', /number/],
  ['5', 'nadia', /not yours/],
])('%s for a target of rahim, entered by %s, is refused as a whole', async (bad, by, reason) => {
  const rahim = signedIn('rahim');
  const { infoList } = await report(rahim);
  const [first, second] = await periodsOf(rahim, infoList[0]!.dynamicList[0]!.kpiId);
  // The first row holds a proper number in every case. If rows were stored one by one, its 1 would
  // remain after the second was refused, and the last comparison would fail.
  const rows = [
    { ...first, achievement: '1' },
    { ...second, achievement: bad },
  ];
  // The whole answer is searched as text, so the check does not depend on which field holds the
  // reason.
  expect(JSON.stringify(await signedIn(by).post(SAVE, rows))).toMatch(reason);
  expect(await report(rahim)).toEqual({ infoList });
});

test('marks and reports are each person’s own, and replace what was there', async () => {
  const [rahim, imran] = [signedIn('rahim'), signedIn('imran')];
  const details = (who: Client) =>
    who.get('/Employee/EmployeeJobDescriptionDetails', { employeeId: who.id, jdId: 411 });
  const reasons = async (who: Client) =>
    (
      await who.get<{ isCheck: boolean; reportId: number }[]>('/Employee/GetReportListAgainstJD', {
        jdId: 411,
      })
    )
      .filter(({ isCheck }) => isCheck)
      .map(({ reportId }) => reportId);
  const mark = { jid: 411, reaction: 'like', isBookmark: true, responsibilityMatrix: '' };
  await rahim.post('/Employee/SaveEmployeeJobDescriptionReact', mark);
  expect(await details(rahim)).toMatchObject({
    jobDescription: { reaction: 'like', isBookmark: true, eisenhowerMatrix: '' },
  });
  // Imran's priority on the same duty must survive what Rahim saved.
  expect(await details(imran)).toMatchObject({
    jobDescription: { reaction: '', eisenhowerMatrix: 'Do First' },
  });

  const send = (...ids: number[]) =>
    rahim.post(
      '/Employee/SaveEmployeeReportAgainstJD',
      ids.map((reportId) => ({ jdId: 411, reportId, report: 'So it is' })),
    );
  await send(1, 2, 0);
  // A later report replaces the earlier one as a whole, so reason 1 must no longer be ticked.
  await send(2);
  expect([await reasons(rahim), await reasons(imran)]).toEqual([[2], []]);
  expect(sandbox.unanswered()).toEqual([]);
});
