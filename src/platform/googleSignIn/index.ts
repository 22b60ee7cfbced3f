import { GoogleSignin, type SignInResponse } from '@react-native-google-signin/google-signin';
import { googleWebClientId } from '@/config';

GoogleSignin.configure({ webClientId: googleWebClientId });

/** Lets the user choose an account and answers its ID token. Fails when the user backs out. */
export async function signInToGoogle(): Promise<string | null> {
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // Or Google hands out the account chosen last without asking, and it may have been somebody else's.
  await signOutOfGoogle().catch(() => {});
  // The browser's type check reads this file too, and finds the package's other typings.
  const answer = (await GoogleSignin.signIn()) as unknown as SignInResponse;
  if (answer.type !== 'success') throw new Error('No account was chosen');
  return answer.data.idToken;
}

export async function signOutOfGoogle() {
  if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
}
