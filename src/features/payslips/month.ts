import { clock } from '@/platform/clock';
import { MONTHS } from '@/ui/format/dates';

/** `month` counts from 1. */
export type SalaryMonth = { year: number; month: number };

/** The newest month that can have been paid. In January that is December of the year before. */
export function lastMonth(): SalaryMonth {
  const now = clock.now();
  const first = new Date(now.getFullYear(), now.getMonth() - 1, 1);
  return { year: first.getFullYear(), month: first.getMonth() + 1 };
}

export const nameOf = ({ month }: SalaryMonth) => MONTHS[month - 1];

/** "February, 2025" */
export const labelOf = (shown: SalaryMonth) => `${nameOf(shown)}, ${shown.year}`;

export const notLoaded = (shown: SalaryMonth) =>
  `The pay slip of ${labelOf(shown)} could not be loaded.`;
