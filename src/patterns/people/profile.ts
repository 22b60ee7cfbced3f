/*
 * Describes the answer of the employee profile call and defines the call itself. The types are
 * built from lists of field names and check nothing at run time.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';

/** Any field may be missing. */
type Section<Texts extends string, Ids extends string = never> = {
  /**
   * A field can be absent or null, so a reader has to allow for both. Without `Ids` the second
   * half adds no fields.
   */
  [Field in Texts]?: string | null;
} & { [Field in Ids]?: number | null };

export type ProfileView = Section<
  | 'strEmployeeName'
  | 'strEmployeeCode'
  | 'strReferenceId'
  | 'strDesignation'
  | 'strDepartment'
  | 'strHrpostionName'
  | 'strEmploymentType'
  | 'employmentType'
  | 'strBusinessUnitName'
  | 'strWorkplaceGroupName'
  | 'strWorkplaceName'
  | 'strPayrollGroupName'
  | 'strPayscaleGradeName'
  | 'strCalenderType'
  | 'strCalenderName'
  | 'dteJoiningDate'
  | 'dteDateOfBirth'
  | 'strGender'
  | 'strReligion'
  | 'strOfficeMobile'
  | 'strPersonalMobile'
  | 'strOfficeMail'
  // One address, which some servers send under the one name and some under the other.
  | 'strPersonalMail'
  | 'strPersonalEmail',
  'intAccountId' | 'intBusinessUnitId' | 'intWorkplaceGroupId' | 'intEmployeeImageUrlId'
>;

export type BankDetail = Section<
  | 'strBankWalletName'
  | 'strBranchName'
  | 'strRoutingNo'
  | 'strSwiftCode'
  | 'strAccountName'
  | 'strAccountNo',
  'intAccountId'
>;

/**
 * Whole sections can be absent or null too, so a field takes two steps, as in
 * `profile.employeeProfileLandingView?.strGender`.
 */
type EmployeeProfile = {
  employeeProfileLandingView?: ProfileView | null;
  empEmployeeBankDetail?: BankDetail | null;
  empEmployeePhotoIdentity?: Section<'strNid'> | null;
};

/** The profile of any employee, in spite of its name. */
export const getEmployeeSelfDetails = operation<[employeeId: Id], EmployeeProfile>({
  get: apiEndpoints.EmployeeProfileView,
  // The id is sent as given; the signed-in user is not filled in.
  query: (employeeId) => ({ employeeId }),
});
