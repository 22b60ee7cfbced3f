/*
 * Drives the transport screens as one driver against a sandbox server, and checks both what is
 * shown and what was sent. A test sets up trips with `sandbox.play`, scripts coming answers with
 * `sandbox.next`, presses its way through the app, and then reads the calls back with `bodies`,
 * `asked` or `queries`. An answer must be scripted before the press that asks for it, and after
 * any earlier call to the same path that should go through normally. A held answer waits for
 * `sandbox.release`, which lets a test act while a call is under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, press, retype, see, setDay, type } from '@testing/app';
import { FlatList } from 'react-native';
import { phone } from '@testing/phone';
import { go, isShown, openScreen, pick, queries, tap, valueOf } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import { signOut } from '@/session/signOut';
import { rootStore } from '@/store/RootStore';

/**
 * A step sends its trip first and its checkpoint after that, once the trip is judged done.
 * Counting the bodies of both calls therefore tells how far a press got.
 */
const STEP = 'CreateVehicleLog';
const CHECKPOINT = 'CreateVehicleCheckPointLog';
const END_MILEAGE = 'শেষের মাইলেজ (End Mileage)*';
const START_TRIP = 'যাত্রা শুরু (Start Trip)';
const END_TRIP = 'যাত্রা শেষ (End Trip)';

// The fixed day matters: a trip for 15 June counts as today's and one for 18 June as a later one,
// and the dashboard asks for the whole of June.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

const open = (...at: To) => openScreen('babul', ...at);

// Blanks around the role are ignored but its case counts: ' Driver ' opens the driver's rows,
// while 'driver' gets the same menu as 404.
test.each([
  [' Driver ', ['Vehicle Log', 'Fuel Purchase']],
  ['Both', ['Car Requisition', 'Fuel Requisition', 'Fuel Purchase']],
  ['driver', ['Car Requisition', 'Fuel Requisition']],
  [404, ['Car Requisition', 'Fuel Requisition']],
])('the menu of the role %p', async (answer, rows) => {
  sandbox.next({ path: 'VehicleAssignAsDriver', do: 'answer', answer });
  await open('AllRequistionMainIndex');
  const entries = ['Car Requisition', 'Fuel Requisition', 'Vehicle Log', 'Fuel Purchase'];
  expect(entries.filter(isShown)).toEqual(rows);
  expect(asked('VehicleAssignAsDriver')).toEqual([{ UserId: '3106', EmployeeId: '1106' }]);
});

test('a driver whose menu did not come can ask again, and keeps it on a dead line', async () => {
  sandbox.next({ path: 'VehicleAssignAsDriver', do: 'fail' });
  await open('AllRequistionMainIndex');
  await go('Try again', 'Vehicle Log');
  // A call that gets no answer leaves the known role standing, so the menu stays and there is
  // nothing to try again.
  sandbox.next({ path: 'VehicleAssignAsDriver', do: 'dead' });
  await go('Back');
  expect(['Vehicle Log', 'Try again'].map(isShown)).toEqual([true, false]);
});

// Unlike a dead line, these are answers, though none names a role. They replace the role known
// before, so the driver's rows go and the ordinary ones come.
test.each([null, 404, { statusCode: 500 }])(
  'the role of %j ends the menu of a driver',
  async (answer) => {
    await open('AllRequistionMainIndex');
    await go('Vehicle Log');
    sandbox.next({ path: 'VehicleAssignAsDriver', do: 'answer', answer });
    await go('Back');
    expect(['Vehicle Log', 'Car Requisition'].map(isShown)).toEqual([false, true]);
  },
);

