/*
 * Drives useAction from a form that lies on top of two other screens, and checks what is sent,
 * what is said and which screens are left. The form hands each new action to a mock, through which
 * the tests press; the server's promise stays open until a test answers it, so that a second
 * press, a change of user or a navigation can come in between. The toast is mocked, while the
 * store, the marks on outdated rows and the press shield are the real ones.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import { PressShield } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { clock } from '@/platform/clock';
import { whileInFront } from '../loading/inFront';
import { isOutOfReach } from '../loading/outOfReach';
import { NotSent, useAction, type Action, type ActionRules } from './useAction';
import { NOT_CONFIRMED, serverText, serverTextOr } from './words';

jest.mock('@/ui/toast');
// Clears the recorded calls, so that the toast counts in each test start at zero.
beforeEach(() => jest.clearAllMocks());

const Stack = createNativeStackNavigator();
const saved = { statusCode: 200, message: 'Saved' };

/** A form above a list and its details, and a server that answers when told to. */
function mount(rules: Partial<ActionRules<[id: number]>> = {}) {
  // Each call puts its own resolver here, so answer settles the latest call only, and does nothing
  // while there has been none.
  let answer = (_given: unknown) => {};
  const call = jest.fn((_id: number) => new Promise((given) => (answer = given)));
  const navigation = createNavigationContainerRef<{ pushed: undefined }>();
  // Records the action of each drawing and gives its dialog to be drawn. run takes the last one
  // recorded, as a button on the screen would.
  const drawn = jest.fn((action: Action<[id: number]>) => action.dialog);
  // With back: 2 a success goes from three screens to one. The rules of a test come last and
  // replace these defaults.
  const Form = () => drawn(useAction({ call, says: { done: serverText }, back: 2, ...rules }));
  // Without an index the last route is in front, which is the form.
  const routes = ['list', 'details', 'form'].map((name) => ({ name }));
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="form" component={Form} />
        {['list', 'details', 'pushed'].map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
      <PressShield />
    </NavigationContainer>,
  );
  return {
    call,
    navigation,
    run: (id = 1) => act(() => drawn.mock.lastCall![0].run(id)),
    answer: (given: unknown) => act(async () => answer(given)),
    stack: () => navigation.getRootState()?.routes.map(({ name }) => name),
  };
}

test('a press about another row does not wait for the first', async () => {
  // String makes the key '1' or '2' from the id. The second presses on both rows are dropped, as
  // the first are still under way; after the answer to row 2 only that row can be sent again,
  // which makes three calls.
  const list = mount({ about: String, back: 0 });
  for (const id of [1, 2, 1, 2]) list.run(id);
  await list.answer(saved); // to the second only
  for (const id of [1, 2]) list.run(id);
  expect(list.call.mock.calls).toEqual([[1], [2], [2]]);
});

// The refusal leads to no reload and lets the form be sent again. The success starts one, and
// while it is open the third press is dropped: two calls, and one toast so far.
test('only what is done is reloaded, and until it is back nothing is said or sent', async () => {
  let arrive = () => {};
  const reload = jest.fn(() => new Promise<void>((back) => (arrive = back)));
  const page = mount({ reload, back: 0 });
  page.run();
  await page.answer({ statusCode: 500 });
  expect(reload).not.toHaveBeenCalled();

  page.run();
  await page.answer(saved);
  page.run();
  expect(page.call).toHaveBeenCalledTimes(2);
  expect(showToast).toHaveBeenCalledTimes(1); // the refusal
  await act(async () => arrive());
  expect(showToast).toHaveBeenLastCalledWith('Saved', 'success');
});

test('without an answer it may be done: that is said, and then reloaded', async () => {
  // The expectation runs at the moment of the reload, so it is the order that is checked: first
  // the notice, then the reload.
  const reload = jest.fn(async () =>
    expect(showToast).toHaveBeenCalledWith(NOT_CONFIRMED, 'error'),
  );
  const page = mount({ reload });
  page.run();
  await page.answer(undefined);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(page.stack()).toHaveLength(3);
});

