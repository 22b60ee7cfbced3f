/*
 * Holds the parts of the meeting form that need more than a plain input: a two-way choice, the
 * agenda, the photos, and the attendees with their coordinator. All of them read and write the one
 * react-hook-form instance passed in, so a part sees a change by useWatch whichever part made it.
 * Photos reach the form only after their upload has succeeded, while agenda lines go in directly.
 * The attendees live outside the form, in people, and PeopleCards keeps the form's noteTaker in
 * step with them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useUploadSheet } from '@/patterns/files/useUploadSheet';
import { Fields } from '@/patterns/forms/Fields';
import type { ChosenPeople } from '@/patterns/people/chosen';
import { pickPicture } from '@/platform/pickPicture';
import type { PickedPicture } from '@/platform/pickPicture/types';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { asColleague } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { ChosenRows, RemoveButton } from '../attendees/ChosenRows';
import { uploadFileMultipartForMeeting } from '../operations';
import { agendaOf, listedName, type MeetingValues } from './values';

type Form = UseFormReturn<MeetingValues>;

/**
 * A false is stands for the no side and a true one for yes; onChange gets the value of the side
 * that was pressed.
 */
type EitherProps = { no: string; yes: string; is: boolean; onChange: (is: boolean) => void };

/** Exactly one of two. A press on the chosen one does nothing. */
export const Either = ({ no, yes, is, onChange }: EitherProps) => (
  <View role="radiogroup" style={styles.either}>
    {[false, true].map((side) => (
      <Choice
        key={String(side)}
        label={side ? yes : no}
        isChosen={side === is}
        onPress={() => side !== is && onChange(side)}
        style={side ? styles.second : styles.first}
      />
    ))}
  </View>
);

/**
 * Shows the agenda with one input that comes and goes. The text being typed lives in the form as
 * agendaLine and not in local state, so agendaOf can count it on saving even when it was never
 * confirmed.
 */
export function AgendaLines({ form }: { form: Form }) {
  const [agenda, line] = useWatch({ control: form.control, name: ['agenda', 'agendaLine'] });
  const [isTyping, setIsTyping] = useState(false);

  // Serves both the Add Agenda button and the keyboard's done key. With the input closed it opens
  // it; with the input open it takes the line over and closes it.
  function toggle() {
    // This must run before the line is emptied, or the typed text would be lost. With agenda
    // ['Budget'] and the line 'Hiring' the result is ['Budget', 'Hiring']; a line of spaces adds
    // nothing.
    form.setValue('agenda', agendaOf(form.getValues()));
    form.setValue('agendaLine', '');
    setIsTyping(!isTyping);
  }

  // Goes by place and not by text, since two agenda lines may read the same.
  const remove = (at: number) => {
    form.setValue(
      'agenda',
      agenda.filter((_line, place) => place !== at),
    );
  };

  // Empties the line but leaves the input open. It is handed over as rightIcon only while there is
  // text to clear.
  const clear = () => (
    <IconButton
      name="close"
      label="Clear"
      size={20}
      color={COLORS.graySubText}
      onPress={() => form.setValue('agendaLine', '')}
    />
  );
  return (
    <View style={styles.block}>
      <BlockHead
        title="Add Meeting Agenda"
        action={{ text: 'Add Agenda', icon: 'add', onPress: toggle }}
      />
      {agenda.map((text, at) => (
        <View key={at} style={styles.line}>
          <Icon name="drag-indicator" size={22} color={COLORS.lightGray} />
          <CustomTextNew text={text} txtStyle={styles.text} />
          <RemoveButton name={text} onPress={() => remove(at)} />
        </View>
      ))}
      {isTyping && (
        <CustomInputNew
          name="agendaLine"
          control={form.control}
          placeholder="Agenda"
          autoFocus
          returnKeyType="done"
          onSubmitEditing={toggle}
          rightIcon={line ? clear : undefined}
        />
      )}
    </View>
  );
}

/**
 * Everything but the children goes on to BlockHead, so a card without an action, like the
 * coordinator's, simply leaves it out.
 */
const FormCard = ({
  children,
  ...head
}: ComponentProps<typeof BlockHead> & { children: ReactNode }) => (
  <Card style={styles.block}>
    <BlockHead {...head} />
    {children}
  </Card>
);

/**
 * Shared by the camera and the photo picker. The as const keeps 'front' and 'free' as literal
 * types instead of widening them to string.
 */
const PHOTO = { facing: 'front', crop: 'free', quality: 0.4 } as const;

