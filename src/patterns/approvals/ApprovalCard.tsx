/*
 * Draws one row of an approval list as a pressable person row with the shared card look. The
 * caller hands over either plain facts, which `usualCard` turns into two lines, or ready lines
 * that go to the row unchanged. Whether a row is selected is decided by the caller; here it only
 * changes the background, the check mark and the spacing.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/network/answers';
import type { BoxProps } from '@/ui/Box';
import { cardLook } from '@/ui/Card';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { BAR, Joined } from '@/ui/Joined';
import { approvalColours } from '@/ui/looks/status';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

export type CardFacts = {
  photo?: Id;
  name: string | undefined;
  employeeId: Id;
  /** The second line, in pieces. */
  what: (string | undefined)[];
  /** What stands between the pieces. */
  joint?: keyof typeof JOINTS;
  when: string;
  status: string | undefined;
  /** The status whose colours the chip takes, where that is not its own. */
  colouredAs?: string;
};

/** A card whose lines are the kind's own. */
export type OwnCard = Pick<
  ComponentProps<typeof PersonRow>,
  'photo' | 'name' | 'employeeId' | 'badge' | 'lines'
>;

type Props = Pick<BoxProps, 'onPress' | 'onLongPress'> & {
  facts: CardFacts | OwnCard;
  isSelected: boolean;
  /**
   * Missing counts as true. False hides the mark of a usual card and gives a selected row the
   * `closer` spacing; a card with its own lines gets the spacing too, but never a mark from here.
   */
  ticks?: boolean;
};

export function ApprovalCard({ facts, isSelected, ticks = true, ...box }: Props) {
  // `what` is required in `CardFacts` and absent from `OwnCard`, so its presence tells the two
  // apart. A field of that name in `OwnCard` would break this.
  const isUsual = 'what' in facts;
  return (
    <PersonRow
      {...box}
      {...(isUsual ? usualCard(facts, isSelected && ticks) : facts)}
      aria-selected={isSelected}
      style={[
        cardLook,
        styles.card,
        !isUsual && styles.tall,
        isSelected && styles.selected,
        isSelected && !ticks && styles.closer,
      ]}
    />
  );
}

function usualCard(facts: CardFacts, isTicked: boolean): OwnCard {
  // Whatever is not taken out here lands in `person` and reaches `PersonRow` as a prop, so a new
  // field of `CardFacts` has to be named in this line.
  const { what, joint = 'dot', when, status, colouredAs, ...person } = facts;
  // Empty pieces go before the joining, so that no mark stands beside a gap.
  const pieces = what.map((piece) => orText(piece)).filter(Boolean);
  const word = orText(status);

  const whatLine = (
    <View style={styles.line}>
      <Joined mark={JOINTS[joint]} gap={7} style={styles.pieces}>
        {pieces.map((piece, at) => (
          <Text key={at} style={styles.piece}>
            {piece}
          </Text>
        ))}
      </Joined>
      {/* Its room is kept, so that no row changes its height under the thumb. */}
      <View style={styles.tick}>
        {isTicked && <Icon name="check-circle" size={23} color={COLORS.primary} />}
      </View>
    </View>
  );
  // `colouredAs` changes the colours only: the chip still reads the row's own status.
  const whenLine = (
    <View style={styles.line}>
      <Text style={styles.when}>{when}</Text>
      <StatusChip text={word} colours={approvalColours(colouredAs ?? word)} style={styles.chip} />
    </View>
  );

  return { ...person, lines: [whatLine, whenLine] };
}

const JOINTS = {
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: COLORS.lightGray },
  divider: BAR,
};

const styles = StyleSheet.create({
  card: { padding: 12, userSelect: 'none' },
  tall: { alignItems: 'flex-start' },
  selected: { backgroundColor: COLORS.lightPrimary2 },
  closer: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  pieces: { flex: 1 },
  piece: { flexShrink: 1, color: COLORS.textNewColor, fontSize: 13, lineHeight: 19 },
  tick: { top: -6, width: 23, height: 23 },
  when: { flex: 1, color: COLORS.graySubText, fontSize: 12, lineHeight: 18 },
  chip: { maxWidth: '45%' },
});
