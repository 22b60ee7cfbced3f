/*
 * Checks what a pick does to the fields and rows that hang on it. `openForm` draws three choices,
 * plant above store above shelf, with an address that `sets` changes and rows that hang on the
 * store. The tests press the drop-downs through `choose`, read the outcome from `held`, and count
 * the toasts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useForm, type UseFormReturn } from 'react-hook-form';
import { showToast } from '@/ui/toast';
import { Fields } from './Fields';
import { useRowsUnder } from './under';

// The rest of the module stays real; only the toast is replaced, to be counted.
jest.mock('@/ui/toast', () => ({
  ...jest.requireActual<object>('@/ui/toast'),
  showToast: jest.fn(),
}));

const option = (label: string, value: number | string = label) => ({ value, label });

const NORTH = option('North', 1);
const STORED = { plant: NORTH, store: option('Yard'), shelf: option('A'), address: 'Gate 2' };
type Values = { [Name in keyof typeof STORED]: (typeof STORED)[Name] | null };

/** A form whose shelves hang on a store, and its stores on a plant. Its items are the store's. */
function openForm() {
  // Made anew for each form. `splice(0)` below empties it and answers with what was removed, so a
  // second emptying answers with no rows.
  const items = ['Bolt', 'Belt'];
  let form!: UseFormReturn<Values>;
  const below = (name: keyof Values, ...labels: string[]) => ({
    data: labels.map((label) => option(label)),
    under: [name],
    busy: false,
  });

  function Form() {
    form = useForm<Values>({ defaultValues: STORED });
    // Of two lists under the same choice, neither stands in for the other.
    useRowsUnder(form.control, ['store'], () => items.splice(0));
    useRowsUnder(form.control, ['store'], () => []);
    useRowsUnder(form.control, ['plant'], () => []);
    return (
      <Fields
        form={form}
        fields={[
          {
            name: 'plant',
            as: 'choice',
            label: 'Plant',
            // The first is the stored one by another name. The last two share an id.
            options: [option('North Works', 1), option('May', 5), option('May before', 5)],
            sets: () => ({ address: '' }),
          },
          {
            name: 'store',
            as: 'choice',
            label: 'Store',
            required: true,
            from: below('plant', 'Yard', 'Depot'),
            // The address tells whether this ran: 'none' would mean that it was called for an
            // emptied store.
            sets: ({ store }) => ({ address: store ? 'Gate 3' : 'none' }),
          },
          { name: 'shelf', as: 'choice', label: 'Shelf', from: below('store', 'A', 'B') },
        ]}
      />
    );
  }
  render(<Form />);
  // The labels of the three choices, the address and the number of rows left. A choice that is
  // null reads as undefined here.
  const held = () => {
    const { plant, store, shelf, address } = form.getValues();
    return [plant?.label, store?.label, shelf?.label, address, items.length];
  };
  // Goes through the form's own `reset` and not through a pick.
  return { held, load: (values: Values) => act(async () => form.reset(values)) };
}

async function choose(field: string, name: string) {
  fireEvent.press(screen.getByRole('combobox', { name: field }));
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
}

const times = () => jest.mocked(showToast).mock.calls.length;
// The mock is shared by the tests, so its calls would add up from one to the next.
beforeEach(() => jest.mocked(showToast).mockClear());

test('another choice takes all below it, on every level, and tells once of rows', async () => {
  const form = openForm();
  await choose('Plant', 'May');
  // The address is '' from the plant's `sets`, not 'none': the store was emptied without running
  // its own.
  expect(form.held()).toEqual(['May', undefined, undefined, '', 0]);
  expect(times()).toBe(1);

  await choose('Store', 'Depot');
  await choose('Shelf', 'B');
  await choose('Plant', 'May before');
  expect(form.held()).toEqual(['May before', undefined, undefined, '', 0]);
  // Still one toast: the two rows went with the first pick, and the second found none to remove.
  expect(times()).toBe(1);
});

test('the same choice again empties nothing, whatever it is called', async () => {
  const form = openForm();
  await choose('Plant', 'North Works');
  await choose('Store', 'Yard');
  // The plant takes its new label, yet store, shelf and rows stay, as its value is still 1. 'Gate
  // 3' shows that `sets` runs even when the same store is picked again.
  expect(form.held()).toEqual(['North Works', 'Yard', 'A', 'Gate 3', 2]);
  expect(times()).toBe(0);
});

test('a record that is loaded keeps its choices', async () => {
  const form = openForm();
  await form.load({ ...STORED, plant: option('May', 5) });
  // The plant is another one, but nothing below it is emptied and no `sets` runs: the address is
  // still 'Gate 2'.
  expect(form.held()).toEqual(['May', 'Yard', 'A', 'Gate 2', 2]);
});

test('only what is not required can be taken back, and takes along what is below it', async () => {
  const form = openForm();
  await choose('Plant', 'May');
  await choose('Store', 'Depot');
  // The store is required, so a second press on the same option leaves it chosen.
  await choose('Store', 'Depot');
  await choose('Shelf', 'B');
  expect(form.held()).toEqual(['May', 'Depot', 'B', 'Gate 3', 0]);
  // The plant is not required, so the same press takes it back, and store and shelf go with it.
  await choose('Plant', 'May');
  expect(form.held()).toEqual([undefined, undefined, undefined, '', 0]);
});
