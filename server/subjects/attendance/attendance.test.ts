/*
 * Drives the punch operation through the sandbox with a fixed clock. The first test follows one
 * person's day through punches, decisions and the passing of time, and the second runs through the
 * reasons for a refusal. Each test begins with a fresh world at the same noon, so no punches carry
 * over.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';
import { daysOf, type Reply, type Row } from '../../testing/hr';

// The door counts Rahim as absent on this day.
const NOON = '2025-03-03T12:30:00';
const HERE = { latitude: '23.7', longitude: '90.4' };

/**
 * `own` is spread last and replaces the defaults. The employee stays 1101 whoever signs in, unless
 * `own` says otherwise.
 */
const punch = (login: string, own: Row = {}) =>
  signedIn(login).post<Reply>('/TimeSheet/RemoteAttendance', {
    partId: 2,
    employeeId: 1101,
    ...HERE,
    ...own,
  });
/**
 * With `partId` 1 the call asks which punch comes next and makes none.
 */
const statusOf = async (isMarket: boolean) =>
  (await punch('rahim', { partId: 1, isMarket })).message;
const today = async () => (await daysOf(signedIn('rahim'), NOON))[0];

beforeEach(() => sandbox.reset('nothing yet', { at: NOON }));

test('punches take turns, apart from visits and from other days, and count once approved', async () => {
  await punch('rahim');
  // After one ordinary punch the next is "AO", but visits have a sequence of their own and still
  // begin with "AI".
  expect([await statusOf(false), await statusOf(true)]).toEqual(['AO', 'AI']);
  // 240 minutes after 12:30 is 16:30, which is the `OutTime` expected once the punches are
  // approved.
  sandbox.advance(240);
  await punch('rahim');
  expect(await today()).toMatchObject({ isAbsent: true });

  sandbox.play('approve', 'nadia');
  expect(await today()).toMatchObject({ isPresent: true, InTime: '12:30 PM', OutTime: '4:30 PM' });
  await punch('rahim');
  sandbox.play('reject', 'nadia'); // a punch after the decision waits by itself
  // The rejected third punch leaves the approved times as they were.
  expect(await today()).toMatchObject({ isPresent: true, OutTime: '4:30 PM' });
  sandbox.advance(24 * 60);
  expect(await statusOf(false)).toBe('AI');
});

// The last row is refused for the person, not for the punch: Imran signs in but sends employee
// 1101.
test.each([
  ['rahim', { deviceId: 'pending' }, { needsPhone: true }, 'not approved'],
  ['rahim', { deviceId: '' }, { needsPhone: true }, 'not registered'],
  ['rahim', { realTimeImageId: 5 }, { needsPhoto: true }, 'live photo'],
  ['rahim', { latitude: '' }, {}, 'position'],
  ['rahim', { isMarket: true }, {}, 'company'],
  ['imran', {}, {}, 'cannot act'],
])("%s's punch with %j is refused where %j", async (login, own, needs, why) => {
  sandbox.play('demandOfPunches', 'rahim', needs);
  // Registered but never approved, so the first row meets a phone that is known and still waiting.
  sandbox.play('registerPhone', 'rahim', { id: 'pending', name: 'Corvid' });
  expect(await punch(login, own)).toMatchObject({
    statusCode: 500,
    message: expect.stringContaining(why),
  });
});
