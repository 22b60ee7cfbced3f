/*
 * Describes the answers that the manager's dashboard reads; nothing here runs or checks anything.
 * Fields are optional and many may also be null, so code that uses them goes through helpers such
 * as `asList`, `plain` and `amountOf` instead of trusting a value to be there.
 */
import type { Id } from '@/network/answers';
import type { AwayCounts, Count } from '../away';

type Text = string | null;

export type DepartmentSalaryRow = { department?: Text; employeeCount?: Count; salary?: Count };

export type BirthdayEmployeeRow = {
  /** A stored file's id, in spite of its name. */
  profileUrl?: Id;
  employeeName?: Text;
  department?: Text;
  dateOfBirth?: Text;
};

type AwayStatus = AwayCounts & AwayCounts<'Percentage'>;

export type TopLevelDashboardViewModel = {
  departmentWiseEmployeeSalaryCount?: DepartmentSalaryRow[] | null;
  upcomingBirthdayEmployeeList?: BirthdayEmployeeRow[] | null;
  leaveStatusViewModel?: AwayStatus | null;
  movementStatusViewModel?: AwayStatus | null;
};

export type AttendanceSlice = { name?: Text; value?: Count };

export type AttendanceShares = {
  totalEmployeeCount?: Count;
  attendanceDonutChartData?: AttendanceSlice[] | null;
};

/**
 * The same pair as in AttendanceSlice under other names. Donut knows neither and takes `label` and
 * `value`, so slices have to be mapped first.
 */
export type StatusSlice = { graphText?: Text; graphValue?: Count };

export type EmployeeStatus = {
  totalEmployee?: Count;
  totalMale?: Count;
  malePercentage?: Count;
  totalFemale?: Count;
  femalePercentage?: Count;
  employeeStatusGraphs?: StatusSlice[] | null;
};

/**
 * Serves both monthly series and their merged rows. As every field is optional, mergeMonths can
 * use {} for a month on which the two disagree.
 */
export type MonthLeaveIouRow = { monthId?: Count; leaveCount?: Count; iou?: Count };

export type DepartmentTurnover = { departmentName?: Text; turnoverRatio?: Count };

export type Turnover = {
  totalEmployee?: Count;
  totalLeft?: Count;
  turnoverRate?: Count;
  departmentWiseTurnoverRateViewModel?: DepartmentTurnover[] | null;
};

/**
 * In the line chart `years` becomes the label of a point and `yearlyTurnover` its value.
 */
export type YearlyTurnover = { years?: Count; yearlyTurnover?: Count };

export type SalaryRangeCount = {
  /** The lowest and the highest salary of all, whichever range was asked for. */
  fixedMinimumSalary?: Count;
  /**
   * The slider has bounds only when this is a number. A missing minimum does not prevent them.
   */
  fixedMaximumSalary?: Count;
  numberOfEmployee?: Count;
};

export type InternsAndProbation = {
  internBellowThreeMonth?: Count;
  internAboveThreeMonth?: Count;
  probationBellowSixMonth?: Count;
  probationAboveSixMonth?: Count;
};
