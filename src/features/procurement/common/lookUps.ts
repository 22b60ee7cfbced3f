/*
 * Describes the requests that fill the procurement pick lists, with the option types they answer.
 * Each operation turns its positional arguments into named query parameters, so callers must keep
 * the order of the tuple. Plants and warehouses are told apart by the `UNIT_TYPE` sent along.
 */
import type { Id } from '@/network/answers';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';

export type WarehouseOption = DropDownOption<{ address?: string }>;

export type CurrencyOption = DropDownOption<{ code?: string }>;

export type SupplierOption = DropDownOption<{
  code?: string;
  supplierAddress?: string;
  supplierContact?: string;
  supplierEmail?: string;
}>;

/**
 * Preset for organisation 11 in `presetCurrency`, and the last resort of `chosenCurrency`.
 */
export const TAKA = { value: 141, label: 'Taka', code: 'BDT' };
export const DOLLAR = { value: 155, label: 'US Dollar', code: 'USD' };

/** The servers' kinds of organisational unit. */
export const UNIT_TYPE = { plant: 7, warehouse: 8 };

// A failed look-up is no list, so its pick list is empty, and is asked again when the line returns.

export const getPurchaseRequestTypeDDL = operation<[], DropDownOption[]>({
  get: '/EProcurement/GetPurchaseRequestTypeListDDL',
});

export const getPurchaseOrganizationDDL = operation<[businessUnitId: Id], DropDownOption[]>({
  get: '/EProcurement/GetPurchaseOrganizationDDL',
  query: (businessUnitId) => ({ businessUnitId }),
});

export const getPlantDDL = operation<[erpUserId: Id, businessUnitId: Id], DropDownOption[]>({
  get: '/EProcurement/GetPermissionWisePlantDDL',
  // The ERP user's id goes out under the name `userId`.
  query: (userId, businessUnitId) => ({ userId, businessUnitId, orgUnitTypeId: UNIT_TYPE.plant }),
});

export const getWarehouseDDL = operation<
  [erpUserId: Id, businessUnitId: Id, plantId: Id, search?: string],
  WarehouseOption[]
>({
  get: '/EProcurement/GetPermissionWiseWarehouseDDL',
  // An empty search is left out of the query: "" and undefined ask the same, while "ab" adds
  // `search: 'ab'`.
  query: (userId, businessUnitId, plantId, search) => ({
    userId,
    businessUnitId,
    plantId,
    orgUnitTypeId: UNIT_TYPE.warehouse,
    ...(search ? { search } : {}),
  }),
});

export const getRfqCurrencyDDL = operation<[], CurrencyOption[]>({
  get: '/EProcurement/GetBaseCurrencyListDDL',
});

export const getPaymentTermsDDL = operation<[], DropDownOption[]>({
  get: '/EProcurement/GetPaymentTermsListDDL',
});

export const getSupplierListDDL = operation<[businessUnitId: Id, search: string], SupplierOption[]>(
  {
    get: '/EProcurement/GetSupplierListDDL',
    // Unlike for warehouses, the search is sent even when it is empty.
    query: (businessUnitId, search) => ({ businessUnitId, search }),
  },
);
