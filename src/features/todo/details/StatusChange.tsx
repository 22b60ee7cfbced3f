/*
 * Lets the user set a task aside with a written reason, or undo that, in one section of the task
 * screen. The task itself decides which half is drawn, and both halves send their change through
 * the same action. The reason is held in a small form here and goes out with the change. After a
 * change it is the caller's reload that brings the new status back.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { BlockHead } from '@/ui/blocks';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Facts } from '@/ui/Facts';
import { dateOr } from '@/ui/format/fallbacks';
import { ReasonDialog } from '@/ui/layers/ReasonDialog';
import { COLORS } from '@/ui/theme';
import { useSendChange } from '../changes';
import { DONT_DO, type ToDoRecord } from '../records';
import { isSetAside } from './rules';

const WHEN_TO_DECLINE =
  'If you consider this task to be of low importance and low urgency, or if it has already been completed, you have the option to update the status from "Scheduled" to "Don\'t Do."';

type Props = { task: ToDoRecord; reload: () => Promise<void> };

/** Sets a task aside with a reason, or shows that it is and takes it up again. */
export function StatusChange({ task, reload }: Props) {
  const [isAsking, setAsking] = useState(false);
  // The reason is kept here and not in the dialog, so closing the dialog with Cancel loses
  // nothing: the text is there again at the next opening.
  const { control, getValues, reset } = useForm({ defaultValues: { reason: '' } });
  // A task that could not be loaded does not say which one it is.
  const isMissing = task.intToDoId === undefined;

  const send = useSendChange();
  // One action serves both ways, "Edit" to set aside and "Reset" to take up again, so busy covers
  // both. Reset sends the form's reason as well, which is blank once an answered change has
  // cleared it.
  const { run: handleDontDo, busy } = useAction({
    changes: () => [{ intToDoId: task.intToDoId }],
    async call(action: 'Edit' | 'Reset') {
      const reply = await send(task, { form: 'status', action, reason: getValues('reason') });
      const { is } = judge(reply);
      // Once the server has answered, yes or no, the dialog closes and the reason is cleared. With
      // any other verdict, such as a lost line, both stay, and Save can be pressed again with the
      // same text.
      if (is === 'done' || is === 'refused') {
        setAsking(false);
        reset();
      }
      return reply;
    },
    reload,
    isRepeatable: true,
    says: serverWords,
  });

  // No local flag marks the task as set aside. The section therefore changes sides when the
  // reloaded task arrives, not at the press.
  return (
    <View style={styles.section}>
      {isSetAside(task) ? (
        <>
          <BlockHead
            title="CHANGE STATUS"
            action={{ text: 'Reset', icon: 'refresh', onPress: () => handleDontDo('Reset') }}
          />
          <Facts
            facts={[
              { label: 'New Status', value: task.strNewStatus },
              { label: 'Status Changed Date', value: dateOr(task.dteUpdatedAt) },
              { label: 'Reason', value: task.strReason },
            ]}
          />
        </>
      ) : (
        <>
          <BlockHead title="Change Status" hint={WHEN_TO_DECLINE} />
          <CustomButtonNew
            btnText={DONT_DO}
            bgColor={COLORS.graySubText}
            disabled={isMissing}
            onBtnPress={() => setAsking(true)}
            btnstyle={styles.button}
          />
        </>
      )}
      <ReasonDialog
        open={isAsking}
        onClose={() => setAsking(false)}
        title="“Don’t Do” Priority Reason"
        text="Write a reason “Don’t Do” priority for this task?"
        name="reason"
        control={control}
        isHeld={busy}
        save={{ stays: true, disabled: isMissing, onPress: () => handleDontDo('Edit') }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 16, borderTopWidth: 1, borderColor: COLORS.iconGrayBackground },
  button: { marginTop: 14 },
});