test('what was typed outlives a check-in and a step that did not get through', async () => {
  const id = sandbox.play('start trip', 'babul');
  await open('VehicleLogBookMainIndex');
  await go('Driving');
  await type(END_MILEAGE, '48300');
  await type('Comments (মন্তব্য যদি থাকে)', 'জ্যাম');
  await go('Check-In', 'CONFIRM');
  await see('Checkpoint added successfully!');
  expect(valueOf(END_MILEAGE)).toBe('48300');

  // The failed step keeps its entries under the driver and trip, and still returns to the logbook,
  // because the logbook can tell whether the step arrived after all.
  sandbox.next({ path: STEP, do: 'fail' });
  await go(END_TRIP);
  await see('Try again!');
  // The one checkpoint is that of the check-in. A step that fails returns before it sends its own.
  expect([onView(), bodies(CHECKPOINT)]).toEqual(['VehicleLogBookMainIndex', [expect.anything()]]);

  await go('Driving');
  expect(valueOf(END_MILEAGE)).toBe('48300');
  await go(END_TRIP);
  expect(bodies(STEP).at(-1)).toMatchObject({ intTripId: id, numEndMileage: 48_300 });
  expect(bodies(CHECKPOINT).at(-1)).toMatchObject({ intTripId: id, strRemarks: 'জ্যাম' });
  // The step that got through has cleared everything kept, so the comment starts empty and is not
  // sent twice.
  await go('Driving');
  expect(valueOf('Comments (মন্তব্য যদি থাকে)')).toBe('');
});

test('a step needs a position, and is taken where the phone is then', async () => {
  phone.position = null;
  await open('TripCreateMainIndex');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await go(START_TRIP);
  await see('Turn on location');
  // The position is checked before the trip is sent, so a refusal here leaves nothing half saved
  // on the server.
  expect(bodies(STEP)).toEqual([]);

  // The screen stays open while the phone gets its position. The second press must read it afresh,
  // or it would still refuse.
  phone.position = { latitude: 23.8, longitude: 90.5, altitude: 9, accuracy: 10 };
  await go(START_TRIP);
  expect(onView()).toBe(BELOW);
  expect(bodies(CHECKPOINT)).toEqual([
    expect.objectContaining({ strLat: '23.8', strLong: '90.5', strAddress: expect.any(String) }),
  ]);
});

test('a saved trip whose checkpoint fails is told as saved, not as something to try again', async () => {
  sandbox.next({ path: CHECKPOINT, do: 'fail' });
  await open('TripCreateMainIndex');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await go(START_TRIP);
  // The trip is saved, so the screen closes as it does after a full success. Just the message
  // differs.
  await see(`Saved: ${START_TRIP}. Only its checkpoint is not confirmed.`);
  expect(onView()).toBe(BELOW);
});

test('the comment of a step whose checkpoint fails goes with the next one', async () => {
  sandbox.play('start trip', 'babul', { isRound: true });
  await open('VehicleLogBookMainIndex');
  await go('Driving');
  await type('Comments (মন্তব্য যদি থাকে)', 'জ্যাম');
  // Scripted after the comment is typed and before the press, so it meets the checkpoint of this
  // step. The trip itself goes through.
  sandbox.next({ path: CHECKPOINT, do: 'fail' });
  await go('শেষ (End)');
  await see(/^Saved: /);
  await go('Driving');
  // Success first clears all that was kept, and then the failed checkpoint puts the comment back
  // under the trip's id. In the other order the comment would be lost.
  expect(valueOf('Comments (মন্তব্য যদি থাকে)')).toBe('জ্যাম');
  await go('শুরু (Start)');
  expect(bodies(STEP)).toHaveLength(2);
  expect(bodies(CHECKPOINT).at(-1)).toMatchObject({ strRemarks: 'জ্যাম' });
});

test('the last mileage of a round trip can be corrected until it is completed', async () => {
  const id = sandbox.play('start trip', 'babul', { isRound: true });
  // The car starts at 48210, so the last distance brings it to 48210 + 435590 = 483800, one digit
  // too many. What remains is to complete the trip.
  for (const distance of [0, 0, 435_590]) sandbox.play('drive on', id, { distance });
  await open('VehicleLogBookMainIndex');
  await go('Driving');
  expect(valueOf(END_MILEAGE)).toBe('483800');
  await type(END_MILEAGE, '48380');
  await go('কমপ্লিট (Complete Trip)');
  // One body shows that the correction travels with the completing step and needs no call of its
  // own.
  expect(bodies(STEP)).toEqual([expect.objectContaining({ numEndMileage: 48_380 })]);
  await go('Completed');
  expect([isShown('End Mileage'), isShown('48380')]).toEqual([true, true]);
});

