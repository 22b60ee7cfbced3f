import { computed } from 'mobx';
import type { Id } from '@/network/answers';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';

/** Who acts, and for which unit: what nearly every call of procurement begins with. */
export type Buyer = {
  accountId: Id;
  erpUserId: Id;
  businessUnitId: Id;
  businessUnitName: string;
  sbuId: Id;
};

const buyer = computed(
  (): Buyer => ({
    accountId: rootStore.user.intAccountId,
    erpUserId: rootStore.user.intErpUserId,
    businessUnitId: rootStore.sbu?.businessUnitId,
    businessUnitName: rootStore.sbu?.businessUnitName ?? '',
    sbuId: rootStore.sbu?.sbuId,
  }),
  { keepAlive: true },
);

const read = () => buyer.get();

/** `unit` is that of a document, where it may be another than the working one. */
export function useBuyer(unit?: Id): Buyer {
  const worker = useObserved(read);
  return unit === undefined ? worker : { ...worker, businessUnitId: unit };
}
