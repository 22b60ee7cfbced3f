export { AttachmentAndTermsCondition } from './AttachmentAndTermsCondition';
export { BiddingDetails } from './BiddingDetails';
export { BiddingTermsAndConditions } from './BiddingTermsAndConditions';
export { CreateBidding } from './CreateBidding';
export { CreateForeignBidding } from './CreateForeignBidding';
export { BiddingHistoryViewDetails, ForeignBiddingHistoryDetails } from './earlierBids';
export { FaqDetails } from './FaqDetails';
export { RfqBiddingIndex } from './RfqBiddingIndex';
