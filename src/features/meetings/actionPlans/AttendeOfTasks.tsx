/*
 * Lets the user pick one attendee of a meeting, for one of two ends. With `isSave` the pick
 * becomes the meeting's coordinator and is saved with the whole attendee list; otherwise it goes
 * into the draft from which the action plan form takes its member. A press stays local to this
 * screen until the button below is used.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { useFinish } from '@/patterns/drafts/useFinish';
import { chosenPeople, type Person } from '@/patterns/people/chosen';
import { PeoplePicker, type PickerTexts } from '@/patterns/people/PeoplePicker';
import type { ScreenProps } from '@/patterns/screens';
import { attendeesOf } from '../attendees/attendees';
import { useSaveAttendees } from '../attendees/useSaveAttendees';
import type { MeetingDetailsRecord } from '../records';
import { useMeetingOf } from './useMeetingOf';

type Params = {
  meetingDetials: MeetingDetailsRecord | undefined;
  /** For an opener that has only this of the meeting. */
  meetingId?: number;
  /** The coordinator is chosen and saved; else an action plan's member, for the form below. */
  isSave?: boolean;
};

const coordinator: PickerTexts = {
  title: 'Meeting Coordinator',
  heading: 'Attendee of the meeting coordinator',
  hint: 'Please select your participate in the meeting coordinator',
  button: 'Save',
};

const member: PickerTexts = {
  title: 'New Task',
  heading: 'Attendee of the task',
  hint: 'Please select your participate in the meeting task.',
  button: 'Next',
};

/** One of a meeting's attendees. The choice begins with the plan's own member, else with the coordinator. */
export function AttendeOfTasks({ route }: ScreenProps<Params>) {
  const { meetingDetials, meetingId, isSave } = route.params;
  // The empty object stands in until the meeting has loaded, so the rows can be worked out on the
  // first render too.
  const { details = {}, ...load } = useMeetingOf(meetingDetials, meetingId);
  const rows = attendeesOf(details);

  const draft = useJoinedDraft(chosenPeople, isSave ? { on: 'coordinator' } : undefined);
  // Undefined means nothing was pressed yet, and the stored choice shows. An empty list means the
  // choice was taken away, and must not bring the stored one back; `??` keeps the two apart.
  const [pressed, setPressed] = useState<Person[]>();
  // Drops an unsaved press when the screen gains focus. Without useCallback the effect would run
  // again after each render and undo a press at once.
  useFocusEffect(useCallback(() => setPressed(undefined), [setPressed]));
  const stored = draft.lines.length > 0 ? draft.lines : rows.filter((row) => row.isResponsible);
  const lines = pressed ?? stored;
  const isChosen = ({ EmployeeId }: Person) => lines.some((one) => one.EmployeeId === EmployeeId);

  const next = useFinish(() => {
    // The old member goes before the new one is put, since a plan has one. With no choice the
    // draft ends up empty.
    draft.lines.forEach(draft.remove);
    lines.forEach(draft.put);
    return undefined;
  });

  const save = useSaveAttendees();
  function saveCoordinator() {
    // Each row's mark is set anew, so the former coordinator loses it: with 7 marked and 9
    // pressed, 7 is saved as false and 9 as true.
    const people = rows.map((row) => ({ ...row, isResponsible: isChosen(row) }));
    save.run(details, people);
  }

  return (
    <PeoplePicker
      texts={isSave ? coordinator : member}
      from={{ ...load, rows }}
      into={{ lines, put: (person) => setPressed([person]), remove: () => setPressed([]) }}
      choose="one"
      onDone={isSave ? saveCoordinator : next}
    />
  );
}
