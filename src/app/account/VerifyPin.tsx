/*
 * Compares the code a user types with the codes asked for so far, and completes the sign-in only
 * once one is right. The login answer and the first code answer arrive as route params;
 * `useResend` adds the answer to the latest repeated request, and `check` hands both to
 * `isRightCode`. The login answer also gives the address on show and is what a new code is asked
 * for with. A ref and a phase in state together keep requests for a new code from overlapping.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import {
  codeAddressOf,
  hasCode,
  isRightCode,
  requestCode,
  type CodeAnswer,
} from '@/session/signIn/code';
import type { LoginAnswer } from '@/session/signIn/operations';
import { completeSignIn } from '@/session/signIn/signIn';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { CODE_LENGTH, CodeCells } from './CodeCells';
import { LinkLine } from './LinkLine';
import { sayNoCode, sayResult } from './signInWords';

type Params = { resOTP: CodeAnswer; loginRes: LoginAnswer };

const RESEND_PAUSE = 60_000;

/** The second step of a sign-in. Nothing is stored until the mailed code has been typed. */
export default function VerifyPin({ route, navigation }: ScreenProps<Params>) {
  const { resOTP, loginRes = {} } = route.params;
  const [code, setCode] = useState('');
  const resend = useResend(loginRes);
  // Zero characters do not count as half typed, so only a code that was begun and not finished
  // blocks the button and `check`.
  const isHalfTyped = code.length > 0 && code.length < CODE_LENGTH;

  function check() {
    // `CodeCells` submits through here as well, and the button's `disabled` does not cover that
    // way in.
    if (isHalfTyped) return;
    // The order matters: `completeSignIn` runs only after the code was found right. If either one
    // says no, the user is told the same 'invalid'.
    const isIn = isRightCode(code, resOTP, resend.latest) && completeSignIn(loginRes);
    sayResult(isIn ? 'in' : 'invalid');
  }

  return (
    <ContainerNew isKeyboardAware isRefresh={false}>
      <View style={styles.page}>
        <View style={styles.head}>
          <View style={styles.badge}>
            <Icon name="mail-outline" size={36} color={COLORS.primary} />
          </View>
          <CustomTextNew
            text="Please check your email, we sent an OTP to"
            subTxt
            txtSize={15}
            txtAlign="center"
          />
          <CustomTextNew text={codeAddressOf(loginRes)} txtStyle={styles.address} />
        </View>

        <CodeCells code={code} onChange={setCode} onSubmit={check} />
        <CustomButtonNew
          btnText="Log In"
          disabled={isHalfTyped}
          onBtnPress={check}
          btnstyle={styles.button}
        />

        <LinkLine
          question="Didn’t receive the email?"
          link=" Resend OTP"
          disabled={resend.isLocked}
          onPress={resend.send}
        />
        <Pressable role="button" onPress={() => navigation.popTo('Login')} style={styles.back}>
          <Icon name="arrow-back" size={18} color={COLORS.textNewColor} />
          <CustomTextNew text="Back to log in." txtWeight="500" />
        </Pressable>
      </View>
    </ContainerNew>
  );
}

/** Asks for a new code; once one was sent, not again until a minute after the answer. */
function useResend(loginRes: LoginAnswer) {
  const [state, setState] = useState<{ phase: 'free' | 'asking' | 'paused'; latest?: CodeAnswer }>({
    phase: 'free',
  });
  // Closes at once, whereas `state` changes only with the next render: two quick presses would
  // both still read 'free' there and ask twice.
  const latch = useRef(false);

  useEffect(() => {
    if (state.phase !== 'paused') return undefined;
    // What `later` returns goes back to React as the effect's cleanup, to be run when the phase
    // changes or the page goes away.
    return clock.later(RESEND_PAUSE, () => {
      latch.current = false;
      setState((was) => ({ ...was, phase: 'free' }));
    });
  }, [state.phase]);

  async function send() {
    if (latch.current) return;
    latch.current = true;
    setState((was) => ({ ...was, phase: 'asking' }));
    const answer = await requestCode(loginRes);
    // The latch stays closed here; the timer of the pause opens it again. After an answer without
    // a code there is no pause, so the user can retry immediately.
    if (hasCode(answer)) return setState({ phase: 'paused', latest: answer });
    latch.current = false;
    setState((was) => ({ ...was, phase: 'free' })); // the code sent last still counts
    sayNoCode();
  }

  return { latest: state.latest, isLocked: state.phase !== 'free', send };
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    paddingHorizontal: 24,
    paddingTop: 96,
  },
  head: { alignItems: 'center', gap: 6, marginBottom: 32 },
  badge: { padding: 22, marginBottom: 18, borderRadius: 44, backgroundColor: COLORS.lightPrimary2 },
  address: { fontSize: 16, fontWeight: '600', textAlign: 'center', color: COLORS.textNewBold },
  button: { marginTop: 28, marginBottom: 16, height: 48 },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, padding: 12 },
});
