import { StyleSheet, Text, View } from 'react-native';
import { orText } from './format/fallbacks';
import { COLORS } from './theme';

type Props = { parts: readonly unknown[]; colour?: string };

/** Short texts on one line, with a thin bar between each two. Empty ones take no room. */
export function BarredLine({ parts, colour = COLORS.graySubText }: Props) {
  const texts = parts.map((part) => orText(part)).filter(Boolean);
  return (
    <View style={styles.frame}>
      <View style={styles.line}>
        {texts.map((text, at) => (
          <View key={at} style={styles.part}>
            <View style={styles.bar} />
            <Text style={[styles.text, { color: colour }]}>{text}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Each text has its bar before it; where a line begins, that lies outside of the frame.
  frame: { overflow: 'hidden' },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, marginLeft: -7 },
  part: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  bar: { width: 1, height: 12, backgroundColor: COLORS.offDay },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 19 },
});
