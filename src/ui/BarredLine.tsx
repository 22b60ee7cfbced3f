import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { orText } from './format/fallbacks';
import { COLORS } from './theme';

type Props = { parts: readonly unknown[]; colour?: string };

/** Short texts on one line, with a thin bar between each two. Empty ones take no room. */
export function BarredLine({ parts, colour = COLORS.graySubText }: Props) {
  const texts = parts.map((part) => orText(part)).filter(Boolean);
  return (
    <View style={styles.line}>
      {texts.map((text, at) => (
        <Fragment key={at}>
          {at > 0 && <View style={styles.bar} />}
          <Text style={[styles.text, { color: colour }]}>{text}</Text>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  bar: { width: 1, height: 12, backgroundColor: COLORS.offDay },
  text: { fontSize: 12, lineHeight: 19 },
});
