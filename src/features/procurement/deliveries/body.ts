import type { Id } from '@/network/answers';
import { _todayDate } from '@/ui/format/dates';
import { isFigure } from '@/ui/fields/figures';
import { amountOf, orText, sumOf } from '@/ui/format/fallbacks';
import type { DeliverableOrder, OpenLine } from './records';

export const TOO_MUCH = 'Delivery Qty can not be greater than Rest Qty';

const isTooMuch = (text: string, { restQuantity }: OpenLine) => Number(text) > Number(restQuantity);

/** Why these quantities, one for each line, must not be sent. Empty ones are the form's to mark. */
export function refusalOf(lines: readonly OpenLine[], typed: readonly string[]) {
  if (lines.length === 0) return 'The items have not been loaded.';
  const wrong = typed.find((text) => !isFigure(text));
  if (wrong !== undefined) return `"${wrong}" is not a number`;
  // The rest may have shrunk since it was typed.
  return lines.some((line, at) => isTooMuch(typed[at]!, line)) ? TOO_MUCH : undefined;
}

/** Every line goes out, also one of which nothing is delivered. */
export function supplierDelivery(
  order: DeliverableOrder,
  lines: readonly OpenLine[],
  typed: readonly string[],
  erpUserId: Id,
) {
  const today = _todayDate();
  const rowList = lines.map((line, at) => ({
    ...line,
    deliveryQuantity: amountOf(typed[at]),
    rowId: 0,
    supplierDeliveryId: 0,
    referenceQuantity: line.orderQuantity,
    totalDeliveredQuantity: line.deliveredQuantity,
    isActive: true,
    createdBy: erpUserId,
    createdDateTime: today,
    updatedBy: erpUserId,
    updatedDateTime: today,
  }));
  return {
    supplierDeliveryId: 0,
    supplierDeliveryDate: today,
    supplierId: order.businessPartnerId,
    supplierName: orText(order.businessPartnerName),
    referenceId: order.purchaseOrderId,
    referenceCode: order.purchaseOrderCode,
    totalDeliveryQuantity: sumOf(rowList.map(({ deliveryQuantity }) => deliveryQuantity)),
    createdBy: erpUserId,
    createdAt: today,
    updatedBy: erpUserId,
    updatedAt: today,
    rowList,
  };
}
