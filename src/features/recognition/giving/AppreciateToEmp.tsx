/*
 * Lets the user choose the colleagues a gift is for, then goes back to the form. Choices are made
 * on a joined draft of the chosen people, so leaving by the back arrow keeps the earlier choice.
 */
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { chosenPeople } from '@/patterns/people/chosen';
import { getContactLandingForMeeting } from '@/patterns/people/contacts';
import { PeoplePicker } from '@/patterns/people/PeoplePicker';
import { useContacts } from '@/patterns/people/useContacts';
import { useGoBack } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { TITLE } from './blocks';

const texts = {
  title: TITLE,
  heading: 'Select your peers',
  hint: 'Select the employee you want to give recognition.',
  button: 'Next',
};

export function AppreciateToEmp() {
  const { intEmployeeId: me } = useUser();
  const contacts = useContacts(getContactLandingForMeeting);
  // Nobody can recognise himself, so the user's own row is dropped before the picker sees it.
  const rows = contacts.rows.filter(({ EmployeeId }) => EmployeeId !== me);
  const peers = useJoinedDraft(chosenPeople);
  const next = useGoBack();
  return (
    <PeoplePicker
      texts={texts}
      from={{ ...contacts, rows }}
      into={peers}
      choose="many"
      button="floating"
      saysEmpty={false}
      onDone={next}
    />
  );
}
