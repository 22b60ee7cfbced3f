import { join } from '../../core/operations';
import { healthChecks } from './checks';
import { erpLookUps, tenantLookUps } from './lookUps';
import { shift } from './shift';

export const plant = { tenant: tenantLookUps, erp: join(erpLookUps, healthChecks, shift) };
