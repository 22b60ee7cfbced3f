import { asRecord, asText, type Answer } from '@/network/answers';
import { signInToGoogle } from '@/platform/googleSignIn';
import { rootStore } from '@/store/RootStore';
import { saveNow } from '@/store/snapshot';
import { shellRoute } from '../edition';
import { NavigationService } from '../NavigationService';
import { clearAllStorage } from '../signOut';
import { mailIn } from './idToken';
import {
  getUrlByGmail,
  getUrlByUser,
  login,
  loginWithGoogle,
  type LoginAnswer,
} from './operations';

export type SignInResult =
  | { is: 'in' }
  | { is: 'code needed'; loginRes: LoginAnswer }
  /** Nobody knows this user, or not with this password. */
  | { is: 'invalid' }
  /** The tenant answered, but with neither a token nor a reason. */
  | { is: 'refused' }
  | { is: 'unknown mail' }
  /** No usable answer came. */
  | { is: 'failed' }
  /** Google's own window told why, or the user closed it. Or it was no longer wanted. */
  | { is: 'stopped' };

/** Both ways ask `isWanted` after each answer, and once it says no, they send and keep nothing more. */
export async function signInByPassword(
  typedId: string,
  typedPassword: string,
  isWanted = () => true,
): Promise<SignInResult> {
  const [loginId, password] = [typedId.trim(), typedPassword.trim()];
  const tenant = asRecord(await getUrlByUser(loginId, password));
  if (!isWanted()) return { is: 'stopped' };
  const strUrl = asText(tenant?.strUrl);
  if (!strUrl) return { is: tenant ? 'invalid' : 'failed' };

  const answer = await login.as({ strUrl })(loginId, password, strUrl);
  if (!isWanted()) return { is: 'stopped' };
  const marker = asRecord<LoginAnswer>(answer)?.isSupNlmorManagement ?? 0;
  return goOn(answer, marker === 0 ? { strUrl } : { strUrl, isSupNLMORManagement: marker });
}

export async function signInByGoogle(isWanted = () => true): Promise<SignInResult> {
  const idToken = await signInToGoogle().catch(() => (isWanted() ? clearAllStorage() : undefined));
  if (!idToken || !isWanted()) return { is: 'stopped' };

  const strUrl = asText(asRecord(await getUrlByGmail(mailIn(idToken)))?.url);
  if (!isWanted()) return { is: 'stopped' };
  if (!strUrl) {
    clearAllStorage();
    return { is: 'unknown mail' };
  }
  const answer = await loginWithGoogle.as({ strUrl })(idToken);
  return isWanted() ? goOn(answer, { strUrl }) : { is: 'stopped' };
}

function goOn(answer: Answer<LoginAnswer>, ours: LoginAnswer): SignInResult {
  if (answer === undefined) return { is: 'failed' };
  const loginRes = { ...asRecord<LoginAnswer>(answer), ...ours };

  if (loginRes.isLoggedInWithOtp === true) return { is: 'code needed', loginRes };
  if (completeSignIn(loginRes)) return { is: 'in' };
  if (loginRes.statusCode === 0) return { is: 'invalid' };
  clearAllStorage();
  return { is: 'refused' };
}

/** The end of every way in: keeps the user and opens the shell. Without a token it answers false. */
export function completeSignIn(loginRes: LoginAnswer) {
  if (!asText(loginRes.token)) return false;
  rootStore.userInfoSave({ ...loginRes, originalWorkplaceGroupId: loginRes.intWorkplaceGroupId });
  saveNow(); // a restart in the next moment finds the user signed in
  const shell = shellRoute(rootStore.user);
  if (shell) NavigationService.startOver({ name: shell });
  return true;
}
