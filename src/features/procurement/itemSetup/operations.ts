import { erpUlvoURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { UserInfo } from '@/store/models/user';
import type { SupplierItemConfig, SupplyItem } from './records';

export const getSupplierConfigs = operation<[user: UserInfo, pageNo: number], SupplierItemConfig[]>(
  {
    get: apiEndpoints.GetSupplierConfigLandingforAutoPO,
    at: erpUlvoURL,
    query: ({ intBusinessUnitId, intErpUserId }, pageNo) => ({
      businessUnitId: intBusinessUnitId,
      supplierId: intErpUserId,
      pageNo,
      pageSize: PAGE_SIZE,
    }),
  },
);

/** The tenant, and not the ERP, knows what a supplier can offer. */
export const getSupplyItems = operation<[supplierId: Id, search: string], SupplyItem[]>({
  get: apiEndpoints.getSupplierConfigBySupplierId,
  query: (supplierId, search) => ({ supplierId, search }),
});

export const saveSupplierConfigs = operation<[configs: object[]]>({
  post: apiEndpoints.SaveSupplierConfigforAutoPO,
  at: erpUlvoURL,
  body: (configs) => configs,
});
