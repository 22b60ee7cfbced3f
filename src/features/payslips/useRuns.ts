import { useState } from 'react';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { orText } from '@/ui/format/fallbacks';
import type { SalaryMonth } from './month';
import {
  getSalaryCode,
  getSalaryPaySlip,
  getSalaryPaySlipBonux,
  type SalaryRun,
} from './operations';
import type { PayElement, PayHeader } from './slip';

const NO_FIGURES: { elements: PayElement[]; header?: PayHeader } = { elements: [] };

/** The runs of a month, and the figures of the selected one: never those of another run or month. */
export function useRuns(shown: SalaryMonth) {
  const user = useUser();

  /** Both halves or nothing: one alone would add up to a net pay that was never paid. */
  async function figuresOf({ SalaryGenerateRequestId: id }: SalaryRun = {}) {
    if (!orText(id)) return NO_FIGURES;
    const [slip, head] = await Promise.all([
      getSalaryPaySlip(user, shown, id),
      getSalaryPaySlipBonux(user, shown, id),
    ]);
    const [elements, headers] = [rowsOf(slip), rowsOf(head)];
    return elements && headers && { elements, header: headers[0] };
  }

  const month = useLoad(
    async () => {
      const runs = rowsOf(await getSalaryCode(user, shown));
      const ofFirst = runs && (await figuresOf(runs[0]));
      return ofFirst && { runs, ofFirst };
    },
    { again: [shown] },
  );
  const runs = month.data?.runs ?? [];

  // A press is remembered by its row, so that every load of a month begins at the first run again.
  const [press, setPress] = useState<{ run?: SalaryRun; count: number }>({ count: 0 });
  const pressed = runs.find((run) => run === press.run);
  const other = useLoad(() => figuresOf(pressed), {
    when: 'open',
    again: [press.count],
    enabled: pressed !== undefined,
  });

  const shownLoad = pressed ? other : month;
  return {
    runs,
    selected: pressed ?? runs[0],
    select: (run: SalaryRun) => setPress({ run, count: press.count + 1 }),
    /** Missing while they are on their way. */
    figures: pressed ? other.data : month.data?.ofFirst,
    answered: month.answered,
    failed: shownLoad.failed,
    busy: month.busy || shownLoad.busy,
    retry: shownLoad.retry,
    reload: month.reload,
  };
}
