/*
 * Puts a receipt's card together with the selection it may belong to, and decides what a press
 * does. A long press toggles in either case, which is how a selection begins.
 */
import type { Id } from '@/network/answers';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useOpen } from '@/patterns/screens';
import { ReceiptCard } from './cards';
import type { SupplierBillAttachmentGrn, SupplierBillAttachmentPO } from './records';
import type { Selection } from './useSelection';

type Props = {
  order: SupplierBillAttachmentPO;
  receipt: SupplierBillAttachmentGrn;
  supplierId: Id;
  selection: Selection;
  noCode: string;
};

/** A press opens the receipt to bill it alone, or, once another is selected, selects it too. */
export function SelectableReceipt(props: Props) {
  const { order, receipt, supplierId, selection, noCode } = props;
  const open = useOpen();
  // These are the amounts of the whole order, and `totalAmount` is not that of the receipt, which
  // has its own inside `attchData`. The currency has to come from here, as a receipt carries none.
  const { unsubmittedAmount, totalAmount, currencyId, currencyCode } = order;
  const amounts = { unsubmittedAmount, totalAmount, currencyId, currencyCode };
  const toggle = () => selection.toggle(receipt);
  const billAlone = () =>
    open(['BillSubmitCreate', { attchData: receipt, supplierId, ...amounts }]);
  return (
    <Reachable row={receipt}>
      <ReceiptCard
        receipt={receipt}
        currencyCode={currencyCode}
        noCode={noCode}
        isSelected={selection.isSelected(receipt)}
        onPress={selection.isOn ? toggle : billAlone}
        onLongPress={toggle}
      />
    </Reachable>
  );
}
