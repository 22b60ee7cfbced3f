import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { Band } from '@/ui/Band';

type Props<Row> = Pick<
  ComponentProps<typeof RecordList<Row>>,
  'title' | 'bar' | 'list' | 'children'
> & {
  /** Drawn at once from the parameters, and set apart by a band. */
  head: ReactNode;
  /** Under the head, from edge to edge. */
  strip?: ReactElement;
  /** A card before those of the rows. */
  first?: ReactNode;
  card: (row: Row, at: number) => ReactElement;
};

/** An item over its bids, or a bidder over its items. Without rows it says nothing. */
export const BidList = <Row,>({ head, strip, first, card, ...page }: Props<Row>) => (
  <RecordList
    {...page}
    look="lines"
    wait="over"
    empty={{ from: 'never' }}
    firstRows={4}
    head={
      <>
        <View style={styles.head}>{head}</View>
        {strip && <View style={styles.strip}>{strip}</View>}
        <Band />
        <View style={styles.card}>{first}</View>
      </>
    }
    card={(row, at) => <View style={styles.card}>{card(row, at)}</View>}
  />
);

const styles = StyleSheet.create({
  head: { gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 10 },
  strip: { paddingBottom: 16 },
  card: { paddingHorizontal: 16 },
});
