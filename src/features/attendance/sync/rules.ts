import { trimmed } from '@/network/answers';
import { clock } from '@/platform/clock';
import type { Point, Position } from '@/platform/position/types';
import { _todayDate, dateFormater, timeNow } from '@/ui/format/dates';
import { haversineDistance } from '@/ui/places/points';
import type { LocationSyncConfig } from './operations';

type Config = LocationSyncConfig | undefined;
type Reported = Partial<Point> | undefined;

const secondsOf = (moment: Date) => Math.floor(moment.getTime() / 1000);

/** Both ends count, to the second. */
export function isWithinWorkingHour(config: Config) {
  const now = secondsOf(clock.now());
  const from = secondsOf(new Date(trimmed(config?.workingHourFrom)));
  const to = secondsOf(new Date(trimmed(config?.workingHourTo)));
  return config?.isWorkingDay === true && from <= now && now <= to;
}

/** These hours are of an earlier day. Those of a night shift last until its morning. */
export const areOver = (config: Config) => dateFormater(config?.workingHourTo) < _todayDate();

/** Whether a reading is to be reported; the first of a working period always is. */
export function isGPSOnOrOff(config: Config, last: Reported, reading: Point) {
  if (!isWithinWorkingHour(config)) return false;
  const isFirst = (last?.latitude ?? 0) === 0;
  return isFirst || haversineDistance(last, reading) >= (config?.distanceToLocationSync ?? 0);
}

/** What is kept of a report. `ditance` is the way since the one before. */
export const reportOf = (last: Reported, reading: Position) => ({
  latitude: reading.latitude,
  longitude: reading.longitude,
  altitude: String(reading.altitude ?? ''),
  lastupdateTime: timeNow(),
  accuracy: Number((reading.accuracy ?? 0).toFixed(2)),
  ditance: haversineDistance(last, reading),
});

export const NO_REPORT = {
  latitude: 0,
  longitude: 0,
  altitude: '',
  lastupdateTime: '',
  accuracy: 0,
  ditance: 0,
};
