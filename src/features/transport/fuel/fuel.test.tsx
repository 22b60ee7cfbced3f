/*
 * Runs the fuel screens against a played server, from the request through proof and delivery to
 * the report. `sandbox.play` brings a requisition into a state, `sandbox.next` sets how the next
 * matching request is met, and `bodies`, `queries` and `asked` read back what the app has sent. An
 * answer that is held stays out until `sandbox.release`, which lets a test look at a screen in the
 * middle of its wait. Capture and printer are mocked, so a print is judged by the calls to the
 * mock.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  choose,
  onView,
  openApp,
  retype,
  see,
  setDay,
  type,
} from '@testing/app';
import { cancelNextPhoto, phone, scan } from '@testing/phone';
import {
  chosenIn,
  go,
  isShown,
  openScreen,
  pick,
  pickDay,
  queries,
  tap,
  valueOf,
} from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { PocketPrinter, requestNearbyDevicePermission } from '@/platform/printer';
import { NotPrinted } from '@/platform/printer/types';
import { chooseUnit } from '@/session/workingUnit';
import { reprint } from './receipt';

jest.mock('@/platform/capture', () => ({ captureForPaper: async () => 'picture' }));
// Jest lifts these mocks above the imports, so the `PocketPrinter` imported above is already the
// mocked one. Both functions succeed unless a test overrides a single call.
jest.mock('@/platform/printer', () => ({
  PocketPrinter: { print: jest.fn(async () => {}) },
  requestNearbyDevicePermission: jest.fn(async () => true),
}));
const print = jest.mocked(PocketPrinter.print);

const SAVE = 'CreateUpdateFuelRequsition';
const PROOF = 'UploadFuelRequsitionAttatchment';
const DELIVER = 'UploadFuelRequsitionQRScan';
const [DIESEL, CNG] = [9202, 9203];

// The lists ask for months around today, so the day has to be fixed before any data is played.
// `mockClear` forgets the earlier calls but keeps the printer succeeding.
beforeEach(() => {
  setDay('2026-06-15T13:00:00', 'nothing yet');
  print.mockClear();
});

/** Twice, as an impatient thumb does. */
async function press(name: string) {
  const button = screen.getByText(name);
  // The array is built in full, so both presses fire within one `act`, before a new render could
  // disable the button; `.at(0)` merely picks one result to return. Tests that count requests
  // after `press` thus also prove that a double press sends one.
  await act(async () => [fireEvent.press(button), fireEvent.press(button)].at(0));
  await allAnswered();
}

