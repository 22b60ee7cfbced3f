/*
 * Lets a signed-in supplier set a new password for the login id held in the session. Both fields
 * write to one form and share a single message line, which is refreshed while typing and again on
 * Confirm. Once the pair passes the check, the new password goes to the reset operation; when that
 * succeeds the form is emptied and the user is signed out, while a refusal leaves both as they
 * are.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { Page } from '@/patterns/Page';
import { signOut } from '@/session/signOut';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { COLORS } from '@/ui/theme';
import { faultOf, resetSupplierPassword, type Passwords } from './password';

/** The current password is not asked for. */
export default function SupplierChangePassword() {
  const { strLoginId } = useUser();
  const form = useForm<Passwords>({ defaultValues: { newPassword: '', confirmPassword: '' } });
  const [message, setMessage] = useState<string>();

  const change = useAction({
    call: (password: string) => resetSupplierPassword(strLoginId, password),
    isRepeatable: true,
    says: {
      done: serverTextOr('Password Change Successfully!'),
      otherwise: serverTextOr('Something Went Wrong!'),
      tone: 'warning',
    },
    after() {
      form.reset();
      signOut();
    },
  });

  function confirm(typed: Passwords) {
    // The new password is judged first, so its message wins when both are wrong. An empty
    // confirmation is caught by the second call: 'ab1!' with '' has no fault seen from
    // newPassword, but '' fails the character rule.
    const fault = faultOf('newPassword', typed) ?? faultOf('confirmPassword', typed);
    // Set without a fault too, which clears the message of the last attempt.
    setMessage(fault);
    if (!fault) change.run(typed.newPassword);
  }

  const input = (name: keyof Passwords, label: string) => (
    <PasswordInput
      name={name}
      label={label}
      control={form.control}
      rules={{ required: true }}
      isImportant
      leftIcon={undefined}
      onChange={(text) => {
        // Stored before the check reads the form, so that getValues holds this very keystroke: '
        // ab1! ' is judged, and later sent, as 'ab1!'.
        form.setValue(name, text.trim());
        setMessage(faultOf(name, form.getValues()));
      }}
    />
  );

  return (
    <Page title="Change Password" isKeyboardAware isHeld={change.busy}>
      <Card style={styles.card}>
        {input('newPassword', 'New Password')}
        {input('confirmPassword', 'Confirm Password')}
        <CustomTextNew text={message} role="alert" txtColor={COLORS.red} lineHight={20} />
        <CustomButtonNew
          btnText="Confirm"
          onBtnPress={() => void form.handleSubmit(confirm)()}
          btnstyle={styles.button}
        />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: 20, marginTop: 16, marginHorizontal: 16 },
  button: { marginTop: 4, paddingVertical: 12 },
});
