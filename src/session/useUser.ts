import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { useObserved } from './useObserved';

const readUser = () => rootStore.user;

/** The signed-in user; every field is null while there is none. Needs no `observer`. */
export const useUser = (): UserInfo => useObserved(readUser);
