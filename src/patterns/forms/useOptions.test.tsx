/*
 * Drives `useOptions` through a form on a navigator, with a server whose answers come only when a
 * test hands them over. `openForm` notes what is asked, as plant and text, and what is offered at
 * each drawing, so that a test can let answers come late, fail or bring nothing, and then compare
 * both records. The numbers given to `answer` follow the order of asking, so a test has to know
 * how many questions its steps have caused.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { paste } from '@testing/typing';
import { useForm, useWatch } from 'react-hook-form';
import type { Answer } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';
import { Fields } from './Fields';
import { useOptions, type OptionRules } from './useOptions';

type Values = { plant: DropDownOption | null; store: DropDownOption | null };
type Rules = OptionRules<'plant'>;

const Stack = createNativeStackNavigator();
const options = (...labels: string[]) => labels.map((label) => ({ value: label, label }));

/** A form whose stores depend on its plant, and a server that answers when told to. */
async function openForm(rules: Rules, first: string | null = 'North') {
  const asked: string[] = [];
  // Filled in step with `asked`: the resolver at 1 belongs to the question at 1.
  const answers: ((answer: Answer<DropDownOption[]>) => void)[] = [];
  const navigation = createNavigationContainerRef<{ form: undefined; cover: undefined }>();
  const offered = jest.fn<void, [string[] | undefined]>();

  function Form() {
    const form = useForm<Values>({ defaultValues: { plant: first ? options(first)[0] : null } });
    const plant = useWatch({ control: form.control, name: 'plant' });
    const stores = useOptions(
      (text) => {
        asked.push(`${plant?.value}:${text}`);
        return new Promise<Answer<DropDownOption[]>>((answer) => answers.push(answer));
      },
      { under: { plant }, ...rules },
    );
    offered(stores.data?.map(({ label }) => label));
    return (
      <Fields
        form={form}
        fields={[
          { name: 'plant', as: 'choice', label: 'Plant', options: options('North', 'South') },
          { name: 'store', as: 'choice', label: 'Store', from: stores },
        ]}
      />
    );
  }
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="form" component={Form} />
        <Stack.Screen name="cover">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return {
    asked,
    navigation,
    offered: () => offered.mock.lastCall![0],
    // A negative number counts from the end: -1 is the question asked last. Resolving inside `act`
    // has the list drawn before the test goes on.
    answer: (at: number, answer: Answer<DropDownOption[]>) =>
      act(async () => answers.at(at)!(answer)),
  };
}

const open = (name: string) => fireEvent.press(screen.getByRole('combobox', { name }));
const searchBox = () => screen.getByLabelText('Search text');
/**
 * The text lands as one change: `bol` causes one question, not one for each letter, even where
 * `from` is 0.
 */
const type = (text: string) => paste(searchBox(), text);

async function choose(field: string, name: string) {
  open(field);
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
}

test("a list waits for its parent, and never offers another parent's choices", async () => {
  const form = await openForm({ search: { from: 0 }, bad: 'keep' }, null);
  expect([form.asked, form.offered()]).toEqual([[], []]);

  await choose('Plant', 'North');
  await form.answer(0, options('Yard', 'Depot'));
  open('Store');
  await type('Y');
  expect(form.offered()).toEqual(['Yard', 'Depot']);
  fireEvent.press(screen.getByRole('button', { name: 'Depot' }));

  await choose('Plant', 'South');
  // This is the late answer to `North:Y`. South is chosen by now and has not answered, so the list
  // has to stay undefined.
  await form.answer(1, options('Yard'));
  expect(form.offered()).toBeUndefined();
  // `bad: 'keep'` has nothing to keep here, since North's options went with North, so a bad answer
  // ends as an empty list.
  await form.answer(2, 406);
  expect(form.offered()).toEqual([]);
  expect(form.asked).toEqual(['North:', 'North:Y', 'South:']);
  open('Store');
  expect(searchBox()).toHaveDisplayValue('');
});

test('a list that wants a text first calls itself empty only after one, also without its parent', async () => {
  const form = await openForm({ search: { from: 3, startsEmpty: true } }, null);
  expect(form.offered()).toBeUndefined();
  open('Store');
  // `startsEmpty` holds the list at undefined while the text is empty. With `bol` typed it becomes
  // an empty list, though without a plant nothing was sent.
  await type('bol');
  expect([form.asked, form.offered()]).toEqual([[], []]);
});

