import { asRecord, isRecord, trimmed, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { judge, type Outcome } from '@/network/judge';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { EmployeeContactRow } from '../people/contacts';

/** The whole list of a unit. A server may heed the search text, and answer fewer rows. */
export const getContactLanding = operation<
  [user: UserInfo, businessUnitId: Id, searchText?: string],
  EmployeeContactRow[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (user, businessUnitId, searchText) => ({
    TableName: 'EmployeeContactInfoWeb',
    AccountId: user.intAccountId ?? '',
    BusinessUnitId: businessUnitId ?? '',
    intId: '',
    ...(searchText && { SearchTxt: searchText, EmpId: user.intEmployeeId }),
  }),
  failed: 'nothing',
});

export type SwitchBoardRow = {
  strSwitchBoardName?: string | null;
  strSwitchBoardLink?: string | null;
};

export const getSwitchBoardData = operation<[employeeId: Id], SwitchBoardRow[]>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (employeeId) => ({ TableName: 'GetSwitchBoard', EmpId: employeeId ?? '' }),
  failed: 'nothing',
});

type ContactSharingLink = { sharingLink?: string | null };

const getContactSharingLink = operation<[employeeId: Id], ContactSharingLink>({
  get: apiEndpoints.SendContact,
  query: (employee) => ({ employee }),
});

/** The link to an employee's contact card; nothing where there is none. */
export async function askSharingLink(employeeId: Id) {
  const answer = await getContactSharingLink(employeeId);
  return trimmed(asRecord<ContactSharingLink>(answer)?.sharingLink) || undefined;
}

export type MeetMe = { agendaOfMeetMe: string; schedule: string };

type MeetMeNotify = Record<'accountId' | 'sendByEmployeeId' | 'recByEmployeeId', Id> &
  Record<'sendByEmployeeName' | 'agenda' | 'schedule', string>;

export const createMeetMe = operation<[user: UserInfo, colleagueId: Id, wish: MeetMe]>({
  post: '/Notification/SendMeetMeNotify',
  body: (user, colleagueId, { agendaOfMeetMe, schedule }): MeetMeNotify => ({
    accountId: user.intAccountId,
    sendByEmployeeId: user.intEmployeeId,
    sendByEmployeeName: [user.strDisplayName, user.strDesignation, user.strDepartment].join(', '),
    recByEmployeeId: colleagueId,
    agenda: agendaOfMeetMe,
    schedule,
  }),
});

type DirectoryBookmark = [{ employeeId: Id; bookmarkedEmployeeId: Id; isActive: boolean }];

/** Sets the mark that a row lacks, and clears the one that it has. */
const toggle = (post: string, mark: 'isBookmarked' | 'isThumbsDown') =>
  operation<[user: UserInfo, colleague: EmployeeContactRow]>({
    post,
    body: (user, colleague): DirectoryBookmark => [
      {
        employeeId: user.intEmployeeId,
        bookmarkedEmployeeId: colleague.EmployeeId, // under this name for both marks
        isActive: !colleague[mark],
      },
    ],
  });

export const createBookMarked = toggle('/Employee/CreateDirectoryBookmark', 'isBookmarked');

export const createThumsDown = toggle('/Employee/CreateDirectoryThumbsDown', 'isThumbsDown');

/** The marks and the meet-me have no settled yes: any body is one, unless it says no. */
export function anyBody(answer: unknown): Outcome {
  const outcome = judge(answer, 'text');
  const saysNo = answer === '' || (isRecord(answer) && !asRecord(answer));
  return outcome.is === 'unclear' && !saysNo ? { is: 'done' } : outcome;
}
