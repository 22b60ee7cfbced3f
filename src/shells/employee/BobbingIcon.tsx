import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { COLORS } from '@/ui/theme';

/** A large icon that dips by 20 points and comes back, over and over. */
export function BobbingIcon({ icon }: { icon: string }) {
  const [drop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(drop, { toValue, duration: 700, useNativeDriver: Platform.OS !== 'web' });
    const bobbing = Animated.loop(Animated.sequence([to(20), to(0)]));
    bobbing.start();
    return () => bobbing.stop();
  }, [drop]);

  return (
    <Animated.View style={{ transform: [{ translateY: drop }] }}>
      <RoundBadge
        icon={icon}
        colour={COLORS.lightPrimary2}
        tint={COLORS.primary}
        size={88}
        iconSize={44}
      />
    </Animated.View>
  );
}
