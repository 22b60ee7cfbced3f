import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { Field } from '@/patterns/forms/Fields';
import type { Choices } from '@/patterns/forms/useOptions';
import { hasId, type Person } from '@/patterns/people/chosen';
import type { DropDownOption } from '@/ui/fields/options';
import { isDelegated } from '../changes';
import type { Day } from '../records';

/** What is not chosen yet is null: a field that is missing would fall back to its first value. */
export type TaskRow = {
  todoName: string;
  priority: string;
  startDate: Day | null;
  dueDate: Day | null;
  responsePerson: Person | null;
};

/** The three forms share one shape. Only that of new tasks has more than one row. */
export type TaskValues = {
  type: string;
  projectName: DropDownOption | null;
  jobType: DropDownOption | null;
  rows: TaskRow[];
};

export type TaskDraft = FormDraft<TaskValues, object>;

export const BLANK_ROW: TaskRow = {
  todoName: '',
  priority: '',
  startDate: null,
  dueDate: null,
  responsePerson: null,
};

export const blankValues = (type = ''): TaskValues => ({
  type,
  projectName: null,
  jobType: null,
  rows: [BLANK_ROW],
});

export const { useOwnDraft, draftOf } = formDrafts<TaskValues, object>({});

/** A type as it is sent: "Instant To-do" is "Instant". */
export const wireType = (type: string) => type.replace(/To-do.*/s, '').trim();

/** Why a row cannot be sent as it is: nobody would do it. */
export const nobodyFor = ({ priority, responsePerson }: TaskRow) =>
  isDelegated(priority) && !(responsePerson && hasId(responsePerson))
    ? 'Set Response Person'
    : undefined;

export const projectField = (from: Choices): Field<TaskValues> => ({
  name: 'projectName',
  as: 'choice',
  label: 'Select Project',
  required: true,
  from,
});

export const nameField = (at: number): Field<TaskValues> => ({
  name: `rows.${at}.todoName`,
  as: 'lines',
  label: 'Task Name',
  placeholder: 'Task Name',
  required: true,
});
