/*
 * Draws four coloured bars that swing up and down above a caption. One animated value runs back
 * and forth between 0 and 1, and each bar maps it to its own range of heights, so a single loop
 * moves them all. The loop starts when the screen gains focus and stops when it loses it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

/** Each bar swings between two shares of its full height. */
const bars = [
  { colour: COLORS.green, swings: [0.3, 0.6] },
  { colour: COLORS.primary, swings: [0.75, 0.4] },
  { colour: COLORS.yellow, swings: [0.5, 0.85] },
  { colour: COLORS.statusBar, swings: [1, 0.65] },
];

/** A chart without figures, for a dashboard that is still to come. It moves while it is seen. */
export function GrowingBars({ caption }: { caption: string }) {
  // The value is made once and kept for the component's life; a new one on each render would leave
  // the bars tied to a value that the running loop does not move.
  const [swing] = useState(() => new Animated.Value(0));
  // Without the stable callback each render would stop the loop and start it again.
  useFocusEffect(
    useCallback(() => {
      // The native driver can animate a transform but not a height, which is why the bars are
      // scaled. The web has no such driver.
      const to = (toValue: number) =>
        Animated.timing(swing, { toValue, duration: 1400, useNativeDriver: Platform.OS !== 'web' });
      // Up and down take 1400 ms each, and the sequence ends at 0, where it began, so the repeat
      // shows no jump.
      const swinging = Animated.loop(Animated.sequence([to(1), to(0)]));
      swinging.start();
      return () => swinging.stop();
    }, [swing]),
  );

  return (
    <View style={styles.stage}>
      <View style={styles.disc} aria-hidden>
        <View style={styles.chart}>
          {bars.map(({ colour, swings }) => {
            // Halfway, at 0.5, the green bar stands at 0.45 of its 100 points and the primary one,
            // which is shrinking, at 0.575. The transform origin in the styles keeps their feet on
            // the base line.
            const scaleY = swing.interpolate({ inputRange: [0, 1], outputRange: swings });
            const look = { backgroundColor: colour, transform: [{ scaleY }] };
            return <Animated.View key={colour} style={[styles.bar, look]} />;
          })}
        </View>
      </View>
      <CustomTextNew text={caption} txtSize={16} txtWeight="500" />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { height: 250, alignItems: 'center', justifyContent: 'space-between', marginTop: 150 },
  disc: {
    width: 210,
    height: 210,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 105,
    backgroundColor: COLORS.lightPrimary2,
  },
  chart: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 8,
    borderBottomWidth: 3,
    borderBottomColor: COLORS.textNewColor,
  },
  bar: {
    width: 22,
    height: 100,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    transformOrigin: 'bottom',
  },
});
