/*
 * Runs the meal page in the whole app against a sandbox server, and checks both what the user sees
 * and which requests went out. The first group covers the counter: scan, check, take, and what
 * closing, hiding, an expired token or a lost answer does to them. The second covers booking and
 * cancelling, for the head unit too. `openCorner` has to come first, as it sets the day, lays in
 * booked meals and opens the page; `sandbox.next` must precede the request it is to disturb.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Modal } from 'react-native';
import {
  allAnswered,
  choose,
  onView,
  openApp,
  press,
  retype,
  see,
  setDay,
  tapOnly,
  type,
} from '@testing/app';
import { scan } from '@testing/phone';
import { isShown, queries, tap } from '@testing/quickly';
import { asked, sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import { delay } from '@/platform/clock';
import { DOUBLE_PRESS } from '@/ui/layers/PressShield';
import { COUNTER_CODE } from '../../../server/world/meals/meals';

const TAKE = 'TakeMyTodayKyvMeal';
const CHECK = 'CheckMyTodayKyvMeal';
const ENTRY = 'CafeteriaEntry';
/**
 * Asked for once on opening and again after each booking or cancellation, so tests can count the
 * reloads.
 */
const DAYS = 'GetPendingAndConsumeMealReport';
/** The places, the scheduled meals and the menu. */
const LISTS = ['QuillmoranAllDDL', DAYS, 'GetCafeteriaMenuListReport'];

/**
 * Meals are booked before the app opens, so they are there when the page first loads.
 */
async function openCorner(as = 'rafiq', count = 0) {
  setDay('2026-06-10T12:30:00', 'nothing yet');
  if (count > 0) sandbox.play('book meals', as, { count });
  await openApp({ as, at: ['CafeteriaManageIndex'] });
  await allAnswered();
}

/**
 * Goes from the button to the answered check. With at most one meal booked, the take has run by
 * then too.
 */
async function read(code = COUNTER_CODE) {
  await tap('Scan QR code');
  await scan(code);
  await allAnswered();
}

/**
 * The quantities as they were sent, so they are strings; a repeated request counts again.
 */
const taken = () => asked(TAKE).map(({ takeMealQty }) => takeMealQty);
const pressBackKey = () =>
  act(async () => {
    await delay(DOUBLE_PRESS); // before that it would be the second half of a press
    // React Native reports the back key to an open modal as `requestClose`, so the event goes to
    // the visible one.
    fireEvent(
      screen.UNSAFE_getAllByType(Modal).find(({ props }) => props.visible)!,
      'requestClose',
    );
  });