describe('a requisition', () => {
  test('is listed in the own unit, across the ends of the month, and can be changed until it is verified', async () => {
    const id = sandbox.play('request fuel', 'nadia');
    await openScreen('nadia', 'FuelRequisitionMainIndex');
    // With 15 June as today, the range runs from the first day of May to the last of July. The
    // roles that do not apply go out as 0.
    expect(queries('FuelRequsitionLanding')).toEqual([
      'AccountId=1&BusinessUnitId=4&VehicleUserId=1102&VehicleId=0&DriverId=0&SupplierId=0&FromDate=2026-05-01&ToDate=2026-07-31&PageNo=1&PageSize=30',
    ]);
    await tap(/^Code: FR-/);
    await pick('Fuel Type', 'Diesel');
    // The refusal meets the first save only. Four presses in all lead to two requests, which also
    // shows that a refused change can be sent again.
    sandbox.next({ path: SAVE, do: 'refuse', text: 'The budget is spent' });
    await press('Save');
    await see('The budget is spent');
    await press('Save');
    await see('Successfully created.');
    expect(bodies(SAVE)).toHaveLength(2);
    // Only the fuel was picked anew. Date, vehicle, driver and vehicle user come from the stored
    // record through the form, so this catches a field lost on the way.
    expect(bodies(SAVE)[1]).toEqual({
      fuelRequsitionId: id,
      accountId: 1,
      businessUnitId: 4,
      businessUnitName: 'Dreswick',
      requsitionDate: '2026-06-15',
      fuelTypeId: DIESEL,
      fuelTypeName: 'Diesel',
      vehicleId: 9221,
      vehicleNo: 'Dhaka Metro-Ga 31-4207',
      driverId: 1106,
      driverName: 'Babul Mia',
      driverContact: '01700001106',
      vehicleUserId: 1102,
      vehicleUserName: 'Nadia Karim',
    });

    // When the record fails to load, neither Save nor the fields may show, as an empty form could
    // be saved over the stored requisition.
    sandbox.next({ path: 'GetFuelRequsitionById', do: 'fail' });
    await tap(/^Code: FR-/);
    expect([isShown('Save'), isShown('Fuel Type')]).toEqual([false, false]);
  });

  test('is of the own unit also before the units have come', async () => {
    // The list of units is held back, so the screen has to be opened without waiting for all
    // answers.
    sandbox.next({ path: 'GetOrganizationalUnitUserPermission', do: 'stall', held: true });
    await openApp({ as: 'nadia', at: ['FuelRequisitionMainIndex'] });
    fireEvent.press(await screen.findByLabelText('Add'));
    await waitFor(() => expect(onView()).toBe('FuelRequistionCreate'));
    await pickDay('Requsition Date', '2026-07-01');
    await choose('Fuel Type', 'Diesel');
    await choose('Vehcile No', /31-4207/);
    await act(async () => fireEvent.press(screen.getByText('Save')));
    await see('Successfully created.');
    // No unit has been chosen at this point, so these values come from the user's own unit.
    expect(bodies(SAVE)).toMatchObject([{ businessUnitId: 4, businessUnitName: 'Dreswick' }]);
    // The list behind was waiting for its unit. Once that arrives, it loads and shows the new
    // requisition.
    sandbox.release();
    await allAnswered();
    expect(isShown(/^Code: FR-/)).toBe(true);
  });

  test.each([
    ['proved', (id: number) => sandbox.play('prove fuel', id)],
    ['delivered', (id: number) => sandbox.play('deliver fuel', 'lanternway', id, 10)],
  ])('that was %s is only read', async (_, happen) => {
    const id = sandbox.play('request fuel', 'nadia');
    happen(id);
    await openScreen('nadia', 'FuelRequistionCreate', { fuelRequsitionId: id });
    // Tapping a locked field must not open its options, so 'Diesel' stays out of sight while the
    // stored 'Octane' is still shown.
    await tap('Fuel Type');
    expect([chosenIn('Fuel Type'), isShown('Diesel'), isShown('Save')]).toEqual([
      'Octane',
      false,
      false,
    ]);
  });
});

