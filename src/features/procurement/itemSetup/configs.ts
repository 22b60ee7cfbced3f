/*
 * Joins the lines placed on the form with the figures typed for them and the signed-in user's ids,
 * giving the rows in the shape that the save request carries.
 */
import type { UserInfo } from '@/store/models/user';
import { _todayDateTime } from '@/ui/format/dates';
import { amountOf } from '@/ui/format/fallbacks';
import type { SupplyItem } from './records';

/**
 * Both figures stay text while they are typed. `amountOf` turns them into numbers when the records
 * are built, so a typed "105.5" is stored as 105.5 in `numRate`.
 */
export type TypedOffer = { rate: string; quantity: string };

/** The records to store, each in its supplier's own name. */
export function supplierConfigs(
  placed: readonly { line: SupplyItem; typed: TypedOffer }[],
  { intErpUserId, strDisplayName, intAccountId, intBusinessUnitId }: UserInfo,
) {
  // Read once before the loop, so that all rows of one save carry the same time in both of their
  // date fields.
  const now = _todayDateTime();
  return placed.map(({ line, typed }) => ({
    intSupplierConfigId: 0,
    intSupplierId: intErpUserId,
    strSupplerName: strDisplayName,
    intAccountId,
    intBusinessUnitId,
    intLeadTime: 0,
    intItemId: line.itemId,
    strItemName: line.itemName,
    intUom: line.uomId,
    strUomName: line.uomName,
    numDelieveryCapacity: amountOf(typed.quantity),
    numRate: amountOf(typed.rate),
    poacknowlageDays: 0,
    paymentLeadtime: 0,
    isActive: true,
    dteServerDateTime: now,
    intActionBy: intErpUserId,
    dteLastActionDateTime: now,
    intUpdateBy: intErpUserId,
  }));
}
