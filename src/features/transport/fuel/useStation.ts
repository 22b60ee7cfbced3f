import { isUnanswered } from '@/network/answers';
import { rowsOf, useLoad, type LoadOptions } from '@/patterns/loading/useLoad';
import { useUnitAmong } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { getOwnStations } from './operations';

/** While a station's attendant is at work, the working unit is one of the partner's stations. */
export function useStation(options?: LoadOptions) {
  const user = useUser();
  async function ask() {
    const answer = await getOwnStations(user);
    // A partner without stations may be told so by a refusal, and delivers all the same.
    return rowsOf(answer) ?? (isUnanswered(answer) ? undefined : null);
  }
  const { data: rows = [], ...load } = useLoad(ask, { bad: 'keep', ...options });
  const [first] = rows;
  const station = useUnitAmong({ ...load, rows }, first);
  const hasNone = load.answered && !load.failed && !first;
  return { ...station, isKnown: station.unit !== undefined || hasNone };
}
