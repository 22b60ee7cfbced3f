/*
 * Declares the rows and requests of leave applications. The history shares its endpoint with the
 * balance sheet, and `ViewType` tells the two apart. Filing, changing and withdrawing share one
 * post, so the body alone says which is meant.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Year } from '@/patterns/applications/rules';
import { typeList } from '../typeLists';

/**
 * All fields are optional, since a new request is handled as a row without an id.
 */
export type LeaveHistoryRow = {
  intApplicationId?: number;
  intEmployeeId?: number;
  intWorkplaceGroupId?: number;
  EmployeeId?: number;
  AccountId?: number;
  BusinessUnitId?: number;
  LeaveTypeId?: number;
  LeaveType?: string;
  ApplicationDate?: string;
  AppliedFromDate?: string;
  AppliedToDate?: string;
  Reason?: string;
  AddressDuetoLeave?: string;
  ApprovalStatus?: string;
  /** A stored file's id, in spite of its name. */
  DocumentFileUrl?: number;
  HalfDay?: boolean;
  HalfDayRange?: string;
  /** Minutes of an hourly leave, and the labels of its first and last slot. */
  numLeaveTime?: number;
  strLeaveFrom?: string;
  strLeaveTo?: string;
};

/**
 * An id of 0 counts as not stored, just like a missing one; 0 is also what a new request sends.
 */
export const isStored = (row: LeaveHistoryRow) => Boolean(row.intApplicationId);

export const getLeaveLanding = operation<[employeeId: Id, year: Year], LeaveHistoryRow[]>({
  get: apiEndpoints.GetEmployeeLeaveBalanceAndHistory,
  query: (employeeId, { year, first, last }) => ({
    EmployeeId: employeeId,
    ViewType: 'LeaveHistory',
    LeaveTypeId: '',
    ApplicationDate: '',
    FromDate: first,
    ToDate: last,
    StatusId: '',
    IntYear: year,
  }),
  failed: 'nothing',
});

/**
 * The shared edition looks the types up by workplace group, the others by account.
 */
export const getLeaveTypes = typeList('LeaveType', ({ who, edition }) => ({
  BusinessUnitId: who.unitId,
  intId: who.employeeId,
  DDLType: 'EmployeeLeaveType',
  ...(edition === 'shared'
    ? { WorkplaceGroupId: who.groupId, intWorkplaceId: 0 }
    : { AccountId: who.accountId }),
}));

/**
 * The body goes out as it was built, so its shape is settled by the builders for each edition.
 */
export const createLeaveApplication = operation<[body: object]>({
  post: '/LeaveMovement/CRUDLeaveApplication',
  body: (body) => body,
});
