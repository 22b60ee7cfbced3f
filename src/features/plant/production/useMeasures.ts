import { useWatch } from 'react-hook-form';
import { isRecord, isUnanswered } from '@/network/answers';
import { about, useLoad } from '@/patterns/loading/useLoad';
import { dateFormater } from '@/ui/format/dates';
import { useWorker } from '../worker';
import type { ProductionDraft } from './draft';
import { getNptCapacityconfig, getNPTLossTime } from './operations';
import { capacityIn, lostMinutesIn } from './targets';

/** What the targets stand on: the capacity of what is chosen, and the minutes lost in its shift. */
export function useMeasures({ form }: ProductionDraft) {
  const [plantName, shopFloor, workCenter, item, shiftCategory, productionDate] = useWatch({
    control: form.control,
    name: ['plantName', 'shopFloor', 'workCenter', 'itemName', 'shiftCategory', 'productionDate'],
  });
  const day = dateFormater(productionDate);
  const place = {
    businessUnitId: useWorker().businessUnitId,
    plantId: plantName?.value,
    shopfloorId: shopFloor?.value,
    machineId: workCenter?.value,
  };
  const ids = Object.values(place);

  async function askCapacity() {
    if (!(Number(item?.bomId) > 0)) return null;
    const answer = await getNptCapacityconfig(place, item?.value, item?.bomId);
    // That there is none, only a record says. A crash does not.
    return capacityIn(answer) ?? (isRecord(answer) ? null : undefined);
  }
  /** Some servers refuse where there are none. That does not take back those that are `known`. */
  async function askLost(known = 0) {
    const answer = await getNPTLossTime(place, shiftCategory?.value, day);
    return lostMinutesIn(answer) ?? (isUnanswered(answer) ? undefined : known);
  }
  const { data: capacity, failed } = useLoad(askCapacity, {
    when: 'open',
    ...about(...ids, item?.value, item?.bomId),
  });
  const aboutLost = about(...ids, shiftCategory?.value, day);
  const { data: lost } = useLoad(() => askLost(), { when: 'open', ...aboutLost });

  return {
    capacity,
    /** The capacity could not be asked for. There may be one. */
    failed,
    /** None before there is a shift to lose any; nothing while they are not known. */
    lost: aboutLost.enabled ? lost : 0,
    /** The day on which they were lost, once there is a shift. */
    lostOn: aboutLost.enabled ? day : '',
    /**
     * For an entry that is sent: asks again for a capacity that is still on its way, or has failed, and in
     * any case for the lost time, which colleagues enter meanwhile.
     */
    settled: async () => ({
      /** `null` where there is none, and nothing where it could not be asked for. */
      capacity: capacity ?? (await askCapacity()),
      lost: await askLost(lost),
    }),
  };
}
