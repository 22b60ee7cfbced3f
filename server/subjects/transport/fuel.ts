/*
 * Carries a fuel request from asking to delivery: a user requests fuel for a car, a driver proves
 * it with a document, and a station of a partner records what was filled. The three steps can each
 * add to the same FuelRequest, and requestRow shows whatever is there so far. The landing serves
 * users, drivers and stations from one route and picks the view by the ids in the query. The two
 * partner reports add up deliveries by car, or by day and car.
 */
import { isAskedIn, matches, option, page } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn, UNITS } from '../../world/organisation';
import { person } from '../../world/people';
import { sum } from '../../world/sums';
import { midnight, newestFirst } from '../../world/time';
import {
  costOf,
  deliverFuel,
  fuelCodeOf,
  fuelRequest,
  fuelRequests,
  partnerOf,
  proveFuel,
  requestFuel,
  type FuelRequest,
} from '../../world/transport/fuel';
import { FUEL_STATIONS, FUEL_TYPES, vehicle, vehiclesUsedBy } from '../../world/transport/vehicles';
import type { World } from '../../world/world';
import { acting, unlessRefused, type Call, type Subject } from '../subject';

/**
 * The result is spread into both request rows and vehicle rows, so renaming a key here changes
 * both answers.
 */
function driverOf(world: World, id: number) {
  const { name, phone = '' } = person(world, id);
  return { driverId: id, driverName: name, driverContact: phone };
}

function requestRow(world: World, one: FuelRequest) {
  // Proof and delivery are independent and either may be undefined; their fields then become null,
  // 0 or the requested value.
  const { proof, delivery } = one;
  const { number, user, driver } = vehicle(one.vehicle);
  // Once delivered, the fuel actually filled replaces the requested one in type and name. The
  // requested amount stays in numReqQty beside the delivered fuelQuantity. A delivery of 12.5 at a
  // rate of 104.5 has a fuelCost of 1306.25.
  return {
    fuelRequsitionId: one.id,
    fuelRequsitionCode: fuelCodeOf(one),
    bussinessUnitId: one.unit,
    bussinessUnitName: nameIn(UNITS, one.unit),
    requsitionDate: midnight(one.day),
    fuelTypeId: delivery?.fuel ?? one.fuel,
    fuelTypeName: nameIn(FUEL_TYPES, delivery?.fuel ?? one.fuel),
    vehicleId: one.vehicle,
    vehicleNo: number,
    ...driverOf(world, driver),
    vehicleUserId: user,
    vehicleUserName: person(world, user).name,
    numReqQty: one.quantity,
    isEditable: one.isLocked,
    isVerified: proof !== undefined,
    documentId: proof?.document ?? null,
    supplyDate: proof?.at ?? null,
    supplierId: (delivery && partnerOf(delivery)) ?? null,
    fuelStationName: nameIn(FUEL_STATIONS, delivery?.station),
    fuelQuantity: delivery?.quantity ?? 0,
    feulRate: delivery?.rate ?? 0,
    fuelCost: delivery ? costOf(delivery) : 0,
  };
}

/**
 * The prefix selects the sender's set of fields: "driver" reads driverLattitude, driverLongitude
 * and driverAddress. The spelling is part of the wire name.
 */
const spotIn = (body: Fields, whose: 'driver' | 'supplier') => ({
  latitude: body.text(`${whose}Lattitude`),
  longitude: body.text(`${whose}Longitude`),
  address: body.text(`${whose}Address`),
});

/** Users see what they asked for in one unit; a driver or a station has nothing to do with units. */
function isTheirs({ vehicle: car, unit, delivery }: FuelRequest, query: Fields) {
  const { user, driver } = vehicle(car);
  // The order decides the view. A DriverId above 0 settles it even if a SupplierId is sent too,
  // and the user and unit count only when neither is given.
  if (query.int('DriverId') > 0) return driver === query.int('DriverId');
  // A station sees delivered requests only, because without a delivery there is no station to
  // compare. Station and partner must both match.
  if (query.int('SupplierId') > 0)
    return (
      delivery?.station === query.int('FuelStationId') &&
      partnerOf(delivery) === query.int('SupplierId')
    );
  return user === query.int('VehicleUserId') && unit === query.int('BusinessUnitId');
}

/**
 * The keys become field names of the report, and the values must equal names in FUEL_TYPES. A
 * filling of another type still brings its car a row but is added to none of the sums.
 */
const REPORTED = { octane: 'Octane', disel: 'Diesel', cng: 'CNG' };

