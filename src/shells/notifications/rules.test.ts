/*
 * Checks the rules for notifications: where a press leads, when a row counts as seen and where the
 * age headings go. The raw rows are first run through completed, as the list does, so the cases
 * cover that step together with the rules.
 */
import { completed, isSeen } from '@/features/notifications/public';
import { ageHeadings, notificationRouteByTitle } from './rules';

// The order of the rules shows here: a leave title beats the meal feature, which in turn beats a
// movement title. A blank real-time title gives way to the plain one, and malformed values lead
// nowhere instead of throwing.
test.each([
  [
    { strRealTimeNotifyTitle: ' Leave Application ', feature: 'meal_entry' },
    'LeaveNewApprovalDetails',
  ],
  [{ notifyTitle: 'Movement Application', feature: 'meal_entry ' }, 'CafeteriaManageIndex'],
  [
    { strRealTimeNotifyTitle: ' ', notifyTitle: 'Movement Application' },
    'MovementNewApprovalDetails',
  ],
  [{ notifyTitle: 'Meet Me' }, undefined],
  [{ notifyTitle: 7 as never, notification: 'nonsense' as never }, undefined],
])('%p opens %p', (row, route) => {
  expect(notificationRouteByTitle(completed(row))?.[0]).toBe(route);
});

test("an agenda's notification names its meeting and its agenda", () => {
  // The two inner records disagree on purpose: the meeting's 5 comes from notification, the
  // agenda's 8 from notificationMaster.
  const record = completed({
    feature: 'emp_meeting_agenda',
    notification: { intFeatureTableAutoId: 5, intEmployeeId: 99 },
    notificationMaster: { intFeatureTableAutoId: 4, intEmployeeId: 8 },
  });
  expect(notificationRouteByTitle(record)?.[1]).toMatchObject({ meetingId: 5, agendaId: 8 });
});

test('a row is seen only when its inner record is as well', () => {
  const notification = { isSeenRealTimeNotify: true };
  const rows = [{ ...notification, notification }, notification, { notification }];
  expect(rows.map(completed).map(isSeen)).toEqual([true, false, false]);
});

test('each age group has one heading, above its first row', () => {
  const now = new Date('2026-03-20T12:00:00Z');
  const hoursAgo = (hours: number) => new Date(now.getTime() - hours * 3_600_000).toISOString();
  // In whole days these ages are -1, 0, 1, 7 and 8, so the groups begin at rows 0, 2 and 4.
  const records = [-0.1, 23, 30, 191, 192].map((age) => completed({ dteCreateAt: hoursAgo(age) }));
  expect([...ageHeadings(records, now)]).toEqual([
    [0, 'Today'],
    [2, 'Last 7 days'],
    [4, 'Earlier'],
  ]);
});
