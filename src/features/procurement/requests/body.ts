/*
 * Translates between a stored purchase request, the values of the form, and the body that the
 * server is sent. `valuesOf` fills the form from a stored request; `requestBody` goes the other
 * way and joins the form's head with the cart's entries. The same body serves to create and to
 * change, told apart by the ids in it.
 */
import type { Restored } from '@/patterns/forms/restored';
import { chosen, type DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import type { Buyer } from '../common/buyer';
import { requiredDateOf, type PurchaseRequest } from '../common/purchaseRequest';
import { siteBodyOf, siteValuesOf, type SiteValues } from '../common/siteFields';
import { itemIdOf, type CartEntry } from './cart';

export type RequestValues = SiteValues & {
  /** The day on which the items are required, in spite of its name. */
  requestDate?: Date | string;
  /**
   * Both the value and the label are sent, so a type that is not chosen leaves two keys of the
   * body undefined.
   */
  requestType?: DropDownOption | null;
  requestPurpose?: string;
};

/**
 * The inverse of the head in `requestBody`: the required date goes into `requestDate` here and
 * comes out again as `requiredDate` there. A field added to one side needs its partner on the
 * other.
 */
export const valuesOf = (stored: PurchaseRequest): Restored<RequestValues> => ({
  requestDate: requiredDateOf(stored),
  ...siteValuesOf(stored),
  requestType: chosen(stored.purchaseRequestTypeId, stored.purchaseRequestTypeName),
  requestPurpose: stored.purpose,
});

/** What creates a request, or changes the `stored` one. */
export function requestBody(
  values: RequestValues,
  entries: readonly CartEntry[],
  buyer: Buyer,
  stored?: PurchaseRequest,
) {
  // Spread into the head and into each line, so the two cannot name different requests. For a new
  // request the id is 0.
  const named = {
    purchaseRequestId: stored?.purchaseRequestId ?? 0,
    purchaseRequestCode: stored?.purchaseRequestCode ?? '',
  };
  // Two dates are easily swapped here: the body's `requestDate` is the day of sending, and the
  // form's `requestDate` goes out as `requiredDate`. In the lines, `rowId` is 0 for a newly picked
  // item and the stored number otherwise. The item's id comes from `itemIdOf`, not from the cart's
  // key: a second line of item 7 may have the key "7 42", yet it is sent as item "7" with row 42.
  return {
    ...named,
    reffNo: '',
    purchaseRequestTypeId: values.requestType?.value,
    purchaseRequestTypeName: values.requestType?.label,
    accountId: buyer.accountId,
    accountName: '',
    businessUnitId: buyer.businessUnitId,
    businessUnitName: buyer.businessUnitName,
    sbuid: buyer.sbuId,
    sbuname: '',
    ...siteBodyOf(values),
    deliveryAddress: '',
    supplyingWarehouseId: 0,
    supplyingWarehouseName: '',
    requestDate: _todayDate(),
    isApproved: false,
    approvedById: 0,
    approvedByName: '',
    isComplete: false,
    isClosed: false,
    closedById: 0,
    closedByName: '',
    actionBy: buyer.erpUserId,
    isActive: true,
    costControlingUnitId: 0,
    costControlingUnityName: '',
    costCenterName: '',
    costCenterId: 0,
    costElementId: 0,
    costElementName: '',
    requiredDate: values.requestDate,
    purpose: values.requestPurpose,
    itemCategoryId: 0,
    rowList: entries.map((entry) => ({
      rowId: entry.rowId ?? 0,
      ...named,
      itemId: itemIdOf(entry),
      itemName: entry.itemName,
      itemCode: entry.itemCode,
      uoMid: entry.baseUomId,
      uoMname: entry.baseUomName,
      requestQuantity: entry.rqstQuantity,
      approvedQuantity: entry.approvedQuantity ?? 0,
      rfqquantity: entry.rfqquantity ?? 0,
      purchaseOrderQuantity: entry.purchaseOrderQty ?? 0,
      billOfMaterialId: 0,
      remarks: entry.itemPurpose,
      isActive: true,
      restQuantity: entry.restQuantity ?? 0,
      purchaseOrderId: entry.purchaseOrderId ?? 0,
    })),
  };
}
