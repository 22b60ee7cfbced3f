import {
  ACCOUNT,
  DEPARTMENTS,
  DESIGNATIONS,
  GROUPS,
  UNITS,
  WORKPLACES,
  idIn,
  nameIn,
} from '../world/organisation';
import { isManager, type Person } from '../world/people';
import { now } from '../world/time';
import { openSession } from '../world/tokens';
import type { World } from '../world/world';

const USER_TYPES = { 1: 'Employee', 2: 'Supplier', 3: 'Customer' };

/** The app compares this with its configured roots letter for letter. */
export const tenantURL = (origin: string, { root }: Person) => `${origin}/${root}`;

/** Signs the person in: the answer of every login, with fresh tokens. */
export function userRecord(world: World, one: Person, origin: string) {
  const { accessToken, refreshToken } = openSession(world, one);
  return {
    strLoginId: one.login,
    intAccountId: ACCOUNT.id,
    intUrlId: 1,
    strUrl: tenantURL(origin, one),
    intEmployeeId: one.id,
    intUserId: one.user,
    intErpUserId: one.erpUser,
    intRefferenceId: one.partner ?? one.id,
    intSupplierId: one.type === 2 ? one.partner : null,
    intCustomerId: one.type === 3 ? one.partner : null,
    businessPartnerClass: one.partnerClass ?? null,
    intUserTypeId: one.type,
    intUserType: USER_TYPES[one.type],
    strDisplayName: one.name,
    intProfileImageUrl: one.photo ?? null,
    strOfficeMail: one.mail ?? null,
    strPersonalMail: one.googleMail ?? null,
    intBusinessUnitId: one.unit,
    strBusinessUnit: nameIn(UNITS, one.unit),
    intWorkplaceGroupId: one.group,
    strWorkplaceGroup: nameIn(GROUPS, one.group),
    intWorkplaceId: one.workplace,
    strWorkplace: nameIn(WORKPLACES, one.workplace),
    workPlaceId: one.workplace,
    workPlaceName: nameIn(WORKPLACES, one.workplace),
    intDepartmentId: idIn(DEPARTMENTS, one.department),
    strDepartment: one.department ?? null,
    intDesignationId: idIn(DESIGNATIONS, one.designation),
    strDesignation: one.designation ?? null,
    isOfficeAdmin: one.officeAdmin ?? false,
    isSupNLMORManagement: isManager(world, one) ? 1 : 0,
    isSuperuser: false,
    isOwner: false,
    isLoggedIn: true,
    isLoggedInWithOtp: one.needsMailedCode ?? false,
    dteLastLogin: now(world),
    token: accessToken,
    refreshToken,
  };
}
