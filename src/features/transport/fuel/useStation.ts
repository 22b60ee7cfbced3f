import { useRef } from 'react';
import { isRecord, isUnanswered } from '@/network/answers';
import { rowsOf, useLoad, type LoadOptions } from '@/patterns/loading/useLoad';
import { useUnitAmong } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { getOwnStations } from './operations';

/** While a station's attendant is at work, the working unit is one of the partner's stations. */
export function useStation(options?: LoadOptions) {
  const user = useUser();
  const hasCrashed = useRef(false);
  async function ask() {
    const answer = await getOwnStations(user);
    const stations = rowsOf(answer);
    if (stations || isUnanswered(answer)) return stations;
    // A partner without stations may be refused them, or crash the server each time, and delivers all the same.
    const hasNone = isRecord(answer) || hasCrashed.current;
    hasCrashed.current = true;
    return hasNone ? null : undefined;
  }
  const { data: rows = [], ...load } = useLoad(ask, { bad: 'keep', ...options });
  const [first] = rows;
  const station = useUnitAmong({ ...load, rows }, first);
  const hasNone = load.answered && !load.failed && !first;
  return { ...station, isKnown: station.unit !== undefined || hasNone };
}
