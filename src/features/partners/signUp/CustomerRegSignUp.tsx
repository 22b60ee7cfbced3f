import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import type { ScreenProps } from '@/patterns/screens';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { showToast } from '@/ui/toast';
import { loginIdLook, LoginPage } from '../LoginPage';
import { registerPartner, type PartnerSignUpRequest } from '../operations';
import type { PartnerType } from '../PartnerTypeSheet';
import { sayNotFound, signInPartner } from '../signInPartner';
import { DIAL_CODES, EMPTY, faultOf, refusedNumber, signUpRequest, type SignUp } from './rules';

const isFilled = (text: unknown) => trimmed(text) !== '';

/** Mail address or number: either one lifts the other's requirement. */
const requiredWithout = (other: 'mobileNumber' | 'mobileNumberWithCode') => ({
  validate: (own: unknown, values: SignUp) => isFilled(own) || isFilled(values[other]),
  deps: [other],
});

export function CustomerRegSignUp(props: ScreenProps<{ partnerType: PartnerType }>) {
  const { route, navigation } = props;
  const { control, getValues, setValue, reset, handleSubmit } = useForm({ defaultValues: EMPTY });
  const [isLoading, setLoading] = useState(false);

  async function goOn({ strLoginEmail, strMobileNumber, strPassword }: PartnerSignUpRequest) {
    showToast('Created successfully!', 'success');
    const login = { id: strLoginEmail ?? strMobileNumber, password: strPassword };
    const isWanted = () => navigation.isFocused();
    const ending = await signInPartner(login, { setLoading, isWanted });
    if (!isWanted()) return;
    if (!ending.isFound) return sayNotFound(ending);
    reset();
    navigation.navigate('CustomerRegLogin');
  }

  // One action from the registration to the token, so that no press in between registers again.
  const signUp = useAction({
    refuse: faultOf,
    async call(values: SignUp) {
      const request = signUpRequest(values, route.params.partnerType);
      setLoading(true);
      const reply = await registerPartner(request);
      setLoading(false);
      if (judge(reply).is === 'done') await goOn(request);
      return reply;
    },
    isRepeatable: true, // the server registers a login once
    says: { otherwise: serverTextOr('Something Went Wrong!'), tone: 'warning' },
  });
  const next = () => void handleSubmit((values) => signUp.run(values))();

  const password = {
    control,
    rules: { validate: isFilled },
    autoComplete: 'new-password',
  } as const;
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