// A lost answer counts like a success here, since the change may have been stored. A refusal
// leaves the row within reach.
test.each([
  [saved, true],
  [undefined, true],
  [{ statusCode: 500 }, false],
])('after %p, what was changed is out of reach: %p', async (answer, isOut) => {
  const [row, other] = [{ id: 1 }, { id: 2 }];
  const page = mount({ changes: () => [row] });
  page.run();
  expect(isOutOfReach(row)).toBe(false);
  await page.answer(answer);
  expect([row, other].map(isOutOfReach)).toEqual([isOut, false]);
});

// Only a decision whose answer is lost closes its screens, from three to one. After a refusal, or
// a lost answer to a mere change, the form stays and the old row is out of reach.
test.each([
  [undefined, 'changes', 3],
  [undefined, 'decides', 1],
  [{ statusCode: 500 }, 'decides', 3],
] as const)('after %p, what %s a row leaves %i screens', async (answer, rule, left) => {
  const rereadAfterFailure = jest.fn(async () => {});
  const row = { id: 1 };
  // The rule names the id as the text '1' and the row has the number 1: they are matched all the
  // same. The rule also builds a new object each time, so the next press finds a row that is not
  // marked.
  const page = mount({ [rule]: () => [{ id: '1' }], rereadAfterFailure });
  expect(isOutOfReach(row)).toBe(false);
  page.run();
  await page.answer(answer);
  expect([page.stack()?.length, isOutOfReach(row)]).toEqual([left, true]);
  // Whoever is still there looks again, and can then send again.
  const isOpen = left === 3 ? 1 : 0;
  // Where the form is still open this is the second call, after one reread. Where it has closed,
  // the press sends nothing and the count stays at one.
  page.run();
  expect([rereadAfterFailure, page.call].map(({ mock }) => mock.calls.length)).toEqual([
    isOpen,
    1 + isOpen,
  ]);
});

