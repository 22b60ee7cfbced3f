import { useEffect } from 'react';
import { useChosenPeople } from '@/patterns/people/chosen';
import { ChosenPeopleField } from '@/patterns/people/ChosenPeopleField';
import { useLatest } from '@/patterns/useLatest';

/** The colleagues who stand surety. Like all else in the form, they last until it is left. */
export function Guarantors({ onChange }: { onChange: (employeeIds: number[]) => void }) {
  const people = useChosenPeople('loan', ['AttendeOfMeeting', { isLoanAddEmployee: true }]);
  const { lines, end } = people;
  const report = useLatest(onChange);
  useEffect(() => report.current(lines.flatMap((one) => one.EmployeeId ?? [])), [lines, report]);
  useEffect(() => {
    end(); // picks outlive a restart of the app, the form that they were made for does not
    return end;
  }, [end]);
  return <ChosenPeopleField people={people} heading="Guarantor Employee" add="Add Employee" />;
}
