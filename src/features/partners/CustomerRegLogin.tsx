import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { showToast } from '@/ui/toast';
import { readDraft, STAGE } from './draft';
import { loginIdLook, LoginPage } from './LoginPage';
import { sayNotFound, signInPartner } from './signInPartner';
import { loginIdOf } from './signUp/rules';

/** `mobileNumber` holds the login id, which may be a mail address. */
function keptLogin() {
  const { strMobileNumber, strPassword } = readDraft().header;
  return { mobileNumber: strMobileNumber ?? '', password: strPassword ?? '' };
}

function screenOfStage() {
  const stage = readDraft().header.intCurrentStageId;
  if (stage === STAGE.sentForApproval) return 'CustomerRegProfile';
  return stage === STAGE.identified ? 'CustomerRegForm' : 'CustomerRegNID';
}

/** The way back into a registration, at the stage that it has reached. */
export function CustomerRegLogin({ navigation }: ScreenProps) {
  const { control, reset, handleSubmit } = useForm({ defaultValues: keptLogin() });
  const [isLoading, setLoading] = useState(false);
  const isFocused = useIsFocused();
  useEffect(() => reset(keptLogin()), [isFocused, reset]);

  const check = useAction({
    async call({ mobileNumber, password }: ReturnType<typeof keptLogin>) {
      const login = { id: loginIdOf(mobileNumber), password: password.trim() };
      const isWanted = () => navigation.isFocused();
      let ending = await signInPartner(login, { setLoading, isWanted });
      // Signing up once stored blanks: those around a password, and those inside a foreign number.
      const typed = { id: mobileNumber.trim(), password };
      if (!ending.isFound && (typed.id !== login.id || password !== login.password))
        ending = await signInPartner(typed, { setLoading, isWanted });
      if (!isWanted()) return;
      if (!ending.isFound) return sayNotFound(ending);
      if (ending.hasToken) showToast('Login successfull!', 'success');
      navigation.navigate(screenOfStage());
    },
    as: () => ({ is: 'done' }), // it has told itself what came of it
    isRepeatable: true,
    says: {},
  });
  const next = () => void handleSubmit((values) => check.run(values))();

  // After a sign-up its screens lie below this one, and have nothing more to offer.
  const goBack = useGoBack();
  const onBackPress = () => (keptLogin().mobileNumber ? navigation.navigate('Login') : goBack());

  // Whoever has the phone may go on with a stored password, but not read it.
  const isStored = keptLogin().password !== '';
  const concealed = isStored && { secureTextEntry: true, rightIcon: undefined };

  const field = { control, rules: { required: true }, onSubmitEditing: next };
  return (
    <LoginPage
      title="Check Status"
      bar={{ onBackPress }}
      isLoading={isLoading}
      isHeld={check.busy}
      onNext={next}
    >
      <CustomInputNew {...field} {...loginIdLook} name="mobileNumber" placeholder="User" />
      <PasswordInput {...field} {...concealed} name="password" placeholder="Password" />
    </LoginPage>
  );
}
