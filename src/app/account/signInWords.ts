import type { SignInResult } from '@/session/signIn/signIn';
import { showToast } from '@/ui/toast';

export const sayNoCode = () =>
  showToast('The code could not be sent. Press “Resend OTP”.', 'error');

/** Says how a sign-in ended, unless it goes on or the user has ended it. */
export function sayResult(result: SignInResult['is']) {
  if (result === 'in') showToast('Login Successfully', 'success');
  if (result === 'invalid') showToast('Invalid user. Try again!', 'error');
  if (result === 'unknown mail') showToast('Try again.', 'error');
  if (result === 'refused' || result === 'failed') showToast('Something went wrong.', 'error');
}
