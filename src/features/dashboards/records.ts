type Text = string | null;
type Count = number | null;

export type LeaveBalance = {
  leaveType?: Text;
  remainingDays?: Count;
  leaveTakenDays?: Count;
  /** These two count hours, in spite of their names. */
  remainingDaysForApp?: Count;
  leaveTakenDaysForApp?: Count;
  /** The shared root's names for the first three. */
  strLeaveType?: Text;
  intBalanceLveInDay?: Count;
  intTakenLveInDay?: Count;
};

export type PendingApplicationRow = {
  applicationType?: Text;
  applicationDate?: Text;
  approvalStatus?: Text;
};

type DailyAttendanceStatus = { presentStatus?: Text };

export type DailyInOutSummary = {
  dteAttendanceDate?: Text;
  tmeInTime?: Text;
  tmeLastOutTime?: Text;
  strWorkingHours?: Text;
};

/** One employee's month. It does not say which. */
export type AttendanceSummaryViewModel = {
  presentDays?: Count;
  lateDays?: Count;
  absentDays?: Count;
  /** The first entry is the 1st. */
  attendanceDailySummaryViewModel?: (DailyAttendanceStatus | null)[] | null;
  timeAttendanceDailySummaries?: DailyInOutSummary[] | null;
};

type EmployeeDashboardViewModel = {
  employeeId?: Count;
  employeeCode?: Text;
  employeeName?: Text;
  employeeProfileUrlId?: Count;
  designationName?: Text;
  departmentName?: Text;
  employmentType?: Text;

  // Times of day count to 24; `workingPeriod` and `serviceLength` come worded.
  calendarStartTime?: Text;
  calendarEndTime?: Text;
  checkIn?: Text;
  checkOut?: Text;
  workingPeriod?: Text;
  serviceLength?: Text;
  joiningDate?: Text;
  confirmationDate?: Text;

  supervisor?: Text;
  supervisorEnroll?: Count;
  intSupervisorImageUrlId?: Count;
  dottedSupervisor?: Text;
  intDottedSupervisorImageUrlId?: Count;
  lineManager?: Text;
  lineManagerEnroll?: Count;
  intLineManagerImageUrlId?: Count;

  attendanceSummaryViewModel?: AttendanceSummaryViewModel | null;
  leaveBalanceHistoryList?: LeaveBalance[] | null;
  applicationPendingViewModels?: PendingApplicationRow[] | null;
  /** Employee, supervisor, manager: the position counts, whatever the label. */
  dashboardRoles?: { label?: Text }[] | null;
};

export type EmployeeDashboard = { employeeDashboardViewModel?: EmployeeDashboardViewModel | null };

/** What those are given who show a part of the dashboard's answer. */
export type Fed = { empDashboardData: EmployeeDashboard | undefined };

export const viewOf = (data: Fed['empDashboardData']) => data?.employeeDashboardViewModel ?? {};

/** A notice. Its body, `strDetails`, is HTML. */
export type Announcement = { strTitle?: Text; strDetails?: Text; dteCreatedAt?: Text };

export type CompanyPolicy = { policyTitle?: Text; policyFileName?: Text; policyFileUrlId?: Count };
