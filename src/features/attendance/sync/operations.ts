import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Point } from '@/platform/position/types';

export type LocationSyncConfig = {
  /** Missing for somebody who is not tracked. */
  employeeId?: number;
  /** Today's, with the date. */
  workingHourFrom?: string;
  workingHourTo?: string;
  isWorkingDay?: boolean;
  /** The least movement, in metres, that is reported. */
  distanceToLocationSync?: number;
  /** Times nothing: the watch has its own interval. */
  minuteToLoacationSync?: number;
};

export const getLocationSyncConfig = operation<[employeeId: Id], LocationSyncConfig>({
  get: apiEndpoints.EmployeeInfoToLocationSync,
  query: (employeeId) => ({ employeeId }),
});

export const syncLocation = operation<[employeeId: Id, point: Point, address: string]>({
  post: apiEndpoints.EmployeeLocationSync,
  body: (employeeId, { latitude, longitude }, address) => ({
    employeeId,
    latitude: String(latitude),
    longitude: String(longitude),
    address,
    actionBy: employeeId,
  }),
});
