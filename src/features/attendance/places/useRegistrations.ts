import type { Id } from '@/network/answers';
import { useList } from '@/patterns/loading/useLoad';
import type { UserInfo } from '@/store/models/user';
import { getRegisteredAdminLocationList, getRegisteredDeviceList } from './operations';
import { getRegisteredLocationList } from './operations';

/** What is registered for an employee, and for everybody. */
export function useRegistrations(user: UserInfo, employeeId: Id) {
  const whose = { again: [employeeId] };
  const loads = {
    locations: useList(() => getRegisteredLocationList(user, employeeId), whose),
    devices: useList(() => getRegisteredDeviceList(user, employeeId), whose),
    offices: useList(() => getRegisteredAdminLocationList(user), whose),
  };
  return {
    ...loads,
    busy: Object.values(loads).some(({ busy }) => busy),
    reload: () => Promise.all(Object.values(loads).map(({ reload }) => reload())),
  };
}
