export { LeaveBalanceSheet } from './leave/LeaveBalanceSheet';
export { applicationMenu, applicationRouteByLabel } from './menus';
