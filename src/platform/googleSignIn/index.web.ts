import { sandboxURL } from '@/config';
import type { Account } from './accountChooser.web';

/** The sandbox plays Google, with the sample people who have an account there. */
export async function signInToGoogle(): Promise<string | null> {
  const [{ chooseAccount }, answer] = await Promise.all([
    import('./accountChooser.web'),
    fetch(`${sandboxURL}/google/accounts`),
  ]);
  const account = await chooseAccount((await answer.json()) as Account[]);
  if (!account) throw new Error('No account was chosen');
  return account.idToken;
}

/** The choice is not remembered, so there is nothing to forget. */
export async function signOutOfGoogle() {}
