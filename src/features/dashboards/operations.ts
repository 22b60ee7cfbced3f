import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

export const getEmployeeDashboard = operation<[user: UserInfo], object>({
  get: apiEndpoints.EmployeeDashboard,
  query: (user) => ({ EmployeeId: user.intEmployeeId, BusinessUnitId: user.intBusinessUnitId }),
});
