import type { Id } from '@/network/answers';
import { useBuyer } from '../../common/buyer';

/** Whose goods are billed: a supplier bills its own, and a buyer those of the supplier with this id. */
export function useBiller(supplierId: Id) {
  const { erpUserId, businessUnitId } = useBuyer();
  return Number(supplierId ?? 0) === 0
    ? {
        query: { supplierUserId: erpUserId, businessUnitId: 0, supplierId: 0 },
        userId: erpUserId,
      }
    : { query: { supplierUserId: 0, businessUnitId, supplierId }, userId: supplierId };
}

export type Biller = ReturnType<typeof useBiller>;
