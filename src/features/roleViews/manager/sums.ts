import { amountOf, sumOf } from '@/ui/format/fallbacks';
import type { DepartmentSalaryRow, MonthLeaveIouRow } from './records';

/** In whole per cent, halves upward. Of a total that is 0 or missing, nobody has a share. */
export const shareOf = (part: unknown, total: unknown) =>
  amountOf(total) === 0 ? 0 : Math.round((amountOf(part) * 100) / amountOf(total));

/** The widths of a bar's two parts. Without any count, the first fills it. */
export function getPercentage(first: unknown, second: unknown) {
  const [a, b] = [amountOf(first), amountOf(second)];
  const widthOf = (count: number) =>
    a + b === 0 ? '100%' : `${((100 * count) / (a + b)).toFixed(2)}%`;
  return [widthOf(a), widthOf(b)] as [`${number}%`, `${number}%`];
}

/** Nothing without rows. */
export const totalSalary = (rows: DepartmentSalaryRow[]) =>
  rows.length > 0 ? sumOf(rows.map(({ salary }) => salary)) : undefined;

/** By position, never by month: where the two series disagree, the row stays empty. */
export function mergeMonths(leave: MonthLeaveIouRow[], iou: MonthLeaveIouRow[] | undefined) {
  if (!iou || iou.length < leave.length) return undefined;
  return leave.map((row, at): MonthLeaveIouRow =>
    row.monthId === iou[at]?.monthId ? { ...row, ...iou[at] } : {},
  );
}
