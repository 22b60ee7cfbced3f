import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { nameAndId } from '@/ui/format/fallbacks';

/** Stands where one presses on a colleague's page, which else looks like one's own; there it is empty. */
export function forWhom({ employeeId, name }: Subject, user: UserInfo) {
  if (employeeId === user.intEmployeeId) return '';
  return `For ${name ? nameAndId(name, employeeId) : `employee ${employeeId}`}`;
}
