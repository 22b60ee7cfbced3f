/*
 * Runs the supplier screens as the user `lanternway` against a sandboxed server and checks both
 * what appears and what is sent. `sandbox.play` makes things happen on the server, `sandbox.next`
 * decides how a coming request is answered, and `asked`, `queries` and `bodies` tell what the app
 * requested. Much of it concerns a paged list that shifts while it is being read: deliveries come
 * in or get a vehicle between two pages. The order of the plays and taps is therefore part of each
 * case. The rest covers entering a vehicle and answering a request for one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { allAnswered, BELOW, choose, onView, openApp, see, setDay, type } from '@testing/app';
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
import type { To } from '@/patterns/screens';

const HOQUE = 8561; // in Fatullah

// The fixed day is what the expected texts rest on: the filter starts out as June 2026, and the
// confirmation time has to begin with 2026-06-15.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

const open = (...at: To) => openScreen('lanternway', ...at);

describe('deliveries to give to a vehicle', () => {
  const PENDING = 'GetDeliveryToAssignSupplierPagination';
  const ASSIGN = 'VehicleAllocation/AssignSupplierToDelivery';

  // Shows first without a territory, which must give the message and send nothing, and then with
  // one. A test that calls this therefore starts with one request for page 1 behind it.
  async function search() {
    await open('TransportDeliveryMainIndex');
    await pick('SBU', 'Quistral Cement');
    await pick('Dist. Channel', 'Dealer Sales');
    await pick('Ship Point', 'North Works Gate 2');
    await pick('Status', 'Pending');
    await go('Show');
    await see('Please fill all the fields');
    expect(asked(PENDING)).toEqual([]);
    await pick('Territory', 'Fatullah');
    await go('Show');
  }

  test('either day takes the other one into its month', async () => {
    await open('TransportDeliveryMainIndex');
    // Read anew at each call, as props taken once would still hold the days from before a pick.
    const days = () => ['From Date', 'To Date'].map((label) => screen.getByLabelText(label).props);
    const texts = () => days().map((props) => String(props['aria-valuetext']));
    expect(texts()).toEqual(['01 Jun, 2026', '30 Jun, 2026']);
    // February of a leap year shows that the last day is worked out: 15 Feb 2024 takes the other
    // day to the 29th. Picking 10 Apr 2026 as the end then takes the start back to 1 Apr.
    await pickDay('From Date', '2024-02-15');
    expect(texts()).toEqual(['15 Feb, 2024', '29 Feb, 2024']);
    await pickDay('To Date', '2026-04-10');
    expect(texts()).toEqual(['01 Apr, 2026', '10 Apr, 2026']);
  });

  test('a further page asks with the filter that was searched with', async () => {
    // One more than the page size of 30, so that there is a second page to ask for.
    for (let n = 0; n < 31; n++) sandbox.play('deliver goods', HOQUE);
    await search();
    // These changes are not followed by Show, so the further page must still carry `status=false`
    // and the dates of June.
    await pick('Status', 'Received');
    await pickDay('From Date', '2026-05-02');
    // Calls the list's own handler in place of scrolling to its end.
    await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    await allAnswered();
    const filter =
      'accountId=1&businessUnitId=4&sbuId=352&shipPointId=8551&distributionChannelId=46' +
      '&status=false&fromDate=2026-06-01&toDate=2026-06-30&territoryId=8521';
    // Page 1 appears twice: once for the search, and once beside page 2, because `unseenUpTo`
    // reads the page before as well to notice rows that have moved up.
    expect(queries(PENDING)).toEqual([
      `${filter}&pageNo=1&pageSize=30`,
      `${filter}&pageNo=1&pageSize=30`,
      `${filter}&pageNo=2&pageSize=30`,
    ]);
  });

  test('a further page skips none of those that moved up as others got a vehicle', async () => {
    sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    // Reversed because the list has the newest first: `ids[0]` is its top row.
    const ids = Array.from({ length: 62 }, () => sandbox.play('deliver goods', HOQUE)).reverse();
    await search();
    await tap(`CODE: DC-${ids[0]}`);
    await go(`CODE: DC-${ids[1]}`, 'Pending');
    await pick('Vehicle No', 'TA 11-0001');
    await go('Save');
    const list = () => screen.UNSAFE_getByType(FlatList).props;
    const more = async () => {
      await act(async () => list().onEndReached());
      await allAnswered();
    };
    // `pagesOf` gives nothing unless both pages came, so one failed answer must leave the 30 rows
    // as they are and let the same step be tried again.
    sandbox.next({ path: PENDING, do: 'fail' });
    await more();
    expect(list().data).toHaveLength(30);
    await more();
    await more();
    // With two gone, the server's page 1 holds `ids[2]` to `ids[31]` and page 2 the other 30. Two
    // rows of page 1 are thus new, and the step adds 32. The two that were given away stay in the
    // list, which makes 62.
    expect(list().data.map((row: { deliveryId: number }) => row.deliveryId)).toEqual(ids);
    const pages = asked(PENDING).map(({ pageNo }) => pageNo);
    // The digits are the pages asked for: 1 for the search, 1 while the two are given away, 1 and
    // 2 for the failed step, the same for its repetition, and 2 and 3 for the step that finds the
    // end.
    expect(pages.join('')).toBe(['1', '1', '12', '12', '23'].join(''));
  });

  test('"All" leaves none out, and names none twice, though others gave some away meanwhile', async () => {
    const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    const ids = Array.from({ length: 70 }, () => sandbox.play('deliver goods', HOQUE)).reverse();
    const more = async () => {
      await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
      await allAnswered();
    };
    await search();
    await more();
    // Two leave and one comes in after 60 rows were read. The server's page 2 now ends with
    // `ids[60]`, which is not in the list yet, so page 1 is read too and the late one turns up
    // there.
    sandbox.play('assign truck', truck, ids[3]!, ids[4]!);
    const late = sandbox.play('deliver goods', HOQUE);
    await more();
    await tap(`CODE: DC-${ids[0]}`);
    await go('All', 'Pending');
    // 70 and the late one. The two that others gave away had been read before, and still count.
    await see('For 71 deliveries');
    // The count of 71 and the set of 71 ids together prove that no row is there twice.
    const rows = screen.UNSAFE_getByType(FlatList).props.data as { deliveryId: number }[];
    expect(new Set(rows.map(({ deliveryId }) => deliveryId))).toEqual(new Set([...ids, late]));
  });

  test('the list goes on to its end though more than a page came in meanwhile', async () => {
    const deliver = (count: number) =>
      Array.from({ length: count }, () => sandbox.play('deliver goods', HOQUE));
    const early = deliver(70);
    await search();
    // 32 are more than a page. The step after them finds only 28 unseen rows up to page 3, and
    // fewer than 30 would end the list, so `unseenUpTo` goes on to page 4 and brings 40 at once.
    const all = [...early, ...deliver(32)];
    const list = () => screen.UNSAFE_getByType(FlatList).props;
    // The handler is gone once the list has reached its end. It is read afresh each time round, as
    // the next step needs the list as it then is.
    while (list().onEndReached) {
      await act(async () => list().onEndReached());
      await allAnswered();
    }
    const ids = list().data.map((row: { deliveryId: number }) => row.deliveryId);
    expect([ids.length, new Set(ids)]).toEqual([all.length, new Set(all)]);
  });

  test('a new delivery that moves another to the next page is no change of it', async () => {
    sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    // Exactly one full page, so that a single newcomer pushes the oldest delivery, `ids[0]`, on to
    // page 2.
    const ids = Array.from({ length: 30 }, () => sandbox.play('deliver goods', HOQUE));
    await search();
    await tap(`CODE: DC-${ids[29]}`);
    await go('All', 'Pending');
    await pick('Vehicle No', 'TA 11-0001');
    // Comes in between the choice and Save. Page 1 then lacks `ids[0]` though it is full, which is
    // why `readAgain` reads one page more before it counts a delivery as gone.
    sandbox.play('deliver goods', HOQUE);
    await go('Save');
    await see('Created successfully!');
    // The arrays must be equally long, so this also proves that the newcomer was not sent along.
    // `toReversed` leaves `ids` itself in its order.
    expect(bodies(ASSIGN)).toMatchObject([ids.toReversed().map((deliveryId) => ({ deliveryId }))]);
  });

  test('the dialog opens only by its button, and with no vehicle that was chosen for others', async () => {
    sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    const [first, second] = [0, 1].map(() => sandbox.play('deliver goods', HOQUE));
    await search();
    await go(`CODE: DC-${first}`, 'Pending');
    await pick('Vehicle No', 'TA 11-0001');
    // The request is cut off, so the app cannot know whether it arrived. It still counts among the
    // bodies, which is why one is expected at the end.
    sandbox.next({ path: ASSIGN, do: 'cut' });
    await go('Save');
    await see(/^No answer from the server/);
    await tap(`CODE: DC-${second}`);
    expect(isShown('Vehicle No')).toBe(false);
    // Opens the dialog for the other choice and saves at once. The vehicle of the first attempt
    // must be gone, so nothing more may be sent.
    await go('Pending', 'Save');
    expect([chosenIn('Vehicle No'), bodies(ASSIGN).length]).toEqual(['', 1]);
  });

  test('what is chosen on a further page outlasts the look at the list after a failure', async () => {
    sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    // The last row stands at index 39, so `readAgain` needs 1 + floor(39 / 30) = 2 pages. With
    // page 1 alone, ten of the chosen ones would seem to have left.
    const ids = Array.from({ length: 40 }, () => sandbox.play('deliver goods', HOQUE)).reverse();
    await search();
    await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    await allAnswered();
    await tap(`CODE: DC-${ids[0]}`);
    await go('All', 'Pending');
    await pick('Vehicle No', 'TA 11-0001');
    sandbox.next({ path: ASSIGN, do: 'refuse' });
    await go('Save');
    // Saves again without choosing anything anew: the second body must name the same 40 deliveries
    // as the first.
    await go('Save');
    const all = ids.map((deliveryId) => ({ deliveryId }));
    expect(bodies(ASSIGN)).toMatchObject([all, all]);
  });

  test('all of them go to one vehicle, and a failure leaves the choice as it was', async () => {
    const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    const [first, second] = [
      sandbox.play('deliver goods', HOQUE),
      sandbox.play('deliver goods', HOQUE),
    ];
    await search();
    await tap(`CODE: DC-${first}`);
    // The screen's title gives way while deliveries are being chosen, so the title tells below
    // whether a choice is going on.
    expect(isShown('Transport Delivery')).toBe(false);
    // Save without a vehicle sends nothing.
    await go('All', 'Pending', 'Save');
    expect(bodies(ASSIGN)).toEqual([]);
    await pick('Vehicle No', 'TA 11-0001');
    sandbox.next({ path: ASSIGN, do: 'fail' });
    await go('Save');
    await see('Something Went Wrong!');
    await go('Save');
    await see('Created successfully!');
    expect(isShown('Transport Delivery')).toBe(true);
    // It stays listed, but cannot be given away again.
    expect(isShown(`CODE: DC-${second}`)).toBe(false);
    // `hidden` finds the text although `isShown` denies it. Pressing it must not begin a new
    // choice, so the title stays.
    const code = screen.getByText(`CODE: DC-${second}`, { hidden: true });
    await act(async () => fireEvent.press(code));
    expect(isShown('Transport Delivery')).toBe(true);
    // The first body belongs to the attempt that failed.
    const [, sent] = bodies(ASSIGN);
    const common = { vehicleId: truck, partnerId: 4003, actionBy: 3115, isVehicleSend: true };
    // In the list's order, newest first, whichever was tapped first. Of the time only the day is
    // compared.
    expect(sent).toEqual(
      [second, first].map((deliveryId) => ({
        ...common,
        businessUnitId: 4,
        deliveryId,
        deliveryCode: `DC-${deliveryId}`,
        confirmationDateTime: expect.stringMatching(/^2026-06-15T/),
        territoryId: 8521,
        channelId: 46,
      })),
    );
  });
});

test('a pick list that hangs holds up no other', async () => {
  // The city list gets no answer until `release`. The capacity has to be choosable before that,
  // and the city afterwards.
  sandbox.next({ path: 'VehicleCityDDL', do: 'stall', held: true });
  await openApp({ as: 'lanternway', at: ['VehicleCreateIndex'] });
  await choose('Vehicle Capacity', '3 Ton');
  sandbox.release();
  await pick('Vehicle City', 'Dhaka Metro');
});

test('a plate is put together as its parts come, and the form is empty for the next vehicle', async () => {
  await open('VehicleCreateIndex');
  const plate = () => valueOf('Vehicle Full Number');
  await pick('Registration Letter', 'TA');
  // The city is missing, so a 0 stands in its place. The missing registration number and vehicle
  // number leave nothing around the dash.
  expect(plate()).toBe('0 TA -');
  // Bengali digits with spaces around them: they must reach the plate as 42, or one vehicle could
  // be entered under two plates.
  await type('Vehicle Number', ' ৪২ ');
  await pick('Registration Number', '11');
  await pick('Vehicle City', 'Dhaka Metro');
  expect(plate()).toBe('Dhaka Metro TA 11-42');
  await pick('Ship Point', 'Kanchpur Jetty');
  await type('Driver Name', 'মোসলেম');
  await type('Driver Contact Number', '01811002200');
  // All but the capacity is filled in, and that alone must hold the request back.
  await go('Create');
  expect(bodies('CreateSupplierVehicle')).toEqual([]);
  await pick('Vehicle Capacity', '3 Ton');
  await go('Create');
  await see('Created successfully!');
  // The form was emptied by the success, so this press sends nothing and the list below has just
  // one body.
  await go('Create');
  expect(bodies('CreateSupplierVehicle')).toEqual([
    [
      {
        vehicleNo: 'Dhaka Metro TA 11-42',
        businessUnitId: 4,
        accountId: 1,
        ownerTypeId: 2,
        ownerType: 'Rental',
        vehicleTypeId: 4,
        driverId: 2,
        driverName: 'মোসলেম',
        driverContact: '01811002200',
        actionBy: 3115,
        transportMoodId: 1,
        fuelTypeId: 1,
        vehicleUsePurposeTypeId: 3,
        vehicleCapacityId: 9301,
        transportMoodName: 'Road',
        supplierId: 4003,
        supplierName: 'Lanternway Fuel',
      },
    ],
  ]);
  expect([plate(), valueOf('Driver Name')]).toEqual(['', '']);
});

describe('a request for a vehicle', () => {
  test('is answered once, and is an accepted one from then on', async () => {
    const truck = sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    const id = sandbox.play('deliver goods', HOQUE);
    sandbox.play('request truck', 'lanternway', id);
    await open('VehicleRequestMainIndex');
    // Opens the request and saves without a vehicle, which must send nothing.
    await go('Create', 'Save');
    expect(bodies('ConfirmVehicle')).toEqual([]);
    await pick('Vehicle', 'TA 11-0001');
    // An answer that arrives but carries a `statusCode` of 500 in its body has to count as a
    // failure. The form stays open with its vehicle, so the next Save needs no new choice.
    sandbox.next({
      path: 'ConfirmVehicle',
      do: 'answer',
      answer: { statusCode: 500, Message: 'No' },
    });
    await go('Save');
    await see('Something Went Wrong!');
    await go('Save');
    expect(onView()).toBe('VehicleRequestMainIndex');
    expect(bodies('ConfirmVehicle')[1]).toEqual({
      id,
      vehicleId: truck,
      vehicleName: 'TA 11-0001',
      isConfirmed: true,
    });
    expect(isShown(`DC-${id}`)).toBe(false);
    // The request has moved to the accepted ones, where it is listed without the button to answer
    // it.
    await tap('Accepted Request');
    expect([isShown(`DC-${id}`), isShown('Create')]).toEqual([true, false]);
    await go('Back');
    expect(onView()).toBe(BELOW);
  });

  test('without a date cannot be answered', async () => {
    sandbox.play('register truck', 'lanternway', { number: 'TA 11-0001' });
    // The item carries no date. Its quantity of 0 has to show as 0 and not as an empty field.
    await open('CreateVehicleRequest', { item: { id: 7, quantity: 0 } });
    expect(valueOf('Quantity')).toBe('0');
    await pick('Vehicle', 'TA 11-0001');
    // A vehicle is chosen by now, and still nothing may be sent.
    await go('Save');
    expect(bodies('ConfirmVehicle')).toEqual([]);
  });
});