/** Photos go up as soon as they are picked, and may overtake each other. */
export function usePhotos(form: Form) {
  const user = useUser();
  // A count and not a flag, because uploads can overlap: with two under way, the first to end
  // takes it from 2 to 1 and busy stays true.
  const [underWay, setUnderWay] = useState(0);
  const asking = useUploadSheet({
    camera: () => pickPicture('camera', PHOTO),
    file: () => pickPicture('photos', PHOTO),
    async upload(picture: PickedPicture) {
      // The updater form works on the latest count; a count captured by an older drawing would
      // lose the steps of a parallel upload.
      setUnderWay((count) => count + 1);
      const file = { ...picture, fileName: 'meeting document' };
      const uploaded = await uploadFileMultipartForMeeting(user, file);
      // The attachments are read after the wait, not before it. If A and B go up together and B
      // ends first, the list becomes [B] and then [B, A]; a list read at the start would let A
      // overwrite B.
      if (uploaded) form.setValue('attachments', [...form.getValues('attachments'), { uploaded }]);
      else showToast('Something went wrong.', 'error');
      setUnderWay((count) => count - 1);
    },
  });
  // Adds busy to what the upload sheet returns. It is true as long as at least one upload is still
  // counted.
  return { ...asking, busy: underWay > 0 };
}

export function AttachmentCard({ form, onAdd }: { form: Form; onAdd: () => void }) {
  const attachments = useWatch({ control: form.control, name: 'attachments' });
  // Stored and uploaded entries keep their ids in different fields, so the place says which one
  // goes. The numbers in the names of later uploads move down with it: the one listed with 3 is
  // then listed with 2.
  const remove = (at: number) => {
    form.setValue(
      'attachments',
      attachments.filter((_one, place) => place !== at),
    );
  };
  return (
    <FormCard
      title="Attachment"
      hint="Add files"
      action={{ text: 'Add', icon: 'add', onPress: onAdd }}
    >
      {attachments.map((attachment, at) => (
        <View key={at} style={styles.line}>
          <Icon name="image" size={22} color={COLORS.primary} />
          <CustomTextNew text={listedName(attachment, at)} txtStyle={styles.text} />
          <RemoveButton name={listedName(attachment, at)} onPress={() => remove(at)} />
        </View>
      ))}
    </FormCard>
  );
}

/**
 * Offers only current attendees as coordinator and drops a coordinator who has stopped attending.
 * Leaving him in would make refusalOf turn the meeting down when it is shared.
 */
export function PeopleCards({ form, people }: { form: Form; people: ChosenPeople }) {
  const coordinator = useWatch({ control: form.control, name: 'noteTaker' });
  const attends = people.lines.some(({ EmployeeId }) => EmployeeId === coordinator?.value);
  // Remembers whether the coordinator was among the attendees at the last check. It starts as
  // false, so a draft's coordinator is not cleared before his attendees have arrived.
  const attended = useRef(false); // those of a draft come a drawing later than its coordinator
  const isBack = useIsFocused(); // in the picker he may be ticked again
  useEffect(() => {
    // Returning here also leaves attended as it was. Someone unticked and ticked again in the
    // picker is therefore still the coordinator on return, while someone left unticked is cleared
    // then.
    if (!isBack) return;
    // Only the change from attending to not attending clears the choice, so the old value has to
    // be compared before the next line overwrites it.
    if (attended.current && !attends) form.setValue('noteTaker', null);
    attended.current = attends;
  }, [isBack, attends, form]);

  // Built anew from the attendees on each drawing, so a person added or removed changes the
  // choices at once.
  const options = people.lines.map(({ EmployeeId, EmployeeName, DesignationName }) =>
    asColleague({ value: Number(EmployeeId), label: orText(EmployeeName) }, DesignationName),
  );
  return (
    <>
      <FormCard
        title="Attendee"
        hint="In an agenda meeting refers to a person who is expected to be present and participate in the meeting."
        action={{ text: 'Add Attendee', icon: 'add', onPress: people.open }}
      >
        <CustomTextNew text={`Total ${people.lines.length} people are selected`} txtWeight="500" />
        <ChosenRows
          lines={people.lines}
          remove={(person) => {
            people.remove(person);
            // Removing any attendee in this card empties the choice, even when the coordinator is
            // someone else. The effect above would clear it only for the coordinator himself.
            form.setValue('noteTaker', null); // whoever it was
          }}
        />
      </FormCard>
      <FormCard
        title="Meeting Coordinator"
        hint="The person responsible for writing the full meeting goal, summary of the discussion, and more in an agenda meeting."
      >
        <Fields
          form={form}
          fields={[
            { name: 'noteTaker', as: 'choice', label: 'Select the meeting coordinator', options },
          ]}
        />
      </FormCard>
    </>
  );
}

const styles = StyleSheet.create({
  either: { flexDirection: 'row', gap: 8, marginVertical: -6 },
  first: { flex: 4 },
  second: { flex: 5 },
  block: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, marginVertical: -6 },
  text: {
    flex: 1,
    paddingVertical: 6,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
  },
});
