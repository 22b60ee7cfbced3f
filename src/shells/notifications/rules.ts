import type { NotificationRecord } from '@/features/notifications/public';
import { trimmed } from '@/network/answers';
import type { To } from '@/patterns/screens';

/** What a tap opens; the first rule that holds wins. Any other row is only marked seen. */
export function notificationRouteByTitle(record: NotificationRecord): To | undefined {
  const { notifyTitle, notificationMaster } = record;
  const feature = trimmed(record.feature);
  const params = { leaveDetails: record }; // the name that all three screens take, leave or not

  if (notifyTitle === 'Leave Application') return ['LeaveNewApprovalDetails', params];
  if (feature === 'meal_entry') return ['CafeteriaManageIndex', params];
  if (notifyTitle === 'Movement Application') return ['MovementNewApprovalDetails', params];
  if (feature === 'emp_meeting_agenda') {
    const meetingId = notificationMaster.intFeatureTableAutoId;
    const agendaId = notificationMaster.intEmployeeId; // the server puts it there
    return ['ApprovalsMeetingAgenda', { meetingDetails: record, meetingId, agendaId, notifyTitle }];
  }
}

const icons = new Map([
  ['Leave Application', 'luggage'],
  ['Movement Application', 'directions-car'],
  ['Meet Me', 'notifications'],
]);

export const iconOf = (record: NotificationRecord) => icons.get(record.notifyTitle) ?? 'settings';

const DAY = 24 * 60 * 60 * 1000;

function ageGroupOf({ dteCreateAt }: NotificationRecord, serverNow: Date) {
  const age = Math.floor((serverNow.getTime() - Date.parse(trimmed(dteCreateAt))) / DAY);
  // Below 0 it has just arrived, from a server whose clock is a little ahead of the phone's.
  return age <= 0 ? 'Today' : age <= 7 ? 'Last 7 days' : 'Earlier';
}

/** The heading above the first row of each age group, by that row's position. */
export function ageHeadings(records: NotificationRecord[], serverNow: Date) {
  const groups = records.map((record) => ageGroupOf(record, serverNow));
  return new Map([...new Set(groups)].map((group) => [groups.indexOf(group), group]));
}
