import type { Answer, Id } from '@/network/answers';
import { useInTurn, type InTurn } from '@/patterns/loading/useInTurn';
import { useList } from '@/patterns/loading/useLoad';
import type { UserInfo } from '@/store/models/user';
import { getRegisteredAdminLocationList, getRegisteredDeviceList } from './operations';
import { getRegisteredLocationList } from './operations';

const useRows = <Row extends object>(
  inTurn: InTurn,
  whose: Id,
  ask: () => Promise<Answer<Row[]>>,
) => useList(() => inTurn(ask), { again: [whose] });

/** The three lists, asked for one after the other. */
export function useRegistrations(user: UserInfo, employeeId: Id) {
  const inTurn = useInTurn();
  const loads = {
    locations: useRows(inTurn, employeeId, () => getRegisteredLocationList(user, employeeId)),
    devices: useRows(inTurn, employeeId, () => getRegisteredDeviceList(user, employeeId)),
    offices: useRows(inTurn, employeeId, () => getRegisteredAdminLocationList(user)),
  };
  return {
    ...loads,
    busy: Object.values(loads).some(({ busy }) => busy),
    reload: (order: (keyof typeof loads)[] = ['locations', 'devices', 'offices']) =>
      Promise.all(order.map((name) => loads[name].reload())),
  };
}
