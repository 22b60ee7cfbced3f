import type { PortRate } from '../common/bids/records';
import type { ItemClass } from '../common/ItemFacts';
import type { StoredFile } from '../common/files/storedFile';
import type { RfqLanding } from '../common/rfq';

// A comparative statement (CS) sets an RFQ's bids side by side, and says from whom is bought. Ranks,
// totals and conversions to taka are the server's work.

/** "Ready For CS", "Pending", "Live", "Approved" or "N/A". The server sets it, the app never does. */
export type CsStatus = string;

/** A first and perhaps a second place take every item. */
export const SUPPLIER_WISE = 'Supplier Wise CS';
/** Each item's quantity is split among its bidders. */
export const ITEM_WISE = 'Item Wise CS';

/** `SUPPLIER_WISE` or `ITEM_WISE`; empty or missing while the RFQ has no statement. */
export type CsType = string;

/** An RFQ in the list of statements. */
export type CsLanding = RfqLanding & {
  status?: CsStatus;
  /** How many suppliers have bid, of the `totalSupplier` that were invited. */
  totalBidder?: number;
  totalSupplier?: number;
  comparativeStatementType?: CsType;
};

/** Only a foreign bid has these. */
export type Shipment = {
  modeOfShipment?: string;
  incotermsName?: string;
  edtDate?: string;
  laycanOrEtaDate?: string;
};

/** A supplier that has bid, with the terms of its last bid. */
export type SupplierStatement = Shipment & {
  requestForQuotationId?: number;
  /** Its invitation to this RFQ, by which the server knows its bid. The RFQ spells it `partnerRfqid`. */
  partnerRfqId?: number;
  businessPartnerId?: number;
  businessPartnerName?: string;
  contactNumber?: string;
  email?: string;
  /** 0 or missing while it has none. */
  rank?: number;
  totalAmount?: number;
  grossDiscount?: number;
  currencyCode?: string;
  termsAndConditions?: string;
  attachmentList?: StoredFile[];
};

export type SupplierStatements = {
  data?: SupplierStatement[];
  /** How many have bid, of the `totalCount` that were invited. */
  totalParticipants?: number;
  totalCount?: number;
};

type Item = ItemClass & { itemId?: number; itemName?: string; uoMname?: string };

/** A line of an RFQ, and what was bid for it. */
export type ItemWiseStatement = Item & {
  /** The RFQ's line. */
  rowId?: number;
  rfqquantity?: number;
  totalBidder?: number;
  lowRate?: number;
  highRate?: number;
  currencyCode?: string;
};

/** One supplier's bid for one line. */
export type ItemBid = Omit<SupplierStatement, 'requestForQuotationId'> & {
  /** The bid's line, which differs from supplier to supplier. */
  rowId?: number;
  quantity?: number;
  supplierRate?: number;
  vatPercentage?: number;
  currencyName?: string;
  description?: string;
  portList?: PortRate[];
};

/** What the supplier of one place has bid for one item. */
export type PlaceBid = {
  /** The bid's line. */
  rowId?: number;
  /** 1 for the first place. */
  serialNo?: number;
  /** In a made statement: the rate that was set for it. */
  supplierRate?: number;
  negotiationRate?: number;
  vatPercentage?: number;
  totalVatAmount?: number;
  /** In a made statement: the statement's quantity, not the RFQ's. */
  rfqquantity?: number;
  totalAmount?: number;
  description?: string;
  currencyCode?: string;
  portList?: PortRate[];
};

export type SupplierWiseCSItem = Item & {
  itemCode?: string;
  /** What the RFQ asks for. */
  quantity?: number;
  /** The first place first. An empty entry still holds its position. */
  firstAndSecondPlaceList?: (PlaceBid | null)[];
};

/** A supplier that holds a place of a made statement. */
export type PlaceHolder = SupplierStatement & { placeNoForCs?: number };

/** An item of a made supplier-wise statement. */
export type PlacedItem = SupplierWiseCSItem & {
  csQuantity?: number;
  currencyCode?: string;
  requestQuantity?: number;
  /** The item's purpose. */
  remarks?: string;
};

/** An item of a made item-wise statement: how much of it went to how many suppliers. */
export type SplitItem = ItemWiseStatement & {
  totalAmount?: number;
  totalTakenQuantity?: number;
  totalTakenSupplier?: number;
  totalApprovedQuantity?: number;
  totalApprovedSupplier?: number;
};

/** A made statement. Its `CsType` says which lists it has. */
export type CSInfoDetails = {
  /** The purchaser's "Recommendation Notes". */
  approvalNotes?: string;
  /** Supplier-wise. The holder at a position made the bid at that position of every item. */
  supplierPlaceNoList?: PlaceHolder[];
  itemList?: PlacedItem[];
  /** Item-wise. */
  itemDataList?: SplitItem[];
};

/** A port as a statement is saved with it. */
export type SavedPort = Pick<PortRate, 'id' | 'portId' | 'portName' | 'rate'> & {
  freightCharge: number;
};

/** What an item-wise statement takes of one bid's line. */
export type ItemWiseCSRow = {
  requestForQuotationId: number;
  rowId: number;
  partnerRfqId: number;
  itemId: number;
  takenQuantity: number;
  approvalNotes?: string;
  /** These two are only in a local statement. */
  rate?: number;
  vatPercentage?: number;
  /** No list, in spite of its name: the one chosen port, or an empty record. */
  portList: (SavedPort & { isPortSelected: true }) | Record<string, never>;
};

/** One place of a supplier-wise statement, as it is saved. */
export type SupplierWiseCSEntry = {
  requestForQuotationId: number;
  partnerRfqId: number;
  placeNoForCs: number;
  approvalNotes?: string;
  csQuantityList: {
    /** That of this place's `PlaceBid`. */
    rowId: number;
    csQuantity: number;
    /** These two are only in a local statement. */
    rate?: number;
    vatPercentage?: number;
    /** The ports of both places, the first place's first; none in a local statement. */
    portList: SavedPort[];
  }[];
};

/** What buying from a foreign supplier costs beyond its rates: duty, insurance, clearing. */
export type CostComponentTransaction = {
  /** 0 in a new one. */
  intCostComponentTransactionRowId?: number;
  intRequestForQuotationId?: number;
  intPartnerRfqid?: number;
  intBusinessPartnerId?: number;
  strBusinessPartnerName?: string;
  intCostComponentId?: number;
  strCostComponentName?: string;
  intCurrencyId?: number;
  strCurrencyCode?: string;
  numAmount?: number;
  numConversionRateInTaka?: number;
  /** Only in answers: what of it is not paid yet. */
  monOutstanding?: number;
  isActive?: boolean;
  dteCreateDate?: string;
};