describe('at the counter', () => {
  // With 0 booked a take of '0' still goes out, and its reply supplies the title that is shown.
  test.each([
    [0, 'No meal taken', '0'],
    [1, 'Enjoy your meal', '1'],
  ])('with %i booked nothing is asked', async (count, title, quantity) => {
    await openCorner('rafiq', count);
    await read();
    await see(title);
    expect(taken()).toEqual([quantity]);
    expect(asked(CHECK)).toEqual([{ enroll: '1108', qrCode: COUNTER_CODE }]);
  });

  test('of several, no more than there are can be typed, and a double press takes them once', async () => {
    await openCorner('rafiq', 3);
    await read();
    const field = screen.getByLabelText('Available Meal');
    expect(field).toHaveDisplayValue('3');
    // Each pair is what is typed and what the field then holds. The empty text is let through, so
    // that a figure can be deleted and typed anew.
    for (const [typed, held] of [
      ['5', '3'],
      ['-1', '3'],
      ['', ''],
      ['2', '2'],
    ] as const) {
      await retype(field, typed);
      expect(field).toHaveDisplayValue(held);
    }
    const take = screen.getByText('Take');
    // Both presses fall into one `act`, so the second can arrive before the button is redrawn as
    // disabled.
    await act(async () => [fireEvent.press(take), fireEvent.press(take)].at(0));
    await see('1 left for today');
    expect(taken()).toEqual(['2']);
  });

  test('an expired token costs no second meal, and an answer that is lost is not asked for again', async () => {
    await openCorner('rafiq', 3);
    await read();
    // The take meets a 401 and is sent again after the token is renewed. Only one meal may be
    // gone: 3 booked, 2 left.
    sandbox.expire('rafiq', 'access');
    await type('Available Meal', '1');
    await tap('Take');
    await see('2 left for today');
    await tap('Close');

    await read();
    // The server still counts this take; just its answer is lost. That leaves 1 of the 3.
    sandbox.next({ path: TAKE, do: 'cut' });
    await type('Available Meal', '1');
    await tap('Take');
    await see(/^No answer .* "Consume Meal"/);
    expect(isShown('Qty:')).toBe(false);
    expect(taken()).toEqual(['1', '1', '1']); // the first was refused with a 401
    await tap('Close');
    // The last meal is taken without a question. "None is left" thus proves that the lost take was
    // counted once and not repeated.
    await read();
    await see('None is left for today');
  });

  test('the back key only hides the question; "Close" forgets the code', async () => {
    await openCorner('rafiq', 3);
    await read();
    await pressBackKey();
    expect(isShown('Available Meal')).toBe(false);
    // The same code is still held, so the question returns without a second check.
    await read();
    expect(isShown('Available Meal')).toBe(true);
    expect(asked(CHECK)).toHaveLength(1);
    await tap('Close');
    await read();
    // After "Close" the code is no longer held, and the same scan has to be checked afresh.
    expect(asked(CHECK)).toHaveLength(2);
  });

  test('the back key closes the scanner, and only then the screen', async () => {
    await openCorner();
    await tap('Scan QR code');
    expect(isShown('Close')).toBe(true);
    // The scanner is a cover of the page and not a modal, so the key arrives as the app-wide
    // event.
    const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
    await pressBack();
    expect(isShown('Close')).toBe(false);
    expect(onView()).toBe('CafeteriaManageIndex');
    await pressBack();
    expect(onView()).not.toBe('CafeteriaManageIndex');
  });

  test.each(['Close', 'Back'])('a check that is answered after "%s" takes nothing', async (way) => {
    await openCorner('rafiq', 1);
    // The check is held back until `release`, so that its answer arrives after the press. With 1
    // booked, an answer still heeded would take the meal at once.
    sandbox.next({ path: CHECK, do: 'stall', held: true });
    await tap('Scan QR code');
    await scan(COUNTER_CODE);
    await press(way);
    sandbox.release();
    await allAnswered();
    expect(taken()).toEqual([]);
  });

  test('a wrong code is refused in the server’s words, and closes the scanner', async () => {
    await openCorner();
    // The ampersand has to travel as part of the code: the enrolment sent stays 1108.
    await read('canteen&enroll=1101');
    await see('This is not the code of a meal counter');
    expect(isShown('Close')).toBe(false);
    expect(asked(CHECK)).toEqual([{ enroll: '1108', qrCode: 'canteen&enroll=1101' }]);
  });
});

