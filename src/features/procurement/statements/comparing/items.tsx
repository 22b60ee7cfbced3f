/*
 * Builds the local and the foreign list of an RFQ's items from one factory, itemsScreen, which is
 * given what differs between them. The screen loads the items by the RFQ's id from the route and
 * draws a summary for each. A press on one opens the bids screen of the same kind, handing over
 * the item and the RFQ's id.
 */
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps, type To } from '@/patterns/screens';
import { sumOf } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { currencyOf } from '../../common/currency';
import { getItemWiseStatementForCS } from '../operations';
import { Aside, ItemSummary } from '../parts/ItemSummary';
import type { CsLanding, ItemWiseStatement } from '../records';
import type { OfItem } from './useItemBids';

// The lines of an RFQ, and how each was bid for.

type Sourcing = {
  title: string;
  /** Stands over a list that has come, be it empty. */
  headline?: (items: readonly ItemWiseStatement[]) => string;
  /** Shows the lowest and highest rate. */
  hasRates?: boolean;
  /**
   * Names the screen that a press on an item opens, with its parameters.
   */
  bids: (item: OfItem) => To;
};

export const ItemStatement = itemsScreen({
  title: 'Item Wise Statement',
  // Quantities are added with sumOf, so 0.1 and 0.2 make 0.3; an empty list reads "Total Item 0,
  // and Quantity 0".
  headline: (items) =>
    `Total Item ${items.length}, and Quantity ${sumOf(items.map((item) => item.rfqquantity))}`,
  hasRates: true,
  bids: (item): To => ['ItemWiseStatementDetails', item],
});

export const ItemStatementForeign = itemsScreen({
  title: 'Item Statement Foreign',
  bids: (item): To => ['ItemWiseStatementDetailsForeign', item],
});

/**
 * It has to stay a function declaration: the two screens above call it while the module loads,
 * before a const down here would have its value. Calling it during a render would make a new
 * component each time and lose its state.
 */
function itemsScreen({ title, headline, hasRates, bids }: Sourcing) {
  return function Items({ route }: ScreenProps<CsLanding>) {
    const rfqId = route.params.requestForQuotationId;
    const open = useOpen();
    const { data: items, ...load } = useLoad(
      async () => rowsOf(await getItemWiseStatementForCS(rfqId)),
      about(rfqId),
    );
    // The headline waits for items themselves, not for rows: before the first answer or after a
    // failed load there is none, while an empty array still gets one.
    return (
      <RecordList
        title={title}
        look="lines"
        list={{ ...load, rows: items ?? [] }}
        wait="over"
        empty={{ from: 'never' }}
        firstRows={6}
        head={
          items &&
          headline && (
            <View style={styles.headline}>
              <Aside text={headline(items)} />
            </View>
          )
        }
        card={(item) => (
          <>
            <ItemSummary
              item={item}
              words={{ quantity: 'RFQ QTY', noBidders: '0' }}
              ratesIn={hasRates ? currencyOf(item) : undefined}
              onPress={() => open(bids({ itemLanding: item, rfqId }))}
              style={styles.item}
            />
            <Rule />
          </>
        )}
      />
    );
  };
}

const styles = StyleSheet.create({
  headline: { paddingHorizontal: 16, paddingTop: 16 },
  item: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 10 },
});
