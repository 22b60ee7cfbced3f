import { subjectOf, type EmployeeActingData } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { nameAndId } from '@/ui/format/fallbacks';

/** Of a screen that a manager can open for one employee. Without it, it serves the user. */
export type ForEmployee = { employeeData?: EmployeeActingData } | undefined;

/** Names the colleague on whose page one presses. On one's own, which looks the same, it is empty. */
export function forWhom(employeeData: EmployeeActingData | undefined, user: UserInfo) {
  const { employeeId, name } = subjectOf(employeeData, user);
  if (employeeId === user.intEmployeeId) return '';
  return `For ${name ? nameAndId(name, employeeId) : `employee ${employeeId}`}`;
}
