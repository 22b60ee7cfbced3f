import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View, type StatusBarStyle } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useIsInFront } from '../frame/useIsInFront';
import { COLORS, SHADOWS } from '../theme';

export const DARKER_GREEN = '#1F843C';

export type BarLook = {
  /** The darker green. */
  headerColor?: boolean;
  /** The bar overlaps what follows by 10 points. */
  withoutBar?: boolean;
  elevation?: boolean;
  statusBarStyle?: StatusBarStyle;
};

type Props = BarLook & { style?: StyleProp<ViewStyle>; children: ReactNode };

/** The green strip up to the top of the window: for the app bar, and for what takes its place. */
export function BarFrame({
  headerColor,
  withoutBar,
  elevation = true,
  statusBarStyle = 'light-content',
  style,
  children,
}: Props) {
  const isInFront = useIsInFront();
  return (
    <SafeAreaView
      edges={['top']}
      style={[styles.frame, elevation && styles.raised, withoutBar && styles.overlapping]}
    >
      {isInFront && <StatusBar barStyle={statusBarStyle} />}
      <View style={[styles.bar, !elevation && styles.flat, headerColor && styles.darker, style]}>
        {children}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  // The system's status bar is see-through: this colour is what shows behind it.
  frame: { zIndex: 10, backgroundColor: COLORS.statusBar },
  raised: SHADOWS.bar,
  overlapping: { marginBottom: -10 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    paddingLeft: 16,
    paddingRight: 6,
    backgroundColor: COLORS.primary,
  },
  flat: { height: 65 },
  darker: { backgroundColor: DARKER_GREEN },
});
