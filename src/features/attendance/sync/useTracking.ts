/*
 * Turns position readings into reports to the server. `resume` asks for the permission and starts
 * a single watch, which hands each reading to `report`. The last accepted report lies in the root
 * store: the next distance is measured from it, and NO_REPORT in its place makes the next reading
 * count as a first one.
 */
import { useRef, useState } from 'react';
import { asRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { addressOf, hasLocationPermission, MAP_RATIONALE } from '@/patterns/position/position';
import { useLatest } from '@/patterns/useLatest';
import { positionService } from '@/platform/position';
import type { Position } from '@/platform/position/types';
import { useUser } from '@/session/useUser';
import { rootStore } from '@/store/RootStore';
import { getLocationSyncConfig, syncLocation, type LocationSyncConfig } from './operations';
import { areOver, isGPSOnOrOff, NO_REPORT, reportOf } from './rules';
import { useOneWatch } from './useOneWatch';

const EVERY_20_MINUTES = 1_200_000;

/** Reports the position in working hours. Once `resume` has started it, it runs under other screens too. */
export function useTracking(config: LocationSyncConfig) {
  const { intEmployeeId: employeeId, strUrl } = useUser();
  const [position, setPosition] = useState<Position>();
  const [address, setAddress] = useState('');
  const watch = useOneWatch();
  // The running watch keeps the `report` of the render that started it, so a newer config reaches
  // it only through this ref.
  const now = useLatest(config);
  // After a sign-out, token and tree are somebody else's.
  const isSameUser = () => rootStore.user.intEmployeeId === employeeId;

  /** Home asks for the hours, and may lie under another screen since yesterday. */
  const renewed = useRef<LocationSyncConfig>(undefined);
  async function hoursOfToday() {
    // The server is asked only when neither set of hours lasts until today. An empty answer is not
    // remembered as hours, so the next reading asks again.
    const known = [now.current, renewed.current].find((hours) => !areOver(hours));
    if (known) return known;
    const hours = asRecord<LocationSyncConfig>(await getLocationSyncConfig(employeeId));
    renewed.current = hours;
    if (hours && isSameUser()) rootStore.previousLocationInfoSave(NO_REPORT);
    return hours;
  }

  async function report(reading: Position | null) {
    if (!reading) return;
    setPosition(reading);
    const found = await addressOf(reading, strUrl);
    setAddress(found);
    // The reading is on the screen by now, but without an address it is not reported.
    if (!isSameUser() || !found) return;
    const hours = await hoursOfToday();
    // Copied only after the wait, as `hoursOfToday` may just have cleared it. The same copy then
    // serves the rule and the stored distance.
    const last = { ...rootStore.previousLocationInfo };
    if (!isSameUser() || !isGPSOnOrOff(hours, last, reading)) return;
    const { is } = judge(await syncLocation(employeeId, reading, found));
    if (is === 'done' && isSameUser()) rootStore.previousLocationInfoSave(reportOf(last, reading));
  }

  async function resume(isTracked: boolean) {
    if (!isTracked) rootStore.previousLocationInfoSave(NO_REPORT);
    const isAllowed = await hasLocationPermission(MAP_RATIONALE);
    if (!isAllowed || !isTracked) return;
    watch(() => positionService.watch((reading) => void report(reading), EVERY_20_MINUTES));
  }

  return { position, address, resume };
}
