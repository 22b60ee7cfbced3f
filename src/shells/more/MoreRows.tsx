/*
 * Lists the rows below a profile in three captioned groups: legal pages, actions and further
 * links, and social networks. Fixed links take their address from the configuration, while the
 * host page supplies the password change and a hook the log-out. The row for an update depends on
 * a version check that runs when the rows are shown.
 */
import { StyleSheet } from 'react-native';
import { pages } from '@/config';
import { useLoad } from '@/patterns/loading/useLoad';
import { checkStoreVersion } from '@/platform/storeVersion';
import { COLORS } from '@/ui/theme';
import { useLogOut } from '../useLogOut';
import { Entry, Group, opening, SocialLinks } from './entries';

/**
 * The host page sets what may differ between the places that show these rows. If arrowColour is
 * left out, Entry falls back to its light gray; if logsOutByWords is left out, the whole log-out
 * row takes the press.
 */
type Props = {
  changePassword: () => void;
  /** The colours of "Update Available". */
  update: { colour: string; arrowColour?: string };
  /** Whether "Log Out" answers only a press on its words. */
  logsOutByWords?: boolean;
};

/** What stands under a user's own profile: the maker's pages, a newer version, and the way out. */
export function MoreRows({ changePassword, update, logsOutByWords }: Props) {
  // There is no version until the check has answered, so the update row is absent at first and
  // appears only if the answer says it is needed. Its address comes from that answer, whereas Rate
  // App uses the configured store page.
  const { data: version } = useLoad(checkStoreVersion, { bad: 'keep' });
  const logOut = useLogOut();
  return (
    <>
      <Group caption="Privacy & Security">
        <Entry text="Terms of services" icon="privacy-tip" press={opening(pages.products)} />
        <Entry text="Privacy Policy" icon="lock-outline" press={opening(pages.company)} />
      </Group>
      <Group caption="Others">
        <Entry text="Feedback" icon="feedback" press={opening(pages.contact)} />
        <Entry text="FAQ's" icon="help-outline" press={opening(pages.company)} />
        <Entry text="Change Password" icon="share" press={changePassword} />
        <Entry text="Rate App" icon="star-border" press={opening(pages.store)} />
        <Entry text="About Quillmoran" icon="info-outline" press={opening(pages.about)} />
        {version?.isNeeded && (
          <Entry
            text="Update Available"
            icon="update"
            press={opening(version.storeUrl)}
            {...update}
          />
        )}
        <Entry
          text="Log Out"
          icon="power-settings-new"
          press={logOut}
          chevron={false}
          byWords={logsOutByWords}
        />
      </Group>
      <Group caption="Follow Us">
        <SocialLinks />
      </Group>
    </>
  );
}

/** For the page that holds them. */
export const morePage = StyleSheet.create({
  style: { backgroundColor: COLORS.bar },
  contentContainerStyle: { padding: 12 },
});
