import type { Id } from '@/network/answers';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { getPurchaseOrderDetailsData } from '../operations';

/** An order as it is stored now. A refusal comes as a record too, and is no order. */
export function useOrder(id: Id) {
  const { record } = useRecord(() => getPurchaseOrderDetailsData(id), about(id));
  const isFound = Boolean(record?.purchaseOrderId);
  return isFound ? record : undefined;
}
