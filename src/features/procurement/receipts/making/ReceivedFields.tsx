/*
 * Draws the quantity and location inputs of a placed line below a band with its figures.
 * ReceivedFields watches the typed quantity and hands it to Quantities, so the VAT shown there
 * follows the typing.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CardLine } from '@/ui/DocumentCard';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { QuantityInput } from '../../common/lineParts';
import type { InputsProps } from '../../common/PlacedLines';
import { shownVatOf, upToCap, type LineInputs, type OfferedLine } from './lines';

/** What is typed on the card of a line that has arrived. */
export function ReceivedFields({ line, form }: InputsProps<OfferedLine, LineInputs>) {
  const quantity = useWatch({ control: form.control, name: 'itemQty' });
  // The guard allows the rest and 5 percent of what was ordered: with 40 still to come of 100, up
  // to 45. The locations on offer come with the line itself.
  return (
    <>
      <Quantities of={line} typed={quantity} />
      <QuantityInput form={form} name="itemQty" label="GRN Qty" refuse={upToCap(line)} />
      <CustomDropDownNew
        name="itemLocation"
        label="Location"
        control={form.control}
        data={line.locationddl ?? []}
      />
    </>
  );
}

/** How much of a line was ordered, has come, and is still to come. */
export function Quantities({ of: line, typed }: { of: Partial<OfferedLine>; typed: string }) {
  const unit = orText(line.strUoMName);
  // The names on the left rely on the order of this list.
  const [ordered, received, rest] = [line.numOrderQty, line.numReceiveQty, line.numRestQty].map(
    (quantity) => `${plain(quantity)} ${unit}`,
  );
  // For a VAT of 75 on 100 ordered, the band shows 75.00 while nothing is typed, 11.25 for "15"
  // and 0.00 for "0", which is typed text and not an empty field.
  return (
    <View style={styles.band}>
      <CardLine text={`Ref Qty: ${ordered}, Received Qty: ${received}`} />
      <CardLine
        text={`Rest Qty: ${rest}, VAT: ${orText(line.currency, 'BDT')} ${shownVatOf(line, typed)}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { padding: 12, paddingVertical: 8, borderRadius: 8, backgroundColor: COLORS.newGray },
});
