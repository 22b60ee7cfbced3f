/*
 * Builds the bodies that save and withdraw an overtime entry. Both begin with the same head and
 * differ in `isActive`, which is false for a withdrawal. The chosen mode decides whether the
 * entered times or the entered hours are sent.
 */
import type { Filing, Sending } from '@/patterns/applications/kind';
import { typedNumber } from '@/patterns/applications/rules';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDateTime, pickerTime, timeFormater } from '@/ui/format/dates';
import type { Mode } from './EntryMode';
import type { OvertimeEntryRow } from './operations';

/** What was entered in the other mode stays in the form, and is not sent. */
export type OvertimeValues = {
  selectEmployee: DropDownOption;
  overtimeDate: Date | string;
  mode: Mode;
  overtimeHour: string | undefined;
  startTime: string;
  endTime: string;
  reason: string | undefined;
};

/** Unit, account and creator are the manager's, not the employee's. */
const head = (user: UserInfo, isActive: boolean) => ({
  partType: 'Overtime',
  isActive,
  businessUnitId: user.intBusinessUnitId,
  accountId: user.intAccountId,
  workplaceId: 0,
  intCreatedBy: user.intEmployeeId,
});

/**
 * In a range, 6:00 PM to 8:30 PM goes out as `18:00:00` and `20:30:00` with null hours, even if 3
 * was typed before. In hours, that 3 is sent and the typed times are not.
 */
export function saveBody({ row, who, user, values }: Sending<OvertimeEntryRow, OvertimeValues>) {
  const isRange = values.mode === 'Range';
  // Hours without times carry the present moment twice.
  const now = pickerTime(_todayDateTime().toTimeString());
  // A cleared field counts as 0 without being parsed. NaN, for text that is no number, becomes
  // null below.
  const hours = values.overtimeHour === '' ? 0 : typedNumber(values.overtimeHour ?? '');
  return {
    ...head(user, true),
    startTime: timeFormater(isRange ? values.startTime : now),
    endTime: timeFormater(isRange ? values.endTime : now),
    overtimeDate: values.overtimeDate,
    overtimeHour: isRange || Number.isNaN(hours) ? null : hours,
    reason: values.reason,
    autoId: row.OvertimeId ?? 0,
    employeeId: who.employeeId,
  };
}

/**
 * The employee comes from the row, so the entry's owner is named even when `who` is someone else.
 */
export const withdrawalBody = ({ row, user }: Filing<OvertimeEntryRow>) => ({
  ...head(user, false),
  overtimeHour: null,
  autoId: row.OvertimeId,
  employeeId: row.EmployeeId,
  startTime: null,
  endTime: null,
});
