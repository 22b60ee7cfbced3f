/*
 * Draws the lines of a new receipt with their totals, and a link to the page that adds more. The
 * entries and their removal belong to the parent; a press on a line opens its details. Because of
 * memo, the card is drawn again when a prop changes by identity, so the parent has to hand over
 * the same arrays and the same onRemove while nothing has changed.
 */
import { memo } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { Entries } from '@/ui/Entries';
import { figure, orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { TotalBand } from '@/ui/TotalBand';
import type { ReceiptEntry } from '../records';
import type { ReceiptValues } from './body';
import { currencyIn, receivedSince, referenceOf, totalsOf } from './lines';

type Props = {
  /**
   * Only read when the link is pressed, not watched, so that typing in the form does not draw the
   * lines again through this component.
   */
  form: UseFormReturn<ReceiptValues>;
  lines: readonly ReceiptEntry[];
  /** As they were before somebody received more of them meanwhile. */
  before: readonly ReceiptEntry[];
  onRemove: (line: ReceiptEntry) => void;
};

/**
 * The only choice is already chosen, so a press on it has nothing to change.
 */
const onlyChoice = () => undefined;

/**
 * What a new receipt takes in. It always has an order. There can be hundreds of lines, which a
 * look-up's answer or a searched letter must not draw again.
 */
export const ReceiptLines = memo(function ReceiptLines({ form, lines, before, onRemove }: Props) {
  const open = useOpen();
  function addItem() {
    // The page that opens looks up orders for this plant and warehouse, so it is not opened
    // without both.
    const { plant, warehouse } = form.getValues();
    if (plant && warehouse) open(['GRNAddItemWithRef', { plant, warehouse }]);
    else showToast('Please select plant and warehouse first !', 'error');
  }

  function newlyReceived(line: ReceiptEntry) {
    // Undefined unless the received quantity grew: 60 before and 75 now gives "Received meanwhile:
    // 15 Kg" for a line in Kg.
    const more = receivedSince(line, before);
    return more && `Received meanwhile: ${more}`;
  }

  // The net amount adds up what the lines take in, VAT share included, while the VAT is that of
  // the whole order. The two therefore do not add up to a total.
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
        <TextLink icon="add" text="Add Item With Reference" onPress={addItem} />
      </View>
      <TotalBand
        texts={[
          `Net Amount ${orText(referenceOf(lines)?.crrencyCode)} ${netAmount}`,
          `Total VAT ${currencyIn(referenceOf(lines))} ${vat === 0 ? '0' : figure(vat, 4)}`,
        ]}
      />
      <Entries
        of={lines.map((line) => ({
          title: line.strItemName,
          lines: [
            `GRN Quantity: ${figure(line.itemQty)} ${orText(line.strUoMName)}`,
            `Location: ${orText(line.itemLocation?.label)}`,
            newlyReceived(line),
          ],
          onPress: () => open(['GrnItemDetails', { grnItemData: line }]),
          remove: { onPress: () => onRemove(line) },
        }))}
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 8 },
  link: { flexDirection: 'row', paddingVertical: 6 },
});
