/*
 * Shows one people picker for three uses: meeting attendees, carpool passengers and loan
 * guarantors, told apart by the route's parameters. Contacts come from a search that depends on
 * the user's edition, and the ticked people live in a draft. For a stored meeting the draft starts
 * from its attendees and the button saves them through `useSaveAttendees`; otherwise the button
 * goes back and leaves the picks in the draft.
 */
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { chosenPeople, type Person } from '@/patterns/people/chosen';
import { getContactLandingForMeeting } from '@/patterns/people/contacts';
import { PeoplePicker, type PickerTexts } from '@/patterns/people/PeoplePicker';
import { useContacts } from '@/patterns/people/useContacts';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { getOwnUnitContacts } from '../operations';
import type { MeetingDetailsRecord } from '../records';
import { attendeesOf } from './attendees';
import { useSaveAttendees } from './useSaveAttendees';

/** At most one is given; with none, the attendees of a new meeting are chosen. */
type Params = {
  /** A stored meeting, whose attendees this screen saves by itself. */
  meetingDetials?: MeetingDetailsRecord;
  isCarRequisition?: boolean;
  isLoanAddEmployee?: boolean;
};

const attendees: PickerTexts = {
  title: 'New Meeting',
  heading: 'Attendee of the meeting',
  hint: 'Please select your participate in the meeting.',
  button: 'Next',
};

const passengers: PickerTexts = {
  title: 'Add Employee',
  heading: 'Carpooling',
  hint: 'Add individuals who are traveling in the Same destination',
  button: 'Next',
};

const guarantors: PickerTexts = {
  title: 'Guarantor Employee',
  heading: 'Add Guarantor Employee',
  hint: 'Please select Employee.',
  button: 'Next',
};

export function AttendeOfMeeting({ route }: ScreenProps<Params | undefined>) {
  const { meetingDetials, isCarRequisition, isLoanAddEmployee } = route.params;
  // An id that is missing or 0 counts as a new meeting, even if other details came along.
  const isStored = Boolean(meetingDetials?.meeting?.meetingId);
  const details = isStored ? meetingDetials : undefined;
  const user = useUser();
  const contacts = useContacts(
    editionOf(user) === 'shared' ? getOwnUnitContacts : getContactLandingForMeeting,
  );

  // These rows carry `attendeeAutoId`, `createdBy` and `isResponsible`; a person without them
  // would be saved as a new row, with id 0, and not as coordinator.
  const stored = details ? attendeesOf(details) : [];
  const draft = useJoinedDraft(
    chosenPeople,
    details && { on: `meeting ${details.meeting?.meetingId}`, stored },
  );
  // An attendee who is unticked and ticked again is still the same one: the coordinator stays it.
  const asStored = (person: Person) =>
    stored.find(({ EmployeeId }) => EmployeeId === person.EmployeeId) ?? person;
  // Ending the draft is left to a successful save, so a refused one keeps the ticks for another
  // try.
  const save = useSaveAttendees(draft.end);
  const next = useGoBack();

  // The car requisition is tested first and would win if both flags were set.
  const texts = isCarRequisition ? passengers : isLoanAddEmployee ? guarantors : attendees;
  return (
    <PeoplePicker
      texts={details ? { ...texts, button: 'Save' } : texts}
      from={contacts}
      into={{ ...draft, put: (person) => draft.put(asStored(person)) }}
      choose="many"
      onDone={details ? () => save.run(details, draft.lines) : next}
      busy={save.busy}
    />
  );
}