describe("the driver's proof", () => {
  test('can still be given for what was asked for the last day of a month', async () => {
    // Today is 15 June, so a list that began with the current month would miss this one.
    sandbox.play('request fuel', 'nadia', { day: '2026-05-31' });
    await openScreen('babul', 'FuelPurchaseMain');
    expect(isShown('Take Photo')).toBe(true);
  });

  test('goes once, with the place, and leads to the code', async () => {
    const id = sandbox.play('request fuel', 'nadia');
    await openScreen('babul', 'FuelPurchaseMain');
    // Not proved yet, the row has no supply date, and pressing it brings the warning in place of
    // the code.
    await tap(/^Code: FR-/);
    await see('Bill submitted already.');
    // A cancelled camera sends nothing, and the button has to be there still for the next step to
    // press it.
    cancelNextPhoto();
    await tap('Take Photo');
    expect(bodies(PROOF)).toEqual([]);
    // At the pump nobody waits for the list.
    sandbox.next({ path: 'FuelRequsitionLanding', do: 'stall', held: true });
    const camera = screen.getByText('Take Photo');
    await act(async () => [fireEvent.press(camera), fireEvent.press(camera)].at(0));
    // These are the server's own words, which win over the default text of the action. The code is
    // on view although the list is still held.
    await see('The photo was saved');
    expect(onView()).toBe('FuelQRCodeGenarate');
    sandbox.release();
    await allAnswered();
    expect(screen.getByLabelText(`QR code ${id}`)).toBeTruthy();
    // One body after two presses on the camera. The document's id goes out as a text of digits,
    // the coordinates as numbers.
    expect(bodies(PROOF)).toEqual([
      {
        fuelRequsitionId: id,
        verifiedBy: 1106,
        documentId: expect.stringMatching(/^\d+$/),
        driverLattitude: 23.7639,
        driverLongitude: 90.4003,
        driverAddress: expect.stringContaining('Dhaka'),
      },
    ]);
    await go('Back');
    expect(isShown('Take Photo')).toBe(false);
  });

  test('is not offered again while the list is still on its way', async () => {
    sandbox.play('request fuel', 'nadia');
    await openScreen('babul', 'FuelPurchaseMain');
    // Two requests are held, so that one made on the way back to the list cannot bring fresh rows
    // either.
    sandbox.next({ path: 'FuelRequsitionLanding', do: 'stall', held: true, times: 2 });
    await act(async () => fireEvent.press(screen.getByText('Take Photo')));
    await see('The photo was saved');
    await act(async () => fireEvent.press(screen.getByLabelText('Back')));
    await waitFor(() => expect(onView()).toBe('FuelPurchaseMain'));
    // The old row is still listed and still has no document; only the remembered proof keeps its
    // button away.
    expect([isShown(/^Code: FR-/), isShown('Take Photo')]).toEqual([true, false]);
    sandbox.release();
    await allAnswered();
  });

  test('goes without a place where there is none, and a refusal shows no code', async () => {
    phone.position = null;
    sandbox.play('request fuel', 'nadia');
    await openScreen('babul', 'FuelPurchaseMain');
    // The failed answer has no words of its own, so the default text is shown.
    sandbox.next({ path: PROOF, do: 'fail' });
    await tap('Take Photo');
    await see('Something Went Wrong!');
    expect(onView()).toBe('FuelPurchaseMain');
    // Position and address are undefined and vanish from the JSON. What is left is the
    // requisition, the verifier and the document.
    expect(Object.keys(bodies(PROOF)[0] as object)).toHaveLength(3);
  });

  test('without a requisition there is no code', async () => {
    // The item has a code but no id, and only the id may become a QR code.
    await openScreen('babul', 'FuelQRCodeGenarate', { item: { fuelRequsitionCode: 'FR-1' } });
    expect(screen.queryByLabelText(/^QR code/)).toBeNull();
  });
});

