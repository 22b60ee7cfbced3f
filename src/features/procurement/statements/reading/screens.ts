export { ComparativeStatementIndex } from './ComparativeStatementIndex';
export { CSDetailsForeign } from './CSDetailsForeign';
export { BiddingInfoForeign, SupplierFullDetailsForeign } from './foreignPlaces';
export { ComparativeStatementDetails, LocalCSDetailsForPOScreen } from './local';
export { RFQDetailsForCS, RFQDetailsForCSForeign } from './rfqDetails';
export { SupplierBiddingDescription } from './SupplierBiddingDescription';
