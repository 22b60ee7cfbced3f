/*
 * Plays the entry of a bill and the approval of a trip through the app's own screens, with a
 * sandbox in the server's place. The tests check what the user reads as well as the bodies that
 * were posted. `sandbox.next` settles how coming calls to a path turn out, so it has to stand
 * before the step that makes those calls.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, retype, see, setDay, type } from '@testing/app';
import { go, isShown, openScreen, pick, tap, valueOf } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';

const SAVE = 'CreateVehicleExpenseLog';
const DECISION = 'UpdateVehicleExpenseLog';
const LITRES = 'CalculateAmountToLiter';
const STATION = 'Fuel Station (জ্বালানির স্টেশন)';
const AMOUNT = 'Amount (মোট জ্বালানির খরচ)';
const TOLL = 'Toll bill (টোল খরচ)';

beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

/**
 * Unless a test names a trip, the default starts a new one at each call, so bills of one test do
 * not land on another's trip.
 */
const openBill = (intTripId = sandbox.play('start trip', 'babul')) =>
  openScreen('babul', 'EnterBills', { tripInfo: { intTripId } });

test('a bill is sent once, and stays as it was typed until it is saved', async () => {
  await openBill();
  await go('Add');
  await see('Please enter an expense first.');
  expect([bodies(SAVE), onView()]).toEqual([[], 'EnterBills']);

  // 500 taka come to 4.00 litres here, so a litre costs 125; the 8 litres for 1000 in the next
  // test follow from the same price.
  await type(AMOUNT, '500');
  await allAnswered();
  expect(valueOf('Quantity (পরিমাণ)')).toBe('4.00');
  await go('Add');
  await see('ফুয়েল স্টেশন দিন');
  await pick(STATION, 'Lanternway, Gabtoli', 'gab');
  sandbox.next({ path: SAVE, do: 'fail' });
  await go('Add');
  await see('Something went wrong.');
  await go('Add');
  await see('Bill added successfully.');
  expect(onView()).toBe(BELOW);
  // The failed attempt counts too: one body for it, and one for the attempt that went through. The
  // check for a missing station posted nothing.
  expect(bodies(SAVE)).toHaveLength(2);
  expect(bodies(SAVE)[1]).toMatchObject({
    intFuelStationId: 9212,
    strFuelType: 'Octane',
    strFuelPurchaseType: 'Cash - নগদ',
    numFuelQuantityLiter: 4,
  });
});

test('litres of another amount are never sent', async () => {
  await openBill();
  await pick(STATION, 'Lanternway, Gabtoli');
  await type(AMOUNT, '500');
  await allAnswered();
  // Enough dead answers for the load after retyping and for the question that Add asks once more.
  // The 4 litres of the old amount must not fill the gap.
  sandbox.next({ path: LITRES, do: 'dead', times: 5 });
  await retype(AMOUNT, '1000');
  await allAnswered();
  expect(valueOf('Quantity (পরিমাণ)')).toBe('');
  await go('Add');
  await see('The litres could not be worked out. Please try again.');
  expect(bodies(SAVE)).toEqual([]);
  await go('Add');
  expect(bodies(SAVE)).toEqual([expect.objectContaining({ numFuelQuantityLiter: 8 })]);
});

test('fuel whose litres the server cannot tell is billed all the same', async () => {
  // A refusal is an answer, unlike a dead call: the litres count as unknown and the bill goes out
  // with 0.
  sandbox.next({ path: LITRES, do: 'refuse', text: 'No price found', times: 9 });
  await openBill();
  await go('LPG');
  await pick(STATION, 'Lanternway, Gabtoli');
  await type(AMOUNT, '900');
  await go('Add');
  expect(bodies(SAVE)).toMatchObject([{ numFuelTotalAmount: 900, numFuelQuantityLiter: 0 }]);
});

test('only cash is paid at a station that is not listed, and another way to pay empties only the fuel', async () => {
  await openBill();
  await pick(STATION, /Enter Other Fuel Station/);
  await type('Other Fuel Station (অন্যান্য জ্বালানির স্টেশন)', 'রহিম ফিলিং');
  for (const label of [TOLL, 'Food bill (খাবারের খরচ)', 'Others bill (অন্যান্য খরচ)'])
    await type(label, '50');
  await type('Description (খরচের বর্ণনা যদি থাকে)', 'মিলে পার্কিং');
  // Leaving cash clears the station and the amount, while the toll of 50 stays. The field for a
  // typed station goes with its choice.
  await go('Credit - বাকি');
  expect([valueOf(TOLL), isShown(/অন্যান্য জ্বালানির স্টেশন/)]).toEqual(['50', false]);
  await tap(STATION);
  expect(isShown(/Enter Other Fuel Station/)).toBe(false);
  await go('Close', 'Back');
  await see(/^Leave without saving/);
});

test("the vehicle's user sets an amount to 0, and approves all bills of the trip", async () => {
  const trip = sandbox.play('start trip', 'babul');
  sandbox.play('enter bill', 'babul', { toll: 120, food: 80.5 });
  sandbox.play('enter bill', 'babul', { fuel: 1000, litres: 8 });
  sandbox.play('drive on', trip, { toTheEnd: true });
  await openApp({ as: 'nadia', at: ['TripExpenseApprovalMain'] });
  // The first bill makes 200.5 and the second 1000.
  await go('Total Expense: 1200.5 Taka');
  // Without an answer it may be decided: only a fresh list offers it again.
  sandbox.next({ path: DECISION, do: 'dead' });
  await go('Update & Approve');
  await see(NOT_CONFIRMED);
  expect(onView()).toBe('TripExpenseApprovalMain');
  await go('Total Expense: 1200.5 Taka');

  const details = (at: number) =>
    act(async () => fireEvent.press(screen.getAllByText('Details')[at]!));
  // One bill is open at a time, so a label such as Toll Amount finds a single field. Opening the
  // second bill closes the first.
  await details(0);
  await retype('Toll Amount', '0');
  await retype('Food Amount', '');
  await details(1);
  expect(valueOf('Toll Amount')).toBe('0');
  await type('Fuel Total Amount', '900');
  expect([isShown('Total Amount: 900 Taka'), isShown('Total Expense: 900 Taka')]).toEqual([
    true,
    true,
  ]);

  // Opens the first bill on purpose: the refusal has to switch to the second, or the cash typed
  // below would land in the wrong bill.
  await details(0);
  await go('Update & Approve');
  await see('Cash and credit have to make the fuel total of 900 Taka.');
  // The one body is that of the unanswered attempt; the unbalanced one was never posted.
  expect(bodies(DECISION)).toHaveLength(1);
  await retype('Fuel Cash Amount', '900');
  await go('Update & Approve');
  await see('Updated Successfully!');
  expect(onView()).toBe('TripExpenseApprovalMain');
  expect(isShown(/Total Expense/)).toBe(false);
  // The emptied food amount goes out as 0, just like the toll that was typed as 0.
  expect(bodies(DECISION).at(-1)).toMatchObject({
    intTripId: trip,
    isActive: true,
    expense: [
      { numTollAmount: 0, numFoodAmount: 0, numFuelTotalAmount: 0, isApprove: true },
      { numTollAmount: 0, numFuelTotalAmount: 900, numFuelCashAmount: 900, isReject: false },
    ],
  });
});
