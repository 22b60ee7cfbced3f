import { StyleSheet, Text, View } from 'react-native';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

type Props = { shift: string; fact: string; machine: string; isItalic?: boolean };

/** A line of a card: the shift in a small box, a fact, and behind a dot the machine. */
export const ShiftLine = ({ shift, fact, machine, isItalic }: Props) => (
  <View style={styles.line}>
    <StatusChip text={shift} colours={{}} style={styles.box} />
    <Text style={styles.text}>
      {fact ? `${fact} ` : ''}
      {'• '}
      <Text style={isItalic && styles.italic}>{machine}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 6 },
  box: { borderWidth: 1, borderColor: COLORS.offDay, borderRadius: 4, paddingHorizontal: 6 },
  text: { flex: 1, marginTop: 4, color: COLORS.graySubText, fontSize: 13, lineHeight: 18 },
  italic: { fontStyle: 'italic' },
});
