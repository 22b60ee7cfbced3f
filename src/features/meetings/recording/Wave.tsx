import { memo, useEffect, useState } from 'react';
import { Animated, Easing, Image, Platform, StyleSheet, View } from 'react-native';
import type { ImageRequireSource } from 'react-native';
import { COLORS } from '@/ui/theme';

type Props = { isMoving: boolean; still: ImageRequireSource; width: number };

/** As the still pictures: 28 bars, a fifth as high as they are wide together. */
const BARS = Array.from({ length: 28 }, (_, at) => at);
const STEPS = Array.from({ length: 13 }, (_, at) => at / 12);

/** Of each bar through one round, in which a swell runs from left to right. */
const heightsOf = (bar: number) =>
  STEPS.map((step) => {
    const swell = 0.6 + 0.4 * Math.sin(2 * Math.PI * (bar / 9 - step));
    return swell * (0.7 + 0.3 * Math.sin(bar * 2.3));
  });

/** Shows that there is sound. It is decoration, and follows no real level. */
export function Wave({ isMoving, still, width }: Props) {
  const size = { width, height: width / 5 };
  if (!isMoving) return <Image source={still} resizeMode="contain" aria-hidden style={size} />;
  return (
    <View testID="moving-wave" style={[styles.wave, size]}>
      <Bars width={width / 57} />
    </View>
  );
}

const Bars = memo(function Bars({ width }: { width: number }) {
  const [{ round, scales }] = useState(() => {
    const round = new Animated.Value(0);
    const scaleOf = (bar: number) =>
      round.interpolate({ inputRange: STEPS, outputRange: heightsOf(bar) });
    return { round, scales: BARS.map(scaleOf) };
  });

  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    const once = { toValue: 1, duration: 1100, easing: Easing.linear, useNativeDriver };
    const motion = Animated.loop(Animated.timing(round, once));
    motion.start();
    return () => motion.stop();
  }, [round]);

  return scales.map((scaleY, at) => (
    <Animated.View key={at} style={[styles.bar, { width, transform: [{ scaleY }] }]} />
  ));
});

const styles = StyleSheet.create({
  wave: { flexDirection: 'row', justifyContent: 'space-around' },
  bar: { borderRadius: 4, backgroundColor: COLORS.primary },
});
