/*
 * Shows one receipt entry, which the route brings whole: how much was ordered, has come and is
 * left, what this receipt takes in, and where it goes. The VAT share is worked out here from the
 * entry, while the net amount was stored when the entry was made.
 */
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure, orText } from '@/ui/format/fallbacks';
import { LinePage } from '../../common/leafPages';
import type { ReceiptEntry } from '../records';
import { currencyIn, vatShareOf } from './lines';

/** One line of the receipt that is being made. */
export function GrnItemDetails({ route }: ScreenProps<{ grnItemData: ReceiptEntry }>) {
  const { grnItemData: line } = route.params;
  const unit = orText(line?.strUoMName);
  // The VAT of the line is spread over the ordered quantity: 75 on 100 ordered gives 11.25 for 15
  // received. An ordered quantity of 0 gives 0 and is not divided by.
  const vat = line ? vatShareOf(line, line.itemQty) : 0;
  return (
    <LinePage
      title="GRN Item Details"
      name={orText(line?.strItemName)}
      item={line && { ...line, itemDescription: line.strItemDescription }}
      typeLabel="Item Type:"
      total={
        <CustomTextNew
          text={
            `Ref Qty: ${orText(line?.numOrderQty)} ${unit}, ` +
            `Received Qty: ${figure(line?.numReceiveQty)} ${unit}, ` +
            `Rest Qty: ${figure(line?.numRestQty)} ${unit}, VAT: ${currencyIn(line?.reference)} ${vat.toFixed(2)}`
          }
          subTxt
          lineHight={20}
        />
      }
      facts={[
        { icon: 'sell', label: 'GRN Quantity', value: `${figure(line?.itemQty)} ${unit}` },
        { icon: 'place', label: 'Location', value: orText(line?.itemLocation?.label) },
        {
          icon: 'receipt',
          label: 'GRN Item Amount',
          value: `${orText(line?.reference?.crrencyCode)} ${figure(line?.netValue)}`,
        },
      ]}
    />
  );
}
