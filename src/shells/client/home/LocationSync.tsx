/*
 * Joins two answers, the shared dashboard and the employee's own tracking settings, and shows the
 * card only when both allow it.
 */
import { getLocationSyncConfig, LocationSyncCard } from '@/features/attendance/public';
import { viewOf } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { useDashboard } from '../../cards/dashboard';

/** It belongs to the profile, and comes with it, for those whom the server tracks. */
export function LocationSync() {
  const { intEmployeeId } = useUser();
  const hasProfile = trimmed(viewOf(useDashboard().record).employeeName) !== '';
  const { record: config, reload } = useRecord(() => getLocationSyncConfig(intEmployeeId));
  useOnPull(reload);
  // A missing `employeeId` counts as 0, so an empty answer hides the panel just as an explicit 0
  // does. The hooks above must run before this return.
  if (!hasProfile || !config || (config.employeeId ?? 0) === 0) return null;
  return (
    <Panel>
      <LocationSyncCard locationConfig={config} />
    </Panel>
  );
}
