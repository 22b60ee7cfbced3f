/*
 * Drives the item setup screens through the opened app with a sandbox in place of the server. The
 * tests follow the way from the list to the form and back, a save that gets no answer, and lists
 * that come wrapped in a record. `sandbox.next` prepares a coming answer, so it has to run before
 * the step that causes the request. What was really sent is read back through `saved`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, choose, onView, openApp, see, setDay } from '@testing/app';
import { card, go, isShown, retypeIn } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';

beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

/**
 * One entry for each save request, and each entry is the posted array of configs. An empty result
 * means that nothing was sent.
 */
const saved = () => bodies('SaveSupplierConfigforAutoPO');

// Refusals come before the success. Diesel cannot be added twice, and -1 is not taken as a
// quantity, so Save still asks for rate and quantity until 9000 is typed.
test('a fuel supplier sets up items, which are stored in its name and listed', async () => {
  await openApp({ as: 'lanternway', at: ['SupplierItemSetupMainIndex'] });
  await allAnswered();
  await go('Add', 'Save');
  // No item has been chosen yet, so this press of Save must not have led to a request.
  expect(saved()).toEqual([]);

  await choose('Item', 'Diesel', 'die');
  await choose('Item', 'Diesel');
  await see('Item already added!');
  await retypeIn('Diesel', 'Rate (BDT)', '105.5');
  await retypeIn('Diesel', 'Quantity', '-1');
  await see('Please Enter Positive Number');
  await go('Save');
  await see('Please add item rate and quantity!');
  await retypeIn('Diesel', 'Quantity', '9000');

  // Grease is removed, comes back through "Place All", and is removed again. The rate already
  // typed for Diesel has to survive these changes to the lines around it.
  await choose('Item', 'Grease EP2', 'gre');
  await go('Remove Grease EP2', 'Place All'); // of what was searched for
  expect(card('Diesel').getByLabelText('Rate (BDT)').props.value).toBe('105.5');
  await go('Remove Grease EP2');
  // The button is looked up once and pressed twice within one `act`, so the second press comes
  // before the screen has settled from the first. The list of one body expected below shows that a
  // double press must save once.
  const save = screen.getByText('Save');
  await act(async () => [1, 2].forEach(() => fireEvent.press(save)));
  await see('Items saved.');
  await allAnswered();
  // `toMatchObject` lets a row hold more fields than are named here, such as the times, but arrays
  // must agree in length. This therefore also checks for one request with one row.
  expect(saved()).toMatchObject([
    [
      {
        intSupplierConfigId: 0,
        intSupplierId: 3115,
        strSupplerName: 'Lanternway Fuel',
        intItemId: 5301,
        strUomName: 'Litre',
        numDelieveryCapacity: 9000,
        numRate: 105.5,
        intActionBy: 3115,
      },
    ],
  ]);
  // Saving leads back to the list, which must already show the new item. Comparing the three facts
  // in one array makes a failure show them all together.
  expect([onView(), isShown('Rate: BDT 105.5'), isShown('Quantity: 9000 Litre')]).toEqual([
    'SupplierItemSetupMainIndex',
    true,
    true,
  ]);
});

// The request gets no answer, so the form must keep its card and the typed quantity of 50 for
// another try.
test('items that were not saved stay on the form', async () => {
  await openApp({ as: 'lanternway', at: ['SupplierItemSetupCreateEdit'] });
  await allAnswered();
  await choose('Item', 'Grease EP2');
  await retypeIn('Grease EP2', 'Rate (BDT)', '400');
  await retypeIn('Grease EP2', 'Quantity', '50');
  sandbox.next({ path: 'SaveSupplierConfigforAutoPO', do: 'dead' });
  await go('Save');
  await see(/^No answer from the server/);
  expect(card('Grease EP2').getByLabelText('Quantity').props.value).toBe('50');
});

// Both answers are records, which sends them through the `body.data` branch of `bareOrData`. The
// single wrapped option must give a total of one on the form.
test('both lists are read also where they come under `data`', async () => {
  const strItemName = 'Kerosene';
  sandbox.next({ path: 'LandingforAutoPO', do: 'answer', answer: { data: [{ strItemName }] } });
  await openApp({ as: 'lanternway', at: ['SupplierItemSetupMainIndex'] });
  await see('Kerosene');
  const data = [{ value: 7, label: 'Naphtha' }];
  sandbox.next({ path: 'getSupplierConfigBySupplierId', do: 'answer', answer: { data } });
  await go('Add');
  await see('Total Item 1');
});
