import { asRecord, trimmed, type Id } from '@/network/answers';
import { NotSent } from '@/patterns/acting/useAction';
import { useUser } from '@/session/useUser';
import type { DropDownOption } from '@/ui/fields/options';
import { storedDay } from '@/ui/format/dates';
import { deleteEditCompleteToDoMaster, getToDoDetailsById } from './operations';
import { DONT_DO, type Day, type ToDoChangeRequest, type ToDoRecord } from './records';

export type ShortChange =
  | { form: 'short'; action: 'Complete' | 'Delete'; isComplete: boolean }
  | { form: 'short'; action: 'Favourite'; isImportant: boolean };

/** "Edit" sets the task aside, "Reset" takes it up again. */
type StatusChange = { form: 'status'; action: 'Edit' | 'Reset'; reason: string };

/** The responsible person's own priority. */
type PriorityChange = { form: 'priority'; priority: string; start?: Day };

/** Where one of these is undefined, the task's own is sent. */
type EditChange = {
  form: 'edit';
  priority: string;
  name: string;
  type?: string;
  start?: Day;
  due?: Day;
  /** Null where the task has none, as its new type knows no projects. */
  project?: DropDownOption | null;
  /** Who does it while the priority is "Delegate". */
  person?: number | null;
};

export type Change = ShortChange | StatusChange | PriorityChange | EditChange;

export const isDelegated = (priority: unknown) => trimmed(priority) === 'Delegate';

function projectIn(task: ToDoRecord, project: EditChange['project']) {
  if (project === null) return { intProjectOrJd: 0, strProjectOrJd: '' };
  return {
    intProjectOrJd: project?.value ?? task.intProjectOrJd,
    strProjectOrJd: project?.label ?? task.strProjectOrJd,
  };
}

/** The body of any change. The forms differ in what they leave out and what they send empty. */
export function changeRequest(task: ToDoRecord, change: Change, by: Id): ToDoChangeRequest {
  const whole = {
    strPriority: task.strPriority,
    strReason: task.strReason ?? '',
    intToDoId: task.intToDoId,
    strToDoType: task.strToDoType,
    strToDoName: task.strToDoName,
    dteDueDate: task.dteDueDate,
    // Not a slip: the server is sent the creator under these three names.
    strResponsePerson: task.strEmployeeName,
    strResponsePersonDesig: task.strEmployeeDesig,
    strResponsePersonImage: task.intEmployeeImage ?? 0,
    intProjectOrJd: task.intProjectOrJd,
    strProjectOrJd: task.strProjectOrJd,
    intCreatedBy: by,
    isComplete: task.isComplete ?? false,
    strEditCompleteDelete: 'Edit' as const,
    strNewStatus: task.strNewStatus ?? '',
    intEmployeeId: task.intEmployeeId,
    intResponsePersonId: task.intResponsePersonId,
  };
  const nobody = { strResponsePerson: '', strResponsePersonDesig: '' };

  switch (change.form) {
    case 'short':
      return {
        intToDoId: task.intToDoId,
        intEmployeeId: task.intEmployeeId,
        strToDoType: '',
        strToDoName: '',
        dteDueDate: task.dteDueDate,
        strPriority: '',
        intResponsePersonId: 0,
        ...nobody,
        intResponsePersonImage: 0,
        intProjectOrJd: 0,
        strProjectOrJd: '',
        intCreatedBy: by,
        ...(change.action === 'Favourite'
          ? { isComplete: false, isImportant: change.isImportant }
          : { isComplete: change.isComplete }),
        strEditCompleteDelete: change.action,
      };
    case 'status':
      return {
        ...whole,
        ...nobody,
        strResponsePersonImage: 0,
        strReason: change.reason,
        strNewStatus: change.action === 'Edit' ? DONT_DO : '',
        isComplete: false,
        strEditCompleteDelete: change.action,
      };
    case 'priority':
      return { ...whole, strDelegatedPriority: change.priority, dteStartDate: change.start };
    case 'edit': {
      const before = task.intResponsePersonId ?? 0;
      const person = isDelegated(change.priority) ? (change.person ?? before) : 0;
      const changesHands = person !== before;
      return {
        ...whole,
        strPriority: change.priority,
        strToDoType: change.type || task.strToDoType,
        strToDoName: change.name,
        dteDueDate: change.due ?? task.dteDueDate,
        ...projectIn(task, change.project),
        intResponsePersonId: person,
        // A colleague's own priority and his "Don’t Do" are not the next one's.
        ...(changesHands && { strReason: '', strNewStatus: '' }),
        strDelegatedPriority: (!changesHands && task.strDelegatedPriority) || '',
        dteStartDate: change.start ?? (storedDay(task.dteStartDate) || undefined),
      };
    }
  }
}

/** The task as it is now. Nothing without a usable answer. */
export async function readTask({ intToDoId }: ToDoRecord) {
  const stored = asRecord<ToDoRecord>(await getToDoDetailsById(intToDoId));
  return stored?.intToDoId === undefined ? undefined : stored;
}

/**
 * Answers a function that sends a change in the user's name. All but the short ones repeat the whole task,
 * so it is read first, unless it just was: creator or colleague may have got on with it meanwhile.
 */
export function useSendChange() {
  const userId = useUser().intEmployeeId;
  return async (task: ToDoRecord, change: Change, justRead?: ToDoRecord) => {
    if (change.form === 'short')
      return deleteEditCompleteToDoMaster(changeRequest(task, change, userId));
    const stored = justRead ?? (await readTask(task));
    if (!stored) throw new NotSent('Something went wrong.');
    return deleteEditCompleteToDoMaster(changeRequest(stored, change, userId));
  };
}
