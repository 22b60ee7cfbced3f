export { getAllNotificationByUser, markAsSeen } from './operations';
export { completed, idOf, isSeen, type NotificationRecord } from './records';
