/*
 * Creates a meeting, reopens a draft or fills a form from a copied meeting, and sends it as a
 * draft or shared. The fields live in a form that starts from `valuesOf`, while the attendees are
 * kept apart by `useChosenPeople`. A button goes through `check`, which looks for missing fields
 * and then calls `save.run`; there `refusalOf` judges values and people together before
 * `saveRequest` builds what is sent. Sharing first asks for confirmation.
 */
import { useRef, useState } from 'react';
import { useForm, useWatch, type Resolver } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { hasGrown } from '@/patterns/leaving/gathered';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { Page } from '@/patterns/Page';
import { useChosenPeople } from '@/patterns/people/chosen';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BarLink } from '@/ui/blocks';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { _todayDate, dateFormater } from '@/ui/format/dates';
import { createMeetingAgenda, getFloors, getFollowingMeetingListDDL } from '../operations';
import { getMeetingAgendaDetails, getMeetingRooms } from '../operations';
import type { MeetingDetailsRecord } from '../records';
import { AgendaLines, AttachmentCard, Either, PeopleCards, usePhotos } from './cards';
import { agendaOf, DISCUSSION_TYPES, DURATIONS, missingOf, peopleOf, refusalOf } from './values';
import { saveRequest, underStoredIds, valuesOf } from './values';
import type { MeetingValues, Original, SaveAs } from './values';

const choice = { as: 'choice', staysChosen: true } as const;

const SHARE_QUESTION =
  'Are you sure you want to save and share this meeting? Attendees will receive notifications as soon as the meeting is saved, and a reminder notification will be sent 2 hours before the meeting starts. And a attendance QR Code will generate.';

export function CreateMetting({ route }: ScreenProps<{ meeting?: Original } | undefined>) {
  const { meeting } = route.params;
  // A missing id becomes NaN, which is not above 0 either, so both no meeting and id 0 open an
  // empty form.
  const original = Number(meeting?.meetingId) > 0 ? meeting : undefined;
  // `useForm` reads its default values only once, so another meeting needs a new form. With
  // `isCopy` in the key, a copy of meeting 12 does not inherit what was typed into draft 12.
  return <MeetingForm key={`${original?.meetingId} ${original?.isCopy}`} original={original} />;
}

