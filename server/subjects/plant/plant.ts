/*
 * Sorts the plant subjects by root: the employee list for the tenant, the rest joined for the ERP.
 */
import { join } from '../../core/operations';
import { healthChecks } from './checks';
import { erpLookUps, tenantLookUps } from './lookUps';
import { lostTime } from './lostTime';
import { production } from './production';

export const plant = {
  tenant: tenantLookUps,
  erp: join(erpLookUps, healthChecks, lostTime, production),
};
