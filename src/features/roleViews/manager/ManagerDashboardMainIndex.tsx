/*
 * Lays out the ten cards of the organisation's dashboard and loads the data for six of them. Four
 * requests start here side by side, none waiting for another, and each answer is handed down as it
 * comes; until then its cards get undefined. The other four cards take no props and load their
 * own.
 */
import { memo } from 'react';
import { useLoad, useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { Attendance } from './Attendance';
import { Birthdays } from './Birthdays';
import { EmployeeStatusGraph } from './EmployeeStatusGraph';
import { InternAndProbation } from './InternAndProbation';
import { LeaveAndMovement } from './LeaveAndMovement';
import { Months } from './Months';
import {
  getInternAndProbationData,
  getMonthWiseLeaveTakenData,
  getTopLabelDashboardData,
  getTurnoverByDepartment,
} from './operations';
import { thisYear } from './parts';
import { RangeSlider } from './RangeSlider';
import { SalariesCard } from './Salaries';
import { EmployeeTurnover, TurnoverStatusGraph } from './Turnover';

// An answer redraws only the cards that show it.
const Card = {
  Attendance: memo(Attendance),
  LeaveAndMovement: memo(LeaveAndMovement),
  Status: memo(EmployeeStatusGraph),
  Months: memo(Months),
  Turnover: memo(EmployeeTurnover),
  FiveYears: memo(TurnoverStatusGraph),
  Birthdays: memo(Birthdays),
  SalaryRange: memo(RangeSlider),
  Interns: memo(InternAndProbation),
  Salaries: memo(SalariesCard),
};

/** The whole organisation's cards on a dashboard. Those that are given nothing ask for themselves. */
export function ManagerDashboardMainIndex() {
  const user = useUser();
  const { intAccountId: account } = user;
  // Mind the order of arguments: the year comes first here, but the account comes first for the
  // interns below.
  const { data: months } = useLoad(() => getMonthWiseLeaveTakenData(thisYear(), account));
  // One answer feeds three cards, leave and movement, birthdays and salaries, which is why it is
  // loaded here and not in any of them.
  const { data: top } = useLoad(() => getTopLabelDashboardData(user));
  const { record: interns } = useRecord(() => getInternAndProbationData(account, thisYear()));
  const { record: turnover } = useRecord(() => getTurnoverByDepartment(account));

  // `memo` compares props by identity, so hand the loaded values on as they are. An object or
  // arrow function written in place would be new at each drawing and redraw its card every time.
  return (
    <>
      <Card.Attendance />
      <Card.LeaveAndMovement top={top} />
      <Card.Status />
      <Card.Months months={months} />
      <Card.Turnover turnover={turnover} />
      <Card.FiveYears />
      <Card.Birthdays top={top} />
      <Card.SalaryRange />
      <Card.Interns counts={interns} />
      <Card.Salaries top={top} />
    </>
  );
}
