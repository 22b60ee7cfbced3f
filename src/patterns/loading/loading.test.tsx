/*
 * Runs the loading hooks against a server held in the test's hand: a question waits in `asked`
 * until the test answers it, so answers can come late, out of order or not at all. `mount` puts a
 * hook on a navigation stack, where uncovering the screen plays a return to it. The index given to
 * `answer` is the question's place in the order of asking, so one request more or fewer shifts
 * those that follow. The last tests call `withPage` and `askedOnce` directly, without a screen.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { outOfPocket } from '@testing/phone';
import type { Answer } from '@/network/answers';
import { isOutOfReach, putOutOfReach } from './outOfReach';
import { askedOnce } from './askedOnce';
import { askInFront } from './inFront';
import { nothingYet, withPage } from './pages';
import { useList, useRecord, type List, type LoadOptions } from './useLoad';
import { usePagedList } from './usePagedList';

type Row = { id: number };
type Ask = (page?: number) => Promise<Answer<Row[]>>;

afterEach(() => jest.useRealTimers());

/**
 * Makes new objects at each call: `toEqual` finds two rows with the same id equal, while `===`
 * tells a kept row from a fresh one.
 */
const rows = (...ids: number[]) => ids.map((id) => ({ id }));
const Stack = createNativeStackNavigator();

