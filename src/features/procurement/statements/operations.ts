import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type {
  CostComponentTransaction,
  CSInfoDetails,
  CsLanding,
  CsStatus,
  ItemBid,
  ItemWiseCSRow,
  ItemWiseStatement,
  SupplierStatements,
  SupplierWiseCSEntry,
  SupplierWiseCSItem,
} from './records';

type OfRfq = [requestForQuotationId: Id];
const ofRfq = (requestForQuotationId: Id) => ({ requestForQuotationId });

/** 0 stands for every plant, warehouse or partner, and "All" for every status. */
export const getCSLandingData = operation<
  [businessUnitId: Id, plantId: Id, warehouseId: Id, partnerId: Id, status?: CsStatus],
  CsLanding[]
>({
  get: apiEndpoints.GetComparativeStatementLanding,
  query: (businessUnitId, plantId, warehouseId, partnerId, status = '') => ({
    businessUnitId,
    plantId,
    warehouseId,
    partnerId,
    status,
  }),
  failed: 'nothing',
});

export const getSupplierStatementLandingData = operation<OfRfq, SupplierStatements>({
  get: '/ComparativeStatement/GetSupplierStatementForCS',
  query: ofRfq,
  failed: 'nothing',
});

export const getItemWiseStatementForCS = operation<OfRfq, ItemWiseStatement[]>({
  get: '/ComparativeStatement/GetItemWiseStatementForCS',
  query: ofRfq,
  failed: 'nothing',
});

/** The same call, as the screens that make a statement name it. */
export const getItemWiseStatementForCSLanding = getItemWiseStatementForCS;

/** The bids for one line. What the server calls `itemId` here is the line's `rowId`. */
export const getItemWiseStatementDetailsForCS = operation<[...OfRfq, rowId: Id], ItemBid[]>({
  get: '/ComparativeStatement/GetItemWiseStatementDetails',
  query: (requestForQuotationId, itemId) => ({ requestForQuotationId, itemId }),
  failed: 'nothing',
});

/** The RFQ's items with the bids of the chosen places. A place that is not chosen goes as 0. */
export const getSupplierWiseCSItemAndPlaceInfo = operation<
  [...OfRfq, firstPlacePartnerRfqId: Id, secondPlacePartnerRfqId: Id],
  SupplierWiseCSItem[]
>({
  get: '/ComparativeStatement/GetSupplierWiseCS',
  query: (requestForQuotationId, first, second) => ({
    requestForQuotationId,
    firstPlacePartnerRfqId: first ?? 0,
    secondPlacePartnerRfqId: second ?? 0,
  }),
  failed: 'nothing',
});

/** The RFQ's made statement. */
export const getCSSeparateLandingData = operation<OfRfq, CSInfoDetails>({
  get: '/ComparativeStatement/GetCSInfoDetails',
  query: ofRfq,
  failed: 'nothing',
});

export const createItemWisecCS = operation<[rows: ItemWiseCSRow[]]>({
  post: '/ComparativeStatement/CreateAndUpdateItemWiseCS',
  body: (rows) => rows,
});

export const createSupplierWisecCS = operation<[entries: SupplierWiseCSEntry[]]>({
  post: '/ComparativeStatement/CreateAndUpdateSupplierWiseCS',
  body: (entries) => entries,
});

/** Deletes the statement, in spite of its name. The RFQ stays. */
export const rfqDeleteAPI = operation<OfRfq>({
  post: apiEndpoints.DeleteComparativeStatement,
  query: ofRfq,
});

/** The cost entries of an RFQ, or of one of its suppliers. */
export const getByCostComponentPartner = operation<
  [...OfRfq, partnerRfqId?: Id],
  CostComponentTransaction[]
>({
  get: apiEndpoints.GetByCostComponentPartner,
  query: (RequestForQuotationId, PartnerRfqid) => ({
    RequestForQuotationId,
    ...(PartnerRfqid !== undefined && { PartnerRfqid }),
  }),
});

/** The heads under which a unit enters the costs of a foreign purchase. */
export const getByCostComponentByUnit = operation<
  [businessUnitId: Id],
  Pick<CostComponentTransaction, 'intCostComponentId' | 'strCostComponentName'>[]
>({
  get: apiEndpoints.GetByCostComponentByUnit,
  query: (BusinessUnitId) => ({ BusinessUnitId }),
});

export const costHeadCreate = operation<[costs: CostComponentTransaction[]]>({
  post: apiEndpoints.CreateOrUpdateCostComponentTransaction,
  body: (costs) => costs,
});
