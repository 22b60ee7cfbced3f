import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

type Props = {
  /** A missing value leaves its label standing alone. */
  lines: readonly (readonly [label: string, value: string])[];
  isBold?: boolean;
};

/** The facts of a card, close together: more of them fit a phone than as `Facts`. */
export const LabelledLines = ({ lines, isBold }: Props) => (
  <View style={styles.lines}>
    {lines.map(([label, value]) => (
      <View key={label} style={styles.line}>
        <CustomTextNew text={label} txtStyle={styles.label} />
        <CustomTextNew text={value} txtStyle={[styles.value, isBold && styles.bold]} />
      </View>
    ))}
  </View>
);

const text = { fontSize: 13, lineHeight: 19 };

const styles = StyleSheet.create({
  lines: { gap: 2 },
  line: { flexDirection: 'row' },
  label: { ...text, width: '30%', minWidth: 110, paddingRight: 8 }, // most fit one line
  value: { ...text, flex: 1, color: COLORS.graySubText },
  bold: { color: COLORS.textNewColor, fontWeight: '600' },
});
