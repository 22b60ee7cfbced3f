/*
 * Loads an employee's places and phones together with the office locations, as three separate
 * lists. The result counts as busy while one of them still loads, and a single `reload` starts all
 * three again.
 */
import { useList } from '@/patterns/loading/useLoad';
import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { getRegisteredAdminLocationList, getRegisteredDeviceList } from './operations';
import { getRegisteredLocationList } from './operations';

/** What is registered for an employee, and for everybody. */
export function useRegistrations(user: UserInfo, who: Subject) {
  // The offices get the employee's ID here too, although their query does not use it.
  const whose = { again: [who.employeeId] };
  const loads = {
    locations: useList(() => getRegisteredLocationList(user, who), whose),
    devices: useList(() => getRegisteredDeviceList(user, who), whose),
    offices: useList(() => getRegisteredAdminLocationList(user), whose),
  };
  return {
    ...loads,
    busy: Object.values(loads).some(({ busy }) => busy),
    // The promise is fulfilled only when all three lists are done.
    reload: () => Promise.all(Object.values(loads).map(({ reload }) => reload())),
  };
}
