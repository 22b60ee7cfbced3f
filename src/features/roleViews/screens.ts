export { EmployeeSalary } from './manager/Salaries';
export { AllEmloyeeSupervisor } from './supervisor/AllEmloyeeSupervisor';
