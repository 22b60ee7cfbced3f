/*
 * Draws the drawer's own panel: the user's photo, name and designation, the routes under two
 * headings, and two fixed entries at the bottom. The routes come from the navigator's state and
 * their icons from the screens' options, so a screen added to the drawer is listed here without a
 * change. Their order matters, since the list is cut in two at the route named "Approval". One
 * closed flag takes the whole panel out of reach of screen readers and the keyboard.
 */
import {
  useDrawerStatus,
  type DrawerContentComponentProps,
  type DrawerNavigationOptions,
} from '@react-navigation/drawer';
import { DrawerActions } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useUser } from '@/session/useUser';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { useLogOut } from './useLogOut';

/** Each screen of a drawer draws its own app bar. */
export const drawerOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: 'front',
  drawerStyle: { width: 300, backgroundColor: COLORS.white }, // in dark mode too
};

/**
 * The icon is a function because its colour is known only when an entry is drawn. The panel passes
 * `focused: false` for active routes too, so the colour alone tells them apart.
 */
export const iconOption = (name: string): DrawerNavigationOptions => ({
  drawerIcon: ({ color, size }) => <Icon name={name} color={color} size={size} />,
});

/**
 * `approvalNum` is shown beside the route named "Approval"; the other routes get 0.
 */
type Props = DrawerContentComponentProps & { approvalNum?: number };

/** The side panel. From "Approval" on, the drawer's screens are listed for managers only. */
export function DrawerContent({ state, descriptors, navigation, approvalNum = 0 }: Props) {
  const user = useUser();
  const isClosed = useDrawerStatus() === 'closed';
  const logOut = useLogOut();

  // Built for the whole route list before it is cut, so `at` still matches `state.index` for the
  // entries that move to the second section. The route's name serves as key to its screen and as
  // visible label at once: renaming a route renames its entry.
  const entries = state.routes.map(({ key, name }, at) => (
    <Entry
      key={key}
      label={name}
      icon={(color) => descriptors[key]?.options.drawerIcon?.({ color, size: 24, focused: false })}
      count={name === 'Approval' ? approvalNum : 0}
      isActive={at === state.index}
      isClosed={isClosed}
      onPress={() => {
        // Closing is asked for separately, so pressing the entry of the screen already in front is
        // also followed by a request to close the panel.
        navigation.navigate(name);
        navigation.dispatch(DrawerActions.closeDrawer());
      }}
    />
  ));
  const approval = state.routes.findIndex(({ name }) => name === 'Approval');
  // `splice` shortens `entries` itself and returns what it cut off, so this has to run before the
  // JSX reads either list. With the routes Home, Approval, Reports the index is 1: Home stays, the
  // other two move. Without an "Approval" route the index is -1, and `splice(-1)` would wrongly
  // cut off the last entry, hence the guard.
  const admin = approval < 0 ? [] : entries.splice(approval);

  return (
    <SafeAreaView edges={['bottom', 'left']} style={styles.panel} aria-hidden={isClosed}>
      <SafeAreaView edges={['top']} style={styles.behindStatusIcons} />
      <ScrollView>
        <View style={styles.user}>
          <CustomImageNew imageId={user.intProfileImageUrl} imgStyle={styles.photo} />
          <CustomTextNew text={user.strDisplayName} txtSize={18} txtWeight="600" />
          <CustomTextNew text={user.strDesignation} subTxt />
        </View>
        <Section title="General">{entries}</Section>
        {Boolean(user.isSupNLMORManagement) && <Section title="Admin">{admin}</Section>}
      </ScrollView>
      <Section>
        <Entry
          label="Change Password"
          icon={(color) => <Icon set="community" name="key-outline" size={24} color={color} />}
          isClosed={isClosed}
          onPress={() => navigation.navigate('ChangePasswordMainIndex')}
        />
        <Entry
          label="Logout"
          icon={(color) => <Icon name="logout" size={24} color={color} />}
          isClosed={isClosed}
          onPress={logOut}
        />
      </Section>
    </SafeAreaView>
  );
}

/**
 * The line is drawn on top of a section, so the bottom one is set off from the scrolled part
 * without knowing what stands above it.
 */
function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
      {children}
    </View>
  );
}

type EntryProps = {
  label: string;
  /**
   * Takes the colour from `Entry`, which picks it by `isActive`.
   */
  icon: (color: string) => ReactNode;
  count?: number;
  isActive?: boolean;
  /** A closed panel is only pushed aside: the keyboard must not wander into it. */
  isClosed: boolean;
  onPress: () => void;
};

/**
 * Being active changes the background, icon and label; being pressed changes the background alone.
 * The label takes the free width, which pushes the count to the right end.
 */
function Entry({ label, icon, count, isActive = false, isClosed, onPress }: EntryProps) {
  return (
    <Pressable
      role="button"
      aria-selected={isActive}
      tabIndex={isClosed ? -1 : 0}
      onPress={onPress}
      style={({ pressed }) => [styles.entry, (isActive || pressed) && styles.active]}
    >
      {icon(isActive ? COLORS.primary : COLORS.graySubText)}
      <CustomTextNew text={label} txtStyle={[styles.label, isActive && styles.activeLabel]} />
      <CustomTextNew text={count} txtWeight="600" txtColor={COLORS.primary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  // They stay white, as the app bar has them. The corner is the panel's own.
  behindStatusIcons: { borderTopRightRadius: 16, backgroundColor: COLORS.statusBar },
  user: { gap: 2, padding: 24 },
  photo: { width: 56, height: 56, borderRadius: 28, marginBottom: 10 },
  section: {
    padding: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.borderBottom,
  },
  title: { paddingHorizontal: 16, paddingVertical: 10, fontSize: 13, color: COLORS.graySubText },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 50,
    paddingHorizontal: 16,
    borderRadius: 25,
  },
  active: { backgroundColor: COLORS.lightPrimary2 },
  label: { flex: 1, fontSize: 15, fontWeight: '500' },
  activeLabel: { color: COLORS.primary },
});
