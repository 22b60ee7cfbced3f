import type { Answered, Id } from '@/network/answers';

/** With the typographic apostrophe: the server's filters do not know the straight one. */
export const DONT_DO = 'Don’t Do';

type ToDo = {
  intToDoId: number;
  /** These four are the creator's. A list leaves the name out of the asker's own tasks. */
  intEmployeeId: number;
  strEmployeeName: string;
  strEmployeeDesig: string;
  intEmployeeImage: number;
  strToDoType: string;
  strToDoName: string;
  dteStartDate: string;
  dteDueDate: string;
  strPriority: string;
  /** What the responsible person has chosen; empty until then. */
  strDelegatedPriority: string;
  /** "Don’t Do" while the task is set aside, else empty. */
  strNewStatus: string;
  strReason: string;
  /** When the status last changed. */
  dteUpdatedAt: string;
  isComplete: boolean;
  /** The star. */
  isImportant: boolean;
  /** 0 unless the task is delegated. */
  intResponsePersonId: number;
  strResponsePerson: string;
  intResponsePersonImage: number;
  /** The project, or the job-description type. */
  intProjectOrJd: number;
  strProjectOrJd: string;
  meetingInformation: { meetingId?: number; agendaName?: string };
};

/** One task as the server ought to give it. Any field may be missing. */
export type ToDoRecord = Answered<ToDo>;

/** A picked day, which travels as its midnight in UTC, or a stored one as text. */
export type Day = Date | string;

/** What a row does not have is left out. */
export type ToDoCreateItem = {
  intToDoId: 0;
  strToDoType: string;
  strToDoName: string;
  intEmployeeId: Id;
  dteDueDate?: Day;
  strPriority?: string;
  intResponsePersonId?: Id;
  /** Also for a project's task: the server goes by the label. */
  intProjectOrJd: 0;
  strProjectOrJd: string;
  intCreatedBy: Id;
  dteStartDate?: Day;
};

/** Every change of a stored task. `changeRequest` knows which fields each kind of change carries. */
export type ToDoChangeRequest = Omit<
  ToDoRecord,
  'dteStartDate' | 'dteDueDate' | 'intProjectOrJd'
> & {
  strEditCompleteDelete: 'Complete' | 'Delete' | 'Favourite' | 'Edit' | 'Reset';
  dteStartDate?: Day;
  dteDueDate?: Day | null;
  intProjectOrJd?: Id;
  strResponsePersonDesig?: string | null;
  /** A file id, in spite of its prefix. */
  strResponsePersonImage?: number;
  /** Who acts, not who made the task. */
  intCreatedBy: Id;
};
