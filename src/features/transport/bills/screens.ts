export { EnterBills } from './EnterBills';
export { TripExpenseApprovalEditDetails } from './TripExpenseApprovalEditDetails';
export { TripExpenseApprovalMain } from './TripExpenseApprovalMain';
