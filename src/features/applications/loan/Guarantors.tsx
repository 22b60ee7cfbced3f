/*
 * Lets the user pick guarantors and reports their ids to the parent whenever the list changes.
 */
import { useEffect } from 'react';
import { useChosenPeople } from '@/patterns/people/chosen';
import { ChosenPeopleField } from '@/patterns/people/ChosenPeopleField';
import { useLatest } from '@/patterns/useLatest';

/** The colleagues who stand surety. */
export function Guarantors({ onChange }: { onChange: (employeeIds: number[]) => void }) {
  const people = useChosenPeople('loan', ['AttendeOfMeeting', { isLoanAddEmployee: true }]);
  const { lines } = people;
  const report = useLatest(onChange);
  // People without an id are left out. Going through `report` keeps a new `onChange` on each
  // render from running the effect again.
  useEffect(() => report.current(lines.flatMap((one) => one.EmployeeId ?? [])), [lines, report]);
  return <ChosenPeopleField people={people} heading="Guarantor Employee" add="Add Employee" />;
}
