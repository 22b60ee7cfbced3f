/*
 * Decides whether an order may be edited and leads to its form. A start first compares units, then
 * reads the order afresh; that reading, not the one on screen, settles whether to refuse, open the
 * form or ask for the code. The code dialog runs a second action, whose success opens the form
 * too. The caller must render the returned dialog, or the edit of an approved order would stop
 * without a visible question.
 */
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import type { Id } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { useRootNavigation } from '@/patterns/screens';
import { useLatest } from '@/patterns/useLatest';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { Held } from '@/ui/frame/Held';
import { Dialog } from '@/ui/layers/Dialog';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { checkTwoFactorApproval } from '../operations';
import {
  foundIn,
  getPurchaseOrderDetailsData,
  type PurchaseOrderDetails,
} from '../../common/order';
import { isOpen, unitToChoose } from './rules';

const QUESTION =
  'Are you sure you want to edit this order? Please note that this order has been approved. To proceed with the edit, you must provide your OTP code for verification.';

/** Opens an order's form: at once, or after a one-time code where the order is approved already. */
export function useEdit(
  order: PurchaseOrderDetails | undefined,
  businessUnitId: Id,
  reload: () => Promise<void>,
) {
  const navigation = useRootNavigation();
  const buyer = useBuyer();
  const [isAsking, setIsAsking] = useState(false);
  // The check's callback may run after a cancel, so it reads the current state here rather than
  // the value of the render that started it.
  const asksNow = useLatest(isAsking);
  const { control, handleSubmit, reset } = useForm({ defaultValues: { confirmOTP: '' } });

  const openForm = () =>
    navigation.navigate('PurchaseOrderCreate', { poId: order?.purchaseOrderId });

  function endAsking() {
    setIsAsking(false);
    reset();
  }

  // It may have been approved since it was read.
  const latest = useRef<PurchaseOrderDetails>(undefined);
  const begin = useAction({
    async call() {
      const answer = await getPurchaseOrderDetailsData(order?.purchaseOrderId);
      // Overwritten on each run before the outcome is judged, so both steps below go by this
      // answer and not by an earlier one.
      latest.current = foundIn(answer);
      return answer;
    },
    as: (answer) => ({ is: latest.current ? 'done' : 'unclear', text: judge(answer).text }),
    isRepeatable: true,
    says: {},
    after() {
      if (!latest.current || !navigation.isFocused()) return;
      const canChange = isOpen(latest.current);
      const { status } = latest.current;
      // A changed order is reloaded for the screen behind, while the flow goes on from the fresh
      // status: an order shown as Pending and approved since still gets the code dialog.
      if (!canChange || status !== order?.status) void reload();
      if (!canChange) showToast('This order can no longer be changed.', 'warning');
      else if (status === 'Approved') setIsAsking(true);
      else openForm();
    },
  });

  const check = useAction({
    async call(otp: string) {
      const answer = await checkTwoFactorApproval(order ?? {}, buyer, otp);
      // A refused code closes the dialog and empties the field, so the next attempt starts with
      // nothing typed.
      if (judge(answer, 'flag').is === 'refused') endAsking();
      return answer;
    },
    as: 'flag',
    // Without an answer the dialog stays, with what was typed.
    isRepeatable: true,
    says: { tone: 'warning' },
    after() {
      // Who has cancelled meanwhile, or left, is not to be taken to the form.
      if (asksNow.current && navigation.isFocused()) openForm();
      // This comes after the test above, which needs the dialog's state as the user left it.
      endAsking();
    },
  });

  const confirm = handleSubmit(({ confirmOTP }) => check.run(confirmOTP));
  const dialog = (
    <Dialog
      open={isAsking}
      onClose={() => setIsAsking(false)}
      title="Edit approved purchase order"
      text={QUESTION}
      buttons={[
        { text: 'Cancel' },
        { text: 'Confirm', stays: true, onPress: () => void confirm() },
      ]}
    >
      <Held isHeld={check.busy}>
        <CustomInputNew
          name="confirmOTP"
          control={control}
          rules={{ required: true }}
          label="Enter OTP"
          placeholder="Please enter your OTP"
          inputMode="numeric"
          autoComplete="one-time-code"
          inputMainStyle={styles.field}
        />
      </Held>
    </Dialog>
  );

  // The unit compared is the one the caller passes, and undefined passes the check; the order
  // lends only the name for the message.
  function start() {
    // The order would move to the unit in which one works.
    const refusal = unitToChoose('edit', businessUnitId, order?.businessUnitName, buyer);
    if (refusal) showToast(refusal, 'warning');
    else begin.run();
  }
  return { start, dialog, busy: begin.busy };
}

const styles = StyleSheet.create({ field: { marginTop: 16 } });
