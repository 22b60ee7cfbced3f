/*
 * Runs declared calls and calls described on the spot against the sandbox server, from their
 * arguments to what the caller gets back. The usual order is to queue what the server does next on
 * a path, make the call, then look at the answer and at the requests that arrived. `rootStore` is
 * shared state: `send` reads the user there at the moment of the call, so one is stored before
 * each test.
 */
import { sandbox } from '@testing/sandbox';
import axios, { type AxiosProgressEvent, type AxiosRequestConfig } from 'axios';
import { erpQuillmoranURL } from '@/config';
import { rootStore } from '@/store/RootStore';
import { apiEndpoints } from './apiEndpoints';
import { getEprocurementImageURL, getImageURL } from './fileAddresses';
import { httpRequest } from './httpRequest';
import { judge, type Outcome } from './judge';
import { operation, type Declaration } from './operation';

const PATH = '/Trial/Ask';
/**
 * Holds characters with a meaning in a query, and some outside ASCII: text that is escaped twice
 * or not at all arrives changed.
 */
const TYPED = 'a=1&b=2? 50% + #ছুটি 😀 /reverse';

const answerNext = (answer: unknown, path = PATH) => sandbox.next({ path, do: 'answer', answer });

beforeEach(() => rootStore.userInfoSave(sandbox.userRecord('rahim')));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['enciphered', { post: PATH }],
  ['plain', { post: apiEndpoints.CreateComplain, at: erpQuillmoranURL }],
])('typed text reaches the server as it was typed, %s', async (_, where) => {
  const send = operation({ ...where, query: (text: string) => ({ text }), body: (text) => [text] });
  answerNext([{ text: TYPED }], where.post);
  expect(await send(TYPED)).toEqual([{ text: TYPED }]);
  expect(sandbox.received()).toMatchObject([
    {
      method: 'POST',
      query: { text: TYPED },
      body: [TYPED],
      headers: { authorization: `Bearer ${rootStore.user.token}` },
    },
  ]);
});

test('a call is sent for whoever is stored by then, unless it is told for whom', async () => {
  const ask = operation({ put: PATH });
  // Taken before the logout, because `ask.as` needs a root and token that the store no longer
  // offers afterwards.
  const leaving = rootStore.user;
  rootStore.logout();
  expect(await ask()).toBeUndefined();
  expect(sandbox.received()).toEqual([]);

  answerNext([]);
  await ask.as(leaving)();
  expect(sandbox.received()).toMatchObject([
    { method: 'PUT', headers: { authorization: `Bearer ${leaving.token}` } },
  ]);
});

test('a file goes up as a form, beside its query', async () => {
  const upload = operation({
    post: apiEndpoints.UploadFile,
    query: () => ({ documentTypeId: 15 }),
    file: () => ({ uri: 'data:image/png;base64,AQID', fileName: 'note.png', type: 'image/png' }),
    take: 'first',
  });
  answerNext([{ globalFileUrlId: 9 }], apiEndpoints.UploadFile);
  expect(await upload()).toEqual({ globalFileUrlId: 9 });
  const [request] = sandbox.received();
  expect(request).toMatchObject({
    query: { documentTypeId: '15' },
    upload: { name: 'note.png', type: 'image/png' },
  });
  expect([...(request?.upload?.bytes ?? [])]).toEqual([1, 2, 3]);
});

// A function in `take` sees successes only: a successful body of 401 becomes `{ count: 401 }`,
// while an HTTP 401 skips it and is answered as `failed` says, by default with the 401 itself.
test.each<[Pick<Declaration<[], unknown>, 'take' | 'failed'>, unknown, unknown]>([
  [{ take: 'first' }, [], undefined],
  [{ take: 'data' }, { data: [1] }, [1]],
  [{ take: 'listData' }, { listData: null }, undefined],
  [{ take: (count) => ({ count }) }, 401, { count: 401 }],
  [{ take: () => 'taken' }, 'expired', 401],
  [{ failed: 'nothing' }, 'expired', undefined],
  [{ failed: 'empty list' }, 'expired', []],
])('declared %p, the answer %p becomes %p', async (rules, answer, expected) => {
  // Twice, because `send` renews the token after the first 401 and repeats the call, which has to
  // be refused as well.
  if (answer === 'expired') sandbox.next({ path: PATH, do: 401, times: 2 });
  else answerNext(answer);
  expect(await operation({ get: PATH, ...rules })()).toEqual(expected);
});

