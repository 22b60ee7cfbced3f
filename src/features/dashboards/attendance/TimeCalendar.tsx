/*
 * Shows two figures from the dashboard answer, the working period as the server words it and the
 * start and end of the calendar's hours.
 */
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { Figure } from '@/patterns/details/Figure';
import { timeOr } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { viewOf, type Fed } from '../records';

export function TimeCalendar({ empDashboardData }: Fed) {
  const { workingPeriod, calendarStartTime, calendarEndTime } = viewOf(empDashboardData);
  // Each end is worded by itself, so a missing one does not take the other with it.
  const hours = `${timeOr(calendarStartTime)} - ${timeOr(calendarEndTime)}`;
  return (
    <Panel title=" Time Calendar ">
      <Figure icon="watch-later" values={[[trimmed(workingPeriod), 'Today Working Period']]} />
      <Rule />
      <Figure icon="hourglass-bottom" values={[[hours, ' General Calendar ']]} />
    </Panel>
  );
}
