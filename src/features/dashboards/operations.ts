import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { Announcement, CompanyPolicy, EmployeeDashboard } from './records';

export const getEmployeeDashboard = operation<[user: UserInfo], EmployeeDashboard>({
  get: apiEndpoints.EmployeeDashboard,
  query: (user) => ({ EmployeeId: user.intEmployeeId, BusinessUnitId: user.intBusinessUnitId }),
});

export const getAllAnnouncement = operation<[user: UserInfo, year: number], Announcement[]>({
  get: '/MasterData/GetAnnouncement',
  query: (user, year) => ({
    employeeId: user.intEmployeeId,
    accountId: user.intAccountId,
    buId: user.intBusinessUnitId,
    YearId: year,
    workplaceGroupId: user.intWorkplaceGroupId,
  }),
  failed: 'nothing',
});

export const getAllPolicyList = operation<[employeeId: Id], CompanyPolicy[]>({
  get: '/SaasMasterData/GetPolicyOnEmployeeInbox',
  query: (EmployeeId) => ({ EmployeeId }),
});
