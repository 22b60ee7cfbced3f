import { Pressable, StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Props<Value extends string> = {
  of: readonly { value: Value; icon: string }[];
  value: Value;
  onChange: (value: Value) => void;
  /** Says under the buttons what is chosen. */
  caption: string;
};

/** One of a few, each a round button with its glyph. */
export function IconChoice<Value extends string>({ of, value, onChange, caption }: Props<Value>) {
  return (
    <View style={styles.choice}>
      <View role="radiogroup" style={styles.buttons}>
        {of.map((one) => {
          const isChosen = one.value === value;
          return (
            <Pressable
              key={one.value}
              role="radio"
              aria-label={one.value}
              aria-checked={isChosen}
              onPress={() => onChange(one.value)}
              style={[styles.button, isChosen && styles.chosen]}
            >
              <Icon name={one.icon} color={isChosen ? COLORS.white : COLORS.graySubText} />
            </Pressable>
          );
        })}
      </View>
      <CustomTextNew text={caption} txtSize={13} lineHight={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { flex: 1, alignItems: 'center', gap: 6 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 24,
  },
  chosen: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
});
