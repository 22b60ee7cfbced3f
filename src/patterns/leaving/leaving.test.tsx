/*
 * Opens small screens above a plain one, gives them some work, tries to leave, and checks whether
 * a question appears and whether the screen has closed. What a test needs of a screen, such as its
 * draft or its save, is put into `held` while the screen is drawn, so the screen has to be opened
 * before the work is done. What is sent stays under way until `held.answer` is called, which lets
 * a test leave before an answer, after a refusal or without any answer.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { DeviceEventEmitter } from 'react-native';
import { retype } from '@testing/typing';
import { rootStore } from '@/store/RootStore';
import { OverScreensHost } from '@/ui/layers/overScreens';
import { useAction, type ActionRules } from '../acting/useAction';
import { formDrafts, useFilling, type FormDraft } from '../drafts/formDrafts';
import { useDraft, type Draft } from '../drafts/useDraft';
import { FieldForm } from '../forms/FieldForm';
import { Page } from '../Page';
import { chosenPeople, type Person } from '../people/chosen';
import { useAsksToLeave } from './useAsksToLeave';

type Rows = { items: readonly string[] };

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const { useOwnDraft } = formDrafts<{ table: string[] }, Rows>({ items: [] });
const STORED = { items: ['stored'] };

/** What the form in front holds. */
const held = {} as {
  draft: FormDraft<{ table: string[] }, Rows>;
  save: () => void;
  rules: Partial<ActionRules<[]>>;
  /** To what was sent last. */
  answer: (given?: unknown) => void;
  people: Draft<Person>;
};

/**
 * Each call puts its own resolver into `held.answer`, so only the latest one can be answered;
 * until then the action is still being sent.
 */
const call = () => new Promise<unknown>((answer) => (held.answer = answer));

function Claim() {
  const draft = useOwnDraft({ table: ['first'] });
  useAsksToLeave(() => false); // its files, of which there are none
  const save = useAction({ call, says: {}, back: 1 }).run;
  Object.assign(held, { draft, save });
  useFilling(draft, STORED, (rows) => ({ values: { table: ['first'] }, rows }));
  return <Page title="Claim" />;
}

function Request({ outlasts }: { outlasts: boolean }) {
  const people = useDraft(chosenPeople, 'car', { stored: [{ EmployeeId: 1 }], outlasts });
  Object.assign(held, { people });
  return <Page title="Request" onLeave={outlasts ? people.end : undefined} />;
}

const NAMES = ['one', 'two', 'three', 'four', 'five'];
const NOTES = Object.fromEntries(NAMES.map((name) => [name, '']));

function Notes() {
  const form = useForm({ defaultValues: NOTES });
  // The reset makes `stored` the first value of `five`, so that text alone is nobody's work, while
  // typing another over it counts.
  useEffect(() => form.reset({ ...NOTES, five: 'stored' }), [form]);
  return (
    <FieldForm
      title="Notes"
      form={form}
      fields={NAMES.map((name) => ({ name, as: 'text', label: name }))}
      button="Fill"
      onSend={() => NAMES.forEach((name) => form.setValue(name, 'by itself'))}
    />
  );
}

function Sending() {
  // The rules are read while drawing, so `held.rules` has to be set before the screen is opened.
  const save = useAction({ call, says: {}, ...held.rules }).run;
  Object.assign(held, { save });
  return <Page title="Sending" />;
}

/**
 * `Below` has to come first: the navigator starts with its first screen, and a pushed one then has
 * something to go back to.
 */
const SCREENS = {
  Below: () => null,
  Claim,
  Notes,
  Sending,
  Kept: () => <Request outlasts />,
  OfVisit: () => <Request outlasts={false} />,
};

const open = (name: keyof typeof SCREENS) => {
  // The store is one for the whole module, and people who outlast their screen would otherwise
  // reach the next case.
  rootStore.logout();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {Object.entries(SCREENS).map(([of, Screen]) => (
          <Stack.Screen key={of} name={of} component={Screen as never} />
        ))}
      </Stack.Navigator>
      <OverScreensHost />
    </NavigationContainer>,
  );
  act(() => navigation.dispatch(StackActions.push(name)));
};

const WAYS = {
  arrow: () => fireEvent.press(screen.getByRole('button', { name: 'Back' })),
  'back key': () => act(async () => DeviceEventEmitter.emit('hardwareBackPress')),
};
const isOpen = () => navigation.getCurrentRoute()?.name !== 'Below';
const isAsked = () => screen.queryByText(/Leave without saving/) !== null;
const isAskedWhileSent = () => screen.queryByText(/still being sent/) !== null;

const add = () => held.draft.change(({ items }) => ({ items: [...items, 'new'] }));
/**
 * The list is then another array, but holds `stored` alone. Its rows count, not the array around
 * them, so no work is left.
 */
const addAndRemove = () => {
  add();
  held.draft.change(({ items }) => ({ items: items.slice(0, 1) }));
};

