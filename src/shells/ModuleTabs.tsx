import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { browserOnly } from '@/platform/browserOnly';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { useToastsAbove } from '@/ui/toast';

export type ModuleTab = {
  name: string;
  /** Shown in place of the name. */
  label?: string;
  /** Of the community set. */
  icon: string;
  /** While another tab is chosen; by default the outline of `icon`. */
  idleIcon?: string;
  component: ComponentType;
};

const Tabs = createBottomTabNavigator();

const BAR_HEIGHT = 68;

/** A bottom bar that opens on its first tab. A tab is built when it is first chosen, and stays. */
export function ModuleTabs({ tabs }: { tabs: readonly ModuleTab[] }) {
  const { bottom } = useSafeAreaInsets();
  useToastsAbove(BAR_HEIGHT);
  return (
    <Tabs.Navigator
      screenLayout={({ children }) => <Scene>{children}</Scene>}
      screenOptions={{
        headerShown: false,
        animation: 'fade',
        tabBarActiveTintColor: COLORS.primary,
        tabBarInactiveTintColor: COLORS.graySubText,
        tabBarLabelPosition: 'below-icon',
        tabBarLabel: ({ children, color }) => (
          <CustomTextNew text={children} numberOfLines={1} txtStyle={[styles.label, { color }]} />
        ),
        tabBarIconStyle: styles.iconPlace,
        tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottom }],
        sceneStyle: styles.scene,
      }}
    >
      {tabs.map(({ name, label = name, icon, idleIcon = `${icon}-outline`, component }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: label,
            tabBarAccessibilityLabel: label,
            tabBarIcon: ({ focused, color }) => (
              <View style={[styles.pill, focused && styles.chosen]}>
                <Icon set="community" name={focused ? icon : idleIcon} size={26} color={color} />
              </View>
            ),
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}

/** In the browser the other tabs only lie behind this one: the keyboard must not wander into them. */
const Scene = ({ children }: { children: ReactNode }) => (
  <View style={styles.fill} {...browserOnly({ inert: !useIsFocused() })}>
    {children}
  </View>
);

/** For the page of a tab: it has no way back, and the bar keeps clear of the phone's bottom edge. */
export const tabPage = { leaves: 'none', edges: ['left', 'right'] } as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scene: { backgroundColor: COLORS.white },
  bar: { paddingTop: 3, backgroundColor: COLORS.white, borderColor: COLORS.iconGrayBackground },
  label: { marginTop: 3, fontSize: 12, lineHeight: 16, fontWeight: '600' },
  iconPlace: { width: 60, height: 32 },
  pill: { width: 60, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  chosen: { backgroundColor: COLORS.lightPrimary2 },
});
