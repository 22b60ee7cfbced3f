/*
 * Declares the calls that list, create, edit and delete purchase requests. Apart from the delete,
 * they hand on the query or body as the caller built it, so its field names and completeness are
 * settled before the call.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { PurchaseRequest } from '../common/purchaseRequest';

export type PrLanding = Pick<
  PurchaseRequest,
  | 'purchaseRequestId'
  | 'purchaseRequestCode'
  | 'requestDate'
  | 'isApproved'
  | 'isClosed'
  | 'plantName'
  | 'warehouseName'
  | 'purchaseOrganizationId'
  | 'purchaseOrganizationName'
  | 'purchaseRequestTypeName'
> & { totalItems?: number };

export const getPurchaseRequestLanding = operation<[Query], PrLanding[]>({
  get: apiEndpoints.GetPurchaseRequestLanding,
  // Filter, paging and search text all come from the caller; nothing is added or renamed here.
  query: (query) => query,
  take: 'data',
});

export const createPurchaseRequest = operation<[body: object]>({
  post: '/PurchaseRequest/CreatePurchaseRequest',
  body: (body) => body,
});

export const editPurchaseRequest = operation<[body: object]>({
  post: '/PurchaseRequest/EditPurchaseRequest',
  // Same shape as a create: which request is meant has to stand in the body itself.
  body: (body) => body,
});

export const updatePurchaseRequestStatus = operation<[id: Id, type: 'Delete', erpUserId: Id]>({
  post: apiEndpoints.UpdatePurchaseRequestStatus,
  // The keys are taken from the parameter names, so the user's id, third in order, is sent as
  // actionBy.
  query: (purchaseRequestId, type, actionBy) => ({ purchaseRequestId, type, actionBy }),
});