test.each<[Parameters<typeof sandbox.next>[0]['do'], Outcome['is']]>([
  ['refuse', 'refused'],
  ['fail', 'unclear'],
  ['html', 'none'],
  ['dead', 'none'],
])('%p leaves no doubt whether it was answered: %p', async (trouble, is) => {
  // Failures may be read as plain or as enciphered text, depending on the address, yet the outcome
  // must be the same. An answered failure without words comes back as '' and is `unclear`; a lost
  // answer is undefined, hence `none`.
  for (const where of [
    { post: PATH },
    { post: apiEndpoints.CreateComplain, at: erpQuillmoranURL },
  ]) {
    sandbox.next({ path: where.post, do: trouble });
    expect(judge(await operation(where)()).is).toBe(is);
  }
});

describe.each(['/Auth/GenerateRefreshToken', apiEndpoints.AuthAppsLogin])(
  'on a bad day at %s',
  (path) => {
    test.each(['refuse', 'fail', 'garbage', 'html', 'cut', 'dead', 406] as const)(
      '%p is not done, is not sent again, and ends the wait',
      async (trouble) => {
        const setLoading = jest.fn();
        sandbox.next({ path, do: trouble });
        // The empty `data` is needed: without data or a file, `configuration` makes this a GET
        // whatever `method` says.
        const answer = await httpRequest({ url: path, method: 'post', data: {} }, setLoading);
        // Judged as `text` too, where a bare text without "fail" counts as done, so a crash's text
        // could pass for a yes.
        expect([judge(answer).is, judge(answer, 'text').is]).not.toContain('done');
        expect(sandbox.received()).toHaveLength(1);
        expect(setLoading.mock.calls).toEqual([[true], [false]]);
      },
    );
  },
);

test('a server that never answers is given up after a minute', async () => {
  // `nextTick` and `setImmediate` stay real, so that the request and the loop below can move on
  // while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  sandbox.next({ path: PATH, do: 'answer', answer: [], ms: 600_000 });
  const asking = operation({ get: PATH })();
  // The clock may jump only once the request is out and the timer in `transport` is running.
  while (sandbox.received().length === 0) await new Promise(setImmediate);
  jest.advanceTimersByTime(60_000);
  expect(await asking).toBeUndefined();
});

test('an upload is given up when nothing goes out any more, however long it takes', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  let line: AxiosRequestConfig = {};
  jest.spyOn(axios, 'request').mockImplementation((config) => {
    line = config;
    return new Promise((_, reject) => config.signal?.addEventListener?.('abort', reject));
  });
  const file = () => ({
    uri: 'data:audio/mp3;base64,AQID',
    fileName: 'hour.mp3',
    type: 'audio/mp3',
  });
  const uploading = operation({ post: apiEndpoints.UploadFile, file })();
  while (!line.signal) await new Promise(setImmediate);
  // Fifteen steps of 4 minutes make an hour. No step reaches the patience of 5 minutes, and the
  // progress reported after it starts the wait anew.
  for (let minutes = 0; minutes < 60; minutes += 4) {
    jest.advanceTimersByTime(4 * 60_000);
    line.onUploadProgress?.({} as AxiosProgressEvent);
  }
  expect(line.signal.aborted).toBe(false);
  jest.advanceTimersByTime(5 * 60_000);
  expect(await uploading).toBeUndefined();
});

test('neither diagnostics nor a fault in a declaration put a value on the console', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  answerNext({ statusCode: 200, message: 'secret code' });
  await httpRequest({
    url: PATH,
    data: { password: 'secret word' },
    isConsole: true,
    isConsoleParams: true,
    isEncrypted: true,
  });
  // A parser's error may quote the text it was given, so the fault itself can carry a value.
  const faulty = operation({ get: PATH, query: () => JSON.parse('secret') });
  expect(await faulty()).toBeUndefined();

  const written = [...log.mock.calls, ...warn.mock.calls];
  // Without this count the checks for absent values would also pass on a silent console.
  expect(written).toHaveLength(4);
  expect(written.join()).toContain('password');
  expect(written.join()).not.toContain('secret');
  expect(written.join()).not.toContain(rootStore.user.token);
});

test("a stored file's address follows the tenant, and its id cannot change the query", () => {
  rootStore.userInfoSave({ strUrl: 'https://hr.example' });
  expect(getImageURL(123)).toBe('https://hr.example/api/Document/DownloadFile?id=123');
  // Unescaped, the & would start another field and the # would cut off the rest of the id.
  expect(getEprocurementImageURL('7_R&D #1.pdf')).toBe(
    'https://hr.example/api/EProcurement/DownlloadFile?id=7_R%26D%20%231.pdf',
  );
});