function MeetingForm({ original }: { original: Original | undefined }) {
  const user = useUser();
  const open = useOpen();
  const { form, check } = useMeetingForm(original);
  const [isFollowUp, isRemote, meetingDate, floor] = useWatch({
    control: form.control,
    name: ['isFollowUp', 'isRemote', 'meetingDate', 'floor'],
  });
  const day = dateFormater(meetingDate);
  const people = useChosenPeople('meeting', ['AttendeOfMeeting'], {
    stored: peopleOf(original),
  });
  const photos = usePhotos(form);
  const [isAsking, setIsAsking] = useState(false);

  const earlier = useOptions(() => getFollowingMeetingListDDL(user.intEmployeeId), {
    when: 'open',
    refresh: [isFollowUp],
  });
  const floors = useOptions(() => getFloors(), { when: 'open' });
  // The rooms depend on both floor and day, so they are listed under these two and asked for when
  // the field is opened.
  const rooms = useOptions(() => getMeetingRooms(floor?.value, day), {
    when: 'open',
    under: { floor, meetingDate: day },
  });

  // True only for a stored draft that is edited in place. A copy is sent as a new meeting, even if
  // its original was a draft.
  const isDraft = Boolean(original && !original.isCopy);
  // Set when saving a draft brought no clear answer: it may be stored or not. A ref is enough, as
  // nothing on the screen depends on it.
  const isInDoubt = useRef(false);
  // Fetches the draft as it is stored now and gives the request the ids found there. Otherwise an
  // agenda line that the lost attempt had stored would go out as new and be there twice. If the
  // draft cannot be read, nothing is sent and the doubt remains for the next try.
  async function known(request: ReturnType<typeof saveRequest>) {
    const details = asRecord<MeetingDetailsRecord>(
      await getMeetingAgendaDetails(original?.meetingId),
    );
    if (!details) throw new NotSent('Try again.');
    return underStoredIds(request, details);
  }
  const save = useAction({
    changes: () => (original?.isCopy ? [] : [{ meetingId: original?.meetingId }]),
    refuse: (values: MeetingValues, as: SaveAs) => refusalOf(values, people.lines, as),
    async call(values, as) {
      const request = saveRequest(values, { as, original, people: people.lines, user });
      const answer = await createMeetingAgenda(isInDoubt.current ? await known(request) : request);
      // Set anew after each answer, so a clear one ends the lookup before saving.
      isInDoubt.current = isDraft && judge(answer).is === 'none';
      return answer;
    },
    // Whether a meeting was shared, its list tells. Of a draft's agenda no screen does.
    isRepeatable: (_, as) => isDraft && as === 'Draft',
    says: { done: serverText, otherwise: 'Try again.' },
    back: 1,
  });
  const busy = earlier.busy || photos.busy || save.busy;

  // Clears the side that is being hidden, so that a remote meeting keeps no room and one in house
  // no location.
  function setIsRemote(is: boolean) {
    form.setValue('isRemote', is);
    if (!is) return form.setValue('location', '');
    form.setValue('floor', null);
    form.setValue('mettingRoom', null);
  }

  const what: Field<MeetingValues>[] = [
    !original?.isCopy && (
      <Either
        no="New Meeting"
        yes="Follow-Up Meeting"
        is={isFollowUp}
        onChange={(is) => form.setValue('isFollowUp', is)}
      />
    ),
    { name: 'meetingName', as: 'lines', label: 'Meeting Title', placeholder: 'Meeting Title' },
    isFollowUp && {
      ...choice,
      name: 'previousMeeting',
      label: 'Select Previous Meeting',
      from: earlier,
    },
    <AgendaLines key="agenda" form={form} />,
  ];
  // The locks follow the order of dependence: the floor waits for a day, the room for both. A copy
  // gets no switch for the place, but still shows the fields of the kind it took over.
  const whenAndWhere: Field<MeetingValues>[] = [
    {
      name: 'meetingDate',
      as: 'date',
      label: 'Meeting Date',
      earliest: _todayDate(),
      // A draft whose day has passed still holds the room of that day.
      sets: ({ mettingRoom }) => (mettingRoom ? { mettingRoom: null } : {}),
    },
    [
      { name: 'startTime', as: 'time', label: 'Start Time' },
      { ...choice, name: 'duration', label: 'Duration', options: DURATIONS },
    ],
    !original?.isCopy && <Either no="In House" yes="Remote" is={isRemote} onChange={setIsRemote} />,
    !isRemote && [
      { ...choice, name: 'floor', label: 'Floor', from: floors, locked: !day },
      {
        ...choice,
        name: 'mettingRoom',
        label: 'Metting Room',
        from: rooms,
        locked: !floor || !day,
      },
    ],
    isRemote && { name: 'location', as: 'text', label: 'Location', placeholder: 'Location' },
    { ...choice, name: 'discussionType', label: 'Discussion Type', options: DISCUSSION_TYPES },
  ];

  const bookings = day !== '' && (
    <BarLink text="Metting Room" onPress={() => open(['MettingRoomList', { meetingDate: day }])} />
  );
  // A draft is checked at once. Sharing only opens the question here, and the check for missing
  // fields runs after it is confirmed.
  const buttons = [
    { text: 'Save Draft', isOutlined: true, onPress: () => check('Draft', save.run) },
    { text: 'Save & Share', onPress: () => setIsAsking(true) },
  ];
  return (
    <Page
      title="New Meeting"
      bar={{ components: bookings, isLoading: busy }}
      footer={<ButtonBar of={buttons} disabled={busy} />}
      isHeld={save.busy}
      form={form}
    >
      <View style={styles.form}>
        <Fields form={form} fields={what} />
        <View style={styles.whenAndWhere}>
          <Fields form={form} fields={whenAndWhere} />
        </View>
        <AttachmentCard form={form} onAdd={photos.open} />
        <PeopleCards form={form} people={people} />
      </View>
      {photos.sheet}
      <CustomModalNew
        isModalShow={isAsking}
        setIsModalShow={setIsAsking}
        modalText={SHARE_QUESTION}
        deleteText="Yes, Confirm"
        onPressCallApi={() => check('Shared', save.run)}
      />
    </Page>
  );
}

/** What is required depends on the button that was pressed last, so the form asks `missingOf`. */
function useMeetingForm(original: Original | undefined) {
  // A ref and not state, because the resolver reads it in the same press that sets it, before a
  // redraw could bring a new state.
  const pressed = useRef<SaveAs>('Draft');
  // With anything missing it returns no values, only an error for each name, and `handleSubmit`
  // then does not call `send`. A title and no date, for an in-house draft, gives one error, on
  // `meetingDate`.
  const resolver: Resolver<MeetingValues> = (values) => {
    const missing = missingOf(values, pressed.current);
    if (missing.length === 0) return { values, errors: {} };
    const errors = Object.fromEntries(missing.map((name) => [name, { type: 'required' }]));
    return { values: {}, errors };
  };
  const form = useForm<MeetingValues>({ defaultValues: valuesOf(original), resolver });
  // Compares with the values the form began with, so a reopened draft can be left freely until
  // something is added. `agendaOf` also counts the line still in the input.
  useAsksToLeave(() => {
    const values = form.getValues();
    return hasGrown({ ...values, agenda: agendaOf(values) }, valuesOf(original));
  });

  // The button has to be noted first, since `handleSubmit` runs the resolver, which would
  // otherwise judge by the previous one.
  function check(as: SaveAs, send: (values: MeetingValues, as: SaveAs) => void) {
    pressed.current = as;
    void form.handleSubmit((values) => send(values, as))();
  }
  return { form, check };
}

const styles = StyleSheet.create({
  form: { gap: 4, paddingHorizontal: 16, paddingTop: 16 },
  whenAndWhere: { paddingTop: 16, paddingBottom: 12 },
});
