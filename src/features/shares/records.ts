import type { Answered } from '@/network/answers';

/** One company's shares that the user holds. The last three come with those that can be sold. */
export type ShareHolding = Answered<{
  companyShareId: number;
  businessUnitId: number;
  businessUnitName: string;
  shareRate: number;
  shareQty: number;
  shareValue: number;
  advertiseShareQty: number;
  availableShareQty: number;
}>;

export type ShareDashboard = Answered<{
  totalShareCount: number;
  totalShareValue: number;
  shareDetails: ShareHolding[];
}>;

/** Some of a company's shares, on offer. Buyers see the seller, the seller sees the requests. */
export type ShareAdvert = Answered<{
  advertiseId: number;
  companyShareId: number;
  businessUnitName: string;
  shareQty: number;
  shareRate: number;
  status: string;
  sellerEmployeeId: number;
  sellerEmployeeName: string;
  sellerEmployeeDesignation: string;
  requestCount: number;
}>;

export type SellingShareSummary = Answered<{
  totalShareQty: number;
  totalPendingToSellQty: number;
  totalSoldQty: number;
  allSellingShares: ShareAdvert[];
}>;

export type AvailableShareSummary = Answered<{
  totalShareQty: number;
  totalAdvertiseQty: number;
  totalAvailableForAdQty: number;
  allAvailableToSell: ShareHolding[];
}>;

/** A colleague's request to buy an advert. */
export type ShareBid = Answered<{
  advertiseId: number;
  companyShareId: number;
  businessUnitId: number;
  sellerEmployeeId: number;
  buyerEmployeeId: number;
  buyerEmployeeName: string;
  buyerDesignation: string;
  shareQty: number;
}>;