describe('a delivery', () => {
  async function openStation(code?: string) {
    const station = { value: 9211, label: 'Lanternway, Airport Road', sbuId: 0 };
    const before = () => chooseUnit(station);
    await openApp({ as: 'lanternway', at: ['FuelDeliveryCreate'], before });
    await allAnswered();
    if (code === undefined) return;
    await scan(code);
    await allAnswered();
  }

  // The last column counts the questions to the server. A link is turned down without asking, 99
  // is asked for and not found, and 98 is asked for and fails.
  test.each([
    ['https://example.com/1', 'This is not the code of a fuel requisition.', 0],
    ['99', 'The server has no requisition for this code.', 1],
    ['98', 'This requisition could not be loaded. Scan the code again.', 1],
  ])('the code %p opens no form', async (code, words, questions) => {
    // Matched by its query, this failure touches only the case with 98.
    sandbox.next({ path: 'GetFuelRequsitionById', query: { FuelRequsitionId: 98 }, do: 'fail' });
    await openStation(code);
    await see(words);
    expect(asked('GetFuelRequsitionById')).toHaveLength(questions);
    // After each bad code a good one still opens the form, so scanning must go on.
    await scan(String(sandbox.play('request fuel', 'nadia')));
    await allAnswered();
    expect(isShown('Save')).toBe(true);
  });

  test('begins with the fuel that was asked for, and its price follows every entry', async () => {
    const id = sandbox.play('request fuel', 'nadia', { fuel: CNG });
    await openStation(String(id));
    // Preset from the requisition: 40 units of CNG at 43 make 1720.
    expect(['Fuel Quantity', 'Fuel rate', 'Amount'].map(valueOf)).toEqual(['40', '43', '1720']);
    await type('Fuel Quantity', '-1');
    await see('Minus Value not allowed!');
    await type('Fuel Quantity', '12.5');
    await pick('Fuel Type', 'Diesel');
    // 12.5 litres at the diesel rate of 104.5 make 1306.25, so changing the type has to renew the
    // amount as well as the rate.
    await see('1306.25 BDT');
    // A decimal comma is named as an error and sends nothing: the only body further down has 12.5.
    await retype('Fuel Quantity', '12,5');
    await press('Save');
    await see('"12,5" is not a number');
    await retype('Fuel Quantity', '12.5');

    // The delivery is already stored when the printer fails. Both facts are told in one message,
    // and the screen is left as after a success.
    print.mockRejectedValueOnce(new NotPrinted('The printer does not answer'));
    await press('Save');
    await see('Created Successfully! The receipt was not printed: The printer does not answer.');
    expect(onView()).toBe(BELOW);
    expect(print).toHaveBeenCalledTimes(1);
    // Unlike the driver's proof, a delivery sends its coordinates as text.
    expect(bodies(DELIVER)).toEqual([
      {
        fuelRequsitionId: id,
        supplierId: 4003,
        supplierName: 'Lanternway Fuel',
        fuelStationName: 'Lanternway, Airport Road',
        fuelStationId: 9211,
        fuelQty: 12.5,
        feulRate: 104.5,
        fuelAmount: 1306.25,
        supplierLattitude: '23.7639',
        supplierLongitude: '90.4003',
        supplierAddress: expect.stringContaining('Dhaka'),
        fuelTypeId: DIESEL,
        fuelTypeName: 'Diesel',
      },
    ]);
  });

  test.each(['stall', 'fail'] as const)(
    'never goes out without its station, whose list may %s',
    async (trouble) => {
      // Stalled or failed, the list of stations is missing at the first Save, which must then send
      // nothing.
      sandbox.next({ path: 'GetSupplierFuelStationDDL', do: trouble, held: true });
      await openApp({ as: 'lanternway', at: ['FuelDeliveryCreate'] });
      await scan(String(sandbox.play('request fuel', 'nadia')));
      await see('Save');
      await act(async () => fireEvent.press(screen.getByText('Save')));
      await see('Your station is not known yet. Please try again.');
      sandbox.release();
      await allAnswered();
      // A stalled list arrives by its release alone, while a failed one takes another press before
      // the station shows.
      if (trouble === 'fail') await press('Save');
      await see('Lanternway, Airport...');
      await press('Save');
      await see('Created Successfully!');
      expect(bodies(DELIVER)).toMatchObject([{ fuelStationId: 9211 }]);
    },
  );

  test('of a partner without stations goes out without one, also in another fuel than is left', async () => {
    // A refusal with these words means that the partner has no stations. That is an answer, not a
    // failure, so the delivery goes out with station 0.
    sandbox.next({ path: 'GetSupplierFuelStationDDL', do: 'refuse', text: 'No data found' });
    // The requisition asks for CNG, which is missing from these prices. No type can be preset, and
    // Diesel is picked by hand.
    const prices = [{ value: DIESEL, label: 'Diesel', rate: 104.5 }];
    sandbox.next({ path: 'GetVehicleFuelTypeDDL', do: 'answer', answer: prices });
    await openApp({ as: 'lanternway', at: ['FuelDeliveryCreate'] });
    await scan(String(sandbox.play('request fuel', 'nadia', { fuel: CNG, isLocked: true })));
    await allAnswered();
    expect(screen.getByLabelText('Fuel Quantity').props.editable).toBe(false);
    await pick('Fuel Type', 'Diesel');
    await press('Save');
    await allAnswered();
    expect(bodies(DELIVER)).toMatchObject([{ fuelStationId: 0, fuelTypeId: DIESEL }]);
  });

  test('does not wait for a list of stations that crashes each time', async () => {
    // Nine failures outlast every request made here. The first Save still gives notice, the second
    // goes out without a station, so a broken list cannot block deliveries.
    sandbox.next({ path: 'GetSupplierFuelStationDDL', do: 'fail', times: 9 });
    await openApp({ as: 'lanternway', at: ['FuelDeliveryCreate'] });
    await scan(String(sandbox.play('request fuel', 'nadia')));
    await allAnswered();
    await press('Save');
    await see('Your station is not known yet. Please try again.');
    await allAnswered();
    await press('Save');
    await allAnswered();
    expect(bodies(DELIVER)).toMatchObject([{ fuelStationId: 0 }]);
  });

  test('asks again for prices that did not come, which a locked list cannot', async () => {
    // The type is locked, so its list cannot be opened to ask again; pressing Save has to do that.
    sandbox.next({ path: 'GetVehicleFuelTypeDDL', do: 'fail' });
    await openStation(String(sandbox.play('request fuel', 'nadia', { isLocked: true })));
    await press('Save');
    await see('The fuel prices have not come yet. Please try again.');
    // The prices have come after that first press: 40 litres of octane at 125 make 5000.
    expect(valueOf('Amount')).toBe('5000');
    await press('Save');
    await see('Created Successfully!');
  });

  test('that fails goes back to the list, and prints nothing', async () => {
    await openStation(String(sandbox.play('request fuel', 'nadia', { isLocked: true })));
    expect(screen.getByLabelText('Fuel Quantity').props.editable).toBe(false);
    // Even when the delivery fails, the screen goes back to the list. The printer must not be
    // called, since a receipt would claim a delivery that was not confirmed.
    sandbox.next({ path: DELIVER, do: 'fail' });
    await press('Save');
    await see('Something Went Wrong!');
    expect([onView(), print.mock.calls]).toEqual([BELOW, []]);
  });

  test('is taken once for each requisition, and its receipt can be printed again', async () => {
    const id = sandbox.play('request fuel', 'nadia');
    sandbox.play('deliver fuel', 'lanternway', id, 10);
    await openStation(String(id));
    await see('Already Submited');
    expect(isShown('Save')).toBe(false);
    // The first app has to go before another is opened, or its texts would be found as well.
    screen.unmount();

    await openScreen('lanternway', 'FuelDeliveryMain');
    // Refused once; the default of the mock grants the second request, after the alert is closed
    // with OK.
    jest.mocked(requestNearbyDevicePermission).mockResolvedValueOnce(false);
    await tap('Print');
    await see('You have to give Nearby devices permission.');
    await go('OK', 'Print');
    await see('Dreswick(4)');
    print.mockRejectedValueOnce(new NotPrinted('Bluetooth is switched off'));
    await press('Print Now');
    await see('Bluetooth is switched off');
    // A failed print keeps the receipt open for another try, and only the successful one below
    // closes it. Two calls to the printer come from four presses.
    expect(isShown('Print Now')).toBe(true);
    await press('Print Now');
    expect(isShown('Print Now')).toBe(false);
    expect(print).toHaveBeenCalledTimes(2);
  });

  test('that is still being printed closes no other receipt', async () => {
    for (const quantity of [10, 20])
      sandbox.play('deliver fuel', 'lanternway', sandbox.play('request fuel', 'nadia'), quantity);
    await openScreen('lanternway', 'FuelDeliveryMain');
    const [first, second] = screen.getAllByText('Print');
    // The mock puts the resolver of its promise in here, so the test itself decides when the first
    // print ends.
    let finish = () => {};
    print.mockImplementationOnce(() => new Promise((done) => (finish = done)));
    await act(async () => fireEvent.press(first!));
    await press('Print Now');
    // The first receipt is dismissed while its print is running, and the second is opened before
    // that print ends. If finishing closed the layer regardless, the wrong receipt would vanish.
    await act(async () => fireEvent.press(screen.getByLabelText('Dismiss')));
    await act(async () => fireEvent.press(second!));
    await act(async () => finish());
    expect(isShown('Print Now')).toBe(true);
  });
});

