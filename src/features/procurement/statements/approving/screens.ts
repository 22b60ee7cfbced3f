export { CSapprovalSupplyWiseDetails } from './CSapprovalSupplyWiseDetails';
export { CSApprovalStatementDetails } from './CSApprovalStatementDetails';
export { CSSupplierWiseStatement as CSsupplierWiseStatement } from './CSSupplierWiseStatement';
export { CSItemWiseDetails } from './CSItemWiseDetails';
export { CSItemWiseFullDetails } from './CSItemWiseFullDetails';
