import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useChosenPeople } from '@/patterns/people/chosen';
import { ChosenPeopleField } from '@/patterns/people/ChosenPeopleField';
import { useLatest } from '@/patterns/useLatest';

/** The colleagues who stand surety. Like all else in the form, they last until it is left. */
export function Guarantors({ onChange }: { onChange: (employeeIds: number[]) => void }) {
  const visit = `loan in ${useRoute().key}`;
  const people = useChosenPeople(visit, ['AttendeOfMeeting', { isLoanAddEmployee: true }]);
  const { lines, end } = people;
  const report = useLatest(onChange);
  useEffect(() => report.current(lines.flatMap((one) => one.EmployeeId ?? [])), [lines, report]);
  useEffect(() => end, [end]);
  return <ChosenPeopleField people={people} heading="Guarantor Employee" add="Add Employee" />;
}
