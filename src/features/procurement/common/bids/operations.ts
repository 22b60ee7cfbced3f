import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';

export const createQuotationEntry = operation<[bid: object]>({
  post: apiEndpoints.CreateQuotationEntry,
  body: (bid) => bid,
});

export const getModeOfShipmentDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetModeOfShipmentDDL,
});

export const getLoadingPortDDL = operation<[search: string], DropDownOption[]>({
  get: apiEndpoints.GetLoadingPortDDL,
  query: (search) => ({ search }),
});