/** A screen that uses the hook, and a server that answers each question when told to. */
function mount(useHook: (ask: Ask, options: LoadOptions) => List<Row>, first: LoadOptions = {}) {
  const asked: { page?: number; answer: (answer: Answer<Row[]>) => void }[] = [];
  // The promise can only resolve. A failure is played by its value, such as undefined or a status,
  // not by a rejection.
  const ask: Ask = (page) => new Promise((answer) => asked.push({ page, answer }));
  const navigation = createNavigationContainerRef<{ list: undefined; cover: undefined }>();
  const drawn = jest.fn((_list: List<Row>) => null);

  // Made once per mount, outside `app`: a new component type on each `change` would mount the
  // screen anew and lose what the hook holds.
  const Screen = ({ options }: { options: LoadOptions }) => drawn(useHook(ask, options));
  const app = (options: LoadOptions) => (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list">{() => <Screen options={options} />}</Stack.Screen>
        <Stack.Screen name="cover">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { rerender } = render(app(first));

  return {
    asked,
    list: () => drawn.mock.lastCall![0],
    answer: (at: number, answer: Answer<Row[]>) => act(async () => asked[at]!.answer(answer)),
    change: (options: LoadOptions) => rerender(app(options)),
    cover: () => act(() => navigation.navigate('cover')),
    uncover: () => act(() => navigation.goBack()),
  };
}

describe.each([
  ['useList', useList<Row>],
  ['usePagedList', usePagedList<Row>],
])('%s', (_, useHook) => {
  test('an outdated answer never fills a newer question', async () => {
    const screen = mount(useHook, { again: ['pending'] });
    screen.change({ again: ['dismissed'] });
    // Answered in reverse: the newer question gets row 2 first, and row 1, arriving late for
    // "pending", must be dropped.
    await screen.answer(1, rows(2));
    await screen.answer(0, rows(1));
    expect(screen.list()).toMatchObject({ rows: rows(2), busy: false });
  });

  test('a refresh keeps the rows on show until the last one is answered', async () => {
    const screen = mount(useHook, { when: 'open', refresh: [''] });
    await screen.answer(0, rows(1));
    screen.change({ when: 'open', refresh: ['a'] });
    screen.change({ when: 'open', refresh: ['ab'] });
    await screen.answer(1, rows(2));
    expect(screen.list()).toMatchObject({ rows: rows(1), busy: true });
    await screen.answer(2, rows(3));
    expect(screen.list()).toMatchObject({ rows: rows(3), busy: false });
  });

  test("a new question never shows the old one's rows", async () => {
    const screen = mount(useHook, { again: [1], bad: 'keep' });
    await screen.answer(0, rows(1));
    screen.change({ again: [2], bad: 'keep' });
    expect(screen.list()).toMatchObject({ rows: [], busy: true });
    await screen.answer(1, undefined);
    expect(screen.list()).toMatchObject({ rows: [], busy: false });
  });

  test('a changed row is asked for on a return, and a failure then keeps the others', async () => {
    const screen = mount(useHook, { when: 'open' });
    await screen.answer(0, rows(1, 2));
    screen.cover();
    screen.uncover();
    expect(screen.asked).toHaveLength(1);

    screen.cover();
    // A new object, not the one in the list, so the row has to be recognised by what it holds.
    act(() => putOutOfReach([{ id: 2 }]));
    screen.uncover();
    await screen.answer(1, undefined);
    expect(screen.list().rows.map(isOutOfReach)).toEqual([false, true]);
    screen.cover();
    screen.uncover();
    await screen.answer(2, rows(1, 2));
    expect(screen.list().rows.map(isOutOfReach)).toEqual([false, false]);
  });

  test('a failure after a change in a part of one row keeps them all', async () => {
    const screen = mount(useHook);
    const parts = [{ part: 5 }, { part: 6 }];
    await screen.answer(0, [{ ...rows(1)[0]!, parts } as Row, ...rows(2)]);
    parts.forEach(isOutOfReach); // as they are drawn
    screen.cover();
    act(() => putOutOfReach([{ part: 6 }]));
    screen.uncover();
    await screen.answer(1, undefined);
    expect(screen.list().rows.map(({ id }) => id)).toEqual([1, 2]);
    expect(parts.map(isOutOfReach)).toEqual([false, true]);
  });

  test('an answer that was asked for before a change brings no fresh row', async () => {
    const screen = mount(useHook);
    act(() => putOutOfReach([{ id: 2 }]));
    // Question 0 was on its way before the change, so its row 2 may still carry the old values and
    // comes in out of reach.
    await screen.answer(0, rows(1, 2));
    expect(screen.list().rows.map(isOutOfReach)).toEqual([false, true]);
  });

  test.each<[Answer<Row[]>, LoadOptions['bad'], Row[]]>([
    [401, 'empty', []],
    [406, 'empty', []],
    [{ statusCode: 500 }, 'empty', []],
    [undefined, 'keep', rows(1)],
    [[], 'keep', []],
  ])(
    'coming back asks again; %p with "%s" leaves %p, and says whether it failed',
    async (answer, bad, left) => {
      const screen = mount(useHook, { bad });
      await screen.answer(0, rows(1));
      screen.cover();
      expect(screen.asked).toHaveLength(1);
      screen.uncover();
      await screen.answer(1, answer);
      const failed = !Array.isArray(answer);
      expect(screen.list()).toMatchObject({ rows: left, busy: false, failed });

      if (failed) act(() => screen.list().retry?.());
      expect(screen.list()).toMatchObject({ rows: left, busy: failed, failed });
      if (failed) await screen.answer(2, rows(3));
      expect(screen.list().failed).toBe(false);
    },
  );

  test('what nobody asked for changes only what has changed, and fails in silence once', async () => {
    jest.useFakeTimers();
    const screen = mount(useHook);
    await screen.answer(0, rows(1, 2, 3));
    const before = screen.list();
    // The default is worked out at each call, so `isUntouched()` looks at the latest list. `===`
    // on `rows` demands the very same array, not an equal one.
    const isUntouched = ({ rows: now, busy, failed } = screen.list()) =>
      now === before.rows && !busy && !failed;

    act(askInFront);
    expect(isUntouched()).toBe(true);
    await screen.answer(1, undefined);
    expect(isUntouched()).toBe(true);
    // The first silent failure is followed by another try within these five seconds, question 2.
    // When that fails too, the failure is shown.
    act(() => jest.advanceTimersByTime(5000));
    await screen.answer(2, undefined);
    expect(screen.list()).toMatchObject({ rows: before.rows, busy: false, failed: true });
    act(() => screen.list().retry?.());
    await screen.answer(3, rows(1, 2, 3));
    expect(isUntouched()).toBe(true);

    act(() => putOutOfReach([{ id: 2 }]));
    act(askInFront);
    await screen.answer(4, rows(4, 1, 2));
    const [, one, two] = screen.list().rows;
    expect(screen.list()).toMatchObject({ rows: rows(4, 1, 2), failed: false });
    // Row 1 came back as it was and stays the same object. Row 2 has equal values too, but was put
    // out of reach: the old object, if kept, would stay so.
    expect([one === before.rows[0], two === before.rows[1]]).toEqual([true, false]);
  });
});

test('after ten minutes in the pocket the screen in front asks again, for a few pages at most', async () => {
  const screen = mount((ask) => usePagedList(ask, { pageSize: 1 }));
  await screen.answer(0, rows(1));
  for (const id of [2, 3, 4, 5, 6]) {
    act(() => screen.list().more?.());
    // One row a page makes id and page number the same, so page `id` is question `id - 1`: six
    // pages, questions 0 to 5.
    await screen.answer(id - 1, rows(id));
  }
  // Nine minutes fall short of `LONG_AWAY`; ten reach it, as the comparison there is `>=`.
  await outOfPocket(9);
  expect(screen.asked).toHaveLength(6);
  await outOfPocket(10);
  // Six pages are on show, but five are asked for, and together, before the first of them is
  // answered.
  expect(screen.asked.slice(6).map(({ page }) => page)).toEqual([1, 2, 3, 4, 5]);
  for (const id of [1, 2, 3, 4]) await screen.answer(id + 5, rows(id));
  await screen.answer(10, undefined);
  expect(screen.list().rows).toEqual(rows(1, 2, 3, 4, 5, 6));

  await outOfPocket(10);
  // Row 9 has pushed the others down by one. The five answers hold 9 and 1 to 4, and rows 5 and 6
  // are kept behind them. Seven rows then make page 8 the next.
  for (const [at, id] of [9, 1, 2, 3, 4].entries()) await screen.answer(at + 11, rows(id));
  expect(screen.list().rows).toEqual(rows(9, 1, 2, 3, 4, 5, 6));
  act(() => screen.list().more?.());
  await screen.answer(16, rows(7));
  expect(screen.asked.at(-1)?.page).toBe(8);

  await outOfPocket(10);
  // Now 9 and 1 are gone from the top. The answers run from 2 to 6, row 7 is kept behind them, and
  // with six rows the next page is 7.
  for (const [at, id] of [2, 3, 4, 5, 6].entries()) await screen.answer(at + 17, rows(id));
  expect(screen.list().rows).toEqual(rows(2, 3, 4, 5, 6, 7));
  act(() => screen.list().more?.());
  expect(screen.asked.at(-1)?.page).toBe(7);
});

test('what was found before never stands behind what is found now, also when the line returns meanwhile', async () => {
  const hook = (refresh: string) => ({ pageSize: 1, refresh: [refresh] });
  const screen = mount((ask, options) => usePagedList(ask, options), hook('a'));
  await screen.answer(0, rows(1));
  act(() => screen.list().more?.());
  await screen.answer(1, rows(2));
  screen.change(hook('ab'));
  // Asks once more while question 2, for "ab", is still open. Rows 1 and 2 were found for "a", so
  // they must not be kept behind the answer to question 3 as if they were its later pages.
  act(askInFront);
  await screen.answer(3, rows(5));
  expect(screen.list().rows).toEqual(rows(5));
});

test('pages that followed by themselves, as few of their rows are shown, come only once again', async () => {
  const keep = ({ id }: Row) => id > 1;
  const screen = mount((ask) => usePagedList(ask, { pageSize: 1, keep }));
  const pages = [rows(1), rows(2), rows()];
  // Nothing calls `more` here: `keep` hides row 1, and further pages follow until the empty third
  // one ends the list.
  for (const [at, page] of pages.entries()) await screen.answer(at, page);
  act(askInFront);
  for (const [at, page] of pages.entries()) await screen.answer(3 + at, page);
  expect(screen.asked.map(({ page }) => page)).toEqual([1, 2, 3, 1, 2, 3]);
  expect(screen.list()).toMatchObject({ rows: rows(2), busy: false });
});

test('a failed page loses nothing and is asked for again; a short page is the last', async () => {
  const screen = mount((ask) => usePagedList(ask, { pageSize: 2 }));
  await screen.answer(0, rows(1, 2));
  act(() => screen.list().more?.());
  // There is no `more` while a page is under way, so reaching the end twice can't ask for it
  // twice.
  expect(screen.list().more).toBeUndefined();
  await screen.answer(1, undefined);
  act(() => screen.list().more?.());
  await screen.answer(2, rows(3));
  expect(screen.asked.map(({ page }) => page)).toEqual([1, 2, 2]);
  expect(screen.list()).toMatchObject({ rows: rows(1, 2, 3), more: undefined });
});

test('that there is nothing is an answer, too: nobody asks for it twice', async () => {
  jest.useFakeTimers();
  const screen = mount((ask, options) => {
    const { record, ...load } = useRecord(ask as () => Promise<Answer<Row>>, options);
    return { ...load, rows: record ? [record] : [] };
  });
  const nothing = { status: 200, data: null } as const;
  await screen.answer(0, nothing);
  act(askInFront);
  await screen.answer(1, nothing);
  // Time enough for a failed silent question to be repeated. A null record with status 200 is no
  // failure, so no third question comes.
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.asked).toHaveLength(2);
});

