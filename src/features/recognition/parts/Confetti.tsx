import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { useIsInFront } from '@/ui/frame/useIsInFront';
import { COLORS, SIZES } from '@/ui/theme';
import { purposeLook } from '../purposes';

const COLOURS = [COLORS.yellow, ...[1, 2, 8, 3, 6, 12].map((id) => purposeLook(id).colour)];

/** Between 0 and 1, evenly strewn over the pieces, and the same in every run. */
const strewn = (piece: number, by: number) => ((piece + 1) * Math.sqrt(by)) % 1;

type Props = {
  /** How far below the top of its parent it begins. */
  top: number;
  height: number;
  /** A light, endless fall, in place of one shower. */
  loops?: boolean;
};

/** Lies over a screen and takes no press. Who has asked the phone for less motion sees none. */
export function Confetti({ top, height, loops }: Props) {
  const [time] = useState(() => new Animated.Value(0));
  const [pieces] = useState(() =>
    Array.from({ length: loops ? 22 : 48 }, (_, piece) => fall(time, piece, height)),
  );
  const isPaused = !useIsInFront() && Boolean(loops);

  useEffect(() => {
    if (isPaused) return;
    const shower = Animated.timing(time, {
      toValue: 1,
      duration: loops ? 5000 : 3000,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: Platform.OS !== 'web',
    });
    const motion = loops ? Animated.loop(shower) : shower;
    let isWanted = true;
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
      if (isWanted && !isReduced) motion.start();
    });
    return () => {
      isWanted = false;
      motion.stop();
    };
  }, [time, loops, isPaused]);

  return (
    <View aria-hidden testID="confetti" style={[styles.sky, { top, height }]}>
      {pieces.map((style, piece) => (
        <Animated.View key={piece} style={[styles.piece, style]} />
      ))}
    </View>
  );
}

/** One piece's look and way. It is unseen at the times 0 and 1, so a shower that rests shows nothing. */
function fall(time: Animated.Value, piece: number, height: number) {
  const begins = 0.45 * strewn(piece, 2);
  const lasts = 0.4 + 0.15 * strewn(piece, 3);
  const over = (outputRange: number[] | string[]) =>
    time.interpolate({
      inputRange: outputRange.map((_, at) => begins + (lasts * at) / (outputRange.length - 1)),
      outputRange,
      extrapolate: 'clamp',
    });
  const sway = 44 * (strewn(piece, 7) - 0.5);
  const isRound = piece % 3 === 0;
  return {
    left: SIZES.width * strewn(piece, 13),
    height: isRound ? 7 : 12,
    borderRadius: isRound ? 4 : 1.5,
    backgroundColor: COLOURS[piece % COLOURS.length],
    opacity: over([0, 1, 1, 1, 1, 0.8, 0]),
    transform: [
      { translateY: over([-12, height]) },
      { translateX: over([0, sway, 0.6 * sway, -0.4 * sway, 0]) },
      { rotate: over(['0deg', `${Math.round(30 * sway)}deg`]) },
    ],
  };
}

const styles = StyleSheet.create({
  sky: { position: 'absolute', left: 0, right: 0, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', width: 7 },
});
