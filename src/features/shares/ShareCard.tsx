/*
 * Draws a card of two-sided lines, with text on the left and either text or a ready element on the
 * right. It also has a status in parentheses, which is such an element; an empty status stays
 * empty instead of becoming "()".
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

/**
 * A string gets the card's own style, while an element is rendered as it is and has to bring its
 * own.
 */
type Line = readonly [left: string, right: string | ReactElement];

/** Some shares in a list. The first line begins with their company. */
export const ShareCard = ({ lines, onPress }: { lines: readonly Line[]; onPress?: () => void }) => (
  <Card onPress={onPress} style={styles.card}>
    {lines.map(([left, right], at) => (
      <View key={at} style={styles.line}>
        <CustomTextNew text={left} txtStyle={[styles.left, at === 0 && styles.company]} />
        <View style={styles.right}>
          {typeof right === 'string' ? (
            <CustomTextNew text={right} txtStyle={styles.fact} />
          ) : (
            right
          )}
        </View>
      </View>
    ))}
  </Card>
);

/** An advert's status, in parentheses. */
export const Status = ({ text, colour }: { text: string; colour: string }) => (
  <CustomTextNew text={text && `(${text})`} txtColor={colour} txtSize={13} txtWeight="600" />
);

/**
 * The left side may shrink and wrap, and the right side takes the spare width.
 */
const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  left: { flexShrink: 1, fontSize: 13, lineHeight: 19 },
  company: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  right: { flexGrow: 1, alignItems: 'flex-end' },
  fact: { fontSize: 13, lineHeight: 19 },
});
