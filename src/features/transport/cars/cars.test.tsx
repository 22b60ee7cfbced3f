/*
 * Plays car requisitions from request to decision against a sandboxed server, checking both the
 * screens and the bodies they post. A test either fills in the form or seeds a requisition with
 * `sandbox.play`, then opens a screen as one user and presses through it. What was posted is read
 * back with `bodies`, and what was looked up with `asked`. An answer set with `sandbox.next` has
 * to be queued before the step that makes the call.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, retype, see, setDay, type } from '@testing/app';
import { go, isShown, openScreen, pick, pickDay, search, tap } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';

const CREATE = 'CreateStuffBusBooking';
const APPROVE = 'TripRequisitionApprove';
const [RAHIM, NADIA, BABUL, SHIRIN] = [1101, 1102, 1106, 1107];

// The day is fixed because it ends up in the bodies: a request made now carries 2026-06-15, while
// the journey is on the 16th.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

describe('a new requisition', () => {
  // Both dates are the same day, so the end time alone decides whether the journey ends before it
  // starts: 17:30 passes against 09:05, 08:00 does not.
  async function fillIn(endTime = '17:30') {
    await type('Start Point', 'মতিঝিল');
    await type('Destination', 'Mill Ghat');
    await type('Purpose (In Details)', 'Stock count');
    await pickDay('Start Date', '2026-06-16');
    await pickDay('End Date', '2026-06-16');
    await pickDay('Start Time', '09:05');
    await pickDay('End Time', endTime);
    await pick('Tour Type', 'Offical');
  }

  // A second call adds to the people chosen before and does not replace them; the first test
  // relies on this when it adds the requester last.
  async function add(...names: string[]) {
    await tap('Add Employee');
    for (const name of names) {
      await search(name);
      await tap(name);
    }
    await tap('Next');
  }

  // The refusals come in the order of `refusalOf`: first nobody at all, then people without the
  // requester among them.
  test('needs its requester, and each pickup point stays with its passenger', async () => {
    await openScreen('rahim', 'CreateCarRequisition');
    await fillIn();
    await go('Send Request');
    await see('Please add Employee');
    await add('Nadia Karim', 'Imran Kabir');
    await type(/^Pickup Point of Nadia/, 'Banani');
    await type(/^Pickup Point of Imran/, 'Uttara');
    await go('Send Request');
    await see('Please Select Yourself!');
    await add('Rahim Uddin');
    await type(/^Pickup Point of Rahim/, 'Main gate');
    // Nadia goes after her pickup point was typed, so Imran moves from second place to first. He
    // must keep "Uttara" and not inherit "Banani", which would happen if the points were held by
    // position.
    await tap(/^Remove Nadia/);
    await tap('Round');

    // The refused attempt must leave the form as it was, since the second press sends it again
    // with nothing retyped. Hence two bodies, of which the second is the one that went through.
    sandbox.next({ path: CREATE, do: 'refuse' });
    await go('Send Request');
    await see('Something Went Wrong!');
    await go('Send Request');
    expect(onView()).toBe(BELOW);
    expect(rootStore.empListArray).toEqual([]);
    expect(bodies(CREATE)).toHaveLength(2);
    // Three people were added and one taken out, which leaves 2. The times go out as 12-hour text,
    // so 17:30 becomes "5:30 PM", and "Round" becomes trip group 2.
    expect(bodies(CREATE)[1]).toMatchObject({
      intBookingBy: RAHIM,
      dteBookingDate: '2026-06-16T00:00:00.000Z',
      strBookingTime: '9:05 AM',
      strTourTime: '5:30 PM',
      intNoOfPerson: 2,
      strPersonNameList: [
        { strEmployeeName: 'Imran Kabir', strEmpPickupPoint: 'Uttara' },
        { intEmployeeId: RAHIM, strEmpPickupPoint: 'Main gate' },
      ],
      dteserverdatetime: '2026-06-15',
      strTourType: 'Offical',
      intTripGroup: 2,
    });
  });

  // The end of 08:00 is wrong from the beginning, but shows only once the pickup point is there.
  // The empty list at the end covers both presses.
  test('is not sent without a pickup point, nor with an end before its start', async () => {
    await openScreen('rahim', 'CreateCarRequisition');
    await fillIn('08:00');
    await add('Rahim Uddin');
    await go('Send Request');
    const pickup = screen.getByLabelText(/^Pickup Point of Rahim/);
    await retype(pickup, 'Main gate');
    await go('Send Request');
    await see('The journey cannot end before it starts.');
    expect(bodies(CREATE)).toEqual([]);
  });
});

test('an approved requisition names driver and car, and can no longer be deleted', async () => {
  const id = sandbox.play('request car', 'rahim', { with: ['nadia'] });
  await openScreen('rahim', 'CarRequisitionDetails', { intBookingId: id });
  await see('Total 2 people');
  // No driver is assigned yet, so the look-up goes out with 0. This has to be checked before the
  // decisions below give the requisition one.
  expect(asked('GetDriverBasicInfoById')).toEqual([{ DriverId: '0' }]);
  expect(isShown('Request Creater')).toBe(true);
  expect(screen.queryByLabelText('Delete')).not.toBeNull();

  // Both decisions are made behind the screen's back, supervisor first and then administrator with
  // car 9221. The screen is therefore unmounted and opened again to load the new state.
  sandbox.play('decide car', 'nadia', id);
  sandbox.play('decide car', 'shirin', id, 'approved', 9221);
  screen.unmount();
  await openScreen('rahim', 'CarRequisitionDetails', { intBookingId: id });
  await see('Babul Mia');
  await see(/Dhaka Metro-Ga 31-4207/);
  expect(screen.queryByLabelText('Delete')).toBeNull();
});

test("a colleague's requisition cannot be deleted", async () => {
  const id = sandbox.play('request car', 'rahim');
  await openScreen('nadia', 'CarRequisitionDetails', { intBookingId: id });
  // Waiting for the total proves that the requisition has loaded, so a missing Delete is due to
  // the user and not to a late answer.
  await see('Total 1 people');
  expect(screen.queryByLabelText('Delete')).toBeNull();
});

// The requester opens a pending requisition of his own, which could otherwise be deleted; only the
// failed load takes the button away.
test('a requisition that did not load cannot be deleted', async () => {
  const id = sandbox.play('request car', 'rahim');
  sandbox.next({ path: 'GetStuffBusBookingById', do: 'fail' });
  await openScreen('rahim', 'CarRequisitionDetails', { intBookingId: id });
  expect(screen.queryByLabelText('Delete')).toBeNull();
});

describe('an approval', () => {
  // Gives the screen's name and its parameters as a tuple, to be spread into `openScreen` or
  // `openApp`. The role travels as a parameter, so one user can be tried in several roles.
  const decisionOn = (intBookingId: number, supperviserOrAdminStatus: string) =>
    ['StandbyReqApprovalDetails', { intBookingId, supperviserOrAdminStatus }] as const;

  test("the supervisor's leaves the requisition pending, and assigns nobody", async () => {
    const id = sandbox.play('request car', 'rahim');
    await openScreen('nadia', ...decisionOn(id, 'Supervisor'));
    expect(isShown('Please Assign Driver & Car')).toBe(false);
    await tap('Declined');
    // A reason is typed and the refusal called off, to show that the approval still goes out with
    // empty remarks.
    await type('Reasons', 'গাড়ি নেই');
    await tap('Cancel');
    await tap('Approved');
    await tap('Confirm');
    await see('Approved Successfully');
    expect(bodies(APPROVE)).toMatchObject([
      {
        tripBooking: {
          intSuppervisorApprovedby: NADIA,
          intAdminApprovedby: 0,
          isSuppervisorApprved: true,
          isAdminApproved: false,
          isTripCreated: 0,
        },
        stuffTrip: {
          intTripId: 0,
          intVehicleId: 0,
          intUseBy: RAHIM,
          strBookingAddress: 'Main gate',
          strRemarks: '',
        },
      },
    ]);
  });

  // "Both" settles the two approvals in one body, so a single confirmation gives `isTripCreated` 1
  // where the supervisor's alone gives 0.
  test("the administrator's needs a car, and another driver brings other cars", async () => {
    const id = sandbox.play('request car', 'babul', { isRound: true });
    await openScreen('shirin', ...decisionOn(id, 'Both'));
    await tap('Approved');
    await tap('Confirm');
    await see('Add Vehicle first');
    await go('Please Select Driver', /^Babul Mia \[9221\]/, 'Save');
    await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
    expect(asked('GetLastVehicleMileageId')).toEqual([{ vehicleId: '9221' }]);
    // He travels as well, further down.
    await act(async () => fireEvent.press(screen.getAllByText('Babul Mia [1106]')[0]!));
    await go(/^Shirin Alam/, 'Save');
    // Another driver empties the chosen car, so the first driver's car cannot be sent along with
    // the second driver.
    expect(screen.getByRole('combobox').props['aria-valuetext']).toBe('');
    await pick('গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 45-0091');

    await tap('Approved');
    await tap('Confirm');
    expect(onView()).toBe(BELOW);
    // The mileage belongs to the second car, 9223, and keeps its decimal. The requester is found
    // among the passengers, which gives `intUseBy`.
    expect(bodies(APPROVE)).toMatchObject([
      {
        tripBooking: { isSuppervisorApprved: true, isAdminApproved: true, isTripCreated: 1 },
        stuffTrip: {
          intDriverEnroll: SHIRIN,
          intVehicleId: 9223,
          numStartMileage: 9380.5,
          intTripGroup: 2,
          intTransportBookingId: id,
          intUseBy: BABUL,
          dteFirstRoundStartDateTime: null,
          strSecondRoundEndAddress: '',
        },
      },
    ]);
  });

  // The flags follow `bookingPart`: "Both" counts as supervisor and as administrator, so it sets
  // both rejections, while the other two roles set one each.
  test.each([
    ['Supervisor', { isSuppervisorReject: true, isAdminReject: false }],
    ['Admin', { isSuppervisorReject: false, isAdminReject: true }],
    ['Both', { isSuppervisorReject: true, isAdminReject: true }],
  ])('as %s, a decline is one "no" of that role', async (role, flags) => {
    const id = sandbox.play('request car', 'babul');
    await openScreen('shirin', ...decisionOn(id, role));
    await tap('Declined');
    await type('Reasons', 'গাড়ি নেই');
    const confirm = screen.getByText('Confirm');
    // Both presses fall into one `act`, before the screen can render again as busy. The list of
    // bodies must still hold a single decision.
    await act(async () => [fireEvent.press(confirm), fireEvent.press(confirm)].at(0));
    await see('Rejected Successfully');
    expect(bodies(APPROVE)).toMatchObject([
      {
        tripBooking: { ...flags, isSuppervisorApprved: false, isTripCreated: 3 },
        stuffTrip: { intTripId: 1, strRemarks: 'গাড়ি নেই' },
      },
    ]);
  });

  test('offers no driver before the day of the journey is known', async () => {
    const id = sandbox.play('request car', 'babul');
    // The answer is held back until `sandbox.release`, which keeps the screen in the state before
    // the journey's day is known.
    sandbox.next({ path: 'GetStuffBusBookingById', do: 'stall', held: true });
    await openApp({ as: 'shirin', at: [...decisionOn(id, 'Both')] });
    await see('Approved');
    expect(isShown('Please Select Driver')).toBe(false);
    sandbox.release();
    await go('Please Select Driver');
    // The drivers are asked for by the day of the journey, the 16th, and not by the current day.
    expect(asked('GetAvailableDriverList')).toMatchObject([{ TripDate: '2026-06-16T00:00:00' }]);
  });

  // The same press on "Approved" is tried twice: without a requisition it opens nothing, and after
  // the retry it opens the confirmation.
  test('is impossible while the requisition has not come', async () => {
    const id = sandbox.play('request car', 'rahim');
    sandbox.next({ path: 'GetStuffBusBookingById', do: 'fail' });
    await openScreen('nadia', ...decisionOn(id, 'Supervisor'));
    await tap('Approved');
    expect(isShown('Confirm')).toBe(false);
    await go('Try again', 'Approved');
    expect(isShown('Confirm')).toBe(true);
  });

  test('a search for drivers without a hit shows none, and one that fails changes nothing', async () => {
    const id = sandbox.play('request car', 'babul');
    await openScreen('shirin', ...decisionOn(id, 'Both'));
    await tap('Please Select Driver');
    // The search for "Bab" fails, yet the earlier list must stay, as the next tap picks a driver
    // from it.
    sandbox.next({ path: 'GetAvailableDriverList', do: 'fail' });
    await type('Search text', 'Bab');
    await allAnswered();
    await tap(/^Babul Mia \[9221\]/);
    await retype('Search text', 'nobody');
    await allAnswered();
    expect(screen.queryAllByRole('radio')).toEqual([]);
    // The driver picked before is not in the empty result, so he no longer counts as chosen and
    // saving is refused.
    await tap('Save');
    await see('Please Select any Driver!');
    expect(asked('GetAvailableDriverList').at(-1)).toEqual({
      TripDate: '2026-06-16T00:00:00',
      strSearch: 'nobody',
    });
  });
});