// The first reread follows the refusal, the second comes from the press, which sends nothing as
// the same object is still on show.
test('what may be decided is not sent again before a fresh answer: a press asks for that', async () => {
  let rows = [{ id: 1 }];
  const rereadAfterFailure = jest.fn(async () => {});
  const page = mount({ decides: () => rows, rereadAfterFailure });
  page.run();
  await page.answer({ statusCode: 500 });
  page.run();
  expect([rereadAfterFailure, page.call].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  // The same id in a new object counts as a fresh answer, so the next press is sent.
  rows = [{ id: 1 }];
  page.run();
  expect(page.call).toHaveBeenCalledTimes(2);
});

test('what the last user sent says, runs and closes nothing for the next one', async () => {
  rootStore.userInfoSave(sandbox.userRecord('rahim'));
  const after = jest.fn();
  const form = mount({ after });
  form.run();
  // The user changes while the request is out, so even a success must leave the second user's
  // screens and messages alone.
  rootStore.userInfoSave(sandbox.userRecord('nadia'));
  await form.answer(saved);
  expect(after).not.toHaveBeenCalled();
  expect(showToast).not.toHaveBeenCalled();
  expect(form.stack()).toHaveLength(3);
});

test('what was looked at for the last user is not sent for the next one', async () => {
  rootStore.userInfoSave(sandbox.userRecord('rahim'));
  let look = (_answer: unknown) => {};
  const read = () => new Promise((given) => (look = given));
  const form = mount({ still: { shown: () => loan, read } });
  form.run();
  // The look then finds the loan unchanged, so it is only the change of user that holds the call
  // back.
  rootStore.userInfoSave(sandbox.userRecord('nadia'));
  await act(async () => look([loan]));
  expect(form.call).not.toHaveBeenCalled();
});

/**
 * The test above can use these although they stand below it, as test bodies run after the whole
 * module has been evaluated.
 */
const loan = { id: 1, amount: 15000 };
const other = { id: 2, amount: 900 };
/**
 * The id stays and the amount differs, so the row counts as changed only because whole rows are
 * compared.
 */
const raised = { ...loan, amount: 300_000 };

// The order of the stored rows does not matter, and a row that is gone is reported like one that
// has changed. With two rows on show, one difference is enough to stop both. A refusal instead of
// a list counts as no answer. In the last row nothing is on show, so there is nothing to compare
// and the action is sent.
test.each([
  [[loan], [other, loan], /Saved/],
  [[loan], [other, raised], /^This has changed meanwhile/],
  [[loan], [other], /^This has changed meanwhile/],
  [[other, loan], [raised, other], /^Some of these have changed meanwhile/],
  [[loan], undefined, /^No answer.*nothing was sent/],
  [[loan], { statusCode: 500 }, /^No answer.*nothing was sent/],
  [loan, loan, /Saved/],
  [undefined, [other], /Saved/],
])('with %j on show and %j stored, it says %p', async (shown, stored, said) => {
  const show = jest.fn();
  const page = mount({ still: { shown: () => shown, read: async () => stored, show }, back: 0 });
  await act(async () => page.run());
  // Where nothing was sent there is no open call, and this does nothing.
  await page.answer(saved);
  const isSent = said.test('Saved');
  expect(page.call).toHaveBeenCalledTimes(isSent ? 1 : 0);
  expect(showToast).toHaveBeenCalledWith(expect.stringMatching(said), expect.anything());
  expect(show).toHaveBeenCalledTimes(/meanwhile/.test(String(said)) ? 1 : 0);
});

// The stamp differs at each read, so a second look could never find the same row. The first two
// presses look and are refused, since the old row is still on show at the second. The third finds
// the new row on show within the minute and is sent without a look. Five minutes later that no
// longer holds, so the fourth looks again and is refused.
test('what has come on show anew goes out at the next press, though the server stamps each answer', async () => {
  const time = jest.spyOn(clock, 'moment');
  const at = (minute: number) => time.mockReturnValue(new Date(2026, 2, 10, 9, minute));
  let [stamp, row] = [0, loan as object];
  const read = jest.fn(async () => [{ ...raised, stamp: (stamp += 1) }]);
  let isShown = false;
  const show = ([fresh]: object[]) => {
    if (isShown) row = fresh!;
  };
  const page = mount({ still: { shown: () => row, read, show }, back: 0 });
  const press = async (minute: number) => {
    at(minute);
    await act(async () => page.run());
    await page.answer(saved);
    return [read, page.call].map(({ mock }) => mock.calls.length);
  };
  expect(await press(0)).toEqual([1, 0]);
  isShown = true; // the first time, it did not come on show
  expect(await press(0)).toEqual([2, 0]);
  expect(await press(0)).toEqual([2, 1]);
  expect(await press(5)).toEqual([3, 1]);
  time.mockRestore();
});

// Row 2 is not the one that was refused, but without a show of its own the list counts as new only
// once the changed row has been replaced. As rowOf still gives the old loan, the second press
// looks again.
test('while the new list has not come, its other rows are looked at, too', async () => {
  const read = jest.fn(async () => [raised, other]);
  const rowOf = (id: number) => [loan, other][id - 1];
  const rereadAfterFailure = async () => {};
  const changes = (id: number) => [rowOf(id)];
  const list = mount({ still: { shown: rowOf, read }, changes, rereadAfterFailure, back: 0 });
  await act(async () => list.run(1));
  await act(async () => list.run(2));
  expect(read).toHaveBeenCalledTimes(2);
});

test('what was asked for anew counts as shown, though it is drawn only after its answer', async () => {
  let row: object = { ...loan };
  // The random stamp would make another look fail, so the one call proves that there was none.
  const read = async () => [{ ...raised, stamp: Math.random() }];
  const rereadAfterFailure = async () => {};
  const still = { shown: () => row, read };
  const page = mount({ still, changes: () => [row], rereadAfterFailure, back: 0 });
  await act(async () => page.run());
  // A new object takes the place of the marked one, as it would when the answer to the reread is
  // drawn.
  row = raised;
  await act(async () => page.run());
  expect(page.call).toHaveBeenCalledTimes(1);
});

// After the lost answer the server holds the raised amount. A second look would take that for
// somebody else's change and refuse it, so the count of reads has to stay at one.
test('an edit that a lost answer may have stored is sent again without another look', async () => {
  const read = jest.fn(async () => [loan]);
  const edit = { changes: () => [loan], isRepeatable: true };
  const page = mount({ still: { shown: () => loan, read }, ...edit });
  await act(async () => page.run());
  read.mockResolvedValue([raised]); // one's own change
  await page.answer(undefined);
  await act(async () => page.run());
  await page.answer(saved);
  expect([read, page.call].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
  expect(showToast).toHaveBeenLastCalledWith('Saved', 'success');
});

// show speaks first, while it runs, and the action's own text follows, so that it is the last one
// said.
test('nothing that a form says as it changes takes the place of what has happened', async () => {
  const show = () => showToast('The items were removed.', 'warning');
  const page = mount({ still: { shown: () => loan, read: async () => raised, show }, back: 0 });
  await act(async () => page.run());
  const last = expect.stringMatching(/^This has changed meanwhile/) as string;
  expect(showToast).toHaveBeenLastCalledWith(last, 'error');
});

// The second press comes while the first look is still open and is dropped. show answers false,
// which closes one screen and not the two of back, as nothing was done.
test('a double press looks once, and what is gone closes its screen', async () => {
  const read = jest.fn(async () => [other]);
  const page = mount({ still: { shown: () => loan, read, show: () => false } });
  await act(async () => [page.run(), page.run()].at(0));
  expect(read).toHaveBeenCalledTimes(1);
  expect(page.stack()).toEqual(['list', 'details']);
});

test('the screen in front asks again for what somebody has left before it was answered', async () => {
  const ask = jest.fn();
  const end = whileInFront(ask);
  const form = mount({ after: () => form.navigation.navigate('pushed'), back: 0 });
  form.run();
  // after opens another screen on top, but the form is still beneath it and so has not been left.
  await form.answer(saved); // nobody has left: it is the form that goes on to another screen
  expect(ask).not.toHaveBeenCalled();

  act(() => form.navigation.goBack());
  form.run();
  // This time the form itself is removed before the answer, so its own reload can no longer serve,
  // and the screen in front is asked.
  act(() => form.navigation.goBack());
  await form.answer(saved);
  expect(ask).toHaveBeenCalledTimes(1);
  // Ends the registration, so that ask is not called in later tests.
  end();
});

test('what comes on show in place of something old takes no impatient press', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  let look = (_answer: unknown) => {};
  const read = () => new Promise((given) => (look = given));
  const page = mount({ still: { shown: () => loan, read, show: () => {} }, back: 0 });
  page.run();
  // After 400 ms no shield from the press itself is up, so the one found after the look comes from
  // the refusal.
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByTestId('shield')).toBeNull();
  await act(async () => look([raised]));
  expect(screen.getByTestId('shield')).toBeOnTheScreen();
  jest.useRealTimers();
});