test('rows that are not the latest can be asked for again after a further page, too', async () => {
  const screen = mount((ask) => usePagedList(ask, { pageSize: 2, bad: 'keep' }));
  await screen.answer(0, rows(1, 2));
  screen.cover();
  screen.uncover();
  await screen.answer(1, undefined);
  act(() => screen.list().more?.());
  await screen.answer(2, rows(3));
  // Page 2 came in well, but page 1 is still the old one. The retry therefore asks for page 1, not
  // for the page that came last.
  expect(screen.list().failed).toBe(true);
  act(() => screen.list().retry?.());
  expect(screen.asked.map(({ page }) => page)).toEqual([1, 1, 2, 1]);
});

test('where the place is kept, a return asks for all pages on show; another question for the first', async () => {
  const hook = (refresh: string) => ({ pageSize: 2, keepsPlace: true, refresh: [refresh] });
  const screen = mount((ask, options) => usePagedList(ask, options), hook(''));
  await screen.answer(0, rows(1, 2));
  act(() => screen.list().more?.());
  await screen.answer(1, rows(3, 4));
  screen.cover();
  screen.uncover();
  await screen.answer(2, rows(1, 3));
  // Page 1 is answered and page 2 is not: the old rows stay until both are in, so the list does
  // not shrink meanwhile.
  expect(screen.list().rows).toEqual(rows(1, 2, 3, 4));
  await screen.answer(3, rows(4));
  expect(screen.list()).toMatchObject({ rows: rows(1, 3, 4), more: undefined });

  screen.change(hook('a'));
  expect(screen.list()).toMatchObject({ rows: rows(1, 3, 4), busy: true, shownFor: [''] });
  await screen.answer(4, rows(5));
  expect(screen.list()).toMatchObject({ rows: rows(5), shownFor: ['a'] });
  expect(screen.asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 1]);
});

