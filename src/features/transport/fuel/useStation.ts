import { useList, type LoadOptions } from '@/patterns/loading/useLoad';
import { useUnitAmong } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { getOwnStations } from './operations';

/** While a station's attendant is at work, the working unit is one of the partner's stations. */
export function useStation(options?: LoadOptions) {
  const user = useUser();
  const stations = useList(() => getOwnStations(user), { bad: 'keep', ...options });
  const [first] = stations.rows;
  const station = useUnitAmong(stations, first);
  const hasNone = stations.answered && !stations.failed && !first;
  return { ...station, isKnown: station.unit !== undefined || hasNone };
}
