/*
 * Shows length of service, joining date and confirmation date from the dashboard data it is fed;
 * it loads nothing itself.
 */
import { viewOf, type Fed } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { Figure } from '@/patterns/details/Figure';
import { dateOr } from '@/ui/format/fallbacks';

export function ActivityHistory({ empDashboardData }: Fed) {
  // Only the confirmation date names its own fallback, 'N/A'; the joining date relies on the
  // default of `dateOr`.
  const { serviceLength, joiningDate, confirmationDate } = viewOf(empDashboardData);
  return (
    <Panel title=" Activity History ">
      <Figure icon="lightbulb" values={[[trimmed(serviceLength), ' Length of Service ']]} />
      <Figure
        icon="today"
        values={[
          [dateOr(joiningDate), ' Joining Date '],
          [dateOr(confirmationDate, 'N/A'), 'Confirmation Date'],
        ]}
      />
    </Panel>
  );
}
