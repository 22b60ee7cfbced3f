export { ItemWiseStatementDetails, ItemWiseStatementDetailsForeign } from './bidsForItem';
export { ItemStatement, ItemStatementForeign } from './items';
export { ItemWiseCSChat } from './ItemWiseCSChat';
export { SingleSuppliersStatement, SingleSuppliersStatementForeign } from './lastBid';
export { LastPurchaseInformation } from './LastPurchaseInformation';
export { SingleItemWiseCSViewForeign } from './SingleItemWiseCSViewForeign';
export { SuppliersStatement, SuppliersStatementForeign } from './suppliers';
export { TermsConditionAndAttachment, TermsConditionAndAttachmentForeign } from './terms';
