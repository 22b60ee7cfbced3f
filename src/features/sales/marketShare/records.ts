import type { Answered } from '@/network/answers';
import { _todayDateTime, MONTHS } from '@/ui/format/dates';

/** A company's quantity in one territory and month, as it was stored. */
export type MarketShareRow = Answered<{
  intId: number;
  companyId: number;
  companyName: string;
  quantity: number;
  monthId: number;
  yearId: number;
  territoryId: number;
  territoryName: string;
  totalOutlet: number;
  vuskOutlet: number;
  coverage: number;
  sharePerCentage: number;
}>;

export type CompanyRow = Answered<{ intId: number; companyName: string }>;

const FIRST_YEAR = 2019;

/** Up to next year. The servers' clock is ahead: on the last evening of a year it goes one further. */
export const yearDDL = () => {
  const last = _todayDateTime().getFullYear() + 1;
  return Array.from({ length: last - FIRST_YEAR + 1 }, (_, at) => ({
    value: FIRST_YEAR + at,
    label: String(FIRST_YEAR + at),
  }));
};

/** A month or year that cannot be chosen has no name. */
export const monthName = (id: unknown) => MONTHS[Number(id) - 1] ?? '';
export const yearName = (id: unknown) => yearDDL().find(({ value }) => value === id)?.label ?? '';

/** "May 2026". */
export const monthOf = ({ monthId, yearId }: Answered<{ monthId: number; yearId: number }>) =>
  `${monthName(monthId)} ${yearName(yearId)}`.trim();
