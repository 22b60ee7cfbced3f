import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

const LOG = '/mes/VehicleLog';

type Trip = Record<string, unknown> & { intTripId: number };

const tripsOf = async (login: string) => {
  const query = `intDriverEnroll=${signedIn(login).id}&pageNumber=1&pageSize=30`;
  return (await signedIn(login).erp<{ data: Trip[] }>(`${LOG}/GetVehicleLogLanding?${query}`)).data;
};

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T09:00:00' }));

test('a trip that an approval made waits for its driver, who drives one at a time', async () => {
  const booked = sandbox.play('assign trip', 'babul', { booking: 77, passengers: [1101] });
  const own = sandbox.play('start trip', 'babul');
  expect(await tripsOf('babul')).toMatchObject([
    { intTripId: own, intStatus: 2, dteFirstRoundStartDateTime: '2026-06-15T09:00:00' },
    { intTripId: booked, intStatus: 1, dteFirstRoundStartDateTime: null },
  ]);
  expect(() => sandbox.play('drive on', booked)).toThrow('still driving another trip');
  sandbox.play('drive on', own, { toTheEnd: true });
  sandbox.play('drive on', booked);
});

test('on a round trip nobody rewrites when a place was reached', async () => {
  const id = sandbox.play('start trip', 'babul', { isRound: true });
  sandbox.play('drive on', id);
  const [trip] = await tripsOf('babul');
  const later = {
    ...trip,
    dteFirstRoundEndDateTime: '2026-06-15T11:00:00',
    dteSecondRoundStartDateTime: '2026-06-15T11:00:00',
  };
  expect(await signedIn('babul').erp(`${LOG}/CreateVehicleLog`, later)).toMatchObject({
    message: 'What was reached keeps its time.',
  });
});

test("the vehicle's user decides a completed trip's bills; what is rejected counts nowhere", async () => {
  const id = sandbox.play('start trip', 'babul');
  sandbox.play('enter bill', 'babul', { fuel: 500, fuelCredit: 200, toll: 50.5 });
  const waiting = async () => {
    const query = `intVehicleUserEnroll=${signedIn('nadia').id}&pageNumber=1&pageSize=30`;
    type Row = { expanses: { intTripExpenseId: number }[] };
    return (await signedIn('nadia').erp<{ data: Row[] }>(`${LOG}/GetTripApprovalLanding?${query}`))
      .data;
  };
  const totals = () => {
    const query = `intDriverId=${signedIn('babul').id}&dteFromDate=2026-06-01&dteToDate=2026-06-30`;
    return signedIn('babul').erp(`${LOG}/GetDriverDetailsByEnroll?${query}`, undefined, {
      root: 'erp2',
    });
  };
  expect(await waiting()).toEqual([]);
  sandbox.play('drive on', id, { toTheEnd: true, distance: 30 });
  expect(await totals()).toMatchObject([
    { totalTrip: 1, mileage: 30, octaneCash: 300, octaneCredit: 200, numTollAmount: 50.5 },
  ]);

  const [row] = await waiting();
  const expense = row!.expanses.map((bill) => ({ ...bill, isApprove: false }));
  const decision = { intTripId: id, isActive: false, expense };
  expect(await signedIn('babul').erp(`${LOG}/UpdateVehicleExpenseLog`, decision)).toMatchObject({
    message: 'No bills of this trip wait for you.',
  });
  await signedIn('nadia').erp(`${LOG}/UpdateVehicleExpenseLog`, decision);
  expect(await waiting()).toEqual([]);
  expect(await totals()).toMatchObject([{ octaneCash: 0, numTollAmount: 0 }]);
});
