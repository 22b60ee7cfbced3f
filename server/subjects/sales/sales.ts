/*
 * Gathers the sales subjects under the servers that answer them; the six for `erp` are joined into
 * one table, while `tenant` and `crm` have one each.
 */
import { join } from '../../core/operations';
import { admission, waitingBuilders } from './builders';
import { customerComplaints } from './complaints';
import { customerReports } from './customers';
import { crmLeads } from './leads';
import { salesLookUps } from './lookUps';
import { marketShare } from './marketShare';
import { programmeBills } from './programmes';

export const sales = {
  tenant: waitingBuilders,
  erp: join(
    salesLookUps,
    customerComplaints,
    marketShare,
    programmeBills,
    customerReports,
    admission,
  ),
  crm: crmLeads,
};
