import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

type Contact = {
  EmployeeId: number;
  /** The colleague's account, which is not the employee id. */
  UserId: number;
  EmployeeName: string;
  EmployeeCode: string;
  DesignationName: string;
  DepartmentName: string;
  Phone: string;
  Email: string;
  /** The portrait's file id; 0 is none. */
  intProfilePicFileUrlId: number;
  intBusinessUnitId: number;
  strBusinessUnit: string;
  presentAddress: string;
  /** These two are marks that the signed-in user has set. */
  isBookmarked: boolean;
  isThumbsDown: boolean;
};

/** One colleague as the contact lists give it. Any field may be missing. */
export type EmployeeContactRow = Answered<Contact>;

export const ALL_UNITS = 0;

/** The colleagues whom the pickers offer, in spite of its name not only for meetings. */
export const getContactLandingForMeeting = operation<
  [user: UserInfo, businessUnitId: Id, searchText: string],
  EmployeeContactRow[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (user, businessUnitId, searchText) => ({
    TableName: 'CultureEmployeeContactInfo',
    AccountId: user.intAccountId,
    BusinessUnitId: businessUnitId,
    SearchText: searchText,
    EmpId: user.intEmployeeId,
  }),
  failed: 'nothing',
});
