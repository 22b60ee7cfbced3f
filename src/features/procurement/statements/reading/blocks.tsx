/*
 * Supplies the blocks from which the local and foreign statement pages are put together: the bid
 * count with its two tiles, the intro with "Delete", the holders' cards, the notes, the item row
 * and the notice that no statement exists. They keep no state and load nothing. What differs
 * between local and foreign, such as the terms screen and the lines under a holder, comes in as
 * functions, and `Hub` or its callers decide which blocks appear.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOpen, type To } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { NoneYet } from '../../common/NoneYet';
import { PlaceCard, PlaceCards } from '../parts/PlaceCard';
import type { CsLanding, PlaceHolder } from '../records';

type BidsProps = { row: CsLanding; onSuppliers: () => void; onItems: () => void };

/** How many have bid, and the two ways of looking at their bids. */
export function BidsCard({ row, onSuppliers, onItems }: BidsProps) {
  // With 3 bidders among 5 suppliers this gives "3/5"; a missing count is written as 0.
  const share = `${orText(row.totalBidder, '0')}/${orText(row.totalSupplier, '0')}`;
  return (
    <Card style={styles.bids}>
      <View style={styles.texts}>
        <CardLine as="title" text="Comparative Statement" />
        <CardLine as="small" text={`${share} suppliers are participated`} />
      </View>
      <Tile text="Supplier's" icon="business" look={GREEN} onPress={onSuppliers} />
      <Tile text="Item Wise" icon="inventory" look={BLUE} onPress={onItems} />
    </Card>
  );
}

/**
 * `bubble` fills the circle and `sign` colours the icon in it, so a new look needs both.
 */
const GREEN = { bubble: COLORS.lightPrimary2, sign: COLORS.primary };
const BLUE = { bubble: '#E0F2FE', sign: '#0086C9' };

type TileProps = {
  text: string;
  icon: string;
  look: typeof BLUE | typeof GREEN;
  onPress: () => void;
};

/**
 * The whole tile takes the press, its caption included, and not just the round icon.
 */
const Tile = ({ text, icon, look, onPress }: TileProps) => (
  <Box onPress={onPress} style={styles.tile}>
    <View style={[styles.bubble, { backgroundColor: look.bubble }]}>
      <Icon name={icon} size={22} color={look.sign} />
    </View>
    <CustomTextNew text={text} txtSize={12} lineHight={18} txtWeight="500" />
  </Box>
);

/** Opens a made statement, of which `option` names the type. */
export const Intro = ({ option, onDelete }: { option: string; onDelete: () => void }) => (
  <View style={styles.intro}>
    <CustomTextNew
      text={`Thank you for selecting the ${option} request option. To view individual bidding details, simply click on the respective supplier cards.`}
      subTxt
      txtSize={12}
      lineHight={18}
    />
    <Box onPress={onDelete} hitSlop={6} style={styles.delete}>
      <Icon name="delete-outline" size={20} color={COLORS.red} />
      <CustomTextNew text="Delete" txtColor={COLORS.red} txtWeight="600" />
    </Box>
  </View>
);

/**
 * `terms` and `below` are asked once for each holder. The caller passes `localTerms` or
 * `foreignTerms`, and this alone settles which terms screen opens, so the block need not know the
 * kind of RFQ.
 */
type HoldersProps = {
  of: readonly PlaceHolder[];
  terms: (holder: PlaceHolder) => To;
  hasArrow?: boolean;
  below: (holder: PlaceHolder) => ReactNode;
};

/** Who holds the places. The position decides which is the first, never the rank or the number. */
export function Holders({ of, terms, hasArrow, below }: HoldersProps) {
  // Cards are keyed by position, which is also what marks the first place. The list must therefore
  // arrive in the order of the places; sorting it otherwise would move the first-place mark to
  // another supplier.
  const open = useOpen();
  return (
    <PlaceCards>
      {of.map((holder, at) => (
        <PlaceCard
          key={at}
          holder={holder}
          isFirst={at === 0}
          noName="N/A"
          hasArrow={hasArrow}
          below={below(holder)}
          onTerms={() => open(terms(holder))}
        />
      ))}
    </PlaceCards>
  );
}

/**
 * Draws its card even for an empty text. Whether notes are worth showing is left to the caller:
 * the foreign hub checks the text, the local one whether there is a statement to speak of.
 */
export const Notes = ({ text }: { text: string }) => (
  <Card style={styles.notes}>
    <Facts facts={[{ icon: 'notes', label: 'Recommendation Notes', value: text }]} />
  </Card>
);

/** An item of an item-wise statement, with a line under it. */
export const SummaryRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.summary}>{children}</View>
);

/** Its caption only names the round button, and takes no press. */
export const NoStatement = () => (
  <NoneYet
    icon="assignment"
    text="No comparative statement has been created yet. Click the Create button to create one now."
    caption="Create Statement"
  />
);

/**
 * `bubble` is a circle by its numbers: an icon of 22 with 11 of padding on both sides is 44
 * across, and the radius of 22 is half of that. Change one and the others must follow. `texts`
 * takes the spare width, which keeps the two tiles at the right edge.
 */
const styles = StyleSheet.create({
  bids: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  tile: { alignItems: 'center', gap: 4 },
  bubble: { padding: 11, borderRadius: 22 },
  intro: { marginTop: 16 },
  delete: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 36,
  },
  notes: { paddingVertical: 2 },
  summary: {
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
});
