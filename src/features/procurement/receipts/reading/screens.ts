export { GrnDetails } from './GrnDetails';
export { GrnIndex } from './GrnIndex';
export { GRNLandingFilter } from './GRNLandingFilter';
export { GrnPODetails } from './GrnPODetails';
export { ReceivedDetailsMainIndex } from './ReceivedDetailsMainIndex';
export { ReceivedPOAttachmentEditDelete } from './ReceivedPOAttachmentEditDelete';
export { ReceiveDetails } from './ReceiveDetails';
