import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform } from 'react-native';

/** Lets its content dip by so many points and come back, over and over. */
export function Bobbing({ by, children }: { by: number; children: ReactNode }) {
  const [drop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(drop, { toValue, duration: 700, useNativeDriver: Platform.OS !== 'web' });
    const bobbing = Animated.loop(Animated.sequence([to(by), to(0)]));
    bobbing.start();
    return () => bobbing.stop();
  }, [by, drop]);

  return <Animated.View style={{ transform: [{ translateY: drop }] }}>{children}</Animated.View>;
}
