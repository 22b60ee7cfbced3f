/*
 * Checks a new password, sends it with the user's ids, and signs out once the change has gone
 * through. The form holds the three entries, `update` turns away bad ones with a toast, and the
 * action carries the request and its messages. A failed change leaves the user signed in on this
 * screen.
 */
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { FieldForm } from '@/patterns/forms/FieldForm';
import type { Field } from '@/patterns/forms/Fields';
import { resetPasswordApi } from '@/session/operations';
import { signOut } from '@/session/signOut';
import { useUser } from '@/session/useUser';
import { showToast } from '@/ui/toast';
import { UNSURE_PASSWORD } from './unsurePassword';

/**
 * These keys are also the names in `fields`, and resetting the form returns to these values.
 */
const blank = { oldPassword: '', newPassword: '', newPasswordCofirm: '' };

const fields: Field<typeof blank>[] = [
  { name: 'oldPassword', as: 'password', placeholder: 'Current Password', required: true },
  { name: 'newPassword', as: 'password', placeholder: 'New Password', required: true },
  {
    name: 'newPasswordCofirm',
    as: 'password',
    placeholder: 'Confirm New Password',
    required: true,
  },
];

export default function ChangePasswordMainIndex() {
  const { intAccountId, strLoginId, intEmployeeId } = useUser();
  const form = useForm({ defaultValues: blank });
  const change = useAction({
    call: (current: string, next: string) =>
      resetPasswordApi(current, next, intAccountId, strLoginId, intEmployeeId),
    says: { ...serverWords, none: UNSURE_PASSWORD },
    // The login id goes along so that the login screen can fill it in; only the password has to be
    // typed.
    after: () => signOut({ fromReset: true, email: strLoginId }),
  });

  function update(typed: typeof blank) {
    // All comparisons use the trimmed values. "  " thus becomes '' and is stopped by the first
    // check, before it could match a blank confirmation.
    const [current, next] = [typed.oldPassword.trim(), typed.newPassword.trim()];
    if (next === '') {
      showToast('New Password cannot be empty.', 'warning');
    } else if (next !== typed.newPasswordCofirm.trim()) {
      showToast('New Password and Confirm New Password does not match !', 'warning');
    } else if (next === current) {
      showToast('Current Password and New Password should not be same !', 'warning');
    } else if (!change.busy) {
      // The emptied fields are the only sign of the wait: they stay filled if nothing goes out.
      form.reset();
      // Both values were read before the reset, so emptying the form does not change what is sent.
      change.run(current, next);
    }
  }

  return (
    <FieldForm
      title="Change Password"
      leaves="cross"
      form={form}
      fields={fields}
      button="Update"
      onSend={update}
      busy={change.busy}
      wait="unchanged"
    />
  );
}
