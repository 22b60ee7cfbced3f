import { useWatch } from 'react-hook-form';
import { isUnanswered } from '@/network/answers';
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
    // A crash does not say that there is none.
    const isUnknown = isUnanswered(answer) || answer === '';
    return capacityIn(answer) ?? (isUnknown ? undefined : null);
  }
  /** `null` where the answer is none of minutes, as a refusal: so some servers say that there are none. */
  async function askLost() {
    const answer = await getNPTLossTime(place, shiftCategory?.value, day);
    return lostMinutesIn(answer) ?? (isUnanswered(answer) ? undefined : null);
  }
  const { data: capacity, failed } = useLoad(askCapacity, {
    when: 'open',
    ...about(...ids, item?.value, item?.bomId),
  });
  const aboutLost = about(...ids, shiftCategory?.value, day);
  const losses = useLoad(askLost, { when: 'open', ...aboutLost });

  return {
    capacity,
    /** The capacity could not be asked for. There may be one. */
    failed,
    /** None before there is a shift to lose any; nothing while they are not known. */
    lost: losses.data ?? (losses.busy || losses.failed ? undefined : 0),
    /** The day on which they were lost, once there is a shift. */
    lostOn: aboutLost.enabled ? day : '',
    /**
     * For an entry that is sent: asks again for a capacity that is still on its way, or has failed, and in
     * any case for the lost time, which colleagues enter meanwhile.
     */
    async settled() {
      const lost = aboutLost.enabled ? await askLost() : null;
      return {
        /** `null` where there is none, and nothing where it could not be asked for. */
        capacity: capacity ?? (await askCapacity()),
        /** Nothing without an answer. A refusal does not take back the minutes that are on show. */
        lost: lost === null ? (losses.data ?? 0) : lost,
      };
    },
  };
}
