/*
 * Fetches overtime entries by posting a filter, and posts the bodies that save or withdraw one.
 * The filter names both the employee looked at and the user who looks.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Setting } from '@/patterns/applications/kind';

export type OvertimeEntryRow = {
  OvertimeId?: number;
  EmployeeId?: number;
  EmployeeName?: string;
  DesignationName?: string;
  OvertimeDate?: string;
  /** By the 24-hour clock; either may be empty. */
  StartTime?: string;
  EndTime?: string;
  OvertimeHour?: number;
  Reason?: string;
  ApprovalStatus?: string;
};

export const getOvertimeEntries = operation<[Setting], OvertimeEntryRow[]>({
  post: apiEndpoints.OverTimeFilter,
  // For the user's own list `employeeId` is undefined and drops out of the JSON, so the filter
  // names no employee; for member 11 it is 11.
  body: ({ who, user }) => ({
    strPartName: 'Overtime',
    status: 'All',
    departmentId: 0,
    designationId: 0,
    supervisorId: 0,
    employeeId: who.isSelf ? undefined : who.employeeId,
    workplaceGroupId: 0,
    businessUnitId: who.unitId,
    loggedEmployeeId: user.intEmployeeId,
  }),
});

export const sendOvertime = operation<[body: object]>({
  post: apiEndpoints.TimeSheetCRUD,
  body: (body) => body,
});