// The shield is still up once the answer is there, when the pending call no longer holds a second
// press back.
test('after a quick answer, too, the second half of a double press sends nothing', async () => {
  const page = mount({ back: 0 });
  expect(screen.queryByTestId('shield')).toBeNull();
  page.run();
  await page.answer(saved);
  expect(screen.getByTestId('shield')).toBeOnTheScreen();
});

test('a double press sends once, says it once and goes back', async () => {
  const form = mount();
  form.run();
  form.run();
  await form.answer(saved);
  expect(form.call).toHaveBeenCalledTimes(1);
  expect(jest.mocked(showToast).mock.calls).toEqual([['Saved', 'success']]);
  expect(form.stack()).toEqual(['list']);
});

// The status makes it a success, so both screens close; the match with warns only changes the tone
// from success to warning.
test('bad news about what was done comes as a warning, and the form closes all the same', async () => {
  const form = mount({ says: { done: serverText, warns: /occupied/, tone: 'warning' } });
  form.run();
  await form.answer({ statusCode: 200, message: 'The desk is occupied' });
  expect(jest.mocked(showToast).mock.calls).toEqual([['The desk is occupied', 'warning']]);
  expect(form.stack()).toEqual(['list']);
});

// A message alone is no success: without a statusCode even 'Saved' is said as an error. 401 has no
// text of its own and gets the fallback, while a lost answer keeps its own words.
test.each([
  [{ StatusCode: 500, Message: 'No balance' }, 'No balance'],
  [{ message: 'Saved' }, 'Saved'],
  [401, 'Try again.'],
  [undefined, NOT_CONFIRMED],
])('%p is no success: the form stays, and can be sent again', async (answer, said) => {
  const form = mount({ says: { done: serverText, otherwise: serverTextOr('Try again.') } });
  form.run();
  await form.answer(answer);
  expect(jest.mocked(showToast).mock.calls).toEqual([[said, 'error']]);
  expect(form.stack()).toHaveLength(3);
  form.run();
  expect(form.call).toHaveBeenCalledTimes(2);
});

