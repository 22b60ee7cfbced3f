import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from './Box';
import { Card } from './Card';
import { CustomTextNew } from './CustomTextNew';
import { orText } from './format/fallbacks';
import { Icon } from './Icon';
import { DOT, Joined } from './Joined';
import { StatusChip } from './StatusChip';
import { COLORS } from './theme';

type Props = {
  /** The first line, beside the chip. */
  head: ReactNode;
  status: ComponentProps<typeof StatusChip>;
  onPress?: () => void;
  /** For a list in which several can be chosen. */
  isSelected?: boolean;
  /** `CardLine`s and a `DottedLine`, in the list's own order. */
  children: ReactNode;
  /** Holds buttons of its own. A press beside them is the card's. */
  below?: ReactElement;
};

/** A document in a list: a purchase request, an order, an expense claim. */
export function DocumentCard(props: Props) {
  const { head, status, onPress, isSelected, children, below } = props;
  const lines = (
    <>
      <View style={styles.top}>
        <View style={styles.head}>{head}</View>
        <StatusChip {...status} />
      </View>
      {children}
    </>
  );
  return (
    <Card
      onPress={onPress}
      aria-selected={isSelected}
      holdsButtons={Boolean(below)}
      style={[styles.card, isSelected && styles.selected]}
    >
      {below ? (
        <Box onPress={onPress} style={styles.card}>
          {lines}
        </Box>
      ) : (
        lines
      )}
      {below}
    </Card>
  );
}

/** One line of a card; it takes no room without a text. */
export const CardLine = ({ text, as = 'plain' }: { text: unknown; as?: keyof typeof looks }) => (
  <CustomTextNew text={orText(text)} txtStyle={looks[as]} />
);

/** Facts with a small dot between them, behind an icon if there is one. */
export function DottedLine({ icon, facts }: { icon?: string; facts: readonly unknown[] }) {
  const texts = facts.map((fact) => orText(fact)).filter(Boolean);
  return (
    <View style={styles.dotted}>
      {icon ? <Icon name={icon} size={18} color={COLORS.graySubText} /> : null}
      <Joined mark={DOT} gap={5} style={styles.facts}>
        {texts.map((text, at) => (
          <CustomTextNew key={at} text={text} txtStyle={[looks.small, styles.fact]} />
        ))}
      </Joined>
    </View>
  );
}

const looks = StyleSheet.create({
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  plain: { fontSize: 14, lineHeight: 20 },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '500' },
  small: { color: COLORS.graySubText, fontSize: 13, lineHeight: 18 },
});

const styles = StyleSheet.create({
  card: { gap: 2 },
  selected: { backgroundColor: COLORS.lightPrimary2 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 2 },
  head: { flex: 1 },
  dotted: { flexDirection: 'row', gap: 6, marginTop: 6 },
  facts: { flex: 1 },
  fact: { flexShrink: 1, fontSize: 12 },
});
