import type { EmployeeActingData } from '@/session/subject';

/** Of a screen that a manager can open for one employee. Without it, it serves the user. */
export type ForEmployee = { employeeData?: EmployeeActingData } | undefined;