test('a fuel report keeps its columns, and another type empties the table', async () => {
  const fuel = sandbox.play('request fuel', 'nadia');
  sandbox.play('prove fuel', fuel);
  sandbox.play('deliver fuel', 'lanternway', fuel, 38.5);
  // Header cells have the same role as the others, hence the slices below: 8 headings car wise, 9
  // with the date.
  const cells = () =>
    screen.queryAllByRole('cell').map(({ props }) => String(props.children ?? ''));
  // The octane figures belong together: 38.5 litres at 125 make 4812.5. The fuels not delivered
  // read '0'.
  const car = ['Dhaka Metro-Ga 31-4207', '38.5', '0', '0', '4812.5', '0', '0'];

  await openScreen('lanternway', 'FuelDeliveryReport');
  // With an empty form Show asks nothing, which the single query further down confirms.
  await go('Show');
  await pick('Requisition Type', 'Car Wise Fuel Requisition');
  await pickDay('From Date', '2026-06-01');
  await pickDay('To Date', '2026-06-15');
  await go('Show');
  expect(cells().slice(8)).toEqual(['1', ...car]);
  expect(queries('ReportCarWise')).toEqual([
    'BusinessUnitId=4&Fromdate=2026-06-01&ToDate=2026-06-15',
  ]);

  // Another unit asks again without a press on Show. Unit 12 has no rows, so none of the earlier
  // ones may linger.
  await act(async () => chooseUnit({ value: 12, label: 'Zubrel', sbuId: 0 }));
  await allAnswered();
  expect(asked('ReportCarWise')).toMatchObject([{ BusinessUnitId: '4' }, { BusinessUnitId: '12' }]);
  expect(cells()).toEqual([]);
  await act(async () => chooseUnit({ value: 4, label: 'Dreswick', sbuId: 0 }));
  await allAnswered();

  // The car wise answer is held, then another type is picked. When it finally arrives, it must not
  // fill the table, because the report asked for is no longer the one chosen.
  sandbox.next({ path: 'ReportCarWise', do: 'stall', held: true });
  await act(async () => fireEvent.press(screen.getByLabelText('Show')));
  await choose('Requisition Type', 'Day Wise Fuel Requisition');
  sandbox.release();
  await allAnswered();
  expect([cells(), isShown('No Data Found')]).toEqual([[], true]);
  // Only a new press on Show brings the day wise rows, now with the date after the serial number.
  await go('Show');
  expect(cells().slice(9)).toEqual(['1', '2026-06-15', ...car]);
});

test('a receipt says what is missing', () => {
  // A quantity of 0 reads 'N/A' like a missing one, while the rate is kept. An absent amount still
  // carries its currency, and without dates in the record the fixed day of the test appears.
  const { title, lines } = reprint({ fuelQuantity: 0, feulRate: 104.5 }, null);
  expect([title, ...lines.map(([, value]) => value)]).toEqual([
    'N/A',
    '15 Jun, 2026, 1:00 PM',
    'N/A',
    '15 Jun, 2026',
    'N/A',
    'N/A',
    'N/A',
    'N/A',
    'N/A',
    '104.5 BDT',
    'N/A BDT',
    'N/A',
    'N/A',
  ]);
});
