/*
 * Checks the year and unit filters of the announcements, half an hour into a new year.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../testing/client';

test("on New Year's Day the board holds the new year's notices only", async () => {
  sandbox.reset('an ordinary day', { at: '2026-01-01T00:30:00' });
  const notices = (YearId: number, buId: number) =>
    signedIn('rahim').get('/MasterData/GetAnnouncement', { YearId, buId });
  expect(await notices(2026, 4)).toHaveLength(1);
  expect(await notices(2025, 4)).toHaveLength(2);
  // Another unit finds one more in the same year.
  expect(await notices(2025, 52)).toHaveLength(3);
});
