/*
 * Shows the employee's own profile at the top of the page, with a button that opens the ID card.
 * `Profile` holds whether the card is open, and draws it beside `Summary` rather than inside it.
 * The card therefore stays mounted, and keeps its loaded texts, when the summary changes to its
 * waiting form.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { viewOf } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { useDashboard } from '../../cards/dashboard';
import { OwnProfile } from '../../cards/OwnProfile';
import { OwnIdCard } from './OwnIdCard';

export function Profile() {
  const [isCardShown, showCard] = useState(false);
  return (
    <>
      <Summary onIdCard={() => showCard(true)} />
      <OwnIdCard open={isCardShown} onClose={() => showCard(false)} />
    </>
  );
}

function Summary({ onIdCard }: { onIdCard: () => void }) {
  const { record: empDashboardData, busy, reload } = useDashboard();
  const view = viewOf(empDashboardData);
  // The name decides, not the record: an answer with a blank name counts as no profile.
  if (!trimmed(view.employeeName)) return <NoProfile busy={busy} retry={() => void reload()} />;

  return (
    <OwnProfile
      empDashboardData={empDashboardData}
      underPhoto={
        <IconButton name="vcard-o" label="ID card" color={COLORS.primary} onPress={onIdCard} />
      }
      lastLine={view.departmentName}
      style={styles.profile}
    />
  );
}

/**
 * While a request runs there is only the spinner, so the failure text and the button appear once
 * it has ended without a profile.
 */
function NoProfile({ busy, retry }: { busy: boolean; retry: () => void }) {
  return (
    <Panel style={styles.waiting}>
      {busy ? (
        <ActivityIndicator aria-label="Loading" size="large" color={COLORS.primary} />
      ) : (
        <>
          <CustomTextNew text="Your dashboard could not be loaded." txtAlign="center" />
          <CustomButtonNew btnText="Try again" onBtnPress={retry} btnstyle={styles.retry} />
        </>
      )}
    </Panel>
  );
}

/** The same with and without an answer, so that nothing moves under the thumb when it comes. */
const HEIGHT = 124;

/**
 * A minimum and not a fixed height, so long texts can still grow beyond 124.
 */
const styles = StyleSheet.create({
  profile: { minHeight: HEIGHT },
  waiting: { alignItems: 'center', justifyContent: 'center', minHeight: HEIGHT },
  retry: { width: 160 },
});
