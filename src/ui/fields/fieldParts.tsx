import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { CustomTextNew } from '../CustomTextNew';
import { Icon, type IconProps } from '../Icon';
import { COLORS } from '../theme';

// What text field, drop-down, date and time are made of. All four are 55 high with their label, so that any
// two stand level side by side.

type LabelProps = { label?: string; isImportant?: boolean; labelStyle?: StyleProp<TextStyle> };

export function FieldLabel({ label, isImportant, labelStyle }: LabelProps) {
  if (!label) return null;
  return (
    <View style={styles.labelLine}>
      <CustomTextNew text={label} txtStyle={[styles.label, labelStyle]} />
      {isImportant && <Icon name="stars" size={12} color={COLORS.warning} />}
    </View>
  );
}

export function FieldMessage({ text, lines }: { text?: string; lines?: number }) {
  return (
    <CustomTextNew text={text} aria-live="polite" numberOfLines={lines} txtStyle={styles.message} />
  );
}

type ValueProps = {
  text?: string;
  placeholder?: string;
  icon?: IconProps;
  /** In a narrow field the whole text is shown, and no glyph. */
  textFirst?: boolean;
  disabled?: boolean;
  style?: StyleProp<TextStyle>;
};

/** What a picker holds, with its glyph at the right end. */
export function PickedValue(props: ValueProps) {
  const { text, placeholder, icon, textFirst, disabled, style } = props;
  return (
    <View style={[styles.valueLine, textFirst && styles.clipped]}>
      <Text
        numberOfLines={1}
        style={[
          fieldStyles.text,
          styles.value,
          textFirst && styles.whole,
          (!text || disabled) && styles.faint,
          style,
        ]}
      >
        {text || placeholder}
      </Text>
      {icon && <Icon {...icon} />}
    </View>
  );
}

export const fieldStyles = StyleSheet.create({
  text: { color: COLORS.textNewColor, fontSize: 16, lineHeight: 24 },
  line: { borderBottomWidth: 1, borderBottomColor: COLORS.offDay },
  missing: { borderBottomColor: 'red' },
  picker: { minHeight: 55, justifyContent: 'flex-end' },
});

const styles = StyleSheet.create({
  labelLine: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: -5 },
  label: { flexShrink: 1, color: COLORS.primary, fontSize: 14, lineHeight: 20 },
  message: { paddingTop: 2, color: 'red', fontSize: 10, lineHeight: 12 },
  valueLine: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 39 },
  value: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // A glyph without room wraps into a second line, which is out of sight.
  clipped: { flexWrap: 'wrap', overflow: 'hidden' },
  // Were it to shrink, a phone would never wrap the line.
  whole: { flexShrink: 0, flexBasis: 'auto', maxWidth: '100%', paddingVertical: 7.5 },
  faint: { color: COLORS.transparentDark },
});
