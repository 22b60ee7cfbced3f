import { subjectOf, type EmployeeActingData } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { nameAndId } from '@/ui/format/fallbacks';

/** Of a screen that a manager can open for one employee. Without it, it serves the user. */
export type ForEmployee = { employeeData?: EmployeeActingData } | undefined;

/** Stands where one presses on a colleague's page, which else looks like one's own; there it is empty. */
export function forWhom(employeeData: EmployeeActingData | undefined, user: UserInfo) {
  const { employeeId, name } = subjectOf(employeeData, user);
  if (employeeId === user.intEmployeeId) return '';
  return `For ${name ? nameAndId(name, employeeId) : `employee ${employeeId}`}`;
}
