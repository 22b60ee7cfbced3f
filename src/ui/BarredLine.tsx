import { StyleSheet, Text } from 'react-native';
import { orText } from './format/fallbacks';
import { Joined } from './Joined';
import { COLORS } from './theme';

type Props = { parts: readonly unknown[]; colour?: string };

/** Short texts on one line, with a thin bar between each two. Empty ones take no room. */
export const BarredLine = ({ parts, colour = COLORS.graySubText }: Props) => (
  <Joined gap={6}>
    {parts
      .map((part) => orText(part))
      .filter(Boolean)
      .map((text, at) => (
        <Text key={at} style={[styles.text, { color: colour }]}>
          {text}
        </Text>
      ))}
  </Joined>
);

const styles = StyleSheet.create({
  text: { flexShrink: 1, fontSize: 12, lineHeight: 19 },
});
