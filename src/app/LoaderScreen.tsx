import { useEffect, useState, type ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import type { ScreenProps } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import { splash } from '@/platform/splash';
import { shellRoute } from '@/session/edition';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';
import { COLORS } from '@/ui/theme';
import { AppNameRecord } from './appName';
import { preload } from './routes';

/** A link may carry these; nothing is done with them. */
type Link = { delay?: number; text?: string };

const SPLASH_STAYS = 500;
const LOGO_STAYS = 1000;

/** The time that a slow start has spent behind the splash counts towards both waits. */
function waitsLeft() {
  const spent = splash.isVisible() ? splash.shownFor() : 0;
  const left = Math.max(0, SPLASH_STAYS + LOGO_STAYS - spent);
  return { splash: Math.max(0, left - LOGO_STAYS), logo: Math.min(left, LOGO_STAYS) };
}

const readHydrated = () => rootStore.hydrated;

/** A user for whom there is no shell gets to "Login" too: the Loader has no way out. */
const firstRoute = () => (rootStore.user.token && shellRoute(rootStore.user)) || 'Login';

/** Covers the moment between the splash and the first real screen, and fetches that one's code. */
export default function LoaderScreen({ navigation, route }: ScreenProps<Link>): ReactElement {
  const hydrated = useObserved(readHydrated);
  const [waits] = useState(waitsLeft);

  useEffect(() => {
    if (!splash.isVisible()) return hydrated ? undefined : rootStore.hydrate();
    return clock.later(waits.splash, () => {
      rootStore.hydrate();
      splash.hide();
    });
  }, [hydrated, waits]);

  useEffect(() => {
    if (!hydrated) return undefined;
    const name = firstRoute();
    preload(name);
    // Not `replace`: a link can open the Loader above a shell, which would then be there twice.
    return clock.later(waits.logo, () => navigation.reset({ index: 0, routes: [{ name }] }));
  }, [hydrated, navigation, route.params, waits]);

  return (
    <View style={styles.page}>
      <Image
        source={IMAGES.AppLogo}
        alt={AppNameRecord.displayName}
        resizeMode="contain"
        style={styles.logo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.white },
  logo: { width: 100, height: 90 },
});
