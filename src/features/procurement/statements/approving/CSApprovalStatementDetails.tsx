/*
 * Shows one supplier-wise statement read-only: the approval notes, a card for each supplier that
 * holds a place, then a card per item comparing the bids. One read supplies all of it, so the
 * notes, the place holders and the items belong to the same answer. The holders feed both the
 * cards in the list's head and the currency part of the grid rows, while each item brings its own
 * columns. Pressing an item's title hands that item to the facts sheet, which is mounted once
 * beside the list and not once per card.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useRecord } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { orNA, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { currencyOf } from '../../common/currency';
import { ItemFactsSheet, purposeFact, quantityFact, useLineSheet } from '../../common/ItemFacts';
import { bidsOf, inPlaces } from '../lists';
import { getCSSeparateLandingData } from '../operations';
import { BidderRow } from '../parts/BidderRow';
import { ItemTitle } from '../parts/ItemSummary';
import { ordinalOf } from '../parts/PlaceCard';
import { currencyRow, PlaceGrid, PlaceName, type GridRow } from '../parts/PlaceGrid';
import type { PlacedItem, PlaceHolder } from '../records';

/**
 * The holders are needed only for the currency part; the other cells read the bid of the column
 * they are drawn in. The first column is known by its index alone, so the columns must arrive in
 * place order or the wrong one is marked as first.
 */
const rowsOf = (holders: readonly PlaceHolder[]): GridRow[] => [
  { title: 'Index Chat', cell: (_, at) => <PlaceName isFirst={at === 0} /> },
  ...currencyRow(holders),
  { title: 'Supplier Rate', cell: (bid) => orText(bid.supplierRate) },
  { title: 'Negotiate Rate', cell: (bid) => orText(bid.negotiationRate) },
  { title: 'Quantity', cell: (bid) => orText(bid.rfqquantity) },
  { title: 'Amount', cell: (bid) => orText(bid.totalAmount) },
];

/** A local, supplier-wise statement for its approver to read. The position tells the place. */
export function CSApprovalStatementDetails({ route }: ScreenProps<{ rfqId: number | undefined }>) {
  const { rfqId } = route.params;
  // The record is taken apart from the rest of the load, which is spread into the list further
  // down. The list gets its rows separately, because they are only one field of the record.
  const { record, ...load } = useRecord(() => getCSSeparateLandingData(rfqId), about(rfqId));
  const { line, show, sheet } = useLineSheet<PlacedItem>();
  // The order of this list carries meaning: index 0 becomes the first place, in the cards' wording
  // and in their colour. Sorting or filtering it later would change who is shown as first.
  const holders = inPlaces<PlaceHolder>(record?.supplierPlaceNoList);
  const rows = rowsOf(holders);
  return (
    <RecordList
      title="Statement Details"
      list={{ ...load, rows: asList<PlacedItem>(record?.itemList) }}
      wait="over"
      empty={{ from: 'never' }}
      firstRows={4}
      head={
        <>
          <View style={styles.notes}>
            <CardLine as="small" text="Recommendation Notes" />
            <CustomTextNew
              text={orNA(record?.approvalNotes)}
              txtColor={COLORS.black}
              lineHight={20}
            />
          </View>
          {holders.map((holder, at) => (
            <Holder key={at} holder={holder} isFirst={at === 0} />
          ))}
        </>
      }
      card={(item) => (
        <Card role="group" aria-label={orText(item.itemName)} style={styles.item}>
          <ItemTitle text={orText(item.itemName)} onPress={() => show(item)} />
          <PlaceGrid columns={bidsOf(item)} rows={rows} />
        </Card>
      )}
    >
      <ItemFactsSheet
        {...sheet}
        // These very words, whichever item it is.
        title="Item name"
        item={line}
        typeLabel="Item-Type:"
        below={[
          quantityFact('Request Quantity', line?.requestQuantity, line?.uoMname),
          purposeFact(line?.remarks),
        ]}
      />
    </RecordList>
  );
}

/**
 * Position decides both the strip's colour and its wording, and the holder's own fields are not
 * asked. With two holders, index 0 gets the blue strip and index 1 the theme's grey one. The
 * card's own padding is zero so that the strip reaches its edges, and the bidder row therefore
 * brings its own.
 */
const Holder = ({ holder, isFirst }: { holder: PlaceHolder; isFirst: boolean }) => (
  <Card style={styles.holder}>
    <View style={[styles.strip, { backgroundColor: isFirst ? '#B9E6FE' : COLORS.offDay }]}>
      <CardLine as="label" text={`${ordinalOf(isFirst)} Place Choice`} />
    </View>
    <BidderRow
      bidder={holder}
      amount={`${currencyOf(holder)} ${orText(holder.totalAmount)}`}
      style={styles.bidder}
    />
  </Card>
);

const styles = StyleSheet.create({
  notes: { gap: 2, paddingTop: 10, paddingBottom: 4 },
  holder: { padding: 0 },
  strip: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  bidder: { paddingVertical: 12, paddingHorizontal: 16 },
  item: { gap: 8 },
});
