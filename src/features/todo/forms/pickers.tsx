import { useState } from 'react';
import { useFinish } from '@/patterns/drafts/useFinish';
import type { Person } from '@/patterns/people/chosen';
import { getContactLandingForMeeting } from '@/patterns/people/contacts';
import { PeoplePicker, type PickerTexts } from '@/patterns/people/PeoplePicker';
import { useContacts } from '@/patterns/people/useContacts';
import type { ScreenProps } from '@/patterns/screens';
import { draftOf } from './draft';

type Params = {
  /** The form that gets the pick. */
  draft?: string;
  /** The number of its row, from 1. */
  item?: number;
};

export function ResponsePersonOfTodo({ route }: ScreenProps<Params>) {
  const texts = {
    title: 'New Task',
    heading: 'Task Delegate',
    hint: 'Please select your task response person.',
    button: 'Add',
  };
  return <OnePerson {...route.params} texts={texts} button="bar" />;
}

/** No screen leads here. */
export function EmployeeSelect({ route }: ScreenProps<Omit<Params, 'item'>>) {
  const texts = { title: 'Select Employee', button: 'Add' };
  return <OnePerson draft={route.params.draft} texts={texts} button="floating" />;
}

type Props = Params & { texts: PickerTexts; button: 'bar' | 'floating' };

function OnePerson({ draft, item = 1, ...look }: Props) {
  const contacts = useContacts(getContactLandingForMeeting);

  // The mark belongs to the very row that was pressed last, and only one that is on show is handed back.
  const [marked, setMarked] = useState<Person>();
  const lines = contacts.rows.filter((person) => person === marked);
  const put = (person: Person) => setMarked(person);
  const remove = () => setMarked(undefined);

  const handleEmp = useFinish(() => {
    const [pick] = lines;
    if (pick) draftOf(draft)?.form.setValue(`rows.${item - 1}.responsePerson`, pick);
    return undefined;
  });

  return (
    <PeoplePicker
      {...look}
      from={contacts}
      into={{ lines, put, remove }}
      choose="one"
      saysEmpty={false}
      onDone={handleEmp}
    />
  );
}
