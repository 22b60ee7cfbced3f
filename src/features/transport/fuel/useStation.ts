import { isRecord } from '@/network/answers';
import { rowsOf, useLoad, type LoadOptions } from '@/patterns/loading/useLoad';
import { useUnitAmong } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { getOwnStations } from './operations';

/** While a station's attendant is at work, the working unit is one of the partner's stations. */
export function useStation(options?: LoadOptions) {
  const user = useUser();
  async function ask() {
    const answer = await getOwnStations(user);
    // A partner without stations may be refused them, and delivers all the same. A crash does not say that.
    return rowsOf(answer) ?? (isRecord(answer) ? null : undefined);
  }
  const { data: rows = [], ...load } = useLoad(ask, { bad: 'keep', ...options });
  const [first] = rows;
  const station = useUnitAmong({ ...load, rows }, first);
  const hasNone = load.answered && !load.failed && !first;
  return { ...station, isKnown: station.unit !== undefined || hasNone };
}
