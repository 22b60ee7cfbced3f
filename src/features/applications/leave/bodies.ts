/*
 * Builds the request bodies that file, change or withdraw a leave, with a builder for each edition
 * that differs. A save reads the form's values, while a withdrawal reads the stored row, so
 * unsaved edits do not reach it. The Zub bodies extend the base ones with times; the shared ones
 * are written out in full, because their fields differ.
 */
import type { Bodies, Filing, Sending } from '@/patterns/applications/kind';
import { clock } from '@/platform/clock';
import { firstId } from '@/session/subject';
import { _todayDate, datetimeToDate } from '@/ui/format/dates';
import { isForHalfDay, type LeaveValues } from './form';
import { isStored, type LeaveHistoryRow } from './operations';

type Saved = Sending<LeaveHistoryRow, LeaveValues>;

/**
 * `partId` tells the server what to do: 1 files, 2 changes, and the withdrawal below sends 3. A
 * new request has no id yet and sends 0.
 */
const baseSave = ({ row, who, values, fileId }: Saved) => ({
  partId: isStored(row) ? 2 : 1,
  leaveApplicationId: row.intApplicationId ?? 0,
  leaveTypeId: values.reportType?.value,
  employeeId: who.employeeId,
  accountId: who.accountId,
  businessUnitId: who.unitId,
  appliedFromDate: values.fromDate,
  appliedToDate: values.toDate,
  applicationDate: clock.moment(),
  documentFile: fileId,
  leaveReason: values.reason,
  addressDuetoLeave: values.location,
  insertBy: who.employeeId,
});

export const saveBodies: Bodies<Saved> = {
  other: baseSave,
  // Without hours, `Number('')` makes `leaveTime` 0 and the times fall back to the first and last
  // slot. An entry of "2.5" hours goes as 150 minutes.
  zub: (saved) => ({
    ...baseSave(saved),
    // Rounded: 50 stored minutes are no exact number of hours.
    leaveTime: Math.round(Number(saved.values.totalHours) * 60),
    leaveFrom: saved.values.startTime?.label ?? '9:00 AM',
    leaveTo: saved.values.endTime?.label ?? '6:00 PM',
  }),
  // Both half-day fields ask `isForHalfDay`, not the chosen length alone. If Half Day is picked
  // for one day and "To Date" then moves on, the old choice is still in the values, but false and
  // an empty range are sent.
  shared: ({ row, who, values, fileId }) => ({
    isActive: true,
    yearId: clock.now().getFullYear(),
    leaveApplicationId: row.intApplicationId ?? 0,
    leaveTypeId: values.reportType?.value,
    employeeId: who.employeeId,
    businessUnitId: who.unitId,
    appliedFromDate: datetimeToDate(values.fromDate),
    appliedToDate: datetimeToDate(values.toDate),
    documentFile: fileId,
    leaveReason: values.reason,
    addressDuetoLeave: values.location,
    isHalfDay: isForHalfDay(values),
    // Without its "f" here, with it in a withdrawal: the server reads each under its own name.
    strHalDayRange: isForHalfDay(values) ? values.halfDayTime?.label : '',
    workplaceGroupId: who.groupId,
    isSelfService: who.isSelf,
  }),
};

const baseWithdrawal = ({ row, who }: Filing<LeaveHistoryRow>) => ({
  partId: 3,
  leaveApplicationId: row.intApplicationId,
  leaveTypeId: row.LeaveTypeId,
  employeeId: who.employeeId,
  accountId: who.accountId,
  businessUnitId: who.unitId,
  applicationDate: _todayDate(),
  appliedFromDate: row.AppliedFromDate,
  appliedToDate: row.AppliedToDate,
  documentFile: 0,
  leaveReason: row.Reason,
  addressDuetoLeave: row.AddressDuetoLeave,
  insertBy: who.employeeId,
});

export const withdrawalBodies: Bodies<Filing<LeaveHistoryRow>> = {
  other: baseWithdrawal,
  // The stored minutes go back as they are; only a save has to convert from hours.
  zub: (filing) => ({
    ...baseWithdrawal(filing),
    leaveTime: filing.row.numLeaveTime,
    leaveFrom: filing.row.strLeaveFrom,
    leaveTo: filing.row.strLeaveTo,
  }),
  // Here `isActive: false` marks the withdrawal, where the base body uses `partId`. The row's own
  // employee is offered to `firstId` before the one in `who`.
  shared: ({ row, who }) => ({
    isHalfDay: Boolean(row.HalfDay),
    strHalfDayRange: row.HalfDayRange ?? '',
    leaveApplicationId: row.intApplicationId,
    leaveTypeId: row.LeaveTypeId,
    employeeId: firstId(row.intEmployeeId, who.employeeId),
    businessUnitId: who.unitId,
    appliedFromDate: row.AppliedFromDate,
    appliedToDate: row.AppliedToDate,
    documentFile: 0,
    leaveReason: row.Reason,
    addressDuetoLeave: row.AddressDuetoLeave,
    isActive: false,
    workplaceGroupId: who.groupId,
    isSelfService: who.isSelf,
  }),
};
