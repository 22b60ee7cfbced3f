import { join } from '../../core/operations';
import { transportRole } from '../../world/transport/vehicles';
import type { Subject } from '../subject';
import { carBookings } from './bookings';
import { fuel } from './fuel';

const menu: Subject = {
  'GET /tms/FuelRequsition/VehicleAssignAsDriver': ({ world, query }) =>
    transportRole(world, query.int('EmployeeId')),
};

export const transport = { erp: join(menu, carBookings, fuel) };
