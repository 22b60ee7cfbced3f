import { trimmed, type Id } from '@/network/answers';
import { isDelegated } from '../changes';
import type { ToDoRecord } from '../records';

/** Which side of a delegation the user is on. Somebody who gave a task to themselves is on both. */
export function rolesOf(task: ToDoRecord, me: Id) {
  const isGiven = isDelegated(task.strPriority);
  const isGivenToMe = isGiven && task.intResponsePersonId === me;
  return {
    isGivenToMe,
    isGivenByMe: task.strPriority === 'Delegate' && task.intEmployeeId === me,
    hasBanner: isGiven && !isGivenToMe && Boolean(task.strResponsePerson),
  };
}

export const isSetAside = ({ strPriority, strNewStatus }: ToDoRecord) =>
  (['Do First', 'Schedule'].includes(trimmed(strPriority)) || strPriority === 'Delegate') &&
  trimmed(strNewStatus) !== '';
