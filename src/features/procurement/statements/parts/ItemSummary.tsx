import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { DOT, Joined } from '@/ui/Joined';
import { COLORS } from '@/ui/theme';
import type { ItemWiseStatement } from '../records';
import { LastPurchaseLink } from './links';

/** A screen's spelling, and what it puts in place of a missing value; by default nothing. */
type ItemWords = {
  quantity: 'RFQ Qty' | 'RFQ QTY';
  noDescription?: string;
  noBidders?: string;
  noQuantity?: string;
  noUnit?: string;
};

type Props = {
  item: ItemWiseStatement | undefined;
  words: ItemWords;
  /** Adds the lowest and the highest rate, behind this currency; `''` leaves them bare. */
  ratesIn?: string;
  /** Stands beside the link, whole: "Total Amount 5000". */
  amount?: string;
  /** By default only a summary that can be pressed has one. */
  hasArrow?: boolean;
  /** On the whole summary, but for its link. */
  onPress?: () => void;
  /** On the name alone. */
  onNamePress?: () => void;
  /** The last lines: a `TakenLine`, or `NothingTaken`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A line of an RFQ, and how it was bid for. It brings no padding of its own. */
export function ItemSummary(props: Props) {
  const { item, words, ratesIn, amount, onPress, onNamePress = onPress, children, style } = props;
  const { hasArrow = Boolean(onNamePress) } = props;
  const quantity = orText(item?.rfqquantity, words.noQuantity);
  return (
    <Box onPress={onPress} holdsButtons style={[styles.summary, style]}>
      <View>
        <ItemTitle text={orText(item?.itemName)} hasArrow={hasArrow} onPress={onNamePress} />
        <CardLine as="small" text={orText(item?.itemDescription, words.noDescription)} />
      </View>
      <Joined mark={DOT} gap={6}>
        <Small text={`Total ${orText(item?.totalBidder, words.noBidders)} suppliers bided`} />
        <GreyBox text={`${words.quantity} ${quantity} ${orText(item?.uoMname, words.noUnit)}`} />
      </Joined>
      {ratesIn !== undefined && (
        <Joined gap={6}>
          <Rate label="Low Rate" text={`${ratesIn} ${orText(item?.lowRate)}`} />
          <Rate label="High Rate" text={`${ratesIn} ${orText(item?.highRate)}`} />
        </Joined>
      )}
      <View style={styles.line}>
        <LastPurchaseLink itemId={item?.itemId} />
        {amount !== undefined && <View style={DOT} />}
        <CardLine as="label" text={amount} />
      </View>
      {children}
    </Box>
  );
}

type TitleProps = { text: string; lines?: number; hasArrow?: boolean; onPress?: () => void };

/** An item's name as the first line of its card. */
export const ItemTitle = ({ text, lines, onPress, hasArrow = Boolean(onPress) }: TitleProps) => (
  <Box onPress={onPress} hitSlop={8} style={styles.title}>
    <View style={styles.wide}>
      <CustomTextNew text={text} numberOfLines={lines} txtStyle={styles.name} />
    </View>
    {hasArrow && <Icon name="chevron-right" color={COLORS.graySubText} />}
  </Box>
);

/** A quantity on a grey ground. */
export const GreyBox = ({ text, lines }: { text: string; lines?: number }) => (
  <View style={styles.box}>
    <CustomTextNew text={text} numberOfLines={lines} txtSize={12} lineHight={18} txtWeight="500" />
  </View>
);

type TakenProps = {
  label?: string;
  /** Whole, as the screen words it: "40 Pcs Quantity". */
  quantity: string;
  /** The quantity stands without its grey ground. */
  isBare?: boolean;
  /** Stands before " Supplier". */
  suppliers: string | number;
};

/** How much of an item goes to how many suppliers. */
export const TakenLine = ({ label = 'Taken', quantity, isBare, suppliers }: TakenProps) => (
  <View style={styles.line}>
    <Icon name="check-circle" size={16} color={COLORS.primary} />
    <Small text={label} />
    {isBare ? <CardLine as="label" text={quantity} /> : <GreyBox text={quantity} />}
    <Small text="&" />
    <GreyBox text={`${suppliers} Supplier`} />
  </View>
);

export const NothingTaken = () => <Aside text="*Please select quantity and supplier" />;

/** Small grey italics: a hint, or a label within a line. */
export const Aside = ({ text }: { text: string }) => (
  <CustomTextNew text={text} txtStyle={styles.aside} />
);

const Small = ({ text }: { text: string }) => <CardLine as="small" text={text} />;

const Rate = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.rate}>
    <Small text={label} />
    <CardLine as="label" text={text} />
  </View>
);

const styles = StyleSheet.create({
  summary: { gap: 6 },
  title: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1 },
  name: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 24, fontWeight: '600' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 4 },
  rate: { flexDirection: 'row', gap: 4 },
  box: {
    flexShrink: 1,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: COLORS.newGray,
  },
  aside: { color: COLORS.graySubText, fontSize: 13, lineHeight: 18, fontStyle: 'italic' },
});
