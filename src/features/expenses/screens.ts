export { ExpenseApprovalDetails } from './approval/ExpenseApprovalDetails';
export { ExpenseApprovalMainIndex } from './approval/ExpenseApprovalMainIndex';
export { ExpenseApplicationMainIndex } from './ExpenseApplicationMainIndex';
export { ExpenseBillDetails } from './ExpenseBillDetails';
export { ExpenseDetails } from './ExpenseDetails';
export { AddExpense } from './form/AddExpense';
export { CreateEditExpenseApplication } from './form/CreateEditExpenseApplication';
