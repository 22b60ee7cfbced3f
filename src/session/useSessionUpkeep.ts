import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { onLineChange } from '@/platform/connection';
import { rootStore } from '@/store/RootStore';
import { listenToHub } from './hub';
import { registerForPush } from './push/registration';
import { signOut } from './signOut';
import { unread } from './unread';

/** For a screen inside a shell that is come back to, which the shell does not notice. */
export function keepUp() {
  const { intAccountId, token, refreshToken } = rootStore.user;
  if (intAccountId === null || !token || !refreshToken) return signOut();
  void unread.load();
  void registerForPush();
}

function whileInFront() {
  keepUp();
  return onLineChange((isBack) => isBack && keepUp());
}

function followUnread() {
  const { intAccountId, intEmployeeId, token } = rootStore.user;
  if (!token) return undefined;
  return listenToHub({
    event: `sendTo_Quillmoran_saas_${intAccountId}_${intEmployeeId}`,
    hear: (more) => unread.add(typeof more === 'number' ? more : 0),
    catchUp: () => void unread.load(),
  });
}

/** Called once by each shell: keeps the push registration and the unread count current. */
export function useSessionUpkeep() {
  useFocusEffect(whileInFront);
  useEffect(() => followUnread(), []);
}
