import type { SignInResult } from '@/session/signIn/signIn';
import { showToast } from '@/ui/toast';

/** Says how a sign-in ended. Any other end is not spoken of. */
export function sayResult(result: SignInResult['is']) {
  if (result === 'in') showToast('Login Successfully', 'success');
  if (result === 'invalid') showToast('Invalid user. Try again!', 'error');
  if (result === 'unknown mail') showToast('Try again.', 'error');
}
