/*
 * Two pages that look closer at one item of a foreign statement: one shows a single place's bid
 * with its supplier, the other every bid of the item with its ports and rates. Both live on the
 * params alone, so they show what the opener held at the press. The first finds its bid and its
 * supplier by the same position in two lists; the second walks through the bids and needs no
 * position.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { PortLines } from '../../common/bids/PortLines';
import { LinePage } from '../../common/leafPages';
import { bidsOf, inPlaces } from '../lists';
import { codedName, ItemHead } from '../parts/GridCard';
import { PlaceCard, PlaceChip } from '../parts/PlaceCard';
import { ShipmentFacts } from '../parts/ShipmentFacts';
import { foreignTerms } from '../parts/terms';
import type { CSInfoDetails, PlacedItem, SupplierWiseCSItem } from '../records';

// One item of a foreign, supplier-wise statement, as the opener holds it. Neither page asks the server.

type OfPlace = {
  /**
   * Its bids are read through `bidsOf`, whose order `place` counts in.
   */
  item: SupplierWiseCSItem;
  /** The position among the item's bids: 0 for the first place. */
  place: number;
  rfqId?: Id;
  /** Of a statement in the making, only its places. */
  supplierData?: CSInfoDetails;
};

/** One place's bid for the item, and who made it. */
export function BiddingInfoForeign({ route }: ScreenProps<OfPlace>) {
  const open = useOpen();
  // Without a place the position is -1, and an array has nothing at -1. The page then stands with
  // no supplier and no description, and does not pass for the first place.
  const { item, place: at = -1, supplierData } = route.params;
  // The holder is looked up by the bid's position, so both lists must run in the same order:
  // position 1 takes the second bid and the second holder.
  const holder = inPlaces(supplierData?.supplierPlaceNoList)[at];
  // Spread into both the chip and the supplier's card, so that the two agree on place and colour.
  // The first place names no colour and leaves it to each component.
  const place = at === 0 ? { isFirst: true } : { isFirst: false, colour: '#475467' };
  return (
    <Page bar={{ elevation: false }} contentContainerStyle={styles.page}>
      <ItemHead item={item} title={codedName(item)} titleLines={1} />
      <Rule />
      <View style={styles.bid}>
        <View style={styles.label}>
          <PlaceChip {...place} />
          <CardLine as="small" text="Bid Description" />
        </View>
        <View style={styles.description}>
          <CustomTextNew text={bidsOf(item)[at]?.description} numberOfLines={2} lineHight={20} />
        </View>
      </View>
      <Rule />
      <View>
        <BlockHead title="Supplier Details" />
        <PlaceCard
          {...place}
          holder={holder}
          hasArrow
          below={<ShipmentFacts of={holder} />}
          onTerms={() => open(foreignTerms(holder))}
        />
      </View>
    </Page>
  );
}

/** Both places' ports for the item. */
export function SupplierFullDetailsForeign({ route }: ScreenProps<{ itemDetails: PlacedItem }>) {
  const { itemDetails: item } = route.params;
  // The chip further down goes by the bid's `serialNo`, where 1 is the first place, while the key
  // goes by the position, where the first is 0.
  const bids = bidsOf(item);
  const quantity = `${orText(bids[0]?.rfqquantity, '0')} ${orNA(item?.uoMname)}`;
  return (
    <LinePage
      title="Details Info"
      name={item?.itemName}
      item={item}
      typeLabel="Item Type:"
      alt="N/A"
      facts={[{ icon: 'sell', label: 'CS Quantity', value: quantity }]}
    >
      {bids.map((bid, at) => (
        <View key={at}>
          <Rule />
          <View style={styles.place}>
            <PlaceChip isFirst={bid.serialNo === 1} />
            <Facts facts={[{ label: 'Bidding Description', value: orNA(bid.description) }]} />
            <PortLines
              ports={bid.portList}
              notes={(port) => [orNA(port.portName), orNA(port.portRemarks)]}
              columns={[
                {
                  title: 'Currency & Port',
                  // `||` is needed here, since `orText` gives a text and an empty one must fall
                  // through too: first the bid's currency, then the item's, then the words for
                  // none. The port is not asked, as the currency is the same for all ports of a
                  // bid.
                  text: () => orText(bid.currencyCode) || orNA(item?.currencyCode),
                },
                { title: 'Rate', text: (port) => orText(port.rate, '0'), isRight: true },
                {
                  title: 'Freight Charge',
                  // A missing charge reads 0, as the rate does, so the column has a figure in
                  // every row.
                  text: (port) => orText(port.freightCharge, '0'),
                  isRight: true,
                },
              ]}
            />
          </View>
        </View>
      ))}
    </LinePage>
  );
}

/**
 * `description` takes the width left by the chip's column, so a long text wraps beside it within
 * its two lines.
 */
const styles = StyleSheet.create({
  page: { gap: 14, padding: 16 },
  bid: { flexDirection: 'row', gap: 16 },
  label: { gap: 6 },
  description: { flex: 1 },
  place: { paddingTop: 16, paddingBottom: 8 },
});