test.each([
  ['empty', undefined],
  ['keep', ['Bolt']],
] as const)('a text that is too short asks nothing: %s', async (short, left) => {
  const form = await openForm({ search: { from: 3, short, startsEmpty: true } });
  open('Store');
  await type('bol');
  // Two letters are fewer than three. Under `keep`, `type` returns early and the answer to `bol`
  // still counts; under `empty`, a reload that asks nothing takes its place, and the late answer
  // is dropped.
  await type('bo');
  await form.answer(0, options('Bolt'));
  expect([form.asked, form.offered()]).toEqual([['North:bol'], left]);
});

// `none: 'keep'` turns an answer without rows into undefined and sets `bad` to `keep`, so Yard
// stays. With `bad: 'keep'` alone an empty answer is a good one, and it empties the list.
test.each<[Rules, Answer<DropDownOption[]>, string[]]>([
  [{}, undefined, []],
  [{ bad: 'keep' }, undefined, ['Yard']],
  [{ bad: 'keep' }, [], []],
  [{ none: 'keep' }, [], ['Yard']],
])('under %j a search answered with %j leaves %j', async (rules, answer, left) => {
  const form = await openForm({ search: { from: 1 }, ...rules });
  await form.answer(0, options('Yard'));
  open('Store');
  await type('x');
  await form.answer(1, answer);
  expect(form.offered()).toEqual(left);
});

test.each<[Rules['search'], string[], string[] | undefined]>([
  [{ from: 3 }, ['North:', 'North:bol', 'North:'], ['Yard']],
  [{ from: 3, short: 'keep' }, ['North:', 'North:bol', 'North:'], ['Yard']],
  [{ from: 0 }, ['North:', 'North:bol', 'North:'], ['Yard']],
  [{ from: 3, startsEmpty: true }, ['North:bol'], undefined],
])('under %j an emptied text brings the first choices back', async (search, asked, first) => {
  const form = await openForm({ search });
  // Under `startsEmpty` there is nothing to answer at first, and the last call resolves
  // `North:bol` a second time, which a promise ignores.
  const answerNext = (labels: string[]) =>
    form.asked.length > 0 ? form.answer(-1, options(...labels)) : undefined;
  await answerNext(['Yard']);
  expect(form.offered()).toEqual(first);
  open('Store');
  await type('bol');
  await answerNext([]);
  expect(screen.getByText('No Data Found')).toBeTruthy();
  await type('');
  await answerNext(['Yard']);
  expect([form.asked, form.offered()]).toEqual([asked, first]);
  expect(screen.queryByText('No Data Found')).toBeNull();
});

test('a list that failed to come asks again when it is opened, and no other does', async () => {
  const form = await openForm({});
  await form.answer(0, undefined);
  open('Store');
  expect([form.asked.length, screen.queryByText('No Data Found')]).toEqual([2, null]);
  await form.answer(1, options('Yard'));
  fireEvent.press(screen.getByRole('button', { name: 'Yard' }));
  open('Store');
  expect(form.asked).toHaveLength(2);
});

test('a text that failed is asked for again when it is typed anew', async () => {
  const form = await openForm({ search: { from: 3, short: 'keep', startsEmpty: true } });
  open('Store');
  await type('bol');
  await form.answer(0, undefined);
  await type('bo');
  // `bo` left `sought` at `bol`, yet `bol` is sent again: `type` does not compare a text with the
  // one before.
  await type('bol');
  await form.answer(1, options('Bolt'));
  expect([form.asked, form.offered()]).toEqual([['North:bol', 'North:bol'], ['Bolt']]);
});

test('a parent that is chosen again after none was offers all of its choices', async () => {
  const form = await openForm({ when: 'open', search: { from: 3 } });
  await form.answer(0, options('Yard', 'Depot'));
  open('Store');
  await type('yar');
  await form.answer(1, options('Yard'));
  fireEvent.press(screen.getByRole('button', { name: 'Yard' }));
  await choose('Plant', 'North'); // takes it back
  // The question is the same as before the plant was taken back, and its last answer was Yard
  // alone. `narrowed` still names that question, so the effect asks anew, without a text.
  await choose('Plant', 'North');
  await form.answer(-1, options('Yard', 'Depot'));
  expect(form.asked).toEqual(['North:', 'North:yar', 'North:']);
  expect(form.offered()).toEqual(['Yard', 'Depot']);
});

test('coming back to the screen asks without the old search', async () => {
  const form = await openForm({ search: { from: 3 } });
  open('Store');
  await type('bol');
  // Losing the focus runs `forget`, so the load on return sends an empty text instead of `bol`.
  await act(async () => form.navigation.navigate('cover'));
  await act(async () => form.navigation.goBack());
  expect(form.asked).toEqual(['North:', 'North:bol', 'North:']);
});
