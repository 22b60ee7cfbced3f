/*
 * Describes the share requests: which endpoint each one uses and how its arguments become a query
 * or a body. Screens call them with the employee's id and whole records, and the picking of fields
 * happens here. An advert or a holding comes from one of the reads and is passed on to the writes,
 * which take their ids from it.
 */
import { asList, type Id, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { asColleague, type DropDownOption } from '@/ui/fields/options';
import type {
  AvailableShareSummary,
  SellingShareSummary,
  ShareAdvert,
  ShareBid,
  ShareDashboard,
  ShareHolding,
} from './records';

export const getShareDashboard = operation<[employeeId: Id], ShareDashboard>({
  get: apiEndpoints.EmployeeShareDashBoard,
  query: (employeeId) => ({ employeeId }),
});

/**
 * Builds a search for a choice field. A body that is no array gives undefined, which keeps it
 * apart from a search that found nothing. `asChoice` turns a row into an option and by default
 * leaves it as it is.
 */
const lookUp = (get: string, asChoice = (row: DropDownOption) => row) =>
  operation<[search: string], DropDownOption[]>({
    get,
    query: (search) => ({ search }),
    take: (body) =>
      Array.isArray(body) ? asList<DropDownOption>(body).map((row) => asChoice(row)) : undefined,
  });

export const getCompaniesOfShare = lookUp(apiEndpoints.BusinessUnitsOfShare);
export const getSellersOfShare = lookUp(apiEndpoints.SellersOfShare, asColleague);

/** The status travels as its label. */
export type AdvertFilter = {
  buUnit: DropDownOption | null;
  seller: DropDownOption | null;
  status: DropDownOption;
};

/**
 * A company or seller that isn't chosen is sent as 0. The untouched filter thus asks with 0, 0 and
 * "New".
 */
export const getSharesToBuy = operation<[employeeId: Id, AdvertFilter], ShareAdvert[]>({
  get: apiEndpoints.GetSharesToBuy,
  query: (employeeId, { buUnit, seller, status }) => ({
    employeeId,
    businessUnitId: buUnit?.value ?? 0,
    sellerEmployeeId: seller?.value ?? 0,
    status: status.label,
  }),
});

/**
 * The user is sent twice, as the buyer and as the one who makes the entry.
 */
export const requestToBuyThisShare = operation<[employeeId: Id, ShareAdvert], ServerReply>({
  post: apiEndpoints.RequestToBuyThisShare,
  body: (employeeId, { advertiseId, companyShareId }) => ({
    advertiseId,
    companyShareId,
    employeeId,
    createdBy: employeeId,
  }),
});

export const getAllSellingShares = operation<[employeeId: Id, status: string], SellingShareSummary>(
  {
    get: apiEndpoints.GetAllSellingShares,
    query: (employeeId, status) => ({ employeeId, status }),
  },
);

export const getAvailableSharesToSell = operation<[employeeId: Id], AvailableShareSummary>({
  get: apiEndpoints.GetAvailableSharesToSell,
  query: (employeeId) => ({ employeeId }),
});

/**
 * `shareQty` is text and goes out unchanged, so a caller has to check it beforehand.
 */
export const createAdvertise = operation<
  [employeeId: Id, ShareHolding, shareQty: string],
  ServerReply
>({
  post: apiEndpoints.CreateAdvertise,
  body: (employeeId, { companyShareId, businessUnitId }, shareQty) => ({
    companyShareId,
    businessUnitId,
    employeeId,
    createdBy: employeeId,
    shareQty,
  }),
});

export const getSharesBidList = operation<[ShareAdvert], ShareBid[]>({
  get: apiEndpoints.SharesBidList,
  // These two keys begin with a capital, unlike those of the other queries here.
  query: ({ advertiseId, companyShareId }) => ({
    AdvertiseId: advertiseId,
    CompanyShareId: companyShareId,
  }),
});

export const soldThisShare = operation<[employeeId: Id, ShareBid], ServerReply>({
  post: apiEndpoints.SoldThisShare,
  // Seller and buyer come from the bid, while `createdBy` is the employee passed in. The fields
  // are listed one by one, so anything else on the bid stays behind.
  body: (employeeId, bid) => ({
    advertiseId: bid.advertiseId,
    companyShareId: bid.companyShareId,
    businessUnitId: bid.businessUnitId,
    sellerEmployeeId: bid.sellerEmployeeId,
    buyerEmployeeId: bid.buyerEmployeeId,
    buyerEmployeeName: bid.buyerEmployeeName,
    buyerDesignation: bid.buyerDesignation,
    shareQty: bid.shareQty,
    createdBy: employeeId,
  }),
});
