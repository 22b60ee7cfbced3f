/*
 * Describes the requests behind the RFQ form: three look-ups for purchase requests and items, and
 * two posts that save. Each operation pairs an endpoint with a function that turns the call's
 * arguments into a query or a body.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { ItemClass } from '../common/ItemFacts';

export type RfqItemOption = DropDownOption<
  ItemClass & { itemCode?: string; baseUomId?: number; baseUomName?: string }
>;

/** An open line of a purchase request. */
export type PrReferenceLine = RfqItemOption & {
  /**
   * Optional, so `rowOf` in the body falls back to 0 for a missing row id or reference quantity.
   */
  rowId?: number;
  purchaseRequestCode?: string;
  referenceQuantity?: number;
  itemPurpose?: string;
};

/** Whose purchase requests an RFQ may refer to. */
export type Scope = {
  businessUnitId: Id;
  purchaseOrganizationId: Id;
  plantId: Id;
  warehouseId: Id;
};

export const getPRReferenceDDL = operation<
  [scope: Scope, rfqType: string, search: string],
  DropDownOption[]
>({
  get: apiEndpoints.GetPRReferrenceDDL,
  // The parameter's name is also the key that is sent, so renaming it changes the request.
  query: (scope, transactiontType, search) => ({ ...scope, transactiontType, search }),
});

export const getItemsForPRReference = operation<
  [scope: Scope, rfqType: string, requestId: Id],
  PrReferenceLine[]
>({
  get: apiEndpoints.GetItemsForPRReference,
  // Same scope and type as the search above, narrowed to one purchase request.
  query: (scope, transactiontType, purchaseRequestId) => ({
    ...scope,
    purchaseRequestId,
    transactiontType,
  }),
});

/**
 * Takes no purchase organisation and no RFQ type, unlike the look-ups with reference.
 */
export const getItemsForRFQWithoutRef = operation<
  [businessUnitId: Id, plantId: Id, warehouseId: Id, search: string],
  RfqItemOption[]
>({
  get: '/RequestForQuotation/GetRFQItemWithoutReference',
  query: (businessUnitId, plantId, warehouseId, search) => ({
    businessUnitId,
    plantId,
    warehouseId,
    search,
  }),
});

export const createRequestForQuotation = operation<[body: object]>({
  post: '/RequestForQuotation/CreateRequestForQuotation',
  // Passed on unchanged; `rfqBody` has already shaped it.
  body: (body) => body,
});

export const editRequestForQuotation = operation<[body: object]>({
  post: '/RequestForQuotation/EditRequestForQuotation',
  body: (body) => body,
});
