/*
 * Checks the sandbox's controls, partly by calling them directly and partly through the HTTP door.
 * Their effect is read from requests made afterwards or from the controls' own answers. For
 * troubles, the notification count serves as the request that meets them.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { sandbox } from '@testing/sandbox';
import type { Trouble } from './core/troubles';
import { opened, plain, raw, sealed, signedIn } from './testing/client';

const COUNT = '/Notification/GetNotificationCount';
const knock = (name: string, args: unknown[], headers = {}) =>
  raw(`/sandbox/${name}`, { method: 'POST', headers, body: JSON.stringify(args) });

/**
 * The trouble has to be queued before the request starts. The request is returned unawaited, so
 * that a test can race it, release it or expect it to reject.
 */
function troubled(trouble: Omit<Trouble, 'path'>) {
  sandbox.next({ path: COUNT, ...trouble });
  return raw(`/client/api${COUNT}?${sealed('employeeId=1101')}`, signedIn('rahim'));
}

describe('the next request', () => {
  test.each([
    [{ do: 'answer', answer: [0] }, 200, [0]],
    [{ do: 'fail', text: 'Broken' }, 500, { statusCode: 500, message: 'Broken' }],
    [{ do: 'stall', ms: 1 }, 200, expect.any(Number)],
  ] as const)('%j is answered in ciphertext', async (trouble, status, answer) => {
    const reply = await troubled(trouble);
    expect([reply.status, opened(reply.text)]).toEqual([status, answer]);
  });

  test.each([
    ['fail', 500],
    ['garbage', 200],
    ['html', 200],
    ['cut', 200],
    [401, 401],
    [406, 406],
  ] as const)('%p cannot be read', async (what, status) => {
    const reply = await troubled({ do: what });
    expect(reply.status).toBe(status);
    expect(() => opened(reply.text)).toThrow();
  });

  test('can find the line dead', () => expect(troubled({ do: 'dead' })).rejects.toThrow());

  test('is held until it is released, also by a release that came first', async () => {
    const reply = troubled({ do: 'stall', held: true });
    expect(await Promise.race([reply, wait(100, 'held')])).toBe('held');
    sandbox.release();
    expect((await reply).status).toBe(200);

    const early = troubled({ do: 'fail', held: true });
    // Nothing is awaited since the request was started, so this release can come before the server
    // has met the trouble, and must still count.
    sandbox.release();
    expect((await early).status).toBe(500);
  });

  test('is troubled when and as often as asked, and only when path and query match', async () => {
    const rahim = signedIn('rahim');
    sandbox.next({ path: COUNT, query: { employeeId: 5 }, do: 401, after: 1, times: 2 });
    const answers = [];
    // The first 5 passes because of `after: 1` and the second gets 401. The 6 does not match and
    // uses nothing up, so the next 5 gets the second 401, and the last finds both spent.
    for (const employeeId of [5, 5, 6, 5, 5]) answers.push(await rahim.get(COUNT, { employeeId }));
    expect(answers).toEqual([0, 401, 0, 401, 0]);
  });
});

test('a reset forgets changes, requests and troubles', async () => {
  const change = { loginId: 'rahim', oldPassword: 'quillmoran', newPassword: 'another one' };
  await signedIn('rahim').get('/Auth/ChangePassword', change);
  sandbox.next({ path: '', do: 'fail' });

  sandbox.reset();
  expect(sandbox.received()).toEqual([]);
  // Repeating the same change succeeds only if the reset brought back the old password that the
  // first one replaced.
  expect(await signedIn('rahim').get('/Auth/ChangePassword', change)).toMatchObject({
    statusCode: 200,
  });
});

test("the clock is the organisation's, whichever way it is set", () => {
  // 18:30 UTC is 00:30 on the next day six hours ahead, which here is also the next year.
  sandbox.reset('nothing yet', { at: '2025-12-31T18:30:00Z' });
  expect(sandbox.clock()).toMatch('2026-01-01T00:30');
  sandbox.clock('2025-06-01T09:00:00');
  sandbox.advance(90);
  expect(sandbox.clock()).toMatch('2025-06-01T10:30');
});

describe('over HTTP', () => {
  test('a control takes its arguments as a list, and explains a wrong one', async () => {
    expect((await knock('clock', ['2025-06-01T09:00:00'])).text).toMatch('2025-06-01T09:00');
    expect((await knock('reset', ['no such story'])).text).toMatch('an ordinary day');
    // The controls object inherits a `constructor`, so this name shows that inherited names are
    // not callable and get the list instead.
    expect(await plain('/sandbox/constructor', { method: 'POST' })).toEqual({
      post: expect.arrayContaining(['reset', 'next']),
    });
  });

  // Each case breaks one half of the door's check: a foreign Origin, or a foreign Host.
  test.each([{ Origin: 'https://elsewhere.example' }, { Host: 'elsewhere.example' }])(
    'the door stays shut to %j',
    async (headers) => expect((await knock('userRecord', ['rahim'], headers)).status).toBe(403),
  );
});
