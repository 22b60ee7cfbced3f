import { join } from '../../core/operations';
import { tripBills } from './bills';
import { hauling } from './hauling';
import { tripLog } from './trips';

export const transport = { erp: join(tripLog, tripBills, hauling) };
