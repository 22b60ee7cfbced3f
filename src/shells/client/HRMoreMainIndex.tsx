/*
 * Builds the client edition's "More" page from the profile card and a list of rows. It asks for
 * the dashboard itself instead of reading it from a provider, and `OwnProfile` copes with the
 * record that is still missing at first.
 */
import { getEmployeeDashboard } from '@/features/dashboards/public';
import { useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { OwnProfile } from '../cards/OwnProfile';
import { morePage, MoreRows } from '../more/MoreRows';
import { ClientPage } from './ClientPage';

/** The "More" tab: who is signed in, the maker's pages, and the way out. */
export function HRMoreMainIndex() {
  const user = useUser();
  // Without both ids, a missing or zero one included, nothing is asked.
  const dashboard = useRecord(() => getEmployeeDashboard(user), {
    enabled: Boolean(user.intEmployeeId) && Boolean(user.intBusinessUnitId),
  });
  return (
    <ClientPage {...morePage}>
      <OwnProfile empDashboardData={dashboard.record} />
      <MoreRows changePassword={comingSoon} update={{ colour: COLORS.darkBlue }} />
    </ClientPage>
  );
}

const comingSoon = () => showToast('Coming soon...', 'success');
