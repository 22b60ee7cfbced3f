/*
 * Turns the movement form, or a stored row, into the body to post. `partId` tells the uses apart:
 * 1 files, 2 changes, 3 withdraws. The `shared` bodies start from the same base as the `other`
 * ones and rewrite just the fields that differ.
 */
import type { Bodies, Filing, Sending } from '@/patterns/applications/kind';
import type { DropDownOption } from '@/ui/fields/options';
import { datetimeToDate, timeFormater, timeFormaterWithoutSecond } from '@/ui/format/dates';
import { isStored, type MovementApplicationRow } from './operations';

export type MovementValues = {
  reportType: DropDownOption | null;
  fromDate: Date | string;
  toDate: Date | string;
  fromTime: string;
  toTime: string;
  location: string;
  reason: string;
};

type Saved = Sending<MovementApplicationRow, MovementValues>;

/**
 * A row without an id gives partId 1 and movementId 0; a row with MovementId 90 gives 2 and 90.
 */
const baseSave = ({ row, who, values }: Saved) => ({
  partId: isStored(row) ? 2 : 1,
  movementId: row.MovementId ?? 0,
  movementTypeId: values.reportType?.value,
  intEmployeeId: who.employeeId,
  accountId: who.accountId,
  businessUnitId: who.unitId,
  fromDate: values.fromDate,
  toDate: values.toDate,
  reason: values.reason,
  location: values.location,
  insertBy: who.employeeId,
  fromTime: timeFormater(values.fromTime),
  toTime: timeFormater(values.toTime),
  isActive: true,
});

export const saveBodies: Bodies<Saved> = {
  other: baseSave,
  // The spread has to stay first, or the base dates would win again. A picked 5 March goes out as
  // `2026-03-05`, without the time that the base body sends.
  shared: (saved) => ({
    ...baseSave(saved),
    fromDate: datetimeToDate(saved.values.fromDate),
    toDate: datetimeToDate(saved.values.toDate),
    workplaceGroupId: saved.who.groupId,
  }),
};

const baseWithdrawal = ({ row, who }: Filing<MovementApplicationRow>) => ({
  partId: 3,
  accountId: who.accountId,
  businessUnitId: who.unitId,
  fromDate: row.FromDate,
  fromTime: row.FromTime,
  insertBy: who.employeeId,
  intEmployeeId: who.employeeId,
  isActive: true, // `partId` alone says that this is a withdrawal
  location: row.Location,
  movementId: row.MovementId,
  movementTypeId: row.MovementTypeId,
  reason: row.Reason,
  toDate: row.ToDate,
  toTime: row.ToTime,
});

export const withdrawalBodies: Bodies<Filing<MovementApplicationRow>> = {
  other: baseWithdrawal,
  // The times are rebuilt from the AM/PM text and lose their seconds: `9:05 AM` is sent as
  // `09:05`. The dates stay as stored.
  shared: (filing) => ({
    ...baseWithdrawal(filing),
    fromTime: timeFormaterWithoutSecond(filing.row.FromTimeAMPM),
    toTime: timeFormaterWithoutSecond(filing.row.ToTimeAMPM),
  }),
};
