import { Pressable, StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

const MODES = ['Hourly', 'Range'] as const;

export type Mode = (typeof MODES)[number];

/** Two boxes, of which one is always ticked. */
export function EntryMode({ mode, onChange }: { mode: Mode; onChange: (mode: Mode) => void }) {
  return (
    <View role="radiogroup" style={styles.boxes}>
      {MODES.map((one) => (
        <Pressable
          key={one}
          role="radio"
          aria-label={one}
          aria-checked={one === mode}
          onPress={() => onChange(one)}
          style={styles.box}
        >
          <Icon
            name={one === mode ? 'check-box' : 'check-box-outline-blank'}
            color={one === mode ? COLORS.primary : COLORS.graySubText}
          />
          <CustomTextNew text={one} txtSize={16} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 16 },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
});
