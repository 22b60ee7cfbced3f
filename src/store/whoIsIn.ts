import { rootStore } from './RootStore';

/**
 * Tells one signed-in person from the next, whatever becomes of their tokens; nothing while nobody
 * is signed in. Work that waits compares it before and after.
 */
export function whoIsIn() {
  const { token, strUrl, intUserId, intEmployeeId } = rootStore.user;
  return token ? `${strUrl} ${intUserId} ${intEmployeeId}` : undefined;
}
