import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useForm, useWatch } from 'react-hook-form';
import type { Answer } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';
import { Fields } from './Fields';
import { useOptions, type OptionRules } from './useOptions';

type Values = { plant: DropDownOption | null; store: DropDownOption | null };

const Stack = createNativeStackNavigator();
const options = (...labels: string[]) => labels.map((label) => ({ value: label, label }));

/** A form whose stores depend on its plant, and a server that answers when told to. */
async function openForm(rules: OptionRules, plant: string | null = 'North') {
  const asked: string[] = [];
  const answers: ((answer: Answer<DropDownOption[]>) => void)[] = [];
  const navigation = createNavigationContainerRef<{ form: undefined; cover: undefined }>();
  const offered = jest.fn<void, [string[] | undefined]>();

  function Form() {
    const form = useForm<Values>({ defaultValues: { plant: plant ? options(plant)[0] : null } });
    const id = useWatch({ control: form.control, name: 'plant' })?.value;
    const stores = useOptions(
      (text) => {
        asked.push(`${id}:${text}`);
        return new Promise<Answer<DropDownOption[]>>((answer) => answers.push(answer));
      },
      { under: [id], ...rules },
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
    answer: (at: number, answer: Answer<DropDownOption[]>) =>
      act(async () => answers.at(at)!(answer)),
  };
}

const open = (name: string) => fireEvent.press(screen.getByRole('combobox', { name }));
const searchBox = () => screen.getByLabelText('Search text');
const type = (text: string) => act(async () => fireEvent.changeText(searchBox(), text));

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
  await form.answer(1, options('Yard'));
  expect(form.offered()).toBeUndefined();
  await form.answer(2, 406);
  expect(form.offered()).toEqual([]);
  expect(form.asked).toEqual(['North:', 'North:Y', 'South:']);
  open('Store');
  expect(searchBox()).toHaveDisplayValue('');
});

test.each([
  ['empty', []],
  ['keep', ['Bolt']],
] as const)('a text that is too short asks nothing: %s', async (short, left) => {
  const form = await openForm({ search: { from: 3, short, startsEmpty: true } });
  open('Store');
  await type('bol');
  await type('bo');
  await form.answer(0, options('Bolt'));
  expect([form.asked, form.offered()]).toEqual([['North:bol'], left]);
});

test.each<[OptionRules, Answer<DropDownOption[]>, string[]]>([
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

test('coming back to the screen asks without the old search', async () => {
  const form = await openForm({ search: { from: 3 } });
  open('Store');
  await type('bol');
  await act(async () => form.navigation.navigate('cover'));
  await act(async () => form.navigation.goBack());
  expect(form.asked).toEqual(['North:', 'North:bol', 'North:']);
});
