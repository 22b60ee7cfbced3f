/*
 * Declares two requests about a user's notifications: fetching one page of them, and marking a
 * single one as seen. Both name the user by employee and account.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { UserInfo } from '@/store/models/user';
import type { NotificationRow } from './records';

export const getAllNotificationByUser = operation<
  [user: UserInfo, page: number],
  NotificationRow[]
>({
  get: apiEndpoints.GetAllNotificationByUser,
  // The caller chooses the page, but not its length: `PAGE_SIZE` comes from the shared paging
  // code, so the two agree.
  query: (user, pageNo) => ({
    employeeId: user.intEmployeeId,
    accountId: user.intAccountId,
    pageSize: PAGE_SIZE,
    pageNo,
    isSeen: '',
  }),
});

export const markAsSeen = operation<[user: UserInfo, notificationId: Id], unknown>({
  put: apiEndpoints.MarkAsSeen,
  query: (user, notificationId) => ({
    notificationId,
    employeeId: user.intEmployeeId,
    accountId: user.intAccountId,
  }),
});
