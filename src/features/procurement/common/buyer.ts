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

export const useBuyer = () => useObserved(read);

/** The unit that a document or a list names; by default the working one. */
export function useUnit(named: Id) {
  const { businessUnitId } = useBuyer();
  return named === undefined ? businessUnitId : named;
}
