import { useForm, useWatch } from 'react-hook-form';
import type { Answer } from '@/network/answers';
import { useOptions } from '@/patterns/forms/useOptions';
import { useLoad, type LoadOptions } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import { groupsOf } from './figures';
import { getFiscalYearDDL, type KpiChartReport } from './operations';

type Rules = Pick<LoadOptions, 'bad'> & {
  /** The year with which each opening begins. */
  starts: DropDownOption;
  ask: (year: DropDownOption['value']) => Promise<Answer<KpiChartReport>>;
};

/** The KPI report of a fiscal year, and the years from which another is picked. */
export function useKpiYear({ starts, ask, bad }: Rules) {
  const form = useForm({ defaultValues: { fiscalYear: starts } });
  const year = useWatch({ control: form.control, name: 'fiscalYear' });
  const report = useLoad(async () => groupsOf(await ask(year.value)), {
    again: [year.value],
    bad,
  });
  const years = useOptions(getFiscalYearDDL, { refresh: [year.value] });
  return { year, report, years, form };
}

export type KpiYear = ReturnType<typeof useKpiYear>;
