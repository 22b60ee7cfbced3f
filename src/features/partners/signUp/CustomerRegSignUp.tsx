/*
 * Registers a partner by mail address or mobile number and signs them in, as one action. The form
 * is checked, turned into a request and sent. A new registration, or one that may exist after a
 * lost answer, is then looked up with the same login. Success leaves a draft and an empty form,
 * and goes on to CustomerRegLogin.
 */
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import type { ScreenProps } from '@/patterns/screens';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { showToast } from '@/ui/toast';
import { keepLogin } from '../draft';
import { loginIdLook, LoginPage } from '../LoginPage';
import { registerPartner, type PartnerSignUpRequest } from '../operations';
import type { PartnerType } from '../PartnerTypeSheet';
import { signInPartner } from '../signInPartner';
import { DIAL_CODES, EMPTY, faultOf, refusedNumber, signUpRequest, type SignUp } from './rules';

const CREATED = 'Created successfully!';

/**
 * A text of spaces counts as empty, for the passwords too.
 */
const isFilled = (text: unknown) => trimmed(text) !== '';

/** Mail address or number: either one lifts the other's requirement. */
const requiredWithout = (other: 'mobileNumber' | 'mobileNumberWithCode') => ({
  // `deps` has the other field checked again when this one changes. Without it, an error there
  // would stay after a mail address had made the number unnecessary.
  validate: (own: unknown, values: SignUp) => isFilled(own) || isFilled(values[other]),
  deps: [other],
});

export function CustomerRegSignUp(props: ScreenProps<{ partnerType: PartnerType }>) {
  const { route, navigation } = props;
  const { control, getValues, setValue, reset, handleSubmit } = useForm({ defaultValues: EMPTY });
  const [isLoading, setLoading] = useState(false);

  // An answer was lost: the next one may call the partner's own registration somebody else's.
  const mayExist = useRef(false);

  async function register(request: PartnerSignUpRequest) {
    setLoading(true);
    const outcome = judge(await registerPartner(request));
    setLoading(false);
    // 'none' means that no answer came, so the server may have registered the partner all the
    // same. The mark is not cleared while the screen lives, and as a ref it can be read later in
    // the same call.
    if (outcome.is === 'none') mayExist.current = true;
    return outcome;
  }

  // One action from the registration to the token, so that no press in between registers again.
  const signUp = useAction({
    refuse: faultOf,
    async call(values: SignUp): Promise<Outcome> {
      const request = signUpRequest(values, route.params.partnerType);
      const outcome = await register(request);
      const isNew = outcome.is === 'done';
      // A refusal ends here unless this or an earlier answer was lost. In that case the sign-in
      // below finds out, with the password that was typed, whether the registration is this
      // partner's.
      if (!isNew && !mayExist.current) return outcome;

      if (isNew) showToast(CREATED, 'success');
      const { strPassword, strLoginEmail, strMobileNumber: number } = request;
      const id = strLoginEmail ?? number;
      // Leaving the screen stops the sign-in before its next step, so that no draft is written
      // behind another screen.
      const isWanted = () => navigation.isFocused();
      const { isFound } = await signInPartner(
        { id, password: strPassword },
        { setLoading, isWanted },
      );
      // A lost or refused registration that is not found keeps its first outcome, and so its own
      // message. A new one goes on even when not found, because the server has accepted it.
      if (!isWanted() || (!isNew && !isFound)) return outcome;
      // There the partner goes on, even if the first check has failed.
      if (!isFound) keepLogin({ ...request, strMobileNumber: id });
      if (!isNew) showToast(CREATED, 'success');
      reset();
      navigation.navigate('CustomerRegLogin');
      // `outcome` may still be the refusal or the lost answer, although the registration has been
      // found.
      return { is: 'done' };
    },
    as: (outcome) => outcome,
    says: {
      otherwise: serverTextOr('Something Went Wrong!'),
      none: 'No answer from the server. You may be registered: "Check Status" tells.',
      tone: 'warning',
    },
  });
  const next = () => void handleSubmit((values) => signUp.run(values))();

  const password = {
    control,
    rules: { validate: isFilled },
    autoComplete: 'new-password',
  } as const;
  // `isLoading` covers the registration and the token call but not the status check between them;
  // `isHeld` is there for the action as a whole.
  return (
    <LoginPage
      title="Customer Registration"
      isLoading={isLoading}
      isHeld={signUp.busy}
      onNext={next}
    >
      <CustomInputNew
        {...loginIdLook}
        control={control}
        name="mobileNumber"
        rules={requiredWithout('mobileNumberWithCode')}
        aria-label="Email"
        placeholder="name@example.com"
      />
      <View style={styles.phone}>
        <View style={styles.dialCode}>
          <CustomDropDownNew
            control={control}
            name="phoneCode"
            placholder="Dial code"
            data={DIAL_CODES}
            onChange={({ chosen }) => setValue('phoneCode', chosen)}
            isIconShow={false}
            boxStyle={styles.dialBox}
            selectedItemStyle={styles.dialText}
          />
        </View>
        <CustomInputNew
          control={control}
          name="mobileNumberWithCode"
          rules={requiredWithout('mobileNumber')}
          refuse={(text) => refusedNumber(text, getValues('phoneCode').value)}
          aria-label="Moblie No."
          inputMode="numeric"
          inputMainStyle={styles.number}
        />
      </View>
      <PasswordInput {...password} name="password" placeholder="Password" />
      <PasswordInput
        {...password}
        name="confirmPassword"
        placeholder="Confirm Password"
        onSubmitEditing={next}
      />
    </LoginPage>
  );
}

const styles = StyleSheet.create({
  phone: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  // A quarter of the row, and more only for a code that would be cut.
  dialCode: { minWidth: '25%' },
  dialBox: { minHeight: 40 },
  dialText: { flex: 0, flexGrow: 1, flexBasis: 'auto', fontSize: 14, textAlign: 'right' },
  number: { flex: 1 },
});
