export { getEmployeeDashboard } from './operations';
