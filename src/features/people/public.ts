export { EmployeeDirectoryFromDrawer } from './directory/EmployeeDirectoryFromDrawer';
export { EmpManagementFromDrawer } from './team/EmpManagementFromDrawer';
export { memberApplicationMenu } from './team/actingMenus';
