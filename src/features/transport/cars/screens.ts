export { AllEmpForTransport, TransportApprovalMain, TransportApprover } from './approvers';
export { CarRequisitionDetails } from './CarRequisitionDetails';
export { CarRequisitionMainIndex } from './CarRequisitionMainIndex';
export { CreateCarRequisition } from './CreateCarRequisition';
export { StandbyDriverAdding } from './StandbyDriverAdding';
export { StandbyReqApprovalDetails } from './StandbyReqApprovalDetails';
export { StandbyReqApprovalMain } from './StandbyReqApprovalMain';
