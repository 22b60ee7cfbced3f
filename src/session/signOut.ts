import { signOutOfGoogle } from '@/platform/googleSignIn';
import { cancelAll, setBadge } from '@/platform/notifications';
import { forgetKeptFiles } from '@/platform/keptFiles';
import { forgetPictures } from '@/platform/picture';
import { plainStore } from '@/platform/plainStore';
import { rootStore } from '@/store/RootStore';
import { dropPendingSave } from '@/store/snapshot';
import { NavigationService } from './NavigationService';
import { unregisterFromPush } from './push/registration';

/** With `fromReset`, "Login" opens with `email` as the login id. */
export type LoginParams = { fromReset?: boolean; email?: string | null };

/** The one way out: nothing of the user stays, and "Login" stands alone on the stack. */
export function signOut(loginParams?: LoginParams) {
  clearAllStorage();
  NavigationService.startOver({ name: 'Login', params: loginParams });
}

/**
 * Wipes the device at once, so that neither a restart nor the next user finds anything. Only the
 * servers are told afterwards, with the root and the token that were taken first.
 */
export function clearAllStorage() {
  void unregisterFromPush(rootStore.user);
  rootStore.logout();
  dropPendingSave();
  plainStore.clear();
  // What is left in the tray, or among the kept files, is one person's business and not the next's.
  void Promise.allSettled([cancelAll(), setBadge(0), signOutOfGoogle(), forgetFiles()]);
}

/** Also for a partner, who is never the user, and photographs a national ID. */
export const forgetFiles = () => Promise.allSettled([forgetPictures(), forgetKeptFiles()]);
