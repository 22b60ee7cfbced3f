/*
 * Declares the requests around a bid: sending one, reading a supplier's last one, and fetching the
 * options for shipment modes and loading ports. Functions beside the endpoints turn a call's
 * arguments into its body or query.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { LastBid } from './records';

export const createQuotationEntry = operation<[bid: object]>({
  post: apiEndpoints.CreateQuotationEntry,
  // Passed on unchanged, so the caller must hand over the finished body.
  body: (bid) => bid,
});

export const getSupplierLastBidDetails = operation<
  [requestForQuotationId: Id, partnerRFQId: Id],
  LastBid
>({
  get: apiEndpoints.GetSupplierLastBidDetails,
  query: (requestForQuotationId, partnerRFQId) => ({ requestForQuotationId, partnerRFQId }),
});

export const getModeOfShipmentDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetModeOfShipmentDDL,
});

export const getLoadingPortDDL = operation<[search: string], DropDownOption[]>({
  get: apiEndpoints.GetLoadingPortDDL,
  query: (search) => ({ search }),
});
