import { trimmed, type Id } from '@/network/answers';
import type { ToDoRecord } from '../records';

/** Which side of a delegation the user is on. Somebody who gave a task to themselves is on both. */
export function rolesOf(task: ToDoRecord, me: Id) {
  const isDelegated = trimmed(task.strPriority) === 'Delegate';
  const isGivenToMe = isDelegated && task.intResponsePersonId === me;
  return {
    isGivenToMe,
    isGivenByMe: task.strPriority === 'Delegate' && task.intEmployeeId === me,
    hasBanner: isDelegated && !isGivenToMe && Boolean(task.strResponsePerson),
  };
}

export const isSetAside = ({ strPriority, strNewStatus }: ToDoRecord) =>
  (['Do First', 'Schedule'].includes(trimmed(strPriority)) || strPriority === 'Delegate') &&
  trimmed(strNewStatus) !== '';
