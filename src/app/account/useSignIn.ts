/*
 * Takes a sign-in from the button to its outcome: a message, an emptied form, or the page where
 * the mailed code is typed. Both ways go through `run`, which marks itself in `underWay` with an
 * object of its own; `callOff` drops that mark, and `isWanted` then turns false for the run that
 * was waiting.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useRootNavigation } from '@/patterns/screens';
import { hasCode, requestCode } from '@/session/signIn/code';
import { signInByGoogle, signInByPassword, type SignInResult } from '@/session/signIn/signIn';
import { sayNoCode, sayResult } from './signInWords';

type Way = 'password' | 'google';

/**
 * Runs one sign-in at a time, whichever way, and goes on from its result. Whoever types meanwhile, or opens
 * something else, may be somebody else by now: that calls it off.
 */
export function useSignIn(emptyForm: () => void) {
  const navigation = useRootNavigation();
  const underWay = useRef<object>(undefined);
  const [running, setRunning] = useState<Way>();

  const callOff = useCallback(() => {
    underWay.current = undefined;
    setRunning(undefined);
  }, []);
  // Losing focus runs the cleanup, so opening another screen calls off the run.
  useFocusEffect(useCallback(() => callOff, [callOff]));

  async function run(way: Way, signIn: (isWanted: () => boolean) => Promise<SignInResult>) {
    if (underWay.current) return;
    // A fresh object each time: a run that was called off stays unwanted even when a newer one has
    // started.
    const mine = (underWay.current = {});
    const isWanted = () => underWay.current === mine;
    setRunning(way);
    const result = await signIn(isWanted);
    sayResult(result.is);
    if (result.is === 'in' || result.is === 'refused') emptyForm();
    if (result.is === 'code needed') {
      const { loginRes } = result;
      const resOTP = await requestCode(loginRes);
      if (!isWanted()) return;
      navigation.navigate('VerfiyPin', { resOTP, loginRes });
      if (!hasCode(resOTP)) sayNoCode();
    }
    // Without the test, a late run would clear the mark of its successor.
    if (isWanted()) callOff();
  }

  return {
    running,
    callOff,
    byPassword: (id: string, password: string) =>
      run('password', (isWanted) => signInByPassword(id, password, isWanted)),
    byGoogle: () => run('google', signInByGoogle),
  };
}
