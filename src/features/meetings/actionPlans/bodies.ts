import type { MeetingTaskRecord } from '../records';

const FIXED = {
  taskCategory: 'Meeting',
  projectOrJdId: 0,
  projectOrJdName: '',
  priority: 'Delegate',
};

export type PlanValues = { taskName: string; dueDate: Date | string };

/** `plan` is the stored one, or for a new one only its meeting and agenda item. */
export const savedPlan = (
  plan: MeetingTaskRecord,
  { taskName, dueDate }: PlanValues,
  responsiblePersonId: number,
  createdBy: number | null,
) => ({
  ...FIXED,
  taskId: plan.taskId ?? 0,
  taskName,
  meetingId: plan.meetingId ?? 0,
  // A picked day is midnight UTC, so its text names that day.
  dueDateTime: dueDate instanceof Date ? dueDate.toISOString() : dueDate,
  // The server stores these two as they come: an edit has to hand them back.
  isImportant: plan.isImportant ?? false,
  taskStatus: plan.taskStatus ?? 'Pending',
  createdBy,
  agendaName: Number(plan.taskId) > 0 ? '' : plan.agendaName,
  responsiblePersonId,
  agendaId: plan.agendaId ?? 0,
  isActive: true,
});

export const deletedPlan = (
  { taskId, meetingId, agendaId }: MeetingTaskRecord,
  details: MeetingTaskRecord | undefined,
  createdBy: number | null,
) => ({
  ...FIXED,
  taskId,
  taskName: details?.taskName,
  meetingId,
  dueDateTime: details?.dueDateTime ?? '',
  isImportant: false,
  taskStatus: 'Pending',
  createdBy,
  agendaName: '',
  responsiblePersonId: 0,
  agendaId,
  isActive: false,
});