test('a trip begins with what its car shows by then, though it was assigned before a slip was corrected', async () => {
  const driven = sandbox.play('start trip', 'babul', { isRound: true });
  // This drive brings the car from 48210 to 485600. The order of the next two lines is the point:
  // the new trip is assigned while the car shows 485600, and the drive after it leaves the car at
  // 48250.
  sandbox.play('drive on', driven, { distance: 437_390 });
  sandbox.play('assign trip', 'babul');
  sandbox.play('drive on', driven, { toTheEnd: true });
  await open('VehicleLogBookMainIndex');
  await go('Pending');
  expect([isShown('485600'), isShown('48250')]).toEqual([false, true]);
  await go(START_TRIP);
  expect(bodies(STEP)).toEqual([expect.objectContaining({ numStartMileage: 48_250 })]);
});

test('a reading that did not come is asked for again before what was typed counts', async () => {
  // The first dead call is the one made on choosing the vehicle, the second the repeat on pressing
  // start. The next press gets a reading.
  sandbox.next({ path: 'GetLastVehicleMileageId', do: 'dead', times: 2 });
  await open('TripCreateMainIndex');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await type('Start Mileage', '4821');
  await go(START_TRIP);
  await see('Try again!');
  expect(bodies(STEP)).toEqual([]);
  await go(START_TRIP);
  // The reading of 48210 is sent, not the 4821 that was typed while no reading had come.
  expect(bodies(STEP)).toEqual([expect.objectContaining({ numStartMileage: 48_210 })]);
});

test('a car that shows less than before ends its trip so, after a question, and begins the next one', async () => {
  // The trip ends at 48210 + 436250 = 484460, which the next trip takes as its start.
  sandbox.play('drive on', sandbox.play('start trip', 'babul'), {
    toTheEnd: true,
    distance: 436_250, // a digit too many
  });
  await open('VehicleLogBookMainIndex');
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await see('484460');
  await go(START_TRIP, 'Driving');
  await retype(END_MILEAGE, '48480');
  await go(END_TRIP);
  await see('The end mileage, 48480, is below the start, 484460. Is that right?');
  // The one step so far is the beginning of the trip. The end waits for the answer to the
  // question.
  expect(bodies(STEP)).toHaveLength(1);
  await go('YES', 'Driving', 'কমপ্লিট (Complete Trip)');
  // The first body, the beginning, is left out. Ending and completing are two steps, and both
  // carry the lower reading.
  expect(bodies(STEP).slice(1)).toMatchObject([
    { numEndMileage: 48_480, intStatus: 2 },
    { numEndMileage: 48_480, intStatus: 3 },
  ]);
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await see('48480');
});

test('a driver to whom no logbook is shown before the first trip can begin it', async () => {
  // The three refusals meet the opening of the logbook and the check made before the step at
  // either press.
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'refuse', text: 'No data found', times: 3 });
  await open('VehicleLogBookMainIndex');
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await go(START_TRIP);
  await see(/If none is under way, press again.$/);
  expect(bodies(STEP)).toEqual([]);
  // The warning is remembered as long as the screen is open, so a second press on it counts as the
  // driver's word that no trip is under way.
  await go(START_TRIP);
  expect(bodies(STEP)).toHaveLength(1);
});

test('the trip of another day begins only after a question', async () => {
  sandbox.play('assign trip', 'babul');
  sandbox.play('assign trip', 'babul', { day: '2026-06-18' });
  await open('VehicleLogBookMainIndex');
  await go(/^18 Jun, 2026/, START_TRIP);
  // 18 June lies after today, so the question also gives the reason why a trip may begin before
  // its day.
  await see(
    'This trip is entered for 18 Jun, 2026. A longer journey is entered for its last day. Start it now?',
  );
  await go('CANCEL', 'Back');
  expect(bodies(STEP)).toEqual([]);
  // This trip is entered for today, so it begins without a question.
  await go(/^15 Jun, 2026/, START_TRIP);
  await see('Driving');
  expect(bodies(STEP)).toHaveLength(1);
});

test('bills that did not come are not said to be missing', async () => {
  sandbox.play('start trip', 'babul');
  sandbox.play('enter bill', 'babul', { toll: 900 });
  await open('VehicleLogBookMainIndex');
  sandbox.next({ path: 'GetVehicleLogById', do: 'fail' });
  await go('Driving');
  // A bill of 900 exists, so a failed load must not invite the driver to enter one. That prompt
  // would lead to a second entry.
  expect([isShown('The bills could not be loaded.'), isShown(/এন্ট্রি করুন$/)]).toEqual([true, false]);
  await go('Try again');
  await see('900 টাকা বিলের হিসাব');
});