/** What the stations of one partner have delivered: a row for each car, or for each of its days. */
function report({ world, me, query }: Call, isDayWise: boolean) {
  const isAsked = isAskedIn(query);
  const filled = fuelRequests(world).flatMap(({ delivery, vehicle: car, unit }) => {
    // Without a BusinessUnitId the report covers all units.
    const isOfUnit = !query.has('BusinessUnitId') || unit === query.int('BusinessUnitId');
    if (!delivery || partnerOf(delivery) !== me.partner || !isOfUnit) return [];
    const { at, fuel: type, quantity } = delivery;
    // The period is compared with the time of delivery, not with the day of the request.
    if (!isAsked(at)) return [];
    const day = at.slice(0, 10);
    // For car 9221 filled on 2026-06-15 the key is "2026-06-15 9221" day by day, and " 9221" car
    // by car, which joins all of its days.
    const key = `${isDayWise ? day : ''} ${car}`;
    return { key, day, car, type: nameIn(FUEL_TYPES, type), quantity, amount: costOf(delivery) };
  });
  // Keys are sorted as text, which puts the daily report in order of date, since the day stands
  // first and has a fixed width.
  const keys = [...new Set(filled.map(({ key }) => key))].sort();
  // Each key comes from a filling, so no group is empty; the non-null assertions on the first
  // element below depend on that.
  const groups = keys.map((key) => filled.filter((one) => one.key === key));
  // For the car-wise report the spread of false adds nothing, so the rows have no date field.
  return groups.map((fillings) => ({
    ...(isDayWise && { dteSupplyDate: midnight(fillings[0]!.day) }),
    vehicleNo: vehicle(fillings[0]!.car).number,
    ...Object.fromEntries(
      Object.entries(REPORTED).flatMap(([name, type]) => {
        const own = fillings.filter((one) => one.type === type);
        return [
          [name, sum(own.map(({ quantity }) => quantity))],
          [`${name}Amount`, sum(own.map(({ amount }) => amount))],
        ];
      }),
    ),
  }));
}

export const fuel: Subject = {
  'GET /tms/FuelRequsition/GetFuelRequsitionReportCarWise': (call) => report(call, false),
  'GET /tms/FuelRequsition/GetFuelRequsitionReportDayWise': (call) => report(call, true),

  'GET /tms/FuelRequsition/FuelRequsitionLanding': ({ world, query }) => {
    const isAsked = isAskedIn(query);
    // Here the period applies to the day of the request, unlike in the reports.
    const found = fuelRequests(world).filter((one) => isAsked(one.day) && isTheirs(one, query));
    return { data: page(newestFirst(found, 'day'), query).map((one) => requestRow(world, one)) };
  },

  // Not an error: an unknown id answers an empty record.
  'GET /tms/FuelRequsition/GetFuelRequsitionById': ({ world, query }) =>
    unlessRefused(
      () => requestRow(world, fuelRequest(world, query.int('FuelRequsitionId'))),
      () => ({}),
    ),

  'GET /tms/Vehicle/GetVehicleFuelTypeDDL': () =>
    FUEL_TYPES.map((type) => ({ ...option(type), rate: type.rate })),

  'GET /tms/FuelRequsition/VehicleDDl': ({ world, query }) =>
    vehiclesUsedBy(query.int('VehicleUserId'))
      .filter(({ number }) => matches(query.text('Search'), number))
      .map(({ id, number, driver, user }) => ({
        vehicleId: id,
        vehicleNo: number,
        ...driverOf(world, driver),
        vehicelUserEnroll: user,
        vehicelUserName: person(world, user).name,
      })),

  'POST /tms/FuelRequsition/CreateUpdateFuelRequsition': acting(({ world, me, body }) => {
    // The amount is not taken from the body: what requestRow shows as numReqQty comes from the
    // stored request.
    requestFuel(world, me, {
      id: body.int('fuelRequsitionId'),
      unit: body.int('businessUnitId'),
      day: body.day('requsitionDate') ?? '',
      fuel: body.int('fuelTypeId'),
      vehicle: body.int('vehicleId'),
    });
    return 'Saved successfully';
  }),

  'POST /tms/FuelRequsition/UploadFuelRequsitionAttatchment': acting(({ world, me, body }) => {
    const [id, document] = [body.int('fuelRequsitionId'), body.int('documentId')];
    proveFuel(world, me, id, document, spotIn(body, 'driver'));
    return 'The photo was saved';
  }),

  'GET /partner/PManagementCommonDDL/GetSupplierFuelStationDDL': ({ query }) =>
    FUEL_STATIONS.filter(({ partner }) => partner === query.int('PartnerId')).map(option),

  'POST /tms/FuelRequsition/UploadFuelRequsitionQRScan': acting(({ world, me, body }) => {
    // A rate or an amount of money sent along is not read, so the station cannot set the price
    // through this request.
    deliverFuel(world, me, body.int('fuelRequsitionId'), {
      station: body.int('fuelStationId'),
      fuel: body.int('fuelTypeId'),
      quantity: body.number('fuelQty'),
      place: spotIn(body, 'supplier'),
    });
    return 'Saved successfully';
  }),
};
