export { EmployeeDirectoryFromDrawer } from './directory/EmployeeDirectoryFromDrawer';
export { EmpManagementFromDrawer } from './team/EmpManagementFromDrawer';
