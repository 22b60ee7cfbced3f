/*
 * Declares the server calls around purchase orders, from the lists and the closing to the choices
 * of the order form and the save. An `operation` names its path under `get` or `post`, turns typed
 * arguments into a query or a body, and may pick or reshape the answer with `take`. Those with an
 * `at` name their own base URL. The form's lists share `OrderScope` as input, but differ in
 * whether they send its names or its ids. The item lists are reached through one function, which
 * chooses the operation by order type.
 */
import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { Buyer } from '../common/buyer';
import type { PurchaseOrderDetails } from '../common/order';
import {
  ORDER_TYPE,
  type GeneralLedgerOption,
  type PurchaseOrderItemOption,
  type PurchaseOrderLandingRow,
  type PurchaseOrderReferenceOption,
  type RankedSupplier,
  type RfqItemForPurchaseOrder,
  type RfqReferenceOption,
} from './records';

// Orders, as buyers and suppliers read them.

export const getPurchaseOrderLandingData = operation<[Query], PurchaseOrderLandingRow[]>({
  get: apiEndpoints.GetPurchaseOrderLanding,
  query: (query) => query,
  take: 'data',
});

/** The supplier's own orders. */
export const getPurchaseOrderLandingBySupplier = operation<[Query], PurchaseOrderLandingRow[]>({
  get: apiEndpoints.GetPurchaseOrderLandingBySupplier,
  query: (query) => query,
  take: 'data',
});

/**
 * The check needs just these two fields, so a caller can pass a whole order or a row that has
 * both.
 */
type OrderName = Pick<PurchaseOrderDetails, 'purchaseOrderId' | 'purchaseOrderNo'>;

/** Answers `status` 1 where the code allows the change of an approved order, else 0 and why not. */
export const checkTwoFactorApproval = operation<
  [order: OrderName, buyer: Buyer, otp: string],
  { status?: number; message?: string }
>({
  get: apiEndpoints.CheckTwoFactorApproval,
  // `code` carries the order's number, while the one-time code itself goes as `otp`; the two are
  // easily mixed up.
  query: ({ purchaseOrderId, purchaseOrderNo }, { businessUnitId, erpUserId }, otp) => ({
    otpType: 2,
    businessUnitId,
    transactionType: 'PurchaseOrder',
    transactionId: purchaseOrderId,
    code: purchaseOrderNo,
    actionBy: erpUserId,
    otp,
    cancelType: 1,
  }),
});

/**
 * The id is all this takes, so whether an order may still be closed has to be settled by the
 * caller beforehand.
 */
export const closePurchaseOrder = operation<[purchaseOrderId: Id]>({
  post: apiEndpoints.UpdatePurchaseOrderStatus,
  body: (purchaseOrderId) => ({ purchaseOrderId, status: 'Close' }),
});

// The head of a new order.

export const GetPurchaseOrderTypeDDL = operation<[], DropDownOption[]>({
  get: '/EProcurement/GetPurchaseOrderTypeDDL',
});

export const GetPurchaseOrderReferenceTypeDDL = operation<[orderTypeId: Id], DropDownOption[]>({
  get: '/EProcurement/GetPurchaseOrderReferenceTypeDDL',
  query: (purchaseOrderTypeId) => ({ purchaseOrderTypeId }),
});

export const getGLTypeDDL = operation<[businessUnitId: Id], GeneralLedgerOption[]>({
  get: apiEndpoints.GetBusinessTransactionsAndLedger,
  query: (businessUnitId) => ({ businessUnitId }),
  // A ledger keeps its own fields and gains the two a dropdown needs: id 12 named "Cash" gets
  // `value` 12 and `label` "Cash". The spread comes first, so that these win over a `value` or
  // `label` the row may bring. A row without an id gets 0.
  take: (rows) =>
    asList<GeneralLedgerOption>(rows).map((row) => ({
      ...row,
      value: row.generalLedgerId ?? 0,
      label: row.generalLedgerName ?? '',
    })),
});

