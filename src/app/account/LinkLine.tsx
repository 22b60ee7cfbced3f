/*
 * Shows a question followed by a pressable text, as one centred line. The caller decides what a
 * press does and whether the link can be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { COLORS } from '@/ui/theme';

type Props = { question: string; link: string; onPress: () => void; disabled?: boolean };

/** A question, and the link that answers it. */
export function LinkLine({ question, link, onPress, disabled = false }: Props) {
  return (
    <View style={styles.line}>
      <Text style={styles.question}>{question}</Text>
      <Pressable role="button" disabled={disabled} onPress={onPress} style={styles.target}>
        <Text style={[styles.link, disabled && styles.disabled]}>{link}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The line wraps, so on a narrow screen the link can drop below the question. The padding of
 * `target` gives the small text a taller area to press.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  question: { fontSize: 13, color: COLORS.graySubText },
  target: { paddingVertical: 10 },
  link: { fontSize: 13, fontWeight: '600', color: COLORS.primary },
  disabled: { color: COLORS.lightGray },
});
