import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { Entries } from '@/ui/Entries';
import { figure, orText } from '@/ui/format/fallbacks';
import { TotalBand } from '@/ui/TotalBand';
import type { ReceiptEntry } from '../records';
import { referenceOf, totalsOf } from './lines';

type Props = {
  lines: readonly ReceiptEntry[];
  onAdd: () => void;
  onRemove: (line: ReceiptEntry) => void;
};

const onlyChoice = () => undefined;

/** What a new receipt takes in. It always has an order. */
export function ReceiptLines({ lines, onAdd, onRemove }: Props) {
  const open = useOpen();
  const { net, vat } = totalsOf(lines);
  const netAmount = net === 0 ? '0' : figure(net, 2);
  return (
    <Card role="group" aria-label="Add Item" style={styles.card}>
      <Choice
        label="With Reference"
        hint="You have to select a purchase order reference."
        isChosen
        onPress={onlyChoice}
      />
      <View style={styles.link}>
        <TextLink icon="add" text="Add Item With Reference" onPress={onAdd} />
      </View>
      <TotalBand
        texts={[
          `Net Amount ${orText(referenceOf(lines)?.crrencyCode)} ${netAmount}`,
          `Total VAT BDT ${vat === 0 ? '0' : figure(vat, 4)}`,
        ]}
      />
      <Entries
        of={lines.map((line) => ({
          title: line.strItemName,
          lines: [
            `GRN Quantity: ${figure(line.itemQty)} ${orText(line.strUoMName)}`,
            `Location: ${orText(line.itemLocation?.label)}`,
          ],
          onPress: () => open(['GrnItemDetails', { grnItemData: line }]),
          remove: { onPress: () => onRemove(line) },
        }))}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  link: { flexDirection: 'row', paddingVertical: 6 },
});
