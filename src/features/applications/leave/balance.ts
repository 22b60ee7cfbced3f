/*
 * Asks for an employee's leave balances and turns each row into a type, what is left and what is
 * taken. The edition must be the same in both steps, since it picks the query as well as the
 * columns to read.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Edition } from '@/session/edition';

type LeaveBalanceRow = {
  LeaveType?: string;
  RemainingDays?: number;
  LeaveTakenDays?: number;
  /** Hours, in spite of their names. */
  RemainingDaysForApp?: number;
  LeaveTakenDaysForApp?: number;
};

type SharedBalanceRow = {
  strLeaveType?: string;
  intAllocatedLveInDay?: number;
  intTakenLveInDay?: number;
};

export type WhoseBalance = { employeeId: Id; workplaceGroupId: Id; buId: Id };

/**
 * Both sets of columns are optional here, so the type cannot tell which set a row carries; only
 * the edition does.
 */
type Row = LeaveBalanceRow & SharedBalanceRow;

export const getLeaveBalance = operation<[whose: WhoseBalance, edition: Edition], Row[]>({
  get: apiEndpoints.GetEmployeeLeaveBalanceAndHistory,
  query: ({ employeeId, workplaceGroupId, buId }, edition) => ({
    EmployeeId: employeeId,
    ViewType: 'LeaveBalance',
    ...(edition === 'shared' && { WorkPlaceGroup: workplaceGroupId, BusinessUnit: buId }),
  }),
});

/** One line of the sheet: days, and on the Zub root hours. */
export function balanceOf(row: Row, edition: Edition) {
  // This edition sends no remainder, so it is computed. With 10 allocated and 9.9 taken, `toFixed`
  // gives "0.1000" and `Number` makes it 0.1. A missing count is taken as 0.
  if (edition === 'shared') {
    const taken = row.intTakenLveInDay ?? 0;
    // Rounded, or 10 - 9.9 would show a tail of digits.
    const left = Number(((row.intAllocatedLveInDay ?? 0) - taken).toFixed(4));
    return { type: row.strLeaveType, left, taken };
  }
  return edition === 'zub'
    ? { type: row.LeaveType, left: row.RemainingDaysForApp, taken: row.LeaveTakenDaysForApp }
    : { type: row.LeaveType, left: row.RemainingDays, taken: row.LeaveTakenDays };
}