// Its lines.

/** What the form's head says about the lines that can be ordered. */
export type OrderScope = {
  /**
   * Spread as it is into the queries below, so these keys are also the names of the parameters
   * sent. Renaming one changes the requests.
   */
  site: Record<'businessUnitId' | 'purchaseOrganizationId' | 'plantId' | 'warehouseId', Id>;
  /**
   * Both halves of the option are used: the reference numbers are asked by `label`, the item lists
   * by `value`.
   */
  orderType: DropDownOption;
  referenceType: DropDownOption;
  /** 0 before one is chosen. */
  supplierId: Id;
};

/** By the names of order type and reference type, not by their ids. 0 stands for every item. */
export const getPurchaseOrderReferenceNoDDL = operation<
  [scope: OrderScope, search: string, itemTypeId?: Id, itemCategoryId?: Id],
  PurchaseOrderReferenceOption[]
>({
  get: '/EProcurement/GetPurchaseOrderReferenceNoDDL',
  // The labels are part of the request here, so rewording an option changes what is asked and not
  // just what the form shows. The two item filters become 0 when they are null or left out.
  query: (scope, search, itemTypeId, itemCategoryId) => ({
    ...scope.site,
    purchaseOrderType: scope.orderType.label,
    referenceType: scope.referenceType.label,
    supplierId: scope.supplierId,
    search,
    itemTypeId: itemTypeId ?? 0,
    itemCategoryId: itemCategoryId ?? 0,
  }),
});

export const getPurchaseOrderRFQReferenceDDL = operation<
  [scope: OrderScope, search?: string],
  RfqReferenceOption[]
>({
  get: '/PurchaseOrder/GetPurchaseOrderRFQReferenceDDL',
  // Without a search text this asks for "RFQ-". The default stands in for undefined alone, so a
  // cleared search field that passes an empty text is sent as such. The supplier goes under the
  // name `businessPartnerId`.
  query: ({ site: { businessUnitId, ...site }, supplierId }, search = 'RFQ-') => ({
    businessUnitId,
    businessPartnerId: supplierId,
    ...site,
    search,
  }),
});

export const getRFQItemlistForPO = operation<
  [requestForQuotationId: Id, businessPartnerId: Id],
  RfqItemForPurchaseOrder[]
>({
  get: '/PurchaseOrder/GetRFQItemlistForPO',
  query: (requestForQuotationId, businessPartnerId) => ({
    requestForQuotationId,
    businessPartnerId,
  }),
});

/**
 * The item lists differ in nothing but the last part of their path, so one builder serves them
 * all. A parameter added here reaches every order type.
 */
const itemList = (name: string) =>
  operation<[scope: OrderScope, referenceNoId: Id, search: string], PurchaseOrderItemOption[]>({
    get: `/PurchaseOrder/${name}`,
    // Types go by id here, and the supplier as `partnerId`, unlike in the calls for references
    // above.
    query: (scope, referenceNoId, search) => ({
      purchaseOrderTypeId: scope.orderType.value,
      ...scope.site,
      partnerId: scope.supplierId,
      referenceTypeId: scope.referenceType.value,
      referenceNoId,
      search,
    }),
  });

/**
 * Serves the order types that have no entry in `ITEM_LISTS`, so a new type gets this list until it
 * is given its own.
 */
const standardItems = itemList('StandardPurchaseOrderItemList');

const ITEM_LISTS = new Map([
  [ORDER_TYPE.contract, itemList('PurchaseContractItemList')],
  [ORDER_TYPE.service, itemList('ServicePurchaseOrderItemList')],
  [ORDER_TYPE.asset, itemList('AssetPurchaseOrderItemList')],
  [ORDER_TYPE.return, itemList('PurchaseReturnOrderItemList')],
]);

