import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';

export const createQuotationEntry = operation<[bid: object]>({
  post: apiEndpoints.CreateQuotationEntry,
  body: (bid) => bid,
});

/** The bid may have arrived all the same: only its answer may be lost. */
export const NO_ANSWER = 'No answer from the server. Please check whether the bid has arrived.';

export const getModeOfShipmentDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetModeOfShipmentDDL,
});

export const getLoadingPortDDL = operation<[search: string], DropDownOption[]>({
  get: apiEndpoints.GetLoadingPortDDL,
  query: (search) => ({ search }),
});
