import { createContext, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { viewOf } from '@/features/dashboards/public';
import { asList } from '@/network/answers';
import { browserOnly } from '@/platform/browserOnly';
import { BarButton } from '@/ui/appBar/BarButton';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Layer } from '@/ui/layers/Layer';
import { COLORS, SHADOWS } from '@/ui/theme';
import { useDashboard } from '../cards/dashboard';
import { NotificationCounter } from '../notifications/NotificationCounter';

export const ChosenRole = createContext<readonly [number, (role: number) => void]>([0, () => {}]);

/** The right end of a dashboard's app bar. */
export const DashboardButtons = () => (
  <>
    <NotificationCounter />
    <RoleMenu />
  </>
);

const UNDER_THE_BAR = 58;

/** There only for somebody with more than one role. */
function RoleMenu() {
  const roles = asList<{ label?: unknown }>(viewOf(useDashboard().record).dashboardRoles);
  const [chosen, choose] = use(ChosenRole);
  const [open, setOpen] = useState(false);
  const { top } = useSafeAreaInsets();
  const close = () => setOpen(false);

  function menuPress(role: number) {
    close();
    choose(role);
  }

  if (roles.length <= 1) return null;
  return (
    <>
      <BarButton name="more-vert" label="Switch role" onPress={() => setOpen(true)} />
      <Layer open={open} onClose={close} label="Roles" closesOutside>
        <View style={[styles.menu, { top: top + UNDER_THE_BAR }]}>
          {roles.map(({ label }, role) => (
            <Box
              key={role}
              aria-selected={role === chosen}
              {...browserOnly({ 'aria-current': role === chosen })}
              onPress={() => menuPress(role)}
              style={[styles.entry, role === chosen && styles.chosen]}
            >
              <CustomTextNew
                text={orText(label)}
                txtSize={15}
                txtWeight={role === chosen ? '600' : '400'}
              />
            </Box>
          ))}
        </View>
      </Layer>
    </>
  );
}

const styles = StyleSheet.create({
  // No padding: a press beside an entry is a press outside, and closes the menu.
  menu: {
    position: 'absolute',
    right: 12,
    minWidth: 180,
    maxWidth: '80%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
  entry: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 16, outlineOffset: -2 },
  chosen: { backgroundColor: COLORS.lightPrimary2 },
});
