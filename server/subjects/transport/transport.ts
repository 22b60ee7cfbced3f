import { transportRole } from '../../world/transport/vehicles';
import type { Subject } from '../subject';

const menu: Subject = {
  'GET /tms/FuelRequsition/VehicleAssignAsDriver': ({ world, query }) =>
    transportRole(world, query.int('EmployeeId')),
};

export const transport = { erp: menu };
