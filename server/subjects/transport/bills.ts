/*
 * Answers the requests about what a trip cost: converting money to fuel, adding a bill, listing
 * and deciding the bills that wait, and totalling a driver's period. The readers and row builders
 * in wire translate between request fields and bills, and the world's bill functions do the work.
 */
import { matches, option, paged } from '../../core/answers';
import { tidy } from '../../world/sums';
import { newestFirst } from '../../world/time';
import {
  addBill,
  decideBills,
  driverTotals,
  tripsWaitingFor,
  waitingBillsOf,
} from '../../world/transport/bills';
import { FUEL_STATIONS, FUEL_TYPES } from '../../world/transport/vehicles';
import { Refusal } from '../../world/world';
import { acting, type Subject } from '../subject';
import { amountsIn, billIn, billRecord, tripRecord } from './wire';

export const tripBills: Subject = {
  'GET /mes/VehicleLog/GetSupplierFuelStationDDL': ({ query }) =>
    FUEL_STATIONS.filter(({ name }) => matches(query.text('search'), name)).map(option),

  'GET /mes/VehicleLog/CalculateAmountToLiter': ({ query }) => {
    // Divides the money by the rate of the named fuel: at 104.5 a unit, 1306.25 buys 12.5. An
    // unknown fuel name answers 0.
    const fuel = FUEL_TYPES.find(({ name }) => name === query.text('strFuelName'));
    return fuel ? tidy(query.number('numAmount') / fuel.rate) : 0;
  },

  'POST /mes/VehicleLog/CreateVehicleExpenseLog': acting(({ world, me, body }) => {
    addBill(world, me, billIn(body, me));
    return 'Saved successfully';
  }),

  'GET /mes/VehicleLog/GetTripApprovalLanding': ({ world, me, query }) => {
    // The list belongs to the signed-in person. Asking with another person's number gives an empty
    // page, not a refusal.
    const isOwn = query.int('intVehicleUserEnroll') === me.id;
    const waiting = isOwn ? tripsWaitingFor(world, me.id) : [];
    return paged(newestFirst(waiting, 'created'), query, (trip) => ({
      ...tripRecord(world, trip),
      expanses: waitingBillsOf(world, trip.id).map(billRecord),
    }));
  },

  'POST /mes/VehicleLog/UpdateVehicleExpenseLog': acting(({ world, me, body }) => {
    const isApproval = body.flag('isActive');
    const bills = body.list('expense');
    // Each bill's flag must equal the flag of the whole request, in a rejection too. With isActive
    // true, one bill marked false refuses the request before anything is decided.
    if (bills.some((bill) => bill.flag('isApprove') !== isApproval))
      throw new Refusal('The bills of a trip are decided together.');
    // The amounts are keyed by bill id, so if an id came twice the later row would count.
    decideBills(
      world,
      me,
      body.int('intTripId'),
      isApproval ? 'approved' : 'rejected',
      new Map(bills.map((bill) => [bill.int('intTripExpenseId'), amountsIn(bill)])),
    );
    return 'Updated successfully';
  }),

  'GET /mes/VehicleLog/GetDriverDetailsByEnroll': ({ world, query }) => {
    const totals = driverTotals(
      world,
      query.int('intDriverId'),
      query.day('dteFromDate') ?? '',
      query.day('dteToDate') ?? '',
    );
    // A period without trips answers an empty list, not a record full of zeros.
    if (totals.trips === 0) return [];
    // Each fuel adds two fields named after it in lower case, so a fuel called "Octane" gives
    // octaneCash and octaneCredit.
    return [
      {
        totalTrip: totals.trips,
        mileage: totals.distance,
        ...Object.fromEntries(
          totals.fuels.flatMap(({ name, cash, credit }) => [
            [`${name.toLowerCase()}Cash`, cash],
            [`${name.toLowerCase()}Credit`, credit],
          ]),
        ),
        numTollAmount: totals.toll,
        numFoodAmount: totals.food,
        numRepairingAmount: totals.repair,
        numOthersAmount: totals.others,
      },
    ];
  },
};