test('a checkpoint without a position is not sent', async () => {
  phone.position = null;
  sandbox.play('start trip', 'babul');
  await open('VehicleLogBookMainIndex');
  await go('Driving', 'Check-In', 'CONFIRM');
  await see('Turn on location');
  expect(bodies(CHECKPOINT)).toEqual([]);
});

test("another vehicle's late mileage is dropped", async () => {
  // Holds the reading of the first vehicle until the second has been chosen, so that it arrives
  // late.
  sandbox.next({ path: 'GetLastVehicleMileageId', do: 'answer', answer: 48_210, held: true });
  await open('TripCreateMainIndex');
  await choose('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await choose('গাড়ি নির্বাচন করুন', /মাইক্রোবাস/);
  sandbox.release();
  await allAnswered();
  expect(isShown('48210')).toBe(false);
  // A mileage below zero is not taken, and the field stays empty.
  await type('Start Mileage', '-5');
  expect(valueOf('Start Mileage')).toBe('');
});

test('while a trip is driven, none waits to begin', async () => {
  sandbox.play('assign trip', 'babul', { booking: 77 });
  const id = sandbox.play('start trip', 'babul');
  await open('VehicleLogBookMainIndex');
  expect(isShown('New Trip')).toBe(false);
  await go('Pending');
  expect(onView()).toBe('VehicleLogBookMainIndex');

  // The trip ends on the server without the app's doing, so the list on the screen is now out of
  // date.
  sandbox.play('drive on', id, { toTheEnd: true });
  await go('DASHBOARD', 'TRIPS');
  // Changing tabs does not ask for the list again. Coming back from a trip does, and then the
  // waiting trip can be opened.
  expect(queries('GetVehicleLogLanding')).toHaveLength(1);
  await go('Driving');
  await tap('Back');
  await see('New Trip');
  await go('Pending');
  await see(START_TRIP);
});

test('a step cannot be taken again from a row that is out of date', async () => {
  sandbox.play('start trip', 'babul', { isRound: true });
  await open('VehicleLogBookMainIndex');
  await go('Driving');
  // A stored trip takes its step without reading the logbook first, so the held answer is the
  // reload that follows the step.
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'stall', held: true });
  await press('শেষ (End)');
  await see('Trip Created Successfully!');
  await waitFor(() => expect(onView()).toBe('VehicleLogBookMainIndex'));
  // The old row still says Driving. Opening it would offer the step that has just been taken, so
  // the press must do nothing until the reload is in.
  await act(async () => fireEvent.press(screen.getByText('Driving')));
  expect(onView()).toBe('VehicleLogBookMainIndex');
  sandbox.release();
  await allAnswered();
  await go('Driving');
  await see('শুরু (Start)');
});

test('whoever leaves during a step waits in the logbook for what became of it', async () => {
  await open('VehicleLogBookMainIndex');
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  sandbox.next({ path: STEP, do: 'stall', held: true });
  await press(START_TRIP);
  await waitFor(() => expect(bodies(STEP)).toHaveLength(1));
  await press('Back');
  await press('LEAVE');
  // The three reads are the opening of the logbook, the check before the new trip, and the return
  // to the logbook.
  await waitFor(() => expect(queries('GetVehicleLogLanding')).toHaveLength(3));
  // Lets waiting updates settle, since the next line expects something to be absent and could pass
  // too early.
  await act(async () => {});
  // The step is still on its way although its screen is gone, so the logbook offers no new trip
  // until the outcome is known.
  expect(isShown('New Trip')).toBe(false);
  sandbox.release();
  await see('Driving');
  expect(isShown('New Trip')).toBe(false);
});

test('a step that a driver leaves by signing out takes no checkpoint, and locks nobody out', async () => {
  await open('TripCreateMainIndex');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  sandbox.next({ path: STEP, do: 'stall', held: true });
  await press(START_TRIP);
  await waitFor(() => expect(bodies(STEP)).toHaveLength(1));
  // The mark of a step under way is cleared when the user changes. Without that, it would stand
  // until the held call ended, and whoever signed in meanwhile would be kept waiting.
  await act(async () => signOut());
  await act(async () => {
    rootStore.userInfoSave(sandbox.userRecord('babul'));
    NavigationService.startOver({ name: 'VehicleLogBookMainIndex' });
  });
  sandbox.release();
  await go('Driving');
  // The trip was saved and can be driven on, but the abandoned step sent no checkpoint after the
  // sign-out.
  expect([onView(), bodies(CHECKPOINT)]).toEqual(['TripCreateMainIndex', []]);
});