// With no texts given at all, a failure gets the general words. A lost answer says that it is not
// confirmed, unless the action is repeatable: then sending it again does no harm.
test.each([
  [{ statusCode: 500 }, false, 'Something went wrong.'],
  ['', false, 'Something went wrong.'],
  [401, false, 'Something went wrong.'],
  [undefined, false, NOT_CONFIRMED],
  [undefined, true, 'Something went wrong.'],
])('a failure is never silent: %p, repeatable %p', async (answer, isRepeatable, said) => {
  const form = mount({ says: {}, isRepeatable });
  form.run();
  await form.answer(answer);
  expect(jest.mocked(showToast).mock.calls).toEqual([[said, 'error']]);
});

test('nothing is sent before the question is confirmed, and then once', () => {
  const form = mount({ ask: (id) => ({ text: `Delete ${id}?` }) });
  form.run(7);
  screen.getByText('Delete 7?');
  expect(form.call).not.toHaveBeenCalled();
  const confirm = screen.getByText('CONFIRM');
  // Both presses come within one act, before the dialog is redrawn, so its disappearance cannot be
  // what stops the second.
  act(() => [fireEvent.press(confirm), fireEvent.press(confirm)].at(0));
  expect(form.call.mock.calls).toEqual([[7]]);
});

test.each([undefined, 'warning'] as const)(
  'what kept a form from being sent is told in the tone of its failures: %p',
  async (tone) => {
    // The message of a NotSent is said as it stands, and without a tone it is an error.
    const form = mount({ call: () => Promise.reject(new NotSent('No file')), says: { tone } });
    await act(async () => form.run());
    expect(jest.mocked(showToast).mock.calls).toEqual([['No file', tone ?? 'error']]);
  },
);

test('a question does not outlast the opening of another screen', () => {
  const form = mount({ ask: { text: 'Delete it?' } });
  form.run();
  act(() => form.navigation.navigate('pushed'));
  // Elements of a covered screen may be hidden from queries, so they are included: the question
  // has to be gone, not just out of sight.
  expect(screen.queryByText('Delete it?', { includeHiddenElements: true })).toBeNull();
});

test('a slow answer closes its own screens, not one that was opened meanwhile', async () => {
  const form = mount();
  form.run();
  act(() => form.navigation.navigate('pushed'));
  await form.answer(saved);
  // The two screens to close are counted from the form downwards, so details and form go and the
  // one opened on top stays.
  expect(form.stack()).toEqual(['list', 'pushed']);
});

test('a slow answer closes nothing once the user has left', async () => {
  const form = mount();
  form.run();
  act(() => form.navigation.goBack());
  await form.answer(saved);
  // The form has gone already, and going back by count would now take screens that the user is
  // looking at. The result is still said.
  expect(form.stack()).toEqual(['list', 'details']);
  expect(showToast).toHaveBeenCalledTimes(1);
});
