/*
 * Describes leave for approval, building on the shared readers of absence.tsx and handing them
 * leaveApplication as the inner record. When details open, useCompleted asks useWholeApplication
 * for the application by id and employee; facts then prefers the fetched values. Balance adds a
 * sheet with the employee's leave balance.
 */
import { LeaveBalanceSheet } from '@/features/applications/public';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { idAmong, type ApprovalKind, type InfoProps } from '@/patterns/approvals/kind';
import { useUser } from '@/session/useUser';
import { applicationDate, dateRange, firstText } from '../facts';
import { landingFilter } from '../filter';
import { useWholeApplication } from '../lookUp';
import { applicantOf, applicationIdOf, cardOf, closingFacts, daysOf } from './absence';
import { employeeIdOf, isPending } from './absence';
import type { AbsenceRecord, AbsenceRow, FetchedAbsence } from './absence';

type LeaveApplicationByIdRow = FetchedAbsence & {
  LeaveType?: string;
  strAddressDuetoLeave?: string;
};

type LeaveApprovalRow = AbsenceRow<LeaveApplicationByIdRow> & {
  leaveType?: string;
  leaveApplication?: AbsenceRecord & {
    intWorkplaceGroupId?: Id;
    dteApplicationDate?: string;
    /** In minutes. */
    numLeaveTime?: number;
    strAddressDuetoLeave?: string;
  };
};

/**
 * Both zeroed fields go out as 0. On the shared edition workplaceGroupId is overwritten with the
 * user's own, and workplaceId and businessUnitId, otherwise absent, are added at the end.
 */
export const leave: ApprovalKind<LeaveApprovalRow> = {
  noun: 'Leave',
  paths: {
    list: apiEndpoints.LeaveApplicationLanding,
    decision: apiEndpoints.LeaveApplicationApproval,
  },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'approverId', 'workplaceGroupId',
      'departmentId', 'designationId', 'applicantId', 'leaveTypeId', 'fromDate', 'toDate', 'accountId',
    ],
    zero: ['isSupOrLineManager', 'workplaceGroupId'],
    shared: ['workplaceGroupId', 'workplaceId', 'businessUnitId'],
  }),
  idOf: (row) => applicationIdOf(row, row.leaveApplication),

  list: {
    title: 'Leave Approval',
    card: (row) => cardOf(row, row.leaveApplication, row.leaveType),
    choose: 'all box',
    empty: 'start',
  },

  details: {
    route: 'LeaveNewApprovalDetails',
    title: 'Leave Details',
    // A hook by its name, so it has to be called under React's rules for hooks. Using `leave`
    // inside is fine because the function runs only after the constant has been set.
    useCompleted: (given) =>
      useWholeApplication(given, {
        table: 'LeaveApplicationGetByEmployeeIdAndApplicationId',
        id: leave.idOf(given),
        employeeId: employeeIdOf(given, given.leaveApplication),
      }),
    applicant: (row) => applicantOf(row, row.leaveApplication),
    profileOf: (given) => given,
    isDecidable: isPending,
    facts(row, edition) {
      const { fetched, leaveApplication: record } = row;
      // closingFacts calls daysOf with the same arguments, so the date range and the duration rest
      // on the same days.
      const { fromDate, toDate } = daysOf(row, record);
      // 90 minutes give 1.5. A missing time gives NaN, which is not above 0, so the row's `when`
      // turns false.
      const hours = Number(record?.numLeaveTime) / 60;
      const place = firstText(fetched?.strAddressDuetoLeave, record?.strAddressDuetoLeave);
      return [
        applicationDate(firstText(fetched?.ApplicationDate, record?.dteApplicationDate)),
        { icon: 'tour', label: 'Leave Type', value: firstText(fetched?.LeaveType, row.leaveType) },
        dateRange(fromDate, toDate),
        { icon: 'timer', label: 'Total Hours', value: hours, when: edition === 'zub' && hours > 0 },
        ...closingFacts(row, record, place),
      ];
    },
    Info: Balance,
  },
};

/**
 * Has to remain a function declaration: `leave` refers to it above, while the module loads, and a
 * constant would not be set by then.
 */
function Balance({ row, handle }: InfoProps<LeaveApprovalRow>) {
  const user = useUser();
  const { notificationMaster: master, leaveApplication: record } = row;
  // The notification's group is offered before the record's; the user's own group steps in when
  // neither yields one. The business unit comes from the user alone.
  const group = idAmong(master?.intWorkplaceGroupId, record?.intWorkplaceGroupId);
  return (
    <LeaveBalanceSheet
      refRBSheet={handle}
      employeeId={employeeIdOf(row, record)}
      workplaceGroupId={group ?? user.intWorkplaceGroupId}
      buId={user.intBusinessUnitId}
    />
  );
}