test('a trip whose beginning got no answer is not begun twice', async () => {
  await open('VehicleLogBookMainIndex');
  await go('DASHBOARD', 'New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  // The step reaches the server and its answer is lost, so the app cannot tell whether the trip
  // has begun.
  sandbox.next({ path: STEP, do: 'cut', held: true });
  await press(START_TRIP);
  await waitFor(() => expect(bodies(STEP)).toHaveLength(1));
  // Scripted after the step was sent, because the check before it reads the same logbook and had
  // to succeed.
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'fail', times: 2 });
  sandbox.release();
  await see(NOT_CONFIRMED);
  // No vehicle is picked again: the entries of the unconfirmed trip were kept under id 0, where a
  // new trip looks for them.
  await go('New Trip', START_TRIP);
  expect(onView()).toBe('TripCreateMainIndex');
  // This time the logbook loads and shows the trip under way, so the press leads back to it and
  // sends no second beginning.
  await go(START_TRIP);
  expect([onView(), isShown('Driving')]).toEqual(['VehicleLogBookMainIndex', true]);
  expect(bodies(STEP)).toHaveLength(1);
});

test('a logbook that did not load lets nobody drive two trips, and comes at a press on its tab', async () => {
  sandbox.play('start trip', 'babul');
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'fail' });
  await open('VehicleLogBookMainIndex');
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'fail' });
  await go(START_TRIP);
  await see(/If none is under way, press again.$/);
  expect(onView()).toBe('TripCreateMainIndex');
  // These failures meet the return to the logbook and the first press on its tab. The second press
  // gets the list.
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'fail', times: 2 });
  await go('Back', 'TRIPS');
  expect(isShown('Driving')).toBe(false);
  await go('TRIPS');
  expect(isShown('Driving')).toBe(true);
  expect(bodies(STEP)).toEqual([]);
});

test('a driver whose logbook has no list yet begins the first trip', async () => {
  // A success without a list counts as a logbook with no trips, unlike a refusal, so one press is
  // enough. The two answers serve the opening and the check before the step.
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'answer', answer: { data: null }, times: 2 });
  await open('VehicleLogBookMainIndex');
  await go('New Trip');
  await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await go(START_TRIP);
  expect([bodies(STEP).length, isShown('Driving')]).toEqual([1, true]);
});

test('a further page on its way leaves the logbook open', async () => {
  setDay('2026-06-15T13:00:00', 'long lists');
  await open('VehicleLogBookMainIndex');
  sandbox.next({ path: 'GetVehicleLogLanding', do: 'stall', held: true });
  // Calls the list's handler directly, because a test does not lay out or scroll the list.
  await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
  await waitFor(() => expect(queries('GetVehicleLogLanding')).toHaveLength(2));
  // The first page is known, so waiting for a further one must not hide the button as an unknown
  // outcome does.
  expect(isShown('New Trip')).toBe(true);
  sandbox.release();
  await allAnswered();
});

test('the dashboard adds up what the server names, and counts a missing figure as 0', async () => {
  // The total is 1000.5 + 500 + 100 = 1600.5. Mileage is left out on purpose and has to appear as
  // 0 km.
  const answer = [{ totalTrip: 2, dieselCash: 1000.5, dieselCredit: 500, numTollAmount: 100 }];
  sandbox.next({ path: 'GetDriverDetailsByEnroll', do: 'answer', answer });
  await open('VehicleLogBookMainIndex');
  await go('DASHBOARD');
  expect(asked('GetDriverDetailsByEnroll')).toEqual([
    { intDriverId: '1106', dteFromDate: '2026-06-01', dteToDate: '2026-06-30' },
  ]);
  for (const sum of ['BDT 1600.5', '1000.5 ৳', '500 ৳', '0 km']) expect(isShown(sum)).toBe(true);
  // 1500.5 is both the sum of all fuel and that of the one fuel with figures, hence two places.
  expect(screen.getAllByText('BDT 1500.5')).toHaveLength(2);
});
