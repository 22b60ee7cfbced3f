/*
 * Checks lost time and production from end to end, playing entries into the sandbox and reading
 * them back through a signed-in client.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

const AT_THE_MILL = 'plantId=73&shopfloorId=9001&wrokCenterId=9011&shiftCategoryId=9081';

/**
 * Signs in at each request rather than once on loading, so it happens after the sandbox was reset.
 */
const erp: Client['erp'] = (...asked) => signedIn('jamal').erp(...asked);

// Fixes the clock, so entries played without a date fall on 2026-06-15.
beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T13:00:00' }));

test("a day's lost minutes count in its own shift, and can be read on the other root", async () => {
  const lostOn = (day: string) =>
    erp(`/mes/OeeProductWaste/GetNPTLossTime?${AT_THE_MILL}&nptShiftDate=${day}`);
  const id = sandbox.play('lose time', 'jamal', {
    rows: [
      [9051, 30],
      [9052, 15.5],
    ],
  });
  sandbox.play('lose time', 'jamal');
  // The first entry gives 30 + 15.5 = 45.5, so the default one adds the other 30.
  expect(await lostOn('2026-06-15')).toEqual({ numNptLossTimeInMinutes: 75.5 });
  expect(await lostOn('2026-06-14')).toEqual({ numNptLossTimeInMinutes: 0 });
  const entry = `/mes/OeeProductWaste/GetNPTById?businessUnitId=52&nptId=${id}`;
  expect(await erp(entry, undefined, { root: 'erp2' })).toMatchObject({ header: { intNptid: id } });
});

test('the OEE follows from the entry, and a final entry cannot be changed', async () => {
  const id = sandbox.play('enter production', 'jamal', { good: 720, waste: [[9071, 20.5]] });
  const landing = '/mes/OeeProductWaste/GetOeeProductWastLanding?businessUnitId=52';
  // 720 good against a target of 900 is 80 percent.
  expect(await erp(landing)).toMatchObject({
    data: [{ numShiftTargetQuantity: 900, oeeAchivement: 80, wastagesAchivement: 20.5 }],
  });

  const byId = `/mes/OeeProductWaste/GetOeeProductWastById?businessUnitId=52&OeeProdWasteHeaderId=${id}`;
  const { header, rows } = await erp<{ header: object; rows: object[] }>(byId);
  const save = '/mes/OeeProductWaste/OeeProductionWasteEntry';
  // The record goes back as it was read, so its targets still agree and only its being final stops
  // it.
  expect(await erp(save, { oeeHeader: header, oeeRows: rows })).toMatchObject({
    statuscode: 500,
    message: 'This entry is final.',
  });
});
