/*
 * Completes a row that the details were opened with, which may be a list row or just a notice
 * naming an application. The hook starts up to three independent loads: marking the notification
 * seen, fetching the application and fetching the applicant's profile. It returns the given row
 * with `fetched` and `profile` added, leaving the given fields as they were, so each kind decides
 * which source goes first.
 */
import { markAsSeen, type NotificationRecord } from '@/features/notifications/public';
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { idAmong, type Completed } from '@/patterns/approvals/kind';
import { useLoad, useRecord } from '@/patterns/loading/useLoad';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';

/** How a notification's record or a push message names an application. */
export type Notice = {
  /**
   * Without this id nothing is marked as seen.
   */
  notificationId?: Id;
  notificationMaster?: NotificationRecord['notificationMaster'];
  intId?: Id;
  empId?: Id;
};

type Profile = {
  employeeProfileLandingView?: {
    intEmployeeImageUrlId?: Id;
    strEmployeeName?: string;
    strDesignation?: string;
    strDepartment?: string;
  };
};

/** What the details add to the record that they were opened with. */
export type LookedUp<Fetched> = {
  fetched?: Fetched;
  profile?: Profile['employeeProfileLandingView'];
};

/**
 * An undefined `employeeId` means "do not ask": it disables both fetches.
 */
type Question = { table: string; id: Id; employeeId: number | undefined };

/**
 * One endpoint serves several kinds, told apart by the table name, and it answers with a list even
 * though one id is asked for.
 */
const getApplications = operation<[question: Question, user: UserInfo], object[]>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: ({ table, id, employeeId }, user) => ({
    TableName: table,
    intId: id,
    EmpId: employeeId,
    businessUnitId: user.intBusinessUnitId,
  }),
});

/**
 * Takes the first entry of the list. An empty list resolves to undefined instead of failing.
 */
const getApplication = async (...question: Parameters<typeof getApplications>) =>
  asList(await getApplications(...question))[0];

const getApplicantProfile = operation<[employeeId: Id, user: UserInfo], Profile>({
  get: apiEndpoints.EmployeeProfileView,
  // Outside the shared edition the condition is false, and spreading false adds no fields.
  query: (employeeId, user) => ({
    employeeId,
    ...(editionOf(user) === 'shared' && {
      businessUnitId: user.intBusinessUnitId,
      workplaceGroupId: user.intWorkplaceGroupId,
    }),
  }),
});

/** Marks the notification seen, and fetches the application and its applicant's profile. */
export function useWholeApplication<Row extends Notice & LookedUp<object>>(
  given: Row,
  question: Question,
): Completed<Row> {
  const user = useUser();
  const { notificationId, notificationMaster, empId } = given;

  useLoad(() => markAsSeen(user, notificationId).then(() => true), {
    when: 'open',
    enabled: Boolean(notificationId),
  });
  // Tests for undefined alone, so an employee id of 0 would still be asked about.
  const asking = { when: 'open', enabled: question.employeeId !== undefined } as const;
  const application = useRecord(() => getApplication(question, user), asking);
  const { record: profile } = useRecord(
    () => getApplicantProfile(question.employeeId, user),
    asking,
  );

  // A row of the list is fresh and whole. A notice may be days old, and a push holds no dates.
  const isNotice = idAmong(notificationMaster?.intEmployeeId, empId) !== undefined;
  // Only a notice has to wait, until the application has been answered and is no longer loading.
  // The profile is not waited for.
  return {
    row: { ...given, fetched: application.record, profile: profile?.employeeProfileLandingView },
    isWaiting: isNotice && (application.busy || !application.answered),
    fetchAgain: application.reload,
    still:
      isNotice && application.record
        ? {
            shown: () => application.record,
            read: () => getApplications(question, user),
            // Receives the list from `read`. If a first entry exists the application is loaded
            // again, and an empty list gives false.
            show: ([now]: object[]) => (now ? application.reload() : false),
          }
        : undefined,
  };
}
