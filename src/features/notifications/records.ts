import { asRecord, trimmed, type Id } from '@/network/answers';
import { firstId } from '@/session/subject';

/** What a notification is about. */
type About = {
  intFeatureTableAutoId?: Id;
  intEmployeeId?: Id;
  intWorkplaceGroupId?: Id;
  intDocumentFileId?: Id;
};

type Application = About & { intApplicationId?: Id };

/** A notification as the server lists it. */
export type NotificationRow = {
  id?: Id;
  intId?: Id;
  strRealTimeNotifyTitle?: string;
  notifyTitle?: string;
  strRealTimeNotifyDetails?: string;
  notifyDetails?: string;
  feature?: string;
  dteCreateAt?: string;
  timeDifference?: string;
  isSeenRealTimeNotify?: boolean;
  intEmployeeId?: Id;
  notification?: About & { isSeenRealTimeNotify?: boolean };
  notificationMaster?: About;
  leaveApplication?: Application;
  movementApplication?: Application;
};

/** The row as the list shows it, and as it is handed to the screen that it opens. */
export type NotificationRecord = NotificationRow & {
  isSeen?: boolean;
  notifyTitle: string;
  notificationMaster: About & { isSeen?: boolean };
};

/** Servers of different ages put the same facts in different places: this gathers them. */
export function completed(row: NotificationRow): NotificationRecord {
  const master = asRecord<About>(row.notificationMaster);
  const notification = asRecord<NonNullable<typeof row.notification>>(row.notification);
  const leave = asRecord<Application>(row.leaveApplication);
  return {
    ...row,
    isSeen: row.isSeenRealTimeNotify,
    notifyTitle: trimmed(row.strRealTimeNotifyTitle) || trimmed(row.notifyTitle),
    notificationMaster: {
      ...master,
      ...notification,
      ...leave,
      intFeatureTableAutoId: firstId(
        notification?.intFeatureTableAutoId,
        master?.intFeatureTableAutoId,
        leave?.intApplicationId,
      ),
      intDocumentFileId: leave?.intDocumentFileId,
      intEmployeeId: firstId(row.intEmployeeId, master?.intEmployeeId, leave?.intEmployeeId),
      isSeen: notification?.isSeenRealTimeNotify,
    },
  };
}

export const idOf = (row: NotificationRow) => firstId(row.id, row.intId);

export const isSeen = (record: NotificationRecord) =>
  Boolean(record.isSeen && record.notificationMaster.isSeen);
