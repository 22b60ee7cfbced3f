import { useRef, useState } from 'react';
import { useRootNavigation } from '@/patterns/screens';
import { signInByGoogle, signInByPassword, type SignInResult } from '@/session/signIn/signIn';
import { sayResult } from './signInWords';

type Way = 'password' | 'google';

/** Runs one sign-in at a time, whichever way, and goes on from its result. */
export function useSignIn(emptyForm: () => void) {
  const navigation = useRootNavigation();
  const latch = useRef(false);
  const [running, setRunning] = useState<Way>();

  async function run(way: Way, signIn: () => Promise<SignInResult>) {
    if (latch.current) return;
    latch.current = true;
    setRunning(way);
    try {
      const result = await signIn();
      sayResult(result.is);
      if (result.is === 'in' || result.is === 'refused') emptyForm();
      if (result.is === 'code needed') {
        navigation.navigate('VerfiyPin', { resOTP: result.resOTP, loginRes: result.loginRes });
      }
    } finally {
      latch.current = false;
      setRunning(undefined);
    }
  }

  return {
    running,
    byPassword: (id: string, password: string) =>
      run('password', () => signInByPassword(id, password)),
    byGoogle: () => run('google', signInByGoogle),
  };
}
