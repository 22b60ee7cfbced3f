/*
 * Supplies the pieces of the gift form: the row that opens the picker, the balance, the points and
 * the message. They keep no state of their own but work on the `GiftForm` handed in, so a screen
 * can place them in its own order. The preview borrows the title and the balance from here.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { BlockHead } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { amountOf, tidy } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { PointBadge } from '../parts/PointBadge';
import type { CulturePointSummary } from '../records';
import type { GiftForm } from './useGiftForm';

// The blocks from which both forms are put together.

export const TITLE = 'Send Appreciate';

/**
 * Inclusive: 250 characters are kept, and the 251st is refused.
 */
const LONGEST_MESSAGE = 250;

/**
 * What opens is up to the caller: a screen of its own for one form, a panel for the other.
 */
export function SelectPeersRow({ onPress }: { onPress: () => void }) {
  return (
    <Box onPress={onPress} style={styles.select}>
      <Icon name="contacts" size={22} color={COLORS.blue} />
      <CustomTextNew text="Select your peers" txtStyle={styles.selectText} />
      <Icon name="chevron-right" color={COLORS.graySubText} />
    </Box>
  );
}

/**
 * Takes `undefined` for a summary that is not there yet, and the badge then gets no points.
 */
export function ShareablePoints({ summary }: { summary: CulturePointSummary | undefined }) {
  return (
    <View style={styles.shareable}>
      <CustomTextNew text="Your current shareable point" subTxt txtSize={13} />
      <PointBadge points={summary?.totalAvailablePoints} />
    </View>
  );
}

/**
 * The form judges the points, not this block. Both limits are allowed: 5 and 20 pass, 4.9 and 21
 * bring up the warning, and so do an empty field and words.
 */
export function PointsBlock({ form }: { form: GiftForm }) {
  // `amountOf` makes a number of whatever was typed, so the sum does not read NaN for "ten". The
  // product passes through `tidy`, as 3 * 5.1 is 15.299999999999999 in floating point.
  const [peers, each] = [form.peers.lines.length, amountOf(form.points)];
  return (
    <View style={styles.block}>
      <View>
        <BlockHead title="Share Point" />
        <ShareablePoints summary={form.summary} />
      </View>
      <FigureInput
        control={form.control}
        name="givePoint"
        label="Give Points"
        placeholder="Enter 5 to 20"
        isWordless
      />
      {!form.arePointsValid && (
        <CustomTextNew
          text="You can give min 5 or max 20 points."
          txtColor={COLORS.warning}
          txtSize={12}
        />
      )}
      <CustomTextNew
        text={`${peers} Peers * ${each} Points = ${tidy(peers * each)} Points`}
        txtWeight="600"
      />
    </View>
  );
}

export function MessageBlock({ form: { control } }: { form: GiftForm }) {
  // Watching the field here renders the counter anew as the user types. A message not yet set
  // counts as 0. The limit is checked on the whole new text, so an input that goes over it is
  // turned down and the old text stays, not a shortened new one.
  const { length } = useWatch({ control, name: 'message' }) ?? '';
  return (
    <View style={styles.block}>
      <BlockHead
        title="Expression"
        hint={`Meaningful & measurable messages, limit ${length}/${LONGEST_MESSAGE}`}
      />
      <CustomInputNew
        control={control}
        name="message"
        label="Message"
        placeholder="Write your message"
        multiline
        refuse={(text) => (text.length > LONGEST_MESSAGE ? { field: 'kept' } : undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, paddingHorizontal: 16, paddingTop: 14 },
  shareable: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  select: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    marginTop: 12,
    marginHorizontal: 16,
    paddingLeft: 14,
    paddingRight: 8,
    borderRadius: 12,
    backgroundColor: COLORS.lightBlue,
  },
  selectText: { flex: 1, color: COLORS.textNewBold, fontSize: 15, fontWeight: '600' },
});
