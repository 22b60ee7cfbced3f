import type { Id, ServerReply } from '@/network/answers';
import { operation } from '@/network/operation';

/** A module, a group or an entry of the menu that the server grants. */
export type MenuTreeItem = { label?: string | null; childList?: MenuTreeItem[] | null };

export const resetPasswordApi = operation<
  [oldPassword: string, newPassword: string, accountId: Id, loginId: string | null, updatedBy: Id],
  ServerReply
>({
  get: '/Auth/ChangePassword',
  query: (oldPassword, newPassword, accountId, loginId, updatedBy) => ({
    accountId,
    loginId,
    oldPassword,
    newPassword,
    updatedBy,
  }),
});

/** The client edition's menu. */
export const getMenuData = operation<[userId: Id], MenuTreeItem[]>({
  post: '/SmartKyv/GetMenuListPermissionWise',
  query: (userId) => ({ userId }),
  failed: 'nothing',
});

/** The employee drawer's menu. */
export const getMenuPermissionAPI = operation<[employeeId: Id], MenuTreeItem[]>({
  get: '/Auth/GetMenuListPermissionWiseApps',
  query: (EmployeeId) => ({ EmployeeId }),
  failed: 'nothing',
});

export const getAllNotificationCount = operation<[employee: Id, account: Id], { count: number }>({
  get: '/Notification/GetNotificationCount',
  query: (employeeId, accountId) => ({ employeeId, accountId }),
  // Wrapped, or 406 unread notifications would pass for a refusal.
  take: (count) => (typeof count === 'number' ? { count } : undefined),
  failed: 'nothing',
});
