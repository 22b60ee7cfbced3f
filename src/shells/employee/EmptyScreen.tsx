import { useEffect, useState } from 'react';
import { ActivityIndicator, Animated, Platform, StyleSheet, View } from 'react-native';
import { getEmployeeDashboard } from '@/features/dashboards/public';
import { useEmptyCarts } from '@/patterns/carts';
import { useRecord } from '@/patterns/loading/useLoad';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Page, type PageProps } from '@/patterns/Page';
import { signOut } from '@/session/signOut';
import { useObserved } from '@/session/useObserved';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { isMenuWanted, wantFreshMenu } from './menuReload';

const withLogout: PageProps = {
  title: 'Quillmoran',
  leaves: 'none',
  bar: { personIconPress: () => signOut() },
};

/** Until the menu's first answer. However long that takes, there is a way out. */
export function MenuOnItsWay() {
  return (
    <Page {...withLogout} isScrollView={false} style={styles.waiting}>
      <ActivityIndicator size="large" color={COLORS.primary} />
    </Page>
  );
}

/** The drawer's only screen while the server grants no other. A pull asks for the menu again. */
export function EmptyScreen() {
  const user = useUser();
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
    <Page {...withLogout} apiCall={refresh} setRefresh={setPulled} refreshing={pulled || isAsking}>
      <View style={styles.hint}>
        <PullingArrow />
        <CustomTextNew text="Pull to refresh for a while" txtSize={16} subTxt />
      </View>
    </Page>
  );
}

function PullingArrow() {
  const [drop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(drop, { toValue, duration: 700, useNativeDriver: Platform.OS !== 'web' });
    const pulling = Animated.loop(Animated.sequence([to(20), to(0)]));
    pulling.start();
    return () => pulling.stop();
  }, [drop]);

  return (
    <Animated.View style={{ transform: [{ translateY: drop }] }}>
      <RoundBadge
        icon="arrow-downward"
        colour={COLORS.lightPrimary2}
        tint={COLORS.primary}
        size={88}
        iconSize={44}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center' },
  hint: { alignItems: 'center', gap: 40, paddingTop: 180 },
});
