/*
 * Checks the notification list, the unseen count, the pushed messages and the phone registrations
 * through signed-in clients. The small helpers send the client's own id, so each test only says
 * whose data it wants. What reached the phones is read from the sandbox.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../testing/client';

type Row = { id: number; dteCreateAt: string; isSeenRealTimeNotify: boolean };

/**
 * The methods are taken off the client and called alone, so they must work without "this".
 */
const list = ({ get, id }: Client, pageNo = 1) =>
  get<Row[]>('/Notification/GetAllNotificationByUser', { employeeId: id, pageSize: 30, pageNo });
const count = ({ get, id }: Client) =>
  get('/Notification/GetNotificationCount', { employeeId: id });
const register = ({ post, id }: Client, strDeviceId: string) =>
  post('/PushNotify/PushNotifyDeviceRegistration', { intEmployeeId: id, strDeviceId });

test("Rahim's notifications fill more than a page, newest first", async () => {
  const rahim = signedIn('rahim');
  const [first, second] = [await list(rahim), await list(rahim, 2)];
  const times = [...first, ...second].map(({ dteCreateAt }) => dteCreateAt);
  expect(first).toHaveLength(30);
  expect(second).not.toHaveLength(0);
  // Times in this format sort as text in the order of time. The copy matters because sort and
  // reverse change the array they are called on.
  expect(times).toEqual([...times].sort().reverse());
});

test('a meet-me request is listed, counted and pushed, until its reader has seen it', async () => {
  // The world starts at a set time, so the creation time can be matched to the minute below, with
  // the seconds left open.
  sandbox.reset('nothing yet', { at: '2025-03-04T22:00:00' });
  const [rahim, nadia] = [signedIn('rahim'), signedIn('nadia')];
  await register(rahim, 'his phone');
  await register(nadia, 'her phone');
  await nadia.post('/Notification/SendMeetMeNotify', { recByEmployeeId: rahim.id, agenda: 'Tea' });

  const [row] = await list(rahim);
  const notificationId = row!.id;
  expect(row!.dteCreateAt).toMatch(/^2025-03-04T22:00:\d\dZ$/);
  // Rahim's phone is expected first and holds the message; Nadia's, as the sender's, stays empty.
  expect(sandbox.phones().map(({ messages }) => messages)).toEqual([
    [
      expect.objectContaining({
        title: 'Meet Me',
        routeName: 'Default',
        notificationId: `${notificationId}`,
      }),
    ],
    [],
  ]);

  // The notification is not in Nadia's own list, so her attempt must leave Rahim's count at 1.
  await nadia.put('/Notification/MarkAsSeen', { notificationId });
  expect(await count(rahim)).toBe(1);
  await rahim.put('/Notification/MarkAsSeen', { notificationId });
  expect(await count(rahim)).toBe(0);
  expect(await list(rahim)).toMatchObject([
    { isSeenRealTimeNotify: true, notification: { isSeenRealTimeNotify: true } },
  ]);
});

test('whoever takes over a phone removes the others from it, and stays', async () => {
  const [rahim, nadia] = [signedIn('rahim'), signedIn('nadia')];
  // Nadia registers twice and must still appear once. Registering does not push Rahim off the
  // shared phone; the later call does, and leaves his other phone alone.
  for (const client of [rahim, nadia, nadia]) await register(client, 'shared phone');
  await register(rahim, 'his phone');
  await nadia.get('/PushNotify/DeletePushNotifyDeviceRegistrationByDeviceIdNEmpId', {
    deviceId: 'shared phone',
    empId: nadia.id,
  });
  expect(sandbox.phones()).toMatchObject([
    { login: 'nadia', token: 'shared phone' },
    { login: 'rahim', token: 'his phone' },
  ]);
});
