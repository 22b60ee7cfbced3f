import { done, option, paged } from '../../core/answers';
import { findPerson } from '../../world/people';
import { newestFirst } from '../../world/time';
import { billsOf } from '../../world/transport/bills';
import { checkIn, checkpointsOf, driveTrip, mileageOf, trips } from '../../world/transport/trips';
import { transportRole, VEHICLES, vehiclesDrivenBy } from '../../world/transport/vehicles';
import { acting, unlessRefused, type Subject } from '../subject';
import { billRecord, tripIn, tripRecord } from './wire';

export const tripLog: Subject = {
  'GET /tms/FuelRequsition/VehicleAssignAsDriver': ({ query }) =>
    transportRole(query.int('EmployeeId')),

  'GET /mes/VehicleLog/GetVehicleList': ({ world }) =>
    VEHICLES.map(({ id, number, driver }) => ({
      intVehicleId: id,
      strVehicleNo: number,
      intDriverId: driver,
      strDriverName: findPerson(world, driver)?.name,
      strDriverContact: findPerson(world, driver)?.phone,
    })),

  'GET /mes/VehicleLog/GetVehicleListByDriverId': ({ query }) =>
    vehiclesDrivenBy(query.int('driverId')).map(({ id, number }) => ({
      ...option({ id, name: number }),
      intVehicleId: id,
    })),

  'GET /mes/VehicleLog/GetLastVehicleMileageId': ({ world, query }) =>
    mileageOf(world, query.int('vehicleId')),

  'GET /mes/VehicleLog/GetVehicleLogLanding': ({ world, me, query }) => {
    const isOwn = query.int('intDriverEnroll') === me.id;
    const own = trips(world).filter(({ driver }) => isOwn && driver === me.id);
    return paged(newestFirst(own, 'created'), query, (trip) => tripRecord(world, trip));
  },

  'POST /mes/VehicleLog/CreateVehicleLog': ({ world, me, body }) =>
    unlessRefused(() => done('Saved successfully', { key: driveTrip(world, me, tripIn(body)).id })),

  'GET /mes/VehicleLog/GetVehicleLogById': ({ world, query }) => {
    const trip = query.int('intTripId');
    return {
      checkpoint: checkpointsOf(world, trip).map(({ id, latitude, longitude, address, at }) => ({
        intTripCeckpointId: id,
        intTripId: trip,
        strAddress: address,
        strLat: latitude,
        strLong: longitude,
        dteServerDateTime: at,
      })),
      expanse: billsOf(world, trip).map(billRecord),
    };
  },

  'POST /mes/VehicleLog/CreateVehicleCheckPointLog': acting(({ world, me, body }) => {
    checkIn(world, me, body.int('intTripId'), {
      latitude: body.text('strLat'),
      longitude: body.text('strLong'),
      address: body.text('strAddress'),
    });
    return 'Saved successfully';
  }),
};
