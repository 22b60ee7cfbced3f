/*
 * Tests how the chosen people of a form live and die, with the real store and a real navigation
 * stack. Each screen `Form` uses `useChosenPeople` under its owner's name and shows either the
 * section of a form or, when people are offered, the picker. The tests open and leave forms, then
 * compare the draft's lines or the store's list, which the forms share.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { rootStore } from '@/store/RootStore';
import { restore, saveNow } from '@/store/snapshot';
import { useChosenPeople, type ChosenPeople, type Person } from './chosen';
import { ChosenPeopleField } from './ChosenPeopleField';
import { PeoplePicker } from './PeoplePicker';

type Params = { owner: string; stored?: Person[]; offered?: Person[] };

const Stack = createNativeStackNavigator<{ Below: undefined; Form: Params }>();
const navigation = createNavigationContainerRef();
/**
 * Holds the draft from each owner's latest render. An entry stays after its form has left the
 * screen, which lets a test call `end` on a form that is gone.
 */
const forms = new Map<string, ChosenPeople>();
const Below = () => null;

function Form({ route }: { route: { params: Params } }) {
  const { owner, stored, offered } = route.params;
  // The picker's screen is not in this stack, so no test here may press "Add".
  const people = useChosenPeople(owner, ['AttendeOfMeeting'], { stored, outlasts: true });
  forms.set(owner, people);
  if (!offered) return <ChosenPeopleField people={people} heading="Chosen" add="Add" />;
  return (
    <PeoplePicker
      texts={{ title: 'Task', heading: 'Delegate', hint: 'Whom?', button: 'Add' }}
      from={{
        rows: offered,
        busy: false,
        failed: false,
        text: '',
        // The picker draws its search box because `text` is present, but typing changes nothing
        // here and the rows stay as offered.
        setText() {},
        isTooShort: false,
      }}
      into={people}
      choose="one"
      onDone={() => {}}
    />
  );
}

const start = () =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Below" component={Below} />
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

const person = (EmployeeId: number) => ({ EmployeeId, EmployeeName: `No. ${EmployeeId}` });
/**
 * A push stacks a second `Form` on the first, which stays mounted below; several tests need two
 * owners at once.
 */
const open = (owner: string, more?: Partial<Params>) =>
  act(async () => navigation.dispatch(StackActions.push('Form', { owner, ...more })));
/**
 * Leaves without the page's own arrow, so the picker's `onLeave` is not what is tested.
 */
const systemBack = () => act(async () => navigation.goBack());
const choose = (owner: string, ...ids: number[]) =>
  act(() => ids.forEach((id) => forms.get(owner)?.put(person(id))));
const chosenOf = (owner: string) => forms.get(owner)?.lines.map((one) => one.EmployeeId);

beforeEach(() => {
  // The store is one object that outlives each test, so this comes before the new screens are
  // drawn.
  rootStore.logout();
  start();
});

test('after a system back the same form finds its people again, and another starts empty', async () => {
  await open('loan');
  choose('loan', 12, 5, 12);
  await systemBack();
  await open('loan');
  // The second 12 adds no line, and the first keeps its place.
  expect(chosenOf('loan')).toEqual([12, 5]);
  await systemBack();
  await open('car');
  expect([chosenOf('car'), rootStore.empListArray]).toEqual([[], []]);
});

test.each([
  ['loan', [12, 5, 7]],
  ['car', []],
])('after a restart, "%s" finds %j of what the loan had', async (owner, found) => {
  await open('loan');
  choose('loan', 12, 5, 7);
  // The order matters: the choice is saved while the form still stands, and restored before the
  // new form mounts and looks for its people.
  saveNow();
  screen.unmount();
  restore();
  start();
  await open(owner);
  expect(chosenOf(owner)).toEqual(found);
});

test('a form that opens over another neither sees nor destroys its people', async () => {
  await open('loan');
  choose('loan', 1, 2);
  await open('car');
  choose('car', 3);
  expect([chosenOf('loan'), chosenOf('car')]).toEqual([[1, 2], [3]]);
  await systemBack();
  // The store's one list holds the people of the form in front, so going back must bring 1 and 2
  // into it again.
  expect(rootStore.empListArray.map((one) => one.EmployeeId)).toEqual([1, 2]);
});

test('a save that is answered late does not empty the next form', async () => {
  await open('loan');
  await systemBack();
  await open('car');
  choose('car', 3);
  act(() => forms.get('loan')?.end());
  expect(chosenOf('car')).toEqual([3]);
});

test('a stored person who was taken out stays out when the form is in front again', async () => {
  await open('edit', { stored: [person(8), person(4)] });
  fireEvent.press(screen.getByRole('button', { name: 'Remove No. 8 [8]' }));
  await open('other');
  await systemBack();
  // If the stored people were put in again on return, this would be 8 and 4.
  expect(chosenOf('edit')).toEqual([4]);
});

test('a single choice moves its mark, but not to a row without an id', async () => {
  const offered = Array.from({ length: 1000 }, (_, id) => person(id));
  await open('task', { offered });
  // Only the first few of the 1000 rows may be mounted.
  expect(screen.getAllByRole('radio').length).toBeLessThan(30);
  // "No. 2" takes out 1 before it is put in. "No. 0" has no valid id and is turned away before
  // anything is removed, so 2 stays.
  for (const name of ['No. 1', 'No. 2', 'No. 0']) fireEvent.press(screen.getByText(name));
  expect(chosenOf('task')).toEqual([2]);
  screen.unmount(); // before the list draws its next rows
});

test('among namesakes one sees who is meant', async () => {
  const namesake = (EmployeeId: number) => ({ EmployeeId, EmployeeName: 'Arif Ahmed' });
  await open('task', { offered: [7, 8].map(namesake) });
  // The name would match two rows and make the query throw; the id in brackets matches one.
  fireEvent.press(screen.getByText('[8]'));
  expect(chosenOf('task')).toEqual([8]);
});
