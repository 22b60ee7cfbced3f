/*
 * Declares the requests behind item setup: reading stored configurations, searching for items to
 * offer, and saving new configurations. The two reads pass their answers through `bareOrData`, so
 * callers get rows in one shape however the server wraps them. A record without `data` gives
 * undefined and not an empty array, which callers must allow for.
 */
import { erpUlvoURL } from '@/config';
import { isRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { UserInfo } from '@/store/models/user';
import type { SupplierItemConfig, SupplyItem } from './records';

/** Some lists come bare, and others as the `data` of a record. */
const bareOrData = <Row>(body: unknown) => (isRecord(body) ? body.data : body) as Row[] | undefined;

export const getSupplierConfigs = operation<[user: UserInfo, pageNo: number], SupplierItemConfig[]>(
  {
    get: apiEndpoints.GetSupplierConfigLandingforAutoPO,
    at: erpUlvoURL,
    // Unit and supplier are both taken from the one user passed in, so they cannot come from two
    // different sessions.
    query: ({ intBusinessUnitId, intErpUserId }, pageNo) => ({
      businessUnitId: intBusinessUnitId,
      supplierId: intErpUserId,
      pageNo,
      pageSize: PAGE_SIZE,
    }),
    take: bareOrData,
  },
);

/** The tenant, and not the ERP, knows what a supplier can offer. */
export const getSupplyItems = operation<[supplierId: Id, search: string], SupplyItem[]>({
  get: apiEndpoints.getSupplierConfigBySupplierId,
  // There is no `at` here, so this request is not directed to `erpUlvoURL` as the other two are.
  query: (supplierId, search) => ({ supplierId, search }),
  take: bareOrData,
});

export const saveSupplierConfigs = operation<[configs: object[]]>({
  post: apiEndpoints.SaveSupplierConfigforAutoPO,
  at: erpUlvoURL,
  // The array is itself the body, with no record around it: one config goes out as a list of one.
  body: (configs) => configs,
});
