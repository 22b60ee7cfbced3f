/*
 * Draws a row of round icon buttons of which one is chosen, with a caption below or, on a pill,
 * beside them. The choice is held by the parent: a press reports its value through `onChange`, and
 * the marking follows the `value` that comes back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/**
 * `Value` ties the options, the chosen value and the handler to the same set of strings, so a
 * caller's handler receives its own narrow type.
 */
type Props<Value extends string> = {
  of: readonly { value: Value; icon: string }[];
  value: Value;
  onChange: (value: Value) => void;
  /** Says under the buttons what is chosen; beside them where they lie on a pill. */
  caption: string;
  isPill?: boolean;
};

/** One of a few, each a round button with its glyph. */
export function IconChoice<Value extends string>(props: Props<Value>) {
  const { of, value, onChange, caption, isPill } = props;
  return (
    <View style={isPill ? styles.line : styles.choice}>
      <View role="radiogroup" style={isPill ? styles.pill : styles.buttons}>
        {of.map((one) => {
          // A `value` that is not among `of` leaves no button marked. Pressing the chosen button
          // still calls `onChange`.
          const isChosen = one.value === value;
          return (
            <Pressable
              key={one.value}
              role="radio"
              aria-label={one.value}
              aria-checked={isChosen}
              onPress={() => onChange(one.value)}
              style={[styles.button, isPill && styles.onPill, isChosen && styles.chosen]}
            >
              <Icon name={one.icon} color={isChosen ? COLORS.white : COLORS.graySubText} />
            </Pressable>
          );
        })}
      </View>
      <CustomTextNew text={caption} txtSize={isPill ? 15 : 13} lineHight={20} />
    </View>
  );
}

/**
 * Half of 48 makes each button a circle, and the pill's radius of 26 is that 24 plus its padding
 * of 2. `onPill` paints the border in the pill's own grey to hide it; `chosen` comes later in the
 * style list and so overrides it.
 */
const styles = StyleSheet.create({
  choice: { flex: 1, alignItems: 'center', gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  buttons: { flexDirection: 'row', gap: 12 },
  pill: { flexDirection: 'row', borderRadius: 26, padding: 2, backgroundColor: COLORS.newGray },
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 24,
  },
  onPill: { borderColor: COLORS.newGray },
  chosen: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
});
