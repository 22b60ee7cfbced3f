import { useWatch } from 'react-hook-form';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { LineFacts, QuantityInput, type InputsProps } from '../../common/PlacedLines';
import { shownVatOf, upToCap, type LineInputs, type OfferedLine } from './lines';

/** What is typed on the card of a line that has arrived. */
export function ReceivedFields({ line, form }: InputsProps<OfferedLine, LineInputs>) {
  const quantity = useWatch({ control: form.control, name: 'itemQty' });
  const unit = orText(line.strUoMName);
  return (
    <>
      <LineFacts
        label={`Ref Qty: ${plain(line.numOrderQty)} ${unit}, Received Qty: ${plain(line.numReceiveQty)} ${unit}`}
        text={`Rest Qty: ${plain(line.numRestQty)} ${unit}, VAT: BDT ${shownVatOf(line, quantity)}`}
      />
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
