/*
 * Recovers a forgotten password in three stages on one screen: mail address, mailed code, new
 * password. `STAGES` describes the input, request and messages of each, and `Progress` says which
 * one is current and what has been accepted. A submit handler checks the entry and runs the shared
 * action, which on success stores the entry and moves on. After the last stage the screen is left.
 */
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { kyvURL } from '@/config';
import { asRecord, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { validateEmail } from '@/patterns/forms/validateEmail';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { latinDigits } from '@/ui/fields/figures';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { raiseShields } from '@/ui/layers/PressShield';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { UNSURE_PASSWORD } from './unsurePassword';

/**
 * The same shape serves all three requests. What is not known yet goes out as '' or 0, so the
 * first one carries only the address.
 */
type RecoveryOtpRequest = {
  emailAddress: string;
  otp: string;
  otpAutoId: number;
  newPassword: string;
};

/** Asked of the client edition's server, as nobody. These paths hold their "/api" themselves. */
const recovery = (post: string) =>
  operation<[RecoveryOtpRequest], ServerReply>({ at: kyvURL, post, body: (sent) => sent }).as({});

/**
 * The keys double as names of the form's fields, and `next` links the stages from "email" to "otp"
 * to "newPassword", where `undefined` marks the end. `as const` keeps `next` a literal type, so
 * that it can be used as a stage.
 */
const STAGES = {
  email: {
    Input: CustomInputNew,
    look: {
      label: 'Email',
      placeholder: 'Enter your Email',
      keyboardType: 'email-address',
      autoComplete: 'email',
    },
    button: { btnText: 'Send OTP', icon: 'send' },
    call: recovery(apiEndpoints.SendOtpToRecoverPassword),
    done: 'OTP has been sent to your email.',
    failed: 'Failed to send OTP. Please try again.',
    next: 'otp',
  },
  otp: {
    Input: CustomInputNew,
    look: { label: 'OTP', placeholder: 'Enter your OTP', autoComplete: 'one-time-code' },
    button: { btnText: 'Verify OTP', icon: 'check' },
    call: recovery(apiEndpoints.VerifyOtpToRecoverPassword),
    done: 'OTP verified successfully!',
    failed: 'Something Went Wrong',
    next: 'newPassword',
  },
  newPassword: {
    Input: PasswordInput,
    look: {
      label: 'New Password',
      placeholder: 'Enter your New Password',
      autoComplete: 'new-password',
      leftIcon: undefined,
    },
    button: { btnText: 'Save', icon: 'lock' },
    call: recovery(apiEndpoints.RecoverPassword),
    done: 'Password recovered successfully!',
    failed: 'Something Went Wrong!',
    next: undefined,
  },
} as const;

type Progress = {
  stage: keyof typeof STAGES;
  /** What the server has accepted so far. Each stage sends it again, with its own field. */
  accepted: RecoveryOtpRequest;
};

/**
 * Sits outside the component and is never changed: each step builds a new object, so opening the
 * screen again starts clean.
 */
const START: Progress = {
  stage: 'email',
  accepted: { emailAddress: '', otp: '', otpAutoId: 0, newPassword: '' },
};

/**
 * Address, mailed code, new password, without the blanks around them, which signing in cuts off too.
 * There is no way back to a stage but to open it anew.
 */
export default function RecoverUserPassword() {
  // One form lives through all stages, with one field for each. Its values are read on submit,
  // while the accepted ones are kept in `Progress`.
  const { control, getValues } = useForm({
    defaultValues: { email: '', otp: '', newPassword: '' },
  });
  const [{ stage, accepted }, setProgress] = useState(START);
  const [emailError, setEmailError] = useState('');
  const { Input, look, button, call, done, failed, next } = STAGES[stage];
  // Carries the id from the answer in `call` to `after`, which is given only what was entered. A
  // ref will do, as nothing on the screen shows it.
  const otpAutoId = useRef(0);

  const step = useAction({
    async call(entered: Partial<RecoveryOtpRequest>) {
      // This `call` is the current stage's request from `STAGES`, not the method around it. The
      // new entry is spread last, so it wins over the empty value in `accepted`.
      const answer = await call({ ...accepted, ...entered });
      // Only the check of the code yields an id, which the last request must send back. An answer
      // without one gives 0.
      if (stage === 'otp') otpAutoId.current = asRecord<ServerReply>(answer)?.autoId ?? 0;
      return answer;
    },
    isRepeatable: next !== undefined,
    says: { done: serverTextOr(done), otherwise: serverTextOr(failed), none: UNSURE_PASSWORD },
    // Runs for an accepted entry only, so after a failure the stage and the typed text stay and
    // the user can try again.
    after(entered) {
      if (!next) return;
      // The next stage puts its button about where the pressed one was, and the second half of a
      // double press must not submit it.
      raiseShields();
      setProgress({
        stage: next,
        accepted: { ...accepted, ...entered, otpAutoId: otpAutoId.current },
      });
    },
    back: next ? 0 : 1,
  });

  function handleSendOtp() {
    const emailAddress = getValues('email').trim();
    const isAddress = validateEmail(emailAddress);
    // Set on each try, so a valid address also clears the message left by an earlier one.
    setEmailError(isAddress ? '' : 'Enter a valid email address.');
    if (isAddress) step.run({ emailAddress });
  }

  function handleOtpVerification() {
    // A code typed in Bengali digits is sent in Latin ones, so "১২৩" goes out as "123".
    const otp = latinDigits(getValues('otp').trim());
    if (otp) step.run({ otp });
    else showToast('OTP cannot be empty.', 'warning');
  }

  function handlePasswordRecovery() {
    // The trimmed value is what becomes the password: " rain 26" is sent as "rain 26", with the
    // inner blank kept.
    const newPassword = getValues('newPassword').trim();
    if (newPassword) step.run({ newPassword });
    else showToast('Password cannot be empty.', 'warning');
  }

  // Picks the handler of the current stage, so the button and the keyboard's submit key run the
  // same check.
  const submit = {
    email: handleSendOtp,
    otp: handleOtpVerification,
    newPassword: handlePasswordRecovery,
  }[stage];

  return (
    <Page
      title="Recover Password"
      isHeld={step.busy}
      pinned={<LoadingContainer isLoading={step.busy} />}
    >
      <Card style={styles.card}>
        <Input
          key={stage}
          {...look}
          control={control}
          name={stage}
          onSubmitEditing={submit}
          autoCapitalize="none"
          autoCorrect={false}
        />
        <CustomTextNew
          text={emailError}
          aria-live="polite"
          txtColor={COLORS.red}
          txtSize={12}
          padTop={4}
        />
        <CustomButtonNew
          {...button}
          disabled={step.busy}
          onBtnPress={submit}
          btnstyle={[styles.button, step.busy && styles.waiting]}
        />
      </Card>
    </Page>
  );
}

/**
 * `waiting` comes after `button` in the style list, so it changes just the background while a
 * request runs.
 */
const styles = StyleSheet.create({
  card: { margin: 16, marginTop: 16, paddingVertical: 20 },
  button: { alignSelf: 'center', minWidth: 160, marginTop: 24 },
  waiting: { backgroundColor: COLORS.deepGray },
});