/** What can be ordered of a reference; without one (0), every item. */
export function getPurchaseOrderItemList(scope: OrderScope, referenceNoId: Id, search = '') {
  // A Map compares keys without converting them, so "5" would miss an entry under 5 and fall
  // through to the standard items. `Number` makes an id held as text find its list.
  const ask = ITEM_LISTS.get(Number(scope.orderType.value)) ?? standardItems;
  return ask(scope, referenceNoId, search);
}

export const getItemTypeDDL = operation<[], DropDownOption[]>({ get: apiEndpoints.GetItemTypeDDL });

export const getItemCategoryByTypeIdDDL = operation<
  [businessUnitId: Id, itemTypeId: Id],
  DropDownOption[]
>({
  get: apiEndpoints.GetItemCategoryByTypeIdDDL,
  // Ask only once an item type is chosen: `Number` turns null into 0 and undefined into NaN, and
  // either would be sent as if it were an id.
  query: (businessUnitId, itemTypeId) => ({ businessUnitId, itemTypeId: Number(itemTypeId) }),
});

export const getSupplierListWithRanks = operation<
  [businessUnitId: Id, itemId: Id],
  RankedSupplier[]
>({
  get: apiEndpoints.GetSupplierListWithRanks,
  at: erpQuillmoranURL,
  query: (businessUnitId, itemId) => ({ businessUnitId, itemId }),
});

/**
 * The calls for units and cost centres spell their parameters with capitals and call the business
 * unit `UnitId`. Keeping that in one place spares the callers, who just pass the buyer.
 */
const ofUnit = ({ accountId, businessUnitId }: Buyer) => ({
  AccountId: accountId,
  UnitId: businessUnitId,
});

export const getControllingUnit = operation<[Buyer], DropDownOption[]>({
  get: apiEndpoints.GetControllingUnit,
  at: erpUlvoURL,
  query: ofUnit,
});

export const getProfitCenter = operation<[Buyer], DropDownOption[]>({
  get: apiEndpoints.GetProfitCenter,
  at: erpUlvoURL,
  // Takes the whole buyer like its neighbours, but sends the unit without the account, which is
  // why `ofUnit` is not used.
  query: ({ businessUnitId }) => ({ UnitId: businessUnitId }),
  // Only the id and the name are kept, renamed for a dropdown. Other fields of a row are dropped
  // here, whereas the ledgers above keep theirs.
  take: (rows) =>
    asList<{ profitCenterId: number; profitCenterName: string }>(rows).map((row) => ({
      value: row.profitCenterId,
      label: row.profitCenterName,
    })),
});

export const getCostCenter = operation<[Buyer], DropDownOption[]>({
  get: apiEndpoints.GetCostCenter,
  at: erpUlvoURL,
  query: ofUnit,
});

export const getCostElement = operation<[Buyer, costCenterId: Id, text: string], DropDownOption[]>({
  get: apiEndpoints.GetCostElementByCostCenterProcurement,
  at: erpUlvoURL,
  // The arguments are capitalised because their names become the parameters' names through the
  // shorthand.
  query: (buyer, CostCenterId, Search) => ({ ...ofUnit(buyer), CostCenterId, Search }),
});

// The save.

/** Whether an order would need no approver: `isPossible` of the first answer counts for all. */
export const isPossiblePOAutoApproval = operation<[lines: object[]], { isPossible?: boolean }>({
  post: apiEndpoints.IsPossiblePOAutoApproval,
  at: erpQuillmoranURL,
  // The array is the body itself, without an object around it.
  body: (lines) => lines,
  take: 'first',
});

export const CreateStanderdAssetServicePurchaseOrder = operation<[order: object]>({
  post: '/PurchaseOrder/CreateStanderdAssetServicePurchaseOrder',
  // The order goes out as it is given. Its type is no more than `object`, so the compiler will not
  // notice a missing or misspelt field; whoever builds the order answers for its shape. The same
  // holds for the edit below.
  body: (order) => order,
});

export const EditStandardPurchaseOrder = operation<[order: object]>({
  post: '/PurchaseOrder/EditStandardPurchaseOrder',
  body: (order) => order,
});
