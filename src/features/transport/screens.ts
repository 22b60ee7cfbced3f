// One line for each thing.
export { AllRequistionMainIndex } from './menu';
export { AllEmpForTransport, TransportApprovalMain, TransportApprover } from './cars/approvers';
export { CarRequisitionDetails } from './cars/CarRequisitionDetails';
export { CarRequisitionMainIndex } from './cars/CarRequisitionMainIndex';
export { CreateCarRequisition } from './cars/CreateCarRequisition';
export { StandbyDriverAdding } from './cars/StandbyDriverAdding';
export { StandbyReqApprovalDetails } from './cars/StandbyReqApprovalDetails';
export { StandbyReqApprovalMain } from './cars/StandbyReqApprovalMain';
