/*
 * Draws one entry of a list as a card: an icon, a title with its status, lines of smaller text
 * and, where `onAdd` is given, a plus at the end. `ApplicationCard` wraps a line that is plain
 * text into a list of one piece, so that `Line` has a single shape to handle. It keeps no state:
 * the caller decides, by passing `onPress` and `onAdd` or not, what a press can do.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Joined } from '@/ui/Joined';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

/**
 * A piece without a `colour` keeps the grey of `styles.piece`.
 */
type Piece = string | { text: string; colour?: string };

export type CardFacts = {
  icon: string;
  title: string;
  /** A line is one text, or pieces with a divider between them. An empty one takes no room. */
  lines: (string | Piece[])[];
  /** The status stands in the lower corner, and not beside the title. */
  endsInStatus?: boolean;
};

/**
 * The status is no part of `CardFacts`: the list reads it through the kind's `statusOf`, and the
 * same value decides there whether the card opens.
 */
type Props = CardFacts & { status: string; onPress?: () => void; onAdd?: () => void };

export function ApplicationCard(props: Props) {
  const { icon, title, lines, endsInStatus, status, onPress, onAdd } = props;
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.icon}>
        <Icon name={icon} size={22} color={COLORS.primary} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {!endsInStatus && <StatusChip text={status} style={styles.chip} />}
        </View>
        {lines.map((line, at) => (
          <Line key={at} pieces={typeof line === 'string' ? [line] : line} />
        ))}
        {endsInStatus && <StatusChip text={status} style={styles.lowerChip} />}
      </View>
      {onAdd && (
        <IconButton
          name="add"
          label={`Apply for ${title}`}
          color={COLORS.primary}
          onPress={onAdd}
          style={styles.add}
        />
      )}
    </Card>
  );
}

/**
 * Empty pieces go before `Joined` sees them, so that no divider stands beside a gap: `['8 h', '',
 * 'Paid']` comes out as two texts.
 */
function Line({ pieces }: { pieces: Piece[] }) {
  const shown = pieces
    .map((piece): Exclude<Piece, string> => (typeof piece === 'string' ? { text: piece } : piece))
    .filter(({ text }) => text);
  // Even an empty container would be a child of `styles.texts` and add its gap of 2.
  if (shown.length === 0) return null;
  return (
    <Joined gap={7}>
      {shown.map(({ text, colour }, at) => (
        <CustomTextNew
          key={at}
          text={text}
          txtStyle={[styles.piece, colour ? { color: colour } : null]}
        />
      ))}
    </Joined>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  icon: { padding: 9, borderRadius: 20, backgroundColor: COLORS.lightPrimary2 },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 24, fontWeight: '600' },
  chip: { maxWidth: '45%' },
  lowerChip: { alignSelf: 'flex-end' },
  piece: { flexShrink: 1, color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  add: { marginRight: -8, marginLeft: -12 },
});
