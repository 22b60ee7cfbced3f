import type { UserInfo } from '@/store/models/user';
import { groupsOf, withoutTotals } from './figures';
import type { KpiReading } from './KpiCard';
import { getKpiChartReport, YEAR_2023_24, type Holder } from './operations';

export type ScoreKind = {
  title: string;
  pmTypeId: 1 | 5;
  /** Beside the user's score. A business unit's is always called "KPI Score". */
  own: string;
  reading: KpiReading;
};

/** The scores of the fixed year; null for somebody who has none. */
export async function getLandingKPIdata(user: UserInfo, { pmTypeId }: ScoreKind, holder: Holder) {
  const report = await getKpiChartReport(user, { holder, year: YEAR_2023_24.value, pmTypeId });
  const groups = groupsOf(report);
  if (groups?.length === 0) return null;
  return groups && withoutTotals(groups);
}