describe('a booking', () => {
  // The remark holds `&` and `=`, which must not break it up into further parameters; `CountMeal`
  // stays 1.
  test('goes out once, with its remark whole, and empties the form; cancelling asks for all anew', async () => {
    await openCorner();
    await choose('Place', 'North Works Canteen');
    await choose('Supplier', 'Hazi & Sons Kitchen');
    await type('Remark', 'no egg & CountMeal=9');
    const save = screen.getByText('Save');
    // Two presses one after the other, yet only one entry is expected below.
    await act(async () => fireEvent.press(save));
    await act(async () => fireEvent.press(save));
    await see('Meal booked successfully');
    // `TypeId=2` is the form's default, irregular, as no type was chosen.
    expect(queries(ENTRY)).toEqual([
      'PartId=1&ToDate=2026-06-10&EnrollId=1108&TypeId=2&MealOption=0&MealFor=1&CountMeal=1&isOwnGuest=0&isPayable=1&Narration=no egg & CountMeal=9&ActionBy=1108&MealConsumePlaceId=803&vendorName=Hazi & Sons Kitchen',
    ]);
    expect(screen.getByLabelText('Remark')).toHaveDisplayValue('');

    const before = LISTS.map((path) => asked(path).length);
    await tap('Cancel 10 Jun, 2026');
    await see('Meal cancelled successfully');
    expect(isShown('No of Meal')).toBe(true);
    // A cancellation carries neither a count nor a supplier, so these go out as 0 and empty.
    expect(queries(ENTRY).at(-1)).toMatch(
      /^PartId=2&ToDate=2026-06-10&.*CountMeal=0&.*vendorName=$/,
    );
    // Exactly one more request for each list: a missing reload fails here, and so does a doubled
    // one.
    expect(LISTS.map((path) => asked(path).length)).toEqual(before.map((count) => count + 1));
  });

  test('that is being typed survives the cancellation of another, and the wait for the list', async () => {
    await openCorner();
    await choose('Place', 'North Works Canteen');
    await choose('Supplier', 'Hazi & Sons Kitchen');
    await tap('Save');
    sandbox.next({ path: DAYS, do: 'stall', held: true });
    await retype('Number Of Meal', '5');
    // Chosen again because the successful booking has emptied the form.
    await choose('Place', 'North Works Canteen');
    await tapOnly('Cancel 10 Jun, 2026');
    // The first request came with the page, the second after the booking; the third is the reload
    // that is held back while the remark is typed.
    await waitFor(() => expect(asked(DAYS)).toHaveLength(3));
    await type('Remark', 'no egg');
    sandbox.release();
    await allAnswered();
    expect(screen.getByLabelText('Number Of Meal')).toHaveDisplayValue('5');
    expect(screen.getByLabelText('Remark')).toHaveDisplayValue('no egg');
    await see('North Works Canteen');
  });

  test('that is refused keeps what was typed', async () => {
    await openCorner();
    await choose('Place', 'North Works Canteen');
    await choose('Supplier', 'Hazi & Sons Kitchen');
    await type('Number Of Meal', '0');
    await tap('Save');
    await see('Invalid meal no');
    // Zero is refused by the page itself, so no entry goes out.
    expect(asked(ENTRY)).toEqual([]);
    // 99 passes the page's own check, which asks only for more than 0; the refusal comes from the
    // server.
    await retype('Number Of Meal', '99');
    await tap('Save');
    await see('20 meals a day are the most');
    expect(screen.getByLabelText('Number Of Meal')).toHaveDisplayValue('99');
  });

  test('whose answer is lost keeps what was typed, beside the list that holds it', async () => {
    await openCorner();
    await choose('Place', 'North Works Canteen');
    await choose('Supplier', 'Hazi & Sons Kitchen');
    await type('Remark', 'no egg');
    // The entry arrives but its answer does not. The bin for that day shows afterwards that the
    // list was read again.
    sandbox.next({ path: ENTRY, do: 'cut' });
    await tap('Save');
    await see(NOT_CONFIRMED);
    expect(screen.getByLabelText('Remark')).toHaveDisplayValue('no egg');
    expect(screen.getByLabelText('Cancel 10 Jun, 2026')).toBeTruthy();
  });

  test('in the head unit is for oneself or a guest, without scan and menu', async () => {
    await openCorner('rahim');
    expect([isShown('Type'), isShown('Supplier')]).toEqual([false, false]);
    expect(screen.queryByLabelText('Scan QR code')).toBeNull();
    expect(screen.queryByLabelText('Information')).toBeNull();
    await choose('Place', 'Roof Garden Canteen');
    await choose('Meal Status', 'Guest');
    await tap('Save');
    await see('Meal booked successfully');
    // The type is not shown here, yet its default 2 is still sent; without a supplier the name
    // goes out empty.
    expect(asked(ENTRY)[0]).toMatchObject({ MealFor: '2', TypeId: '2', vendorName: '' });
  });
});