test.each<[keyof typeof WAYS, string, boolean, () => void]>([
  ['arrow', 'a row was added', true, add],
  ['back key', 'a row was added', true, add],
  ['arrow', 'its table has got longer', true, () => held.draft.form.setValue('table', ['', ''])],
  ['arrow', 'all is as it was stored', false, () => {}],
  ['back key', 'a new row was taken out again', false, addAndRemove],
])('by the %s, when %s, the user is asked: %p', async (way, _, asks, work) => {
  open('Claim');
  act(work);
  await WAYS[way]();
  // One flag serves for both: a question keeps the screen open, and without one it has closed.
  expect([isAsked(), isOpen()]).toEqual([asks, asks]);
  if (!asks) return;

  fireEvent.press(screen.getByText('CANCEL'));
  expect([isAsked(), isOpen()]).toEqual([false, true]);
  await WAYS[way]();
  fireEvent.press(screen.getByText('LEAVE'));
  expect([isAsked(), isOpen()]).toEqual([false, false]);
});

test('what the app closes by itself is not asked about, and takes an open question along', () => {
  open('Claim');
  act(add);
  act(() => [WAYS.arrow(), WAYS.arrow()].at(0)); // a double press asks once
  act(() => navigation.dispatch(StackActions.pop()));
  expect([isAsked(), isOpen()]).toEqual([false, false]);
});

// An action that is neither repeatable nor a decision asks. One that is either of them asks only
// if it has `back` as well.
test.each<[Partial<ActionRules<[]>>, boolean]>([
  [{}, true], // it may add something
  [{ isRepeatable: true, back: 1 }, true], // an edit: the older figure would win
  [{ decides: () => [{ id: 1 }], back: 1 }, true],
  [{ isRepeatable: true }, false], // a tick
  [{ decides: () => [{ id: 1 }] }, false],
])('while %j is sent, leaving asks: %p', async (rules, asks) => {
  for (const way of [WAYS.arrow, WAYS['back key']]) {
    held.rules = rules;
    open('Sending');
    act(() => held.save());
    await way();
    expect([isAskedWhileSent(), isOpen()]).toEqual([asks, asks]);
    screen.unmount();
  }
});

test('nobody is told that it will be lost while it is sent; but once it is refused, it would be', async () => {
  open('Claim');
  act(add);
  act(() => held.save());
  WAYS.arrow();
  expect([isAskedWhileSent(), isAsked()]).toEqual([true, false]);
  await act(async () => held.answer({ statusCode: 500 }));
  // The question about the sending is still open when the refusal comes. Its LEAVE does not close
  // the screen but brings up the question about the added row, which would now be lost.
  fireEvent.press(screen.getByText('LEAVE'));
  expect([isAskedWhileSent(), isAsked(), isOpen()]).toEqual([false, true, true]);
  fireEvent.press(screen.getByText('LEAVE'));
  expect([isAsked(), isOpen()]).toEqual([false, false]);
});

test('without an answer it may have been saved, and the question does not say that it is lost', async () => {
  open('Claim');
  act(add);
  act(() => held.save());
  // Resolving with nothing stands for no answer at all, unlike the 500 above, which is a refusal.
  await act(async () => held.answer());
  WAYS.arrow();
  screen.getByText('This may have been saved. Leave all the same?');
});

// `Fill` writes to all five fields, yet only typed ones count, and four are needed: with three
// typed, leaving asks nothing although five are filled.
test.each([
  [['one', 'two', 'three'], false],
  [['one', 'two', 'three', 'four'], true],
  [['one', 'two', 'three', 'five'], true], // another text than the stored one
])('with %j typed, leaving asks: %p', async (typed, asks) => {
  open('Notes');
  await act(async () => fireEvent.press(screen.getByText('Fill')));
  for (const name of typed) await retype(name, 'typed');
  await WAYS['back key']();
  expect(isAsked()).toBe(asks);
});

test.each<[keyof typeof SCREENS, keyof typeof WAYS, boolean]>([
  ['OfVisit', 'arrow', true],
  ['OfVisit', 'back key', true],
  ['Kept', 'arrow', true], // its `onLeave` empties them
  ['Kept', 'back key', false],
])('chosen people, %s, are asked about by the %s: %p', async (name, way, asks) => {
  open(name);
  await WAYS[way]();
  expect([isAsked(), isOpen()]).toEqual([false, false]); // with those of the record alone
  screen.unmount();

  open(name);
  act(() => held.people.put({ EmployeeId: 2 }));
  await WAYS[way]();
  // While the question is open nothing has been emptied: employee 1 of the record and the added 2
  // are both there. `Kept` asks nothing by the back key, and there both outlast the screen.
  expect([isAsked(), held.people.lines.length]).toEqual([asks, 2]);
  if (asks) fireEvent.press(screen.getByText('LEAVE'));
  expect(isOpen()).toBe(false);
  // After LEAVE the people are gone from the store as well, the record's own among them.
  if (asks) expect(rootStore.empListArray).toEqual([]);
});
