/*
 * Draws the switch between entering overtime as hours and as a range of times. It keeps no state:
 * the parent holds the mode, and a press just reports the one pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Choice } from '@/ui/Choice';

const MODES = ['Hourly', 'Range'] as const;

export type Mode = (typeof MODES)[number];

/** Two boxes, of which one is always ticked. */
export function EntryMode({ mode, onChange }: { mode: Mode; onChange: (mode: Mode) => void }) {
  // Pressing the ticked box reports its own mode again, so nothing gets unticked.
  return (
    <View role="radiogroup" style={styles.boxes}>
      {MODES.map((one) => (
        <Choice
          key={one}
          label={one}
          mark="box"
          isChosen={one === mode}
          onPress={() => onChange(one)}
          style={styles.box}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 16 },
  box: { flex: 1 },
});
