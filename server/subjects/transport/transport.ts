import { join } from '../../core/operations';
import { tripBills } from './bills';
import { carBookings } from './bookings';
import { fuel } from './fuel';
import { hauling } from './hauling';
import { tripLog } from './trips';

export const transport = { erp: join(tripLog, tripBills, carBookings, fuel, hauling) };
