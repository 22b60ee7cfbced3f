/*
 * Shows one line of an RFQ at the head of a screen and the suppliers' bids for it as cards below,
 * in a local and a foreign form. The item arrives complete in the route parameters, so just the
 * bids are loaded, through useItemBids. Pressing the summary opens a sheet with the item's facts,
 * and the chip on a bid's card opens that bid's terms. The two forms differ in their words for
 * missing values, and in showing either a rate with a total or a row per port.
 */
import { StyleSheet, View } from 'react-native';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { orNA, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { currencyOf } from '../../common/currency';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../common/ItemFacts';
import { portsOf } from '../lists';
import { ShopHead } from '../parts/BidderRow';
import { Aside, ItemSummary } from '../parts/ItemSummary';
import { foreignTerms, localTerms } from '../parts/terms';
import { TermsChip } from '../parts/TermsChip';
import type { ItemBid } from '../records';
import { BidList } from './BidList';
import { useItemBids, type OfItem } from './useItemBids';

// One line of an RFQ, and every supplier's bid for it.

export function ItemWiseStatementDetails({ route }: ScreenProps<OfItem>) {
  const item = route.params.itemLanding;
  // Takes the parameters whole, as both the RFQ's id and the item are needed. The request's itemId
  // is filled with the row's rowId: row 9 of item 5001 is asked for as itemId=9.
  const bids = useItemBids(route.params);
  // The sheet below gets the route's item directly, so show serves here just to open it.
  const { show, sheet } = useLineSheet();
  return (
    <BidList
      title="Item Wise Details"
      bar={{ elevation: false }}
      list={bids}
      head={
        <ItemSummary
          item={item}
          words={{ quantity: 'RFQ Qty' }}
          ratesIn={currencyOf(item)}
          onNamePress={() => show(item)}
        />
      }
      card={(bid) => <LocalBid bid={bid} />}
    >
      <ItemFactsSheet
        {...sheet}
        item={item}
        below={[quantityFact('RFQ Quantity', item?.rfqquantity, item?.uoMname)]}
      />
    </BidList>
  );
}

/**
 * Unlike the local screen it takes a press on the summary as a whole, passes no ratesIn, and so
 * has no lowest and highest rate. With noBidders set, a missing count reads "Total 0 suppliers
 * bided" where the local one leaves a blank.
 */
export function ItemWiseStatementDetailsForeign({ route }: ScreenProps<OfItem>) {
  const item = route.params.itemLanding;
  const bids = useItemBids(route.params);
  const { show, sheet } = useLineSheet();
  return (
    <BidList
      title="Item Details Foreign"
      bar={{ elevation: false }}
      list={bids}
      head={
        <ItemSummary
          item={item}
          words={{ quantity: 'RFQ QTY', noBidders: '0' }}
          onPress={() => show(item)}
        />
      }
      card={(bid) => <ForeignBid bid={bid} />}
    >
      <ItemFactsSheet
        {...sheet}
        share={1 / 1.7}
        item={item}
        alt="N/A"
        hasDescription
        values="beside"
        above={[
          {
            label: 'RFQ Quantity',
            value: `${orText(item?.rfqquantity, '0')} ${orNA(item?.uoMname)}`,
          },
        ]}
      />
    </BidList>
  );
}

function LocalBid({ bid }: { bid: ItemBid }) {
  const open = useOpen();
  // The || lets an empty currencyName fall through to currencyOf, which ?? would not do. A bid of
  // 120 without any currency reads "Rate 120 BDT".
  const currency = orText(bid.currencyName) || currencyOf(bid);
  return (
    <Card style={styles.bid}>
      <ShopHead bidder={bid} words={{ between: ', \n' }} />
      <View style={styles.ends}>
        <CustomTextNew
          text={`Rate ${orText(bid.supplierRate)} ${currency}`}
          txtStyle={styles.rate}
        />
        <TermsChip onPress={() => open(localTerms(bid))} />
      </View>
      <View style={styles.line}>
        <CardLine as="small" text="Total Amount" />
        <CardLine as="label" text={`${currency}  ${orText(bid.totalAmount)}`} />
      </View>
      <CardLine as="small" text={`Description: ${orText(bid.description)}`} />
    </Card>
  );
}

/**
 * Each port gets a row with the bid's currency code, since a port has none. A rate of 0 and no
 * name, in a bid without a code, read "N/A 0" and "— N/A"; empty remarks get no substitute.
 */
function ForeignBid({ bid }: { bid: ItemBid }) {
  const open = useOpen();
  return (
    <Card style={styles.bid}>
      <ShopHead bidder={bid} words={{ noName: 'N/A', noPhone: 'N/A', noMail: 'N/A' }} />
      <View style={styles.ends}>
        <CardLine as="label" text="Port & Rates" />
        <TermsChip onPress={() => open(foreignTerms(bid))} />
      </View>
      {portsOf(bid).map((port, at) => (
        <View key={at} style={[styles.line, styles.port]}>
          <CardLine as="title" text={`${orNA(bid.currencyCode)} ${orText(port.rate, '0')}`} />
          <Aside text={`— ${orNA(port.portName)}`} />
          <CardLine as="small" text={port.portRemarks} />
        </View>
      ))}
      <View style={styles.line}>
        <Aside text="Description" />
        <CardLine text={orNA(bid.description)} />
      </View>
    </Card>
  );
}

/**
 * A port's row takes line first and port over it, so it wraps like the other rows and adds its own
 * padding and ground.
 */
const styles = StyleSheet.create({
  bid: { gap: 8 },
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  rate: { flex: 1, color: COLORS.textNewBold, fontSize: 17, lineHeight: 24, fontWeight: '600' },
  port: {
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: COLORS.newGray,
  },
});
