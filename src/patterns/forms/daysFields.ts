import type { DateInput } from '@/ui/format/dates';
import type { Field } from './Fields';

type Days = { fromDate?: DateInput; toDate?: DateInput };

/** Two days side by side. Only a first day picked here bounds the last one; a stored one does not. */
export function daysFields({ fromDate }: Days) {
  const earliest = fromDate instanceof Date ? fromDate : undefined;
  return [
    { name: 'fromDate', as: 'date', label: 'From Date', required: true },
    { name: 'toDate', as: 'date', label: 'To Date', required: true, earliest },
  ] satisfies Field<Days>;
}
