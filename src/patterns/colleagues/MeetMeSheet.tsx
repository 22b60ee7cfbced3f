import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, StyleSheet } from 'react-native';
import type { Id } from '@/network/answers';
import { clock } from '@/platform/clock';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { pickerTime } from '@/ui/format/dates';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { useAction } from '../acting/useAction';
import { serverTextOr } from '../acting/words';
import { Fields, type Field } from '../forms/Fields';
import type { PersonSheetProps } from './host';
import { anyBody, createMeetMe, type MeetMe } from './operations';

const field = (name: keyof MeetMe, label: string): Field<MeetMe> => ({
  as: 'text',
  name,
  label,
  placeholder: label,
  required: true,
});

const fields = [field('agendaOfMeetMe', 'Agenda Of Meet Me'), field('schedule', 'Arrival Time')];

/** Asks a colleague to come. What is typed stays until it has been sent. */
export function MeetMeSheet({ open, onClose, person }: PersonSheetProps) {
  const user = useUser();
  const [defaultValues] = useState(() => ({
    agendaOfMeetMe: 'Come to meet me now',
    schedule: pickerTime(clock.now().toTimeString()),
  }));
  const form = useForm<MeetMe>({ defaultValues });

  const send = useAction({
    call: (colleagueId: Id, wish: MeetMe) => createMeetMe(user, colleagueId, wish),
    as: anyBody,
    says: { done: 'Message sent successfully.', otherwise: serverTextOr('Try again.') },
    after(colleagueId) {
      // A slow answer may find the user at another colleague already.
      if (open && colleagueId !== person?.EmployeeId) return;
      form.reset();
      if (open) onClose();
    },
  });

  return (
    <Sheet open={open} onClose={onClose} share={1 / 2.5} label="Meet me">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <CustomTextNew text={person?.EmployeeName} numberOfLines={1} txtStyle={styles.name} />
        <Fields form={form} fields={fields} />
        <CustomButtonNew
          btnText="Send Meet Me"
          disabled={send.busy}
          isLoading={send.busy}
          onBtnPress={() => void form.handleSubmit((wish) => send.run(person?.EmployeeId, wish))()}
          btnstyle={styles.button}
        />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingBottom: 12 },
  name: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 24, fontWeight: '600' },
  button: { marginTop: 8 },
});
