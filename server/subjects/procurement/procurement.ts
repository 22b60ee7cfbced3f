import { join } from '../../core/operations';
import { documentApprovals } from './approvals';
import { erpItemSearch, itemSearch } from './items';
import { erpLookUps, lookUps } from './lookUps';
import { indentStatement } from './report';
import { purchaseRequests } from './requests';

/** What all links share, and the first of them. */
export const procurement = {
  tenant: join(lookUps, documentApprovals, itemSearch, purchaseRequests),
  erp: join(erpLookUps, erpItemSearch, indentStatement),
};
