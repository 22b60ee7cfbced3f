import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAction } from '@/patterns/acting/useAction';
import { ownerOf, useDraft } from '@/patterns/drafts/useDraft';
import { chosenPeople } from '@/patterns/people/chosen';
import { getContactLandingForMeeting } from '@/patterns/people/contacts';
import { PeoplePicker, type PickerTexts } from '@/patterns/people/PeoplePicker';
import { useContacts } from '@/patterns/people/useContacts';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { attendeesOf, withAttendees } from './attendees';
import { createMeetingAgenda, getOwnUnitContacts } from '../operations';
import type { MeetingDetailsRecord } from '../records';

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
  const isStored = Boolean(meetingDetials?.meeting?.meetingId);
  const details = isStored ? meetingDetials : undefined;
  const user = useUser();
  const contacts = useContacts(
    editionOf(user) === 'shared' ? getOwnUnitContacts : getContactLandingForMeeting,
  );

  // A stored meeting has no form below. Each visit starts from the attendees that it has now.
  const { key: visit } = useRoute();
  const [form] = useState(() => ownerOf(chosenPeople) ?? visit);
  const owner = details ? `meeting ${details.meeting?.meetingId} in ${visit}` : form;
  const draft = useDraft(chosenPeople, owner, details && attendeesOf(details));

  const save = useAction({
    call: (meeting: MeetingDetailsRecord) =>
      createMeetingAgenda(withAttendees(meeting, draft.lines, user.intEmployeeId)),
    says: { done: 'Updated successfully', otherwise: 'Try again.' },
    after: draft.end,
    back: 1,
  });
  const next = useGoBack();

  const texts = isCarRequisition ? passengers : isLoanAddEmployee ? guarantors : attendees;
  return (
    <PeoplePicker
      texts={details ? { ...texts, button: 'Save' } : texts}
      from={contacts}
      into={draft}
      choose="many"
      onDone={details ? () => save.run(details) : next}
      busy={save.busy}
      onLeave={draft.end}
    />
  );
}
