import { useWatch } from 'react-hook-form';
import { asRecord, trimmed } from '@/network/answers';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { ProductionShiftNames } from '../lookUps';
import { useWorker } from '../worker';
import type { ProductionDraft } from './draft';
import { getOeeProductWastById, getOeeProductWastLanding } from './operations';
import type { OeeProductionRecord } from './records';

/**
 * When the shift of a new entry ends, a time of day; nothing while that is not known. The ERP tells it only of
 * stored entries. Each team works another shift, so the last one of each is read.
 */
export function useShiftEnd({ form }: ProductionDraft, isNew: boolean) {
  const { businessUnitId } = useWorker();
  const category = useWatch({ control: form.control, name: 'shiftCategory' })?.value;

  async function ask() {
    const listed = rowsOf(await getOeeProductWastLanding(businessUnitId, 1));
    const lastOfEach = ProductionShiftNames.flatMap(
      ({ label }) => listed?.find(({ strShiftName }) => trimmed(strShiftName) === label) ?? [],
    );
    const entries = await Promise.all(
      lastOfEach.map((row) => getOeeProductWastById(businessUnitId, row.intOeeProdWasteHeaderId)),
    );
    const header = entries
      .map((entry) => asRecord<OeeProductionRecord>(entry)?.header)
      .find((one) => Number(one?.intShiftCategoryId) === Number(category));
    return header ? trimmed(header.dteShiftEndTime) : null;
  }
  const question = about(businessUnitId, category);
  return useLoad(ask, { when: 'open', ...question, enabled: isNew && question.enabled }).data;
}
