/*
 * Holds the shapes of a request for quotation and the operations that read it. The landing
 * operation answers a list of short records; the details operation takes one id and answers the
 * fuller record, which adds lines, partners and attachments to the same base fields.
 * `hasReferences` then tells from those lines whether the document was drawn from purchase
 * requests.
 */
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { StoredFile } from './files/storedFile';
import type { ItemRow } from './ItemFacts';

/** "Upcoming", "Prepared", "Live", "Closed" or "Approved". The server sets it, the app never does. */
type RfqStatus = string;

/**
 * The fields are optional, so a reader must cope with any of them being absent.
 */
export type RfqLanding = {
  requestForQuotationId?: number;
  requestForQuotationCode?: string;
  rfqTitle?: string;
  rfqDate?: string;
  status?: RfqStatus;
  /** When bidding starts and ends: "2026-03-05T15:05:00". */
  quotationEntryStart?: string;
  validTillDate?: string;
  deliveryDate?: string;
  plantName?: string;
  warehouseName?: string;
  purchaseOrganizationId?: number;
  purchaseOrganizationName?: string;
  requestTypeName?: string;
  totalItems?: number;
  currencyCode?: string;
};

export type RfqRow = ItemRow & {
  partnerRfqid?: number;
  requestForQuotationId?: number;
  requestForQuotationCode?: string;
  /** The purchase request's id; 0 in a line without reference. */
  referenceId?: number;
  prreferenceCode?: string;
  purchaseRequestCode?: string;
  referenceQuantity?: number;
  rfqquantity?: number;
  description?: string;
  totalBidder?: number;
};

export type RfqPartner = {
  partnerRfqid?: number;
  requestForQuotationId?: number;
  requestForQuotationCode?: string;
  businessPartnerId?: number;
  businessPartnerName?: string;
  businessPartnerCode?: string;
  businessPartnerAddress?: string;
  supplierRefNo?: string;
  email?: string;
  contactNumber?: string;
};

/** `id` is the row's. */
export type RfqAttachment = StoredFile & { id?: number };

/**
 * Extends the landing record, so code written for a list row also accepts the full document.
 */
export type RequestForQuotation = RfqLanding & {
  businessUnitName?: string;
  requestPurpose?: string;
  requestTypeId?: number;
  plantId?: number;
  warehouseId?: number;
  isRankVisible?: boolean;
  incotermsId?: number;
  incotermsName?: string;
  currencyId?: number;
  /**
   * Text here, whereas `paymentTerms` of a purchase order is a numeric id.
   */
  paymentTerms?: string;
  deliveryAddress?: string;
  isTransportCostInclude?: boolean;
  transportCostProvider?: string;
  transportCost?: number;
  isVatAitInclude?: boolean;
  isTdsInclude?: boolean;
  isVdsInclude?: boolean;
  termsAndConditions?: string;
  rowList?: RfqRow[];
  partnerList?: RfqPartner[];
  attachmentList?: RfqAttachment[];
};

/**
 * One referenced line is enough: ids 0 and 57 give true, 0 and 0 give false. A line without the
 * field counts as unreferenced, since `Number(undefined)` is NaN and NaN > 0 is false.
 */
export const hasReferences = (rfq: RequestForQuotation | undefined) =>
  asList<RfqRow>(rfq?.rowList).some(({ referenceId }) => Number(referenceId) > 0);

export const getRequestForQuotationLanding = operation<[Query], RfqLanding[]>({
  get: apiEndpoints.GetRequestForQuotationLanding,
  // Passed through unchanged, so the caller builds the whole query, paging included, as
  // `landingQuery` does.
  query: (query) => query,
  take: 'data',
});

export const getRequestForQuotationDetails = operation<[id: Id], RequestForQuotation>({
  get: apiEndpoints.GetRequestForQuotationDetail,
  // The parameter's name becomes the query key, so renaming it changes the request.
  query: (requestForQuotationId) => ({ requestForQuotationId }),
  failed: 'nothing',
});

export const getIncotermListDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetIncotermListDDL,
});
