import { useState } from 'react';
import type { Id } from '@/network/answers';
import { useAsking, type Attempt } from '@/patterns/loading/useAsking';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { UserInfo } from '@/store/models/user';
import { getRegisteredAdminLocationList, getRegisteredDeviceList } from './operations';
import { getRegisteredLocationList } from './operations';
import type { MasterLocationRow, RegisteredDeviceRow, RegisteredLocationRow } from './operations';

/** Each is missing before its first answer, and after one that was no list. */
type Lists = {
  locations?: RegisteredLocationRow[];
  devices?: RegisteredDeviceRow[];
  offices?: MasterLocationRow[];
};

type Order = readonly (keyof Lists)[];

const USUAL: Order = ['locations', 'devices', 'offices'];

/** The three lists, asked for one after the other. Only an office admin is shown the third. */
export function useRegistrations(user: UserInfo, employeeId: Id) {
  const [held, setHeld] = useState<Lists & { question?: string; busy?: boolean }>({});

  const calls = {
    locations: () => getRegisteredLocationList(user, employeeId),
    devices: () => getRegisteredDeviceList(user, employeeId),
    offices: async () => (user.isOfficeAdmin ? getRegisteredAdminLocationList(user) : []),
  };

  const inOrder =
    (order: Order): Attempt =>
    async (question, isLatest) => {
      setHeld((was) => ({ ...(was.question === question && was), question, busy: true }));
      let isWhole = true;
      for (const name of order) {
        const rows = rowsOf<object>(await calls[name]());
        if (!isLatest()) break;
        isWhole &&= rows !== undefined;
        setHeld((was) => ({ ...was, [name]: rows, busy: name !== order.at(-1) }));
      }
      return isWhole;
    };

  const { question, ask } = useAsking(inOrder(USUAL), { again: [employeeId] });
  const own: typeof held = held.question === question ? held : { busy: true };
  return { ...own, reload: (order = USUAL) => ask(inOrder(order)) };
}
