import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { clock } from '@/platform/clock';

/** Android's own measure of a double tap. */
export const DOUBLE_PRESS = 300;

const shields = new Set<() => void>();

/** For a press that puts another button under the finger: a double press is not meant for that one. */
export const raiseShields = () => shields.forEach((raise) => raise());

/**
 * Takes all presses for a moment. The app has one above its screens, and each layer its own, which
 * `opensRaised`: a double press on what opens the layer must not choose from it, nor close it again.
 */
export function PressShield({ opensRaised = false }: { opensRaised?: boolean }) {
  const [raised, setRaised] = useState(opensRaised ? 1 : 0);

  useEffect(() => {
    const raise = () => setRaised((times) => times + 1);
    shields.add(raise);
    return () => void shields.delete(raise);
  }, []);
  useEffect(
    () => (raised > 0 ? clock.later(DOUBLE_PRESS, () => setRaised(0)) : undefined),
    [raised],
  );

  // Android leaves out a view that draws nothing, unless it is told otherwise.
  return raised > 0 && <View testID="shield" collapsable={false} style={styles.shield} />;
}

// In a browser, a double click on it would select the texts behind it.
const styles = StyleSheet.create({
  shield: { ...StyleSheet.absoluteFill, ...browserOnly({ userSelect: 'none' }) },
});
