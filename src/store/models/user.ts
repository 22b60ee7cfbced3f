import type { SnapshotOut } from 'mobx-state-tree';
import { fit, flag, model, number, text } from './fields';

/** The sign-in's answer as the app keeps it. Field names are the servers', spelling and all. */
export const UserInfoStore = model('UserInfoStore', {
  strLoginId: text,
  intAccountId: number,
  intUrlId: number,
  intBusinessUnitId: number,
  strBusinessUnit: text,
  intEmployeeId: number,
  strDisplayName: text,
  /** A stored file's id, in spite of its name. */
  intProfileImageUrl: number,
  intLogoUrlId: number,
  intDefaultDashboardId: number,
  intDepartmentId: number,
  strDepartment: text,
  intDesignationId: number,
  strDesignation: text,
  /** 1 employee, 2 supplier. */
  intUserTypeId: number,
  intUserType: text,
  intRefferenceId: number,
  isOfficeAdmin: flag,
  isSuperuser: flag,
  isLoggedIn: flag,
  dteLastLogin: text,
  token: text,
  isLoggedInWithOtp: flag,
  strOfficeMail: text,
  strPersonalMail: text,
  /** Supervisor, line manager or management: anything but 0 counts. */
  isSupNLMORManagement: number,
  refreshToken: text,
  /** The root of the tenant's server, without "/api". */
  strUrl: text,
  intUserId: number,
  intErpUserId: number,
  connectionKEY: text,
  intWorkplaceGroupId: number,
  strWorkplaceGroup: text,
  intWorkplaceId: number,
  strWorkplace: text,
  /** The group at sign-in: the fallback while the current one is empty. */
  originalWorkplaceGroupId: number,
  message: text,
  evaluationCriteriaOfPms: text,
  workPlaceId: number,
  workPlaceName: text,
  intSupplierId: number,
  intCustomerId: number,
  isOwner: flag,
  businessPartnerClass: text,
});

export type UserInfo = Readonly<SnapshotOut<typeof UserInfoStore>>;

/** Stands for the user while nobody is signed in: every field is null. */
export const nobody: UserInfo = fit(UserInfoStore, {});