test.each([
  ['a new row on top keeps the later pages', 1, [9, 1], [9, 1, 2, 3, 4]],
  ['a first page of strangers starts afresh', 1, [9, 8], [9, 8]],
])('a growing list: %s', (_, page, answered, shown) => {
  const paging = { pageSize: 2, keyOf: (row: Row) => row.id };
  const held = withPage(withPage<Row>(nothingYet, 1, rows(1, 2), paging), 2, rows(3, 4), paging);
  // [9, 1] shares key 1 with the held rows, so 9 goes on top and 2, 3, 4 stay. [9, 8] shares none,
  // so nothing shows how the held rows would join on, and they go.
  expect(withPage(held, page, rows(...answered), paging).rows).toEqual(rows(...shown));
});

test.each([{}, { keyOf: (row: Row) => row.id }])(
  'a row that was pushed on to the next page stands once: %p',
  (paging) => {
    const held = withPage<Row>(nothingYet, 1, rows(1, 2), { pageSize: 2, ...paging });
    // Row 2 ends page 1 and begins page 2, as when a row was added on top between the two
    // questions. It is recognised with `keyOf` and without.
    expect(withPage(held, 2, rows(2, 3), { pageSize: 2, ...paging }).rows).toEqual(rows(1, 2, 3));
  },
);

test('only the same question of the same moment shares a request', async () => {
  // Its promise stays open, so what ends the sharing is the passing moment, not the answer.
  const call = jest.fn((_id: number) => new Promise(() => {}));
  const ask = askedOnce(call);
  for (const id of [1, 1, 2]) void ask(id);
  // Lets the deletions that are already queued run first, so the next 1 is a new question.
  await Promise.resolve();
  void ask(1);
  expect(call.mock.calls).toEqual([[1], [2], [1]]);
});
