import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type {
  CSApprovalLanding,
  EditComparativeStatementRequest,
  ItemWiseCSApprovalDetails,
} from './records';

/** Warehouse 0 stands for all. The answer may hold the statements of other RFQs, too. */
export const getCSApprovalLanding = operation<
  [businessUnitId: Id, plantId: Id, warehouseId: Id, requestForQuotationId: Id],
  CSApprovalLanding[]
>({
  get: '/Approval/GetCSApprovalLanding',
  query: (businessUnitId, plantId, warehouseId, requestForQuotationId) => ({
    businessUnitId,
    plantId,
    warehouseId,
    requestForQuotationId,
  }),
  failed: 'nothing',
});

export const getItemWiseCSDetails = operation<
  [requestForQuotationId: Id, itemId: Id],
  ItemWiseCSApprovalDetails
>({
  get: '/Approval/GetItemWiseCSApprovalDetails',
  query: (requestForQuotationId, itemId) => ({ requestForQuotationId, itemId }),
  failed: 'nothing',
});

/** Saves the approved values of one item. It approves nothing yet. */
export const editComparativeStatement = operation<[EditComparativeStatementRequest]>({
  post: apiEndpoints.EditComparativeStatement,
  body: (request) => request,
});

/** No screen calls it: a statement is approved by `CommonApproved`, like any other document. */
export const CSCommonApproved = operation<[body: object]>({
  post: '/Approval/ComparativeStatementApproved',
  body: (body) => body,
  failed: 'empty list',
});
