/*
 * Lays labelled figures out in one row whose boxes share the width equally. A figure's `onPress`
 * goes to its `Box` and also decides whether an arrow stands behind the label, so a box that does
 * nothing when pressed shows no arrow.
 */
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Figure = {
  /**
   * Also the React key of the box, so two figures in one row need different labels.
   */
  label: string;
  value: string;
  /** Turns the box into a link. */
  onPress?: () => void;
};

/** Counts side by side, each in a grey box. */
export const Boxes = ({ of }: { of: readonly Figure[] }) => (
  <View style={styles.row}>
    {of.map(({ label, value, onPress }) => (
      <Box key={label} onPress={onPress} style={styles.box}>
        <View style={styles.label}>
          <CustomTextNew text={label} txtStyle={styles.labelText} />
          {onPress && <Icon name="arrow-forward" size={16} color={COLORS.sayn} />}
        </View>
        <CustomTextNew text={value} txtStyle={styles.value} />
      </Box>
    ))}
  </View>
);

/**
 * `flexShrink` on the label's text lets a long label wrap and leaves the arrow its room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, gap: 2, padding: 10, borderRadius: 8, backgroundColor: COLORS.newGray },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  labelText: { flexShrink: 1, color: COLORS.graySubText, fontSize: 13, lineHeight: 18 },
  value: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});
