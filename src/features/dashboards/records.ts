type Text = string | null;
type Count = number | null;

export type LeaveBalance = {
  leaveType?: Text;
  remainingDays?: Count;
  leaveTakenDays?: Count;
  /** These two count hours, in spite of their names. */
  remainingDaysForApp?: Count;
  leaveTakenDaysForApp?: Count;
};

export type PendingApplicationRow = {
  applicationType?: Text;
  applicationDate?: Text;
  approvalStatus?: Text;
};

export type EmployeeDashboardViewModel = {
  employeeId?: Count;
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

  leaveBalanceHistoryList?: LeaveBalance[] | null;
  applicationPendingViewModels?: PendingApplicationRow[] | null;
};

export type EmployeeDashboard = { employeeDashboardViewModel?: EmployeeDashboardViewModel | null };

/** A notice. Its body, `strDetails`, is HTML. */
export type Announcement = { strTitle?: Text; strDetails?: Text; dteCreatedAt?: Text };

export type CompanyPolicy = { policyTitle?: Text; policyFileName?: Text; policyFileUrlId?: Count };
