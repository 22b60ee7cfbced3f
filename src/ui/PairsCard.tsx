import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from './Card';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Pair = readonly [left: string, right?: string | ReactElement];

type Props = {
  /** What the card is about begins the first. */
  lines: readonly Pair[];
  onPress?: () => void;
  /** Stands below the lines. */
  children?: ReactNode;
};

/** A record in a list: on each line a fact at the left, and perhaps another at the right. */
export const PairsCard = ({ lines, onPress, children }: Props) => (
  <Card onPress={onPress} style={styles.card}>
    {lines.map(([left, right], at) => (
      <View key={at} style={styles.line}>
        <CustomTextNew text={left} txtStyle={[styles.left, at === 0 && styles.title]} />
        <View style={styles.right}>
          {typeof right === 'string' ? (
            <CustomTextNew text={right} txtStyle={styles.fact} />
          ) : (
            right
          )}
        </View>
      </View>
    ))}
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  left: { flexShrink: 1, fontSize: 13, lineHeight: 19 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  right: { flexGrow: 1, alignItems: 'flex-end' },
  fact: { fontSize: 13, lineHeight: 19 },
});
