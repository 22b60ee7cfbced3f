import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getEmployeeDashboard } from '@/features/dashboards/public';
import { useEmptyCarts } from '@/patterns/carts';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page, type PageProps } from '@/patterns/Page';
import { useObserved } from '@/session/useObserved';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { useLogOut } from '../useLogOut';
import { BobbingIcon } from './BobbingIcon';
import { isMenuWanted, wantFreshMenu } from './menuReload';

const useFrame = (): PageProps => ({
  title: 'Quillmoran',
  leaves: 'none',
  bar: { personIconPress: useLogOut() },
});

/** Until the menu's first answer. However long that takes, there is a way out. */
export function MenuOnItsWay() {
  return (
    <Page {...useFrame()} isScrollView={false} style={styles.waiting}>
      <ActivityIndicator size="large" color={COLORS.primary} />
    </Page>
  );
}

/** The drawer's only screen while the server grants no other. A pull asks for the menu again. */
export function EmptyScreen() {
  const user = useUser();
  const frame = useFrame();
  const [pulled, setPulled] = useState(false);
  const isAsking = useObserved(isMenuWanted);
  useEmptyCarts();
  // Nothing of the answer is shown: the call finds out whether the sign-in still holds.
  const signIn = useRecord(() => getEmployeeDashboard(user));

  function refresh() {
    void signIn.reload();
    wantFreshMenu();
  }

  return (
    <Page {...frame} apiCall={refresh} setRefresh={setPulled} refreshing={pulled || isAsking}>
      <View style={styles.hint}>
        <BobbingIcon icon="arrow-downward" />
        <CustomTextNew text="Pull to refresh for a while" txtSize={16} subTxt />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center' },
  hint: { alignItems: 'center', gap: 40, paddingTop: 180 },
});
