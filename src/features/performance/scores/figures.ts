import { asList, asRecord } from '@/network/answers';
import { amountOf, sumOf } from '@/ui/format/fallbacks';
import type { KpiGroup, KpiChartReport, KpiRow } from './operations';

export const rowsIn = (group: KpiGroup | undefined) => asList<KpiRow>(group?.dynamicList);

/** Every KPI, with the name of its perspective. */
export const kpisIn = (groups: readonly KpiGroup[]) =>
  groups.flatMap((group) => rowsIn(group).map((row) => ({ bsc: group.bsc, row })));

/** The groups of a report; nothing when the answer is none. */
export function groupsOf(answer: unknown) {
  const groups = asRecord<KpiChartReport>(answer)?.infoList;
  return Array.isArray(groups) ? asList<KpiGroup>(groups) : undefined;
}

export type Scores = { groups: KpiGroup[]; totals: KpiRow | undefined };

/** A report that ends with its totals. */
export const withoutTotals = (all: readonly KpiGroup[]): Scores => ({
  groups: all.slice(0, -1),
  totals: rowsIn(all.at(-1))[0],
});

/** A report of nothing but its totals shows none. */
export const hasScores = (scores: Scores | undefined): scores is Scores =>
  scores !== undefined && scores.groups.length > 0;

/** Each perspective once, where it first comes, with the scores of all its groups. */
export function calculateCategoryScores(groups: readonly KpiGroup[]) {
  const scores = new Map<string, unknown[]>();
  for (const group of groups) {
    const name = group.bsc || 'N/A';
    scores.set(name, [...(scores.get(name) ?? []), ...rowsIn(group).map(({ score }) => score)]);
  }
  return [...scores].map(([name, ofGroup]) => ({ name, score: sumOf(ofGroup) }));
}

/** In percent, and above 100 where more was achieved than was asked for. */
export function calculateProgress(totals: KpiRow | undefined) {
  const [achieved, target] = [amountOf(totals?.numAchivement), amountOf(totals?.numTarget)];
  return target === 0 ? 0 : (achieved / target) * 100;
}
