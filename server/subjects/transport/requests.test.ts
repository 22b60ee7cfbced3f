/*
 * Sends bookings, decisions and fuel deliveries through the signed-in client, as the app would,
 * and reads the results back over the same routes. Each test starts from a reset world with a
 * fixed clock, so dates and prices can be stated as plain values.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

const LOG = '/mes/VehicleLog';
const FUEL = '/tms/FuelRequsition';

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T13:00:00' }));

/** A decision as the app sends it: with a trip, whoever decides and however. */
const decide = (login: string, intBookingId: number, isNo = false) =>
  signedIn(login).erp<{ statuscode: number }>(`${LOG}/TripRequisitionApprove`, {
    tripBooking: { intBookingId, isAdminReject: isNo, isAdminApproved: true, isTripCreated: 1 },
    stuffTrip: { intTripId: isNo ? 1 : 0, intDriverEnroll: 1106, intVehicleId: 9221 },
  });

const bookingOf = async (id: number) =>
  (await signedIn('rahim').erp<object[]>(`${LOG}/GetStuffBusBookingById?intBookingId=${id}`))[0];

/**
 * The date is the day after the fixed clock, and the search narrows the list to one driver's cars.
 */
const freeCars = () =>
  signedIn('shirin').erp<{ intVehicleId: number }[]>(
    `${LOG}/GetAvailableDriverList?TripDate=2026-06-16T00:00:00&strSearch=babul`,
  );

test("a car is assigned only by the administrator's approval, after the supervisor's", async () => {
  const id = sandbox.play('request car', 'rahim', { with: ['imran'] });
  // The administrator comes too early here: the supervisor has not decided yet.
  expect(await decide('shirin', id)).toMatchObject({ statuscode: 500 });
  expect(await decide('nadia', id)).toMatchObject({ statuscode: 200 });
  // The supervisor's approval alone leaves the booking pending and makes no trip, although the
  // decision carried one.
  expect(await bookingOf(id)).toMatchObject({ isTripCreated: 0, intDriverBy: 0 });
  expect(await freeCars()).toHaveLength(2);

  expect(await decide('shirin', id)).toMatchObject({ statuscode: 200 });
  expect(await bookingOf(id)).toMatchObject({ isTripCreated: 1, intDriverBy: 1106 });
  // One trip removes both cars, because availability goes by the driver.
  expect(await freeCars()).toEqual([]);
  expect(await decide('shirin', id, true)).toMatchObject({ statuscode: 500 });
});

test('who is both supervisor and administrator decides once; a declined one makes no trip', async () => {
  const id = sandbox.play('request car', 'babul');
  const waiting = await signedIn('shirin').erp(
    `${LOG}/GetBookingListForApprovalByEnroll?intEnroll=1107`,
  );
  expect(waiting).toMatchObject([{ intBookingId: id, supperviserOrAdminStatus: 'Both ' }]);
  // One decline by this person settles both roles; 3 is the number for a rejected booking.
  await decide('shirin', id, true);
  expect(await bookingOf(id)).toMatchObject({ isTripCreated: 3, intDriverBy: 0 });
});

test('fuel is delivered once, by a station of the partner, at the price of the day', async () => {
  const id = sandbox.play('request fuel', 'nadia');
  // The rate of 1 and the amount are sent on purpose, to show that neither is used.
  const deliver = (fuelStationId: number) =>
    signedIn('lanternway').erp<{ statuscode: number }>(`${FUEL}/UploadFuelRequsitionQRScan`, {
      fuelRequsitionId: id,
      fuelStationId,
      fuelTypeId: 9202,
      fuelQty: 12.5,
      feulRate: 1,
      fuelAmount: 12.5,
    });
  const codes = [];
  // The deliveries must run one after another. Station 9213 is refused, 9211 succeeds, and 9211
  // again is refused because the request is already delivered.
  for (const station of [9213, 9211, 9211]) codes.push((await deliver(station)).statuscode);
  expect(codes).toEqual([500, 200, 500]);
  const list = `${FUEL}/FuelRequsitionLanding?SupplierId=4003&FuelStationId=9211`;
  // The cost follows from the known rate: 12.5 times 104.5 is 1306.25.
  expect(await signedIn('lanternway').erp(list)).toMatchObject({
    data: [{ fuelRequsitionId: id, supplierId: 4003, feulRate: 104.5, fuelCost: 1306.25 }],
  });
});
