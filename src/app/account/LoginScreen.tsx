/*
 * Lets a user sign in by password or with Google, and leads on to recovery, registration and its
 * status. The form holds what is typed, while `useSignIn` runs the request and reports which way
 * is running. Typing, or opening the registration sheet, calls off a running sign-in, so its
 * answer cannot act on a screen that has moved on.
 */
import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { PartnerTypeSheet } from '@/features/partners/public';
import type { ScreenProps } from '@/patterns/screens';
import { useBackLeavesApp } from '@/platform/backKey';
import type { LoginParams } from '@/session/signOut';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { AppNameRecord } from '../appName';
import { GoogleButton } from './GoogleButton';
import { LinkLine } from './LinkLine';
import { useSignIn } from './useSignIn';

/** `email` holds the login id, which need not be a mail address. */
const EMPTY = { email: '', password: '' };

// A blank as the message: the line turns red, and there is nothing to read.
const REQUIRED = { required: ' ' };

export default function LoginScreen({ route, navigation }: ScreenProps<LoginParams>) {
  // The route must carry params, even if empty, since taking fields out of `undefined` throws.
  const { fromReset, email } = route.params;
  const { control, setValue, reset, handleSubmit } = useForm({ defaultValues: EMPTY });
  // The hook gets a way to empty the form but not the form itself, so when to clear it is decided
  // there and how is decided here.
  const signIn = useSignIn(() => reset(EMPTY));
  const [isRegistering, setIsRegistering] = useState(false);
  useBackLeavesApp();

  // Default values count only when the form is created, so the login id is put in afterwards. An
  // `email` without `fromReset` is ignored.
  useEffect(() => {
    if (fromReset && email) setValue('email', email);
  }, [fromReset, email, setValue]);

  // `handleSubmit` calls this only if both fields pass their rule. With "rahim" and an empty
  // password nothing is sent and the password's line turns red.
  const send = handleSubmit((typed) => signIn.byPassword(typed.email, typed.password));
  // Drops the promise, because the button and the keyboard's submit key expect a handler that
  // returns nothing.
  const submit = () => void send();
  // Gives both inputs the same rule and the same handling, so submitting from either keyboard does
  // what "LOG IN" does.
  const field = (name: keyof typeof EMPTY) => ({
    name,
    control,
    rules: REQUIRED,
    onSubmitEditing: submit,
    // The call-off must come with each edit. If "farida" is being signed in and the field is
    // changed to "imran", the answer for the first must not count any more.
    onChange(text: string) {
      signIn.callOff();
      setValue(name, text);
    },
  });

  return (
    <ContainerNew isKeyboardAware isRefresh={false}>
      <View style={styles.page}>
        <View style={styles.head}>
          <Image source={IMAGES.AppLogo} resizeMode="contain" style={styles.logo} />
          <CustomTextNew text={AppNameRecord.displayName} role="heading" txtStyle={styles.name} />
        </View>

        <View style={styles.fields}>
          <CustomInputNew
            {...field('email')}
            placeholder="Enter ID"
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="username"
            leftIcon={() => <Icon name="mail-outline" size={22} />}
          />
          <PasswordInput
            {...field('password')}
            placeholder="Password"
            autoComplete="current-password"
          />
        </View>

        <View style={styles.buttons}>
          <CustomButtonNew
            btnText="LOG IN"
            isLoading={signIn.running === 'password'}
            onBtnPress={submit}
            btnstyle={styles.logIn}
          />
          <GoogleButton isLoading={signIn.running === 'google'} onPress={signIn.byGoogle} />
        </View>

        <LinkLine
          question="Do you want to recover passsword? "
          link=" Recover Password"
          onPress={() => navigation.navigate('RecoverUserPassword')}
        />
        <LinkLine
          question="Do you want to be a business partner? "
          link=" Register"
          onPress={() => {
            // The sheet opens over this same screen, so the sign-in is called off explicitly.
            // Otherwise a late success could open the app while a type of partner is being chosen.
            signIn.callOff();
            setIsRegistering(true);
          }}
        />
        <LinkLine
          question="Are you already new registered? "
          link=" Check Status"
          onPress={() => navigation.navigate('CustomerRegLogin')}
        />
      </View>
      <PartnerTypeSheet
        open={isRegistering}
        onClose={() => setIsRegistering(false)}
        mark={<Icon name="person" size={24} color={COLORS.primary} />}
        onChoose={(partnerType) => navigation.navigate('CustomerRegDirection', { partnerType })}
      />
    </ContainerNew>
  );
}

/**
 * The width stops at 420 and the page is centred, so the fields do not stretch across a tablet.
 */
const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    paddingHorizontal: 24,
    paddingTop: 80,
  },
  head: { alignItems: 'center', gap: 12, marginBottom: 40 },
  logo: { width: 87, height: 87 },
  name: { fontSize: 26, fontWeight: 'bold', color: COLORS.textNewBold },
  fields: { gap: 16 },
  buttons: { gap: 12, marginTop: 32, marginBottom: 28 },
  logIn: { height: 48 },
});
