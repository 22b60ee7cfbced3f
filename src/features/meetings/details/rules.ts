import { hasStatus, isCompleted, partsOf } from '../records';
import type { MeetingDetailsRecord, MeetingRunningStatus, MeetingTaskRecord } from '../records';
import type { MeetingRoles } from '../roles';

export const isOpen = (running: MeetingRunningStatus | undefined) =>
  hasStatus(running, 'Shared', 'InProgress');

/** Who may do what. Both records carry the status, and either may be missing: each has its say. */
export function meetingControls(
  details: MeetingDetailsRecord | undefined,
  running: MeetingRunningStatus | undefined,
  { isCreator, isAttendee, isCoordinator }: MeetingRoles,
) {
  const { meeting } = partsOf(details);
  const leads = isCreator || isCoordinator;
  const takesAttendance =
    !hasStatus(meeting, 'Completed', 'Canceled') && !hasStatus(running, 'Expired');
  return {
    start: leads && hasStatus(running, 'Shared'),
    finish: leads && hasStatus(running, 'InProgress'),
    cancel: isCreator && isOpen(running),
    addAgenda: isAttendee && !hasStatus(meeting, 'Completed', 'Expired', 'Canceled'),
    tickAgenda: isAttendee,
    /** The attendees, and who of them coordinates. */
    changePeople:
      isCoordinator &&
      !hasStatus(running, 'Expired', 'Completed') &&
      !hasStatus(meeting, 'Canceled'),
    showCode: takesAttendance && isCoordinator,
    scanCode: takesAttendance && !isCoordinator,
  };
}

const [SECOND, MINUTE, HOUR, DAY] = [1000, 60_000, 3_600_000, 86_400_000];

/** A meeting finishes by itself when its clock reaches this hour. */
const LAST_HOUR = 3;

/** The clock after so many milliseconds: "00:00:7", "1:5:9". It starts anew each day. */
export function clockAt(sinceStart: number) {
  const elapsed = Math.max(sinceStart, 0); // the phone's clock may be behind the server's
  const hours = Math.floor((elapsed % DAY) / HOUR);
  const minutes = Math.floor((elapsed % HOUR) / MINUTE);
  const seconds = Math.floor((elapsed % MINUTE) / SECOND);
  const part = (count: number) => (count === 0 ? '00' : count);
  return { text: `${part(hours)}:${part(minutes)}:${seconds}`, hasRunOut: hours === LAST_HOUR };
}

export function titleOf(
  running: MeetingRunningStatus | undefined,
  { isShownCoordinator }: MeetingRoles,
  clockText: string | undefined,
) {
  if (!isOpen(running)) return 'Details';
  return clockText ?? (isShownCoordinator ? '00:00:00' : 'Details');
}

export function completionOf(tasks: readonly MeetingTaskRecord[]) {
  const total = tasks.length;
  const completed = tasks.filter(({ taskStatus }) => isCompleted(taskStatus)).length;
  const percent = completed > 0 ? (completed * 100) / total : 0;
  return { total, completed, pending: total - completed, percent };
}
