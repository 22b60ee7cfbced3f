export { ManagerDashboardMainIndex } from './manager/ManagerDashboardMainIndex';
export { SupervisorDashboardMainIndex } from './supervisor/SupervisorDashboardMainIndex';
