import type { DateInput } from '@/ui/format/dates';
import type { Field } from './Fields';

type Days = { fromDate?: DateInput; toDate?: DateInput };

/** Two days side by side. Only a first day picked here bounds the last one; a stored one does not. */
export function daysFields({ fromDate }: Days, [from, to] = ['From Date', 'To Date']) {
  const earliest = fromDate instanceof Date ? fromDate : undefined;
  return [
    { name: 'fromDate', as: 'date', label: from, required: true },
    { name: 'toDate', as: 'date', label: to, required: true, earliest },
  ] satisfies Field<Days>;
}
