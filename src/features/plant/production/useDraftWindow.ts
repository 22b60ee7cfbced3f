import { useWatch } from 'react-hook-form';
import { asRecord, trimmed } from '@/network/answers';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { dateFormater } from '@/ui/format/dates';
import { amountOf } from '@/ui/format/fallbacks';
import { ProductionShiftNames } from '../lookUps';
import { useWorker } from '../worker';
import type { ProductionDraft, ProductionValues } from './draft';
import { getOeeProductWastById, getOeeProductWastLanding } from './operations';
import type { OeeProductionHeader, OeeProductionRecord } from './records';
import { mayBeOver, timeCheck } from './targets';

/**
 * Answers whether a draft that is sent now could be taken up again: one that is closed as it arrives can be
 * neither finished nor deleted. `stored` is the head of a reopened draft.
 */
export function useDraftWindow(
  { form }: ProductionDraft,
  isReopened: boolean,
  stored: OeeProductionHeader | null | undefined,
) {
  const category = useWatch({ control: form.control, name: 'shiftCategory' })?.value;
  const usualEnd = useUsualEnd(isReopened ? undefined : category);
  const dteShiftEndTime = isReopened ? trimmed(stored?.dteShiftEndTime) : usualEnd;

  return ({ productionDate, shiftTime }: ProductionValues) => {
    const minutes = amountOf(shiftTime);
    const dteProductionDate = dateFormater(productionDate);
    if (!timeCheck({ dteProductionDate, numShiftDurationMinute: minutes, dteShiftEndTime }))
      return 'closed';
    return dteShiftEndTime === undefined && mayBeOver(minutes) ? 'unknown' : 'open';
  };
}

/**
 * When such a shift ends, a time of day; nothing while that is not known. The ERP tells it only of stored
 * entries. Each team works another shift, so the last entry of each is read.
 */
function useUsualEnd(category: number | string | undefined) {
  const { businessUnitId } = useWorker();
  async function ask() {
    const listed = rowsOf(await getOeeProductWastLanding(businessUnitId, 1));
    if (!listed) return undefined;
    const lastOfEach = ProductionShiftNames.flatMap(
      ({ label }) => listed.find(({ strShiftName }) => trimmed(strShiftName) === label) ?? [],
    );
    const entries = await Promise.all(
      lastOfEach.map((row) => getOeeProductWastById(businessUnitId, row.intOeeProdWasteHeaderId)),
    );
    const header = entries
      .map((entry) => asRecord<OeeProductionRecord>(entry)?.header)
      .find((one) => Number(one?.intShiftCategoryId) === Number(category));
    return header ? trimmed(header.dteShiftEndTime) : null;
  }
  return useLoad(ask, { when: 'open', ...about(businessUnitId, category) }).data;
}
