/*
 * Asks the server how many approvals of each kind wait for the user, and adds the counts up.
 * `totalOf` relies on `countOf` to turn unusable counts into 0.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { askedOnce } from '@/patterns/loading/askedOnce';
import { editionOf, workplaceGroupOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';

/** One kind of approval, and how many of it wait for the user. */
export type PendingApprovalDashboardRow = {
  pipelineCode?: string;
  menuName?: string;
  totalCount?: number;
};

export const getPendingApprovals = askedOnce(
  operation<[user: UserInfo], PendingApprovalDashboardRow[]>({
    get: apiEndpoints.PendingApprovalDashboard,
    // The workplace fields are sent on the shared edition alone.
    query: (user) => ({
      accountId: user.intAccountId,
      employeeId: user.intEmployeeId,
      isAdmin: user.isOfficeAdmin,
      iAmFromWeb: false,
      iAmFromApps: true,
      ...(editionOf(user) === 'shared' && {
        workplaceGroupId: workplaceGroupOf(user),
        workplaceId: user.intWorkplaceId,
        businessUnitId: user.intBusinessUnitId,
      }),
    }),
  }),
);

/**
 * A count that comes as text, such as "3", gives 0. Added as it is, it would turn the sum into
 * joined text.
 */
export const countOf = (totalCount: unknown) => (typeof totalCount === 'number' ? totalCount : 0);

/**
 * Counts of 2, missing and 3 give 5, and an empty list gives 0.
 */
export const totalOf = (rows: PendingApprovalDashboardRow[]) =>
  rows.reduce((sum, row) => sum + countOf(row.totalCount), 0);
