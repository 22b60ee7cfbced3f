/*
 * Shows today's working period and the general calendar's hours, both from the dashboard's answer.
 */
import { trimmed } from '@/network/answers';
import { Figure } from '@/patterns/details/Figure';
import { timeOr, viewOf, type Fed } from './dashboard';
import { Panel } from './Panel';

export function TimeCalendar({ empDashboardData }: Fed) {
  const { workingPeriod, calendarStartTime, calendarEndTime } = viewOf(empDashboardData);
  // Each end is formatted on its own, so a missing start does not hide the end.
  const hours = `${timeOr(calendarStartTime)} - ${timeOr(calendarEndTime)}`;
  return (
    <Panel title=" Time Calendar ">
      <Figure icon="watch-later" values={[[trimmed(workingPeriod), 'Today Working Period']]} />
      <Figure icon="hourglass-bottom" values={[[hours, ' General Calendar ']]} />
    </Panel>
  );
}
