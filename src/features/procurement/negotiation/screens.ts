export { ForeignNegotiationSupplierDetails } from './ForeignNegotiationSupplierDetails';
export { ForeignSupplierWiseCSApproveEdit } from './ForeignSupplierWiseCSApproveEdit';
export { NegotiationDetails } from './NegotiationDetails';
export { NegotiationSupplierDetails } from './NegotiationSupplierDetails';
export { QuotiationNegotiationMainIndex } from './QuotiationNegotiationMainIndex';
export { SupplierChat } from './SupplierChat';
export { RFQItemDetails, RFQOthersInfoDetails, RFQSupplierDetails } from './views';
