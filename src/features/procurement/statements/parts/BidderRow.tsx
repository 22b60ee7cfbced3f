import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { RankBadge } from '../../common/RankBadge';
import type { SupplierStatement } from '../records';

type Bidder = Pick<SupplierStatement, 'rank' | 'businessPartnerName' | 'contactNumber' | 'email'>;

/** What a screen puts in place of a missing value; by default nothing. */
export type BidderWords = {
  noRank?: string;
  noName?: string;
  noPhone?: string;
  noMail?: string;
  /** Between phone and mail; by default a comma and one blank. */
  between?: string;
};

export function contactLine(bidder: Bidder | undefined, words: BidderWords = {}) {
  const { noPhone = '', noMail = '', between = ', ' } = words;
  const phone = orText(bidder?.contactNumber).trim() || noPhone;
  return `${phone}${between}${orText(bidder?.email).trim() || noMail}`;
}

type HeadProps = { bidder: Bidder | undefined; words?: BidderWords };

type Props = HeadProps & {
  /** The third line, whole: "BDT 5000". */
  amount?: string;
  /** At most so many lines of the name. */
  nameLines?: number;
  /** On the whole row, but for the links in it. */
  onPress?: () => void;
  /** At the right: a tick, a place. */
  aside?: ReactNode;
  /** Under the texts: a `TermsChip`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A bidder behind its rank. It brings no padding of its own. */
export function BidderRow(props: Props) {
  const { bidder, words, amount, nameLines, onPress, aside, children, style } = props;
  return (
    <Box onPress={onPress} holdsButtons style={[styles.row, style]}>
      <RankBadge rank={orText(bidder?.rank, words?.noRank)} />
      <View style={styles.main}>
        <Box onPress={onPress} style={styles.texts}>
          <CustomTextNew
            text={orText(bidder?.businessPartnerName, words?.noName)}
            numberOfLines={nameLines}
            txtStyle={styles.name}
          />
          <ContactLine bidder={bidder} words={words} />
          <CustomTextNew text={amount} txtStyle={styles.amount} />
        </Box>
        {children}
      </View>
      {aside}
    </Box>
  );
}

/** A bidder without its rank, as the card of its bid for one item begins. */
export const ShopHead = ({ bidder, words }: HeadProps) => (
  <View style={styles.texts}>
    <View style={styles.shop}>
      <Icon name="storefront" size={22} color={COLORS.graySubText} />
      <CustomTextNew
        text={orText(bidder?.businessPartnerName, words?.noName)}
        txtStyle={[styles.name, styles.shrinks]}
      />
    </View>
    <ContactLine bidder={bidder} words={words} />
  </View>
);

const ContactLine = ({ bidder, words }: HeadProps) => (
  <CustomTextNew text={contactLine(bidder, words)} subTxt txtSize={12} lineHight={17} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  main: { flex: 1, gap: 8 },
  texts: { gap: 2 },
  name: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  amount: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '500' },
  shop: { flexDirection: 'row', gap: 8 },
  shrinks: { flexShrink: 1 },
});
