/*
 * Checks that the HR chapters hold what their names promise, on whatever day the world is set.
 * Each test resets the sandbox to a chapter at a fixed time and then reads the lists through
 * signed-in clients. Most of the samples are placed relative to that time, so the tests run at the
 * turn of a year, on a Friday and on a leap day.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';
import { FORMS, daysOf, pendingCounts, send, waiting } from '../../testing/hr';
import { addDays } from '../time';

/**
 * The smallest count of all the lists, so one bound on it holds for every list at once.
 */
const fewestWaiting = async (login: string) =>
  Math.min(...(await pendingCounts(signedIn(login))).map(({ totalCount }) => totalCount));

describe.each([
  ['New Year', '2027-01-01T00:10:00'],
  ['the last day of a year', '2026-12-31T17:00:00'],
  ['a Friday', '2025-03-14T11:00:00'],
  ['a leap day', '2028-02-29T23:30:00'],
])('on %s', (_, at) => {
  test('an ordinary day has every outcome in every list, and work for both approvers', async () => {
    sandbox.reset('an ordinary day', { at });
    for (const login of ['rahim', 'salma', 'zahid']) {
      const iou = login === 'salma' ? 'shared iou' : 'iou';
      for (const name of ['leave', 'movement', 'overtime', 'loan', iou] as const) {
        const rows = await FORMS[name].list(signedIn(login), at);
        const statuses = new Set(rows.map((row) => row[FORMS[name].statusField]));
        // Login and name are compared along with the statuses so that a failure shows which list
        // it was. The set must match exactly: a missing status fails, and so does an extra one.
        expect([login, name, statuses]).toEqual([
          login,
          name,
          new Set(['Pending', 'Approved', 'Rejected']),
        ]);
      }
    }
    for (const login of ['nadia', 'omar']) expect(await fewestWaiting(login)).toBeGreaterThan(0);
  });

  test("Rahim's coming fortnight is free", async () => {
    sandbox.reset('an ordinary day', { at });
    // The chapter's pending leave and movement are sketched `near` 20 and 18, beyond these 14
    // days. Moving them closer could make these requests overlap.
    const [from, to] = [at.slice(0, 10), addDays(at.slice(0, 10), 14)];
    const leave = { leaveTypeId: 403, appliedFromDate: from, appliedToDate: to };
    expect(await send(signedIn('rahim'), 'leave', leave)).toMatchObject({ statusCode: 200 });
    expect(await send(signedIn('rahim'), 'movement', { fromDate: from, toDate: to })).toMatchObject(
      { statusCode: 200 },
    );
  });

  test('a full inbox and long lists are what they are called', async () => {
    sandbox.reset('a full inbox', { at });
    for (const login of ['nadia', 'omar'])
      expect(await fewestWaiting(login)).toBeGreaterThanOrEqual(2);
    sandbox.reset('long lists', { at });
    // `lengthenApplications` files 14 rounds of leaves for Nadia's team and 95 movements for
    // Rahim.
    expect((await waiting(signedIn('nadia'), 'leave')).length).toBeGreaterThan(90);
    expect((await FORMS.movement.list(signedIn('rahim'), at)).length).toBeGreaterThan(90);
  });
});

test.each(['rahim', 'salma', 'zahid'])(
  'by mid-month %s has a late and an absent day to ask about',
  async (login) => {
    // From 1 to 16 March 2025 there are 14 working days, as the 7th and 14th are Fridays.
    // `habitOf` makes one in every 13 an absence, so each person has met one by then, whatever
    // their id.
    const at = '2025-03-16T15:00:00';
    sandbox.reset('an ordinary day', { at });
    // An empty status means that no adjustment has been asked for yet.
    const open = (await daysOf(signedIn(login), at)).filter((day) => day.ApplicationStatus === '');
    expect([open.some((day) => day.isLate), open.some((day) => day.isAbsent)]).toEqual([
      true,
      true,
    ]);
  },
);
