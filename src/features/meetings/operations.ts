import type { Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { UserInfo } from '@/store/models/user';
import type { MeetingSaveRequest } from './attendees';

export const createMeetingAgenda = operation<[request: MeetingSaveRequest], ServerReply>({
  post: '/Meeting/MeetingCreateAndEdit',
  body: (request) => request,
  failed: 'nothing',
});

/** The contacts of the shared server, where even a search stays inside the user's own unit. */
export const getOwnUnitContacts = operation<
  [user: UserInfo, businessUnitId: Id, searchText: string],
  EmployeeContactRow[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (user, _businessUnitId, searchText) => ({
    TableName: 'EmployeeContactInfo',
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    EmpId: user.intEmployeeId,
    workplaceGroupId: user.intWorkplaceGroupId,
    pageNo: 1,
    pageSize: 10000,
    SearchTxt: searchText,
  }),
  failed: 'nothing',
});
