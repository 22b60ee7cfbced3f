import type { Answered } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

/** A task that recurs in a job role. The six counts are those of all of the employee's tasks. */
export type BusinessTask = Answered<{
  intTaskId: number;
  intRoleId: number;
  roleName: string;
  strTaskName: string;
  priority: string;
  strImportance: string;
  strDifficulty: string;
  strFrequency: string;
  /** The process, everywhere but in the rows of the list. */
  strVca: string;
  empRoleWiseSystem: string;
  empRoleWiseProcess: string;
  emproleWiseActivity: string;
  empRoleWiseBusinessRules: string;
  importanceHigh: number;
  importanceMedium: number;
  importanceLow: number;
  frequecyMonthly: number;
  frequecyQuertly: number;
  frequencyYearly: number;
}>;

export type TaskPage = Answered<{ data: BusinessTask[]; totalCount: number }>;

export const getMyTasks = operation<[UserInfo, pageNo: number, pageSize: number], TaskPage>({
  get: apiEndpoints.MyTaskLandingApi,
  query: (user, pageNo, pageSize) => ({
    employeeId: user.intEmployeeId,
    BusinessUnitId: user.intBusinessUnitId,
    pageNo,
    pageSize,
  }),
});
