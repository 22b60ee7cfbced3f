import type { UserInfo } from '@/store/models/user';
import { ownGroupOf } from './edition';

type Ids = { intAccountId?: number; intBusinessUnitId?: number; intWorkplaceGroupId?: number };

/**
 * What a manager's view of one employee hands to that employee's screens: the employee's row, and
 * the profile if it had arrived. A record that names nobody stands for the signed-in user.
 */
export type EmployeeActingData = {
  EmployeeId?: number;
  EmployeeName?: string;
  intBusinessUnitId?: number;
  intWorkplaceGroupId?: number;
  /** Where the row was one of the leave approvals. */
  leaveApplication?: { intEmployeeId?: number; intWorkplaceGroupId?: number };
  profileData?: { employeeProfileLandingView?: Ids; empEmployeeBankDetail?: Ids };
  /** All that the menus send. */
  isLeaveCreate?: boolean;
  isMovementCreate?: boolean;
};

/** Whom a screen serves. */
export type Subject = {
  employeeId: number | null;
  name: string | null;
  accountId: number | null;
  unitId: number | null;
  groupId: number | null;
  /** Nobody is acted for. */
  isSelf: boolean;
};

/** Account and unit stand in the acting data twice, and the screens differ in which they read. */
export type Take = { account?: 'profile' | 'bank'; unit?: 'row' | 'profile' };

/** The first id that names something: the servers write "none" as 0, too. */
export const firstId = <One extends number | string>(...ids: (One | null | undefined)[]) =>
  ids.find(Boolean) ?? undefined;

/** The employee for whom a manager acts, else the user. What is not known of them is the user's. */
export function subjectOf(
  acting: EmployeeActingData | undefined,
  user: UserInfo,
  { account = 'profile', unit = 'row' }: Take = {},
): Subject {
  const { leaveApplication: leave, profileData } = acting ?? {};
  const profile = profileData?.employeeProfileLandingView;
  const sources = { row: acting, profile, bank: profileData?.empEmployeeBankDetail };
  const other = firstId(acting?.EmployeeId, leave?.intEmployeeId);
  const groups = [profile, acting, leave].map((source) => source?.intWorkplaceGroupId);
  return {
    employeeId: other ?? user.intEmployeeId,
    name: other === undefined ? user.strDisplayName : (acting?.EmployeeName ?? null),
    accountId: firstId(sources[account]?.intAccountId) ?? user.intAccountId,
    unitId: firstId(sources[unit]?.intBusinessUnitId) ?? user.intBusinessUnitId,
    groupId: firstId(...groups) ?? ownGroupOf(user),
    isSelf: other === undefined,
  };
}
