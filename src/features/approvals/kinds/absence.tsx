/*
 * Reads leave-like rows for their cards, applicants and detail rows. The functions take the inner
 * record apart from the row, because each kind keeps it under a field of its own, as leave does
 * with leaveApplication. Ids are picked with idAmong and texts with firstText, both from
 * candidates listed by preference. A kind puts its own facts first and appends those of
 * closingFacts.
 */
import { trimmed, type Id } from '@/network/answers';
import type { CardFacts } from '@/patterns/approvals/ApprovalCard';
import { idAmong, type Applicant } from '@/patterns/approvals/kind';
import { CustomTextNew } from '@/ui/CustomTextNew';
import type { Fact } from '@/ui/Facts';
import { getDay } from '@/ui/format/dates';
import { COLORS } from '@/ui/theme';
import { file, firstText, reason, spanOf, status, waitingStage, type Stages } from '../facts';
import type { LookedUp, Notice } from '../lookUp';

// Leave and movement are both days away, and both open from a row, a notification or a push. What
// was fetched comes first; what the screen was opened with fills the gaps.

/** The application inside a row or a notification. A push has none. */
export type AbsenceRecord = {
  intApplicationId?: Id;
  intEmployeeId?: Id;
  dteFromDate?: string;
  dteToDate?: string;
  strReason?: string;
  intDocumentFileId?: Id;
};

/**
 * The current stage is spelt CurrentStage here, hence the Omit; both spellings of the waiting
 * stage remain.
 */
export type FetchedAbsence = Omit<Stages, 'currentStage'> & {
  Status?: string;
  CurrentStage?: string;
  ApplicationDate?: string;
  FromDate?: string;
  ToDate?: string;
  Reason?: string;
};

/**
 * The type parameter lets a kind add fields to what is fetched, as leave does with its type and
 * address.
 */
export type AbsenceRow<Fetched = FetchedAbsence> = Notice &
  Stages &
  LookedUp<Fetched> & {
    employeeName?: string;
    profileUrlId?: Id;
    designation?: string;
    department?: string;
    status?: string;
  };

type Inner = AbsenceRecord | undefined;

export const applicationIdOf = (row: Notice, record: Inner) =>
  idAmong(row.notificationMaster?.intFeatureTableAutoId, record?.intApplicationId, row.intId);

export const employeeIdOf = (row: Notice, record?: Inner) =>
  idAmong(row.notificationMaster?.intEmployeeId, record?.intEmployeeId, row.empId);

const statusOf = (row: AbsenceRow) => firstText(row.fetched?.Status, row.status);

/**
 * Compares the fetched status if there is one, so a row opened as "Pending" stops being pending
 * once the fetch says otherwise.
 */
export const isPending = (row: AbsenceRow) => trimmed(statusOf(row)) === 'Pending';

/**
 * Each end is chosen by itself: a fetched FromDate can stand beside the record's dteToDate.
 */
export const daysOf = ({ fetched }: AbsenceRow, record: Inner) => ({
  fromDate: firstText(fetched?.FromDate, record?.dteFromDate),
  toDate: firstText(fetched?.ToDate, record?.dteToDate),
});

/**
 * Uses the row and its record alone, without anything fetched, so status and dates here can differ
 * from those in the details.
 */
export const cardOf = (row: AbsenceRow, record: Inner, type: string | undefined): CardFacts => ({
  photo: row.profileUrlId,
  name: row.employeeName,
  employeeId: employeeIdOf(row, record),
  what: [type, getDay(record?.dteFromDate, record?.dteToDate)],
  when: spanOf(record?.dteFromDate, record?.dteToDate),
  status: row.status,
  colouredAs: 'pending',
});

export const applicantOf = (
  { profile, ...row }: AbsenceRow,
  record: Inner,
  firstLine?: string,
): Applicant => ({
  photo: idAmong(profile?.intEmployeeImageUrlId, row.profileUrlId),
  name: firstText(profile?.strEmployeeName, row.employeeName),
  employeeId: employeeIdOf(row, record),
  lines: [
    firstLine,
    firstText(profile?.strDesignation, row.designation),
    firstText(profile?.strDepartment, row.department),
  ],
});

/** The rows from "Duration" on. */
export function closingFacts(row: AbsenceRow, record: Inner, place: string | undefined): Fact[] {
  const { fetched } = row;
  const { fromDate, toDate } = daysOf(row, record);
  // A waiting stage from either source comes before a current stage from either. With "HR" as the
  // fetched CurrentStage and "Supervisor" as the row's waitingStage, the result is "Supervisor".
  // The stage's row gets a false `when` as soon as one of the two statuses is exactly "Approved".
  const stage = firstText(
    fetched?.waitingStage,
    fetched?.WaitingStage,
    row.waitingStage,
    row.WaitingStage,
    fetched?.CurrentStage,
    row.currentStage,
  );
  // An element in place of a text; its row depends on the record holding a file id other than 0.
  const document = <CustomTextNew text="Document" txtColor={COLORS.movement} txtSize={15} />;
  return [
    { icon: 'schedule', label: 'Duration', value: getDay(fromDate, toDate) },
    reason(firstText(fetched?.Reason, record?.strReason)),
    { icon: 'location-on', label: 'Loaction', value: place },
    { ...waitingStage(stage), when: ![fetched?.Status, row.status].includes('Approved') },
    status(statusOf(row)),
    { ...file(document), when: Boolean(record?.intDocumentFileId) },
  ];
}
