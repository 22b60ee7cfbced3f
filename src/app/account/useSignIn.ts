import { useState } from 'react';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { useRootNavigation } from '@/patterns/screens';
import { hasCode, requestCode } from '@/session/signIn/code';
import { signInByGoogle, signInByPassword, type SignInResult } from '@/session/signIn/signIn';
import { sayNoCode, sayResult } from './signInWords';

type Way = 'password' | 'google';

/** Runs one sign-in at a time, whichever way, and goes on from its result. */
export function useSignIn(emptyForm: () => void) {
  const navigation = useRootNavigation();
  const oneAtATime = useOneAtATime();
  const [running, setRunning] = useState<Way>();

  const run = (way: Way, signIn: () => Promise<SignInResult>) =>
    oneAtATime(async () => {
      setRunning(way);
      const result = await signIn();
      setRunning(undefined);
      sayResult(result.is);
      if (result.is === 'in' || result.is === 'refused') emptyForm();
      if (result.is === 'code needed') {
        const { loginRes } = result;
        const resOTP = await requestCode(loginRes);
        navigation.navigate('VerfiyPin', { resOTP, loginRes });
        if (!hasCode(resOTP)) sayNoCode();
      }
    });

  return {
    running,
    byPassword: (id: string, password: string) =>
      run('password', () => signInByPassword(id, password)),
    byGoogle: () => run('google', signInByGoogle),
  };
}
