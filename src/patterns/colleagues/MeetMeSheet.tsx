import { useLayoutEffect, useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, StyleSheet } from 'react-native';
import type { Id } from '@/network/answers';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { timeNow } from '@/ui/format/dates';
import { nameAndId } from '@/ui/format/fallbacks';
import { Held } from '@/ui/frame/Held';
import { Sheet } from '@/ui/Sheet';
import { SIZES } from '@/ui/theme';
import { useAction } from '../acting/useAction';
import { MAY_HAVE_ARRIVED, serverTextOr } from '../acting/words';
import { Fields, type Field } from '../forms/Fields';
import type { EmployeeContactRow } from '../people/contacts';
import { anyBody, createMeetMe, type MeetMe } from './operations';

const field = (name: keyof MeetMe, label: string): Field<MeetMe> => ({
  as: 'text',
  name,
  label,
  placeholder: label,
  required: true,
});

const fields = [field('agendaOfMeetMe', 'Agenda Of Meet Me'), field('schedule', 'Arrival Time')];

const prefilled = (schedule: string): MeetMe => ({
  agendaOfMeetMe: 'Come to meet me now',
  schedule,
});

/** On a short phone the button has to stay in view, also below a name of three lines. */
const SHARE = Math.max(1 / 2.5, 340 / SIZES.height);

export type MeetMeLook = {
  /** What becomes of the button while the request is on its way. */
  wait?: 'disabled' | 'unchanged';
  /** Whose opening gives the arrival time on offer. */
  timeOf?: 'sheet' | 'screen';
};

type Props = MeetMeLook & { open: boolean; onClose: () => void; person?: EmployeeContactRow };

/** Asks a colleague to come. What is typed stays until it has been sent, or somebody else is asked. */
export function MeetMeSheet(props: Props) {
  const { open, onClose, person } = props;
  const { wait = 'disabled', timeOf = 'sheet' } = props;
  const user = useUser();
  const form = useForm<MeetMe>({ defaultValues: prefilled('') });

  // Each opening offers the time, unless another has been typed over the last offer.
  const [screenTime] = useState(timeNow);
  const offered = useRef('');
  const colleagueId = person?.EmployeeId;
  const wordsFor = useRef(colleagueId);
  useLayoutEffect(() => {
    if (!open) return;
    if (wordsFor.current !== colleagueId) form.reset(prefilled(offered.current));
    wordsFor.current = colleagueId;
    if (form.getValues('schedule') !== offered.current) return;
    offered.current = timeOf === 'screen' ? screenTime : timeNow();
    form.setValue('schedule', offered.current);
  }, [open, colleagueId, form, timeOf, screenTime]);

  const send = useAction({
    call: (receiverId: Id, wish: MeetMe) => createMeetMe(user, receiverId, wish),
    as: anyBody,
    says: {
      done: 'Message sent successfully.',
      otherwise: serverTextOr('Try again.'),
      none: MAY_HAVE_ARRIVED,
    },
    after(receiverId) {
      // A slow answer may find the user at another colleague already.
      if (open && receiverId !== colleagueId) return;
      form.reset(prefilled(offered.current));
      if (open) onClose();
    },
  });

  return (
    <Sheet
      open={open}
      onClose={onClose}
      share={SHARE}
      title={person && `To ${nameAndId(person.EmployeeName, colleagueId)}`}
      label="Meet me"
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Held isHeld={send.busy}>
          <Fields form={form} fields={fields} />
        </Held>
        <CustomButtonNew
          btnText="Send Meet Me"
          disabled={send.busy && wait === 'disabled'}
          onBtnPress={() => void form.handleSubmit((wish) => send.run(colleagueId, wish))()}
        />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  form: { gap: 24, paddingVertical: 8 },
});
