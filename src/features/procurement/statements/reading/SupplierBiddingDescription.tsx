/*
 * Shows one supplier's bid for one item of a local statement, drawn wholly from the route's
 * params: the item on top, then the bidder with the total, the way to the terms, and the rates.
 * `localBiddingInfo` builds those params, and does so only for a bid whose rate is not zero. The
 * page loads nothing itself; the last purchase and the terms are screens of their own.
 */
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { Facts } from '@/ui/Facts';
import { amountOf, orText, plain } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { currencyOf } from '../../common/currency';
import { BidderRow } from '../parts/BidderRow';
import { GreyBox, ItemTitle } from '../parts/ItemSummary';
import { LastPurchaseLink } from '../parts/links';
import { FIRST_PLACE_BLUE, PlaceChip } from '../parts/PlaceCard';
import { localTerms } from '../parts/terms';
import { TermsChip } from '../parts/TermsChip';
import type { ItemWiseStatement, PlaceHolder } from '../records';

/**
 * These shapes must agree with what `localBiddingInfo` puts together, as the two meet only through
 * the route.
 */
type Params = {
  itemInfo: Pick<ItemWiseStatement, 'itemId' | 'itemName' | 'rfqquantity' | 'uoMname'> & {
    itemCode?: string;
  };
  /**
   * The holder's fields lie flat beside the bid's, which lets the same object serve `BidderRow`,
   * `currencyOf` and `localTerms`.
   */
  supplierinfo: PlaceHolder & {
    biddingDescription?: string;
    supplierRate?: number;
    /** What is typed for this place while the statement is being made. */
    supplierNewRate?: string;
  };
};

/** What the supplier of one place of a local statement has bid for one item. */
export function SupplierBiddingDescription({ route }: ScreenProps<Params>) {
  const { itemInfo: item, supplierinfo: bidder } = route.params;
  const open = useOpen();
  // The place comes from the statement's own number, counted from 1, and not from a position in a
  // list: 1 gives the first-place chip, 2 the other one, and 0 none.
  const place = amountOf(bidder?.placeNoForCs);
  // Nothing is typed when a finished statement is being read. The text is then empty, and the "CS
  // Rate" line is left out by its `when`.
  const newRate = plain(bidder?.supplierNewRate);
  return (
    <Page bar={{ elevation: false }} contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        <View style={styles.item}>
          <ItemTitle text={orText(item?.itemName)} />
          <View style={styles.line}>
            <GreyBox
              text={`RFQ Qty ${orText(item?.rfqquantity)} ${orText(item?.uoMname)}`}
              lines={1}
            />
            <LastPurchaseLink itemId={item?.itemId} />
          </View>
        </View>
        <BidderRow bidder={bidder} amount={`${currencyOf(bidder)} ${plain(bidder?.totalAmount)}`} />
        <View style={styles.line}>
          <TermsChip onPress={() => open(localTerms(bidder))} />
          <View>{place > 0 && <PlaceChip isFirst={place === 1} colour={FIRST_PLACE_BLUE} />}</View>
        </View>
        <View>
          <Rule />
          <Facts
            values="in a column"
            facts={[
              { label: 'Supplier Rate', value: orText(bidder?.supplierRate) },
              { label: 'CS Rate', value: newRate, when: newRate !== '' },
              { label: 'Bidding Description', value: orText(bidder?.biddingDescription) },
            ]}
          />
        </View>
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  card: { gap: 14, paddingBottom: 6 },
  item: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
