/*
 * Draws the lines of a bill and keeps a single sheet for all of them. A press on a line's last
 * price hands that line to the sheet, which then lists the purchases found in it. The receipt and
 * the journal are screens of their own: the receipt is opened by its id alone, the journal gets
 * the whole line together with the bill's unit. The rows hold no state, so what is chosen is known
 * only to the list.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { figure, orText, plain } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import type { SupplierInvoiceLine } from '../../common/bills';
import { ItemSheet, useLineSheet } from '../../common/ItemFacts';
import { lastPriceFunc, lastPurchases, unitPrice } from '../prices';

type Props = {
  lines: readonly SupplierInvoiceLine[];
  /** The bill's. */
  businessUnitId: Id;
};

/** What a bill charges, with the ways to its receipts and journals. */
export function BilledLines({ lines, businessUnitId }: Props) {
  const open = useOpen();
  // `shown` is undefined until a line has been chosen, but the sheet's content is written out
  // regardless. That is why its title and purchases are read with fallbacks.
  const { line: shown, show, sheet } = useLineSheet<SupplierInvoiceLine>();
  // Rows and purchases are keyed by their place. This is enough while the rows keep no state; a
  // row that remembered something would need a key of its own, or it would pass that on to another
  // line when the order changes.
  return (
    <>
      <Lines>
        {lines.map((line, at) => (
          <BilledLine
            key={at}
            line={line}
            onLastPrice={() => show(line)}
            onJournal={() => open(['AdjustmentJournal', { adjRowData: line, businessUnitId }])}
          />
        ))}
      </Lines>
      <ItemSheet {...sheet} share={1} title={orText(shown?.itemName)}>
        <CardLine as="title" text="Last Price List" />
        <Lines>
          {lastPurchases(shown ?? {}).map((purchase, at) => (
            <Facts
              key={at}
              values="in a column"
              labelShare="40%"
              facts={[
                { label: 'Supplier Name -', value: orText(purchase.supplierName) },
                { label: 'PO Code -', value: orText(purchase.purchaseOrderCode) },
                { label: 'Last Price -', value: `BDT ${plain(purchase.lastPrice)}` },
              ]}
            />
          ))}
        </Lines>
      </ItemSheet>
    </>
  );
}

/**
 * The two callbacks come from the list because they need its sheet or the bill's unit. The receipt
 * needs nothing but the line, so the row opens it by itself.
 */
type LineProps = { line: SupplierInvoiceLine; onLastPrice: () => void; onJournal: () => void };

function BilledLine({ line, onLastPrice, onJournal }: LineProps) {
  const open = useOpen();
  const { referenceId, transectionValue } = line;
  // Without a value this stays an empty text, and the row reads "Amount: BDT" with nothing behind
  // it. With one it is formatted with two decimals.
  const amount = orText(transectionValue) && figure(transectionValue, 2);
  // The last price is worked out only where the line has `lastPoInfo`. Otherwise the link shows
  // just its word, and it can still be pressed.
  return (
    <View role="group" aria-label={orText(line.itemName)} style={styles.line}>
      <CardLine as="title" text={line.itemName} />
      <CardLine as="small" text={`UoM - ${orText(line.uomName)}`} />
      <CardLine text={`Price: BDT ${unitPrice(line)}, Qty: ${plain(line.transectionQty)}`} />
      <View style={styles.row}>
        <CardLine text={`Amount: BDT ${amount}`} />
        <Link
          text={`LastPrice ${line.lastPoInfo ? lastPriceFunc(line) : ''}`}
          onPress={onLastPrice}
        />
      </View>
      <View style={styles.row}>
        <CardLine as="small" text="GRN No." />
        <Link
          text={orText(line.referenceName)}
          onPress={() => open(['ReceiveDetails', { inventoryTransactionId: referenceId }])}
        />
      </View>
      <View style={styles.row}>
        <CardLine as="small" text="INV JV" />
        <Link text={orText(line.journalCode)} onPress={onJournal} />
      </View>
    </View>
  );
}

/**
 * The box is at least 32 high and `hitSlop` adds 6 above and below, so a finger has a height of at
 * least 44 to hit although the text is small.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box onPress={onPress} hitSlop={6} style={styles.link}>
    <CustomTextNew text={text} txtColor={COLORS.blue} textDecorationLine="underline" />
  </Box>
);

const styles = StyleSheet.create({
  line: { gap: 2, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  link: { minHeight: 32, justifyContent: 'center' },
});
