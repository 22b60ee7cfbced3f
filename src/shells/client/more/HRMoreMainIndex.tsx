/*
 * Builds a page of grouped entries under the employee's profile, most of which open a page from
 * the configuration. Two loads feed it independently: the dashboard fills the profile, and the
 * store check decides whether an update is offered. The entries do not wait for either of them.
 */
import { StyleSheet } from 'react-native';
import { pages } from '@/config';
import { getEmployeeDashboard } from '@/features/dashboards/public';
import { useLoad, useRecord } from '@/patterns/loading/useLoad';
import { checkStoreVersion } from '@/platform/storeVersion';
import { signOut } from '@/session/signOut';
import { useUser } from '@/session/useUser';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { OwnProfile } from '../../cards/OwnProfile';
import { ClientPage } from '../ClientPage';
import { Entry, Group, opening, SocialLinks } from './entries';

/** The "More" tab: who is signed in, the maker's pages, and the way out. */
export function HRMoreMainIndex() {
  const user = useUser();
  // Nothing is asked until the user has both ids, as an id of 0 or undefined counts as missing.
  // The profile is drawn meanwhile without a record.
  const dashboard = useRecord(() => getEmployeeDashboard(user), {
    enabled: Boolean(user.intEmployeeId) && Boolean(user.intBusinessUnitId),
  });
  // `update` is undefined until the check has answered, so the update entry can only join the list
  // later. Its link comes from that answer and not from the configuration.
  const { data: update } = useLoad(checkStoreVersion, { bad: 'keep' });

  // `opening` is called while drawing and returns the handler for the press. `signOut` is wrapped
  // instead, so that it runs on the press and receives no arguments from it.
  return (
    <ClientPage style={styles.page} contentContainerStyle={styles.content}>
      <OwnProfile empDashboardData={dashboard.record} />
      <Group caption="Privacy & Security">
        <Entry text="Terms of services" icon="privacy-tip" press={opening(pages.products)} />
        <Entry text="Privacy Policy" icon="lock-outline" press={opening(pages.company)} />
      </Group>
      <Group caption="Others">
        <Entry text="Feedback" icon="feedback" press={opening(pages.contact)} />
        <Entry text="FAQ's" icon="help-outline" press={opening(pages.company)} />
        <Entry text="Change Password" icon="share" press={comingSoon} />
        <Entry text="Rate App" icon="star-border" press={opening(pages.store)} />
        <Entry text="About Quillmoran" icon="info-outline" press={opening(pages.about)} />
        {update?.isNeeded && (
          <Entry
            text="Update Available"
            icon="update"
            colour={COLORS.darkBlue}
            press={opening(update.storeUrl)}
          />
        )}
        <Entry text="Log Out" icon="power-settings-new" press={() => signOut()} chevron={false} />
      </Group>
      <Group caption="Follow Us">
        <SocialLinks />
      </Group>
    </ClientPage>
  );
}

const comingSoon = () => showToast('Coming soon...', 'success');

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.bar },
  content: { padding: 12 },
});
