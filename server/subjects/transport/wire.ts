import type { Fields } from '../../core/fields';
import { ACCOUNT } from '../../world/organisation';
import { findPerson, person, type Person } from '../../world/people';
import { midnight } from '../../world/time';
import { billsOf, totalOf, type Amounts, type Bill } from '../../world/transport/bills';
import {
  codeOf,
  stateOf,
  type Milestone,
  type Milestones,
  type Trip,
  type TripWish,
} from '../../world/transport/trips';
import { vehicle } from '../../world/transport/vehicles';
import type { Id, World } from '../../world/world';

const STATUS = { Pending: 1, Driving: 2, Completed: 3 };

const MILESTONES = ['FirstRoundStart', 'FirstRoundEnd', 'SecondRoundStart', 'SecondRoundEnd'];

const spotIn = (body: Fields, name: string) => ({
  latitude: body.text(`str${name}Lat`),
  longitude: body.text(`str${name}Long`),
  address: body.text(`str${name}Address`),
});

/** A trip travels whole, in both directions: by an approval, and at each step. */
export const tripIn = (body: Fields): TripWish => ({
  id: body.int('intTripId'),
  unit: body.int('intBusinessUnitId'),
  day: body.day('dteTripDate') ?? '',
  driver: body.int('intDriverEnroll'),
  driverPhone: body.text('strDriverMobile'),
  vehicle: body.int('intVehicleId'),
  purpose: body.text('strTripPurpose'),
  type: body.text('strTripType'),
  startMileage: body.number('numStartMileage'),
  endMileage: body.number('numEndMileage'),
  isRound: body.int('intTripGroup') === 2,
  remarks: body.text('strRemarks'),
  booking: body.int('intTransportBookingId'),
  usedBy: body.int('intUseBy'),
  pickup: body.text('strBookingAddress'),
  passengers: [],
  createdIn: spotIn(body, 'TripCreate'),
  milestones: MILESTONES.map((name): Milestone => ({
    at: body.time(`dte${name}DateTime`),
    ...spotIn(body, name),
  })) as Milestones,
  isComplete: body.flag('isTripComplete'),
});

const spotOut = (name: string, { latitude, longitude, address }: Milestone) => ({
  [`str${name}Lat`]: latitude,
  [`str${name}Long`]: longitude,
  [`str${name}Address`]: address,
});

/** They come as a list, and go as a text that holds one. */
export const passengersOut = (world: World, of: readonly { employee: Id; pickup?: string }[]) =>
  JSON.stringify(
    of.map(({ employee, pickup = '' }) => {
      const { name, code, designation = '', photo = 0 } = person(world, employee);
      return {
        intEmployeeId: employee,
        strEmployeeName: name,
        strEmployeeCode: code,
        strEmployeeDesignation: designation,
        intEmployeeImageId: photo,
        strEmpPickupPoint: pickup,
      };
    }),
  );

export function tripRecord(world: World, trip: Trip) {
  const driver = findPerson(world, trip.driver);
  return {
    intTripId: trip.id,
    intAccountId: ACCOUNT.id,
    intBusinessUnitId: trip.unit,
    strTripCode: codeOf(trip),
    dteTripDate: midnight(trip.day),
    intDriverEnroll: trip.driver,
    strDriverMobile: trip.driverPhone,
    intVehicleId: trip.vehicle,
    strTripPurpose: trip.purpose,
    strTripType: trip.type,
    numStartMileage: trip.startMileage,
    numEndMileage: trip.endMileage,
    ...spotOut('TripCreate', trip.createdIn),
    ...Object.assign(
      {},
      ...trip.milestones.map((milestone, at) => ({
        [`dte${MILESTONES[at]}DateTime`]: milestone.at ?? null,
        ...spotOut(MILESTONES[at]!, milestone),
      })),
    ),
    strRemarks: trip.remarks,
    dteServerDateTime: trip.created,
    intCreatedBy: trip.createdBy,
    dteLastActionDateTime: trip.created,
    intLastActionBy: trip.createdBy,
    isActive: true,
    intTransportBookingId: trip.booking,
    intUseBy: trip.usedBy,
    strBookingAddress: trip.pickup,
    intBookingDriverEnroll: trip.booking > 0 ? trip.driver : 0,
    intStatus: STATUS[stateOf(trip)],
    isTripComplete: trip.isComplete,
    intTripGroup: trip.isRound ? 2 : 1,
    strVehicleNo: vehicle(trip.vehicle).number,
    strDriverName: driver?.name ?? '',
    strDriverImage: driver?.photo ?? 0,
    totalExpense: totalOf(billsOf(world, trip.id)),
    carPoolingList: passengersOut(
      world,
      trip.passengers.map((employee) => ({ employee })),
    ),
  };
}

export const amountsIn = (bill: Fields): Amounts => ({
  fuelCredit: bill.number('numFuelCreditAmount'),
  fuelCash: bill.number('numFuelCashAmount'),
  fuel: bill.number('numFuelTotalAmount'),
  litres: bill.number('numFuelQuantityLiter'),
  toll: bill.number('numTollAmount'),
  food: bill.number('numFoodAmount'),
  repair: bill.number('numRepairingAmount'),
  others: bill.number('numOthersAmount'),
});

export const billIn = (body: Fields, me: Person) => ({
  ...amountsIn(body),
  trip: body.int('intTripId'),
  unit: me.unit,
  fuelType: body.text('strFuelType'),
  purchaseType: body.text('strFuelPurchaseType'),
  station: body.int('intFuelStationId'),
  stationName: body.text('strFuelStationName'),
  repairType: body.text('strRepairType'),
  description: body.text('strDescription'),
  photo: body.text('strAttachment'),
});

/** "Approved" is what the app sends with a new bill; whether one waits is the server's own matter. */
export const billRecord = (bill: Bill) => ({
  intTripExpenseId: bill.id,
  intTripId: bill.trip,
  intAccountId: ACCOUNT.id,
  intBusinessUnitId: bill.unit,
  strFuelPurchaseType: bill.purchaseType,
  strFuelType: bill.fuelType,
  intFuelStationId: bill.station,
  strFuelStationName: bill.stationName,
  numFuelCreditAmount: bill.fuelCredit,
  numFuelCashAmount: bill.fuelCash,
  numFuelTotalAmount: bill.fuel,
  numFuelQuantityLiter: bill.litres,
  numTollAmount: bill.toll,
  numFoodAmount: bill.food,
  numRepairingAmount: bill.repair,
  numOthersAmount: bill.others,
  strDescription: bill.description,
  strRepairType: bill.repairType,
  strAttachment: bill.photo,
  isApprove: bill.decision === 'approved',
  isReject: false,
  dteServerDateTime: bill.at,
  intCreatedBy: bill.by,
  dteLastActionDateTime: bill.at,
  intLastActionBy: bill.by,
  isActive: true,
});
