import type { ItemClass } from '../ItemFacts';
import type { StoredFile } from '../files/storedFile';

/** An item's price through one loading port, in the bid's currency. */
export type PortRate = {
  id?: number;
  portId?: number;
  portName?: string;
  rate?: number | null;
  portRemarks?: string;
  // Only the statements' answers have these.
  convertedAmount?: number;
  conversionRate?: number;
  freightCharge?: number;
};

/** What a bid is made for: one line of an RFQ, as it was put to one supplier. */
export type AskedLine = {
  /** Differs from supplier to supplier: by it the server knows whose rate it is given. */
  rowId?: number;
  partnerRfqid?: number;
  prreferenceCode?: string;
  itemId?: number;
  itemCode?: string;
  itemName?: string;
  description?: string;
  uoMid?: number;
  uoMname?: string;
  /** Some answers spell the unit so. */
  uomName?: string;
  rfqquantity?: number;
  rank?: number;
};

/** A line of a bid as it is read. The last bid has its lines before the supplier has bid, too. */
export type QuotationLine = AskedLine &
  ItemClass & {
    requestQuantity?: number;
    rate?: number | null;
    supplierRate?: number | null;
    negotiationRate?: number | null;
    value?: number | null;
    /** Without VAT; only in a last bid. */
    totalAmount?: number | null;
    vatPercentage?: number | null;
    totalVatAmount?: number | null;
    currencyCode?: string;
    portList?: PortRate[];
  };

/** A bid as it is read back. What is sent is the work of `localBid` and `foreignBid`. */
export type QuotationEntry = {
  termsAndConditions?: string;
  modeOfShipment?: string;
  incotermsName?: string;
  edtDate?: string;
  laycanOrEtaDate?: string;
  /** These two are only in a local bid. */
  transportCost?: number;
  grossDiscount?: number;
  attachmentList?: StoredFile[];
  quotationList?: QuotationLine[];
};

/** A supplier's last bid, as staff read it. It has a line for each of the RFQ's, also before the first bid. */
export type LastBid = Omit<QuotationEntry, 'quotationList'> & { dataList?: QuotationLine[] };
