import { isNotAllowed } from '@/network/answers';
import { rootStore } from '@/store/RootStore';
import { saveNow } from '@/store/snapshot';
import { askRenewal } from './renewal';
import { signOut } from './signOut';
import { whoIsIn } from './whoIsIn';

const WITHDRAWN = 406;

/**
 * Renews the signed-in user's tokens, once however many ask at the same time, and answers whether
 * there are new ones. A dead refresh token signs the user out; a bad line does not.
 */
export async function refresh(): Promise<boolean> {
  const { user } = rootStore;
  const asker = whoIsIn();
  if (!asker) return false;

  const { tokens, isDead } = await askRenewal(user);
  if (whoIsIn() !== asker) return false;
  if (rootStore.user.token !== user.token) return true; // another caller has stored them
  if (isDead) signOut();
  if (!tokens) return false;
  rootStore.userInfoSave({ ...rootStore.user, ...tokens });
  saveNow(); // the old pair is spent: a restart must not find it
  return true;
}

/** Asks; on a 401 renews the token and asks once more; on a 406 signs the user out. */
export async function withFreshToken<T>(ask: () => Promise<T>): Promise<T> {
  const asker = whoIsIn();

  async function attempt(mayRepeat: boolean): Promise<T> {
    const { token } = rootStore.user;
    const answer = await ask();
    if (!isNotAllowed(answer) || !asker || whoIsIn() !== asker) return answer;

    // A refusal of a token that has been replaced meanwhile says nothing about the new one.
    const isReplaced = rootStore.user.token !== token;
    if (answer === WITHDRAWN && !isReplaced) {
      signOut();
      return answer;
    }
    return mayRepeat && (isReplaced || (await refresh())) ? attempt(false) : answer;
  }

  return attempt(true);
}
