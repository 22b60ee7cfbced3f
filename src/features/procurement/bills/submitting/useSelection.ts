import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useBackCloses } from '@/platform/backKey';
import { billOfReceipts, type BillText } from '../../common/billRows';
import { useNewFiles } from '../../common/files/NewFiles';
import { checkIsWhole } from './checkIsWhole';
import { billSeveralReceipts } from './operations';
import type { SupplierBillAttachmentGrn } from './records';
import type { Biller } from './useBiller';

type Rules = {
  biller: Biller;
  /** The receipts that are on show, and can be selected. */
  among: readonly SupplierBillAttachmentGrn[];
  /** Why they cannot be billed, if there is a reason. */
  refuse?: () => string | undefined;
} & ({ reload: () => Promise<unknown> } | { back: number });

/** Receipts that are to be billed together, with the files and texts that go with all of them. */
export function useSelection({ biller, among, refuse, ...then }: Rules) {
  // By their ids, so that they outlast a look at one of the files.
  const [ids, setIds] = useState<readonly unknown[]>([]);
  const isSelected = ({ inventoryTransactionId: id, isSubmitted }: SupplierBillAttachmentGrn) =>
    Boolean(id) && !isSubmitted && ids.includes(id);
  const selected = among.filter(isSelected);
  const files = useNewFiles();
  const form = useForm<BillText>({ defaultValues: { comment: '', billNumber: '' } });

  const isOn = selected.length > 0;

  /** What was uploaded and typed belongs to one bill: it goes with the selection, however that ends. */
  function select(next: readonly unknown[]) {
    if (!isOn || next.length === 0) {
      files.clear();
      form.reset();
    }
    setIds(next);
  }
  const clear = () => select([]);

  const submit = useAction({
    decides: () => selected,
    refuse,
    async call() {
      const attached = await files.settled();
      checkIsWhole(attached, form.getValues());
      return billSeveralReceipts(
        billOfReceipts(selected, form.getValues(), attached, biller.userId),
      );
    },
    says: {
      done: serverTextOr('Submit successfully'),
      otherwise: serverTextOr('Try again!'),
      tone: 'warning',
    },
    after: clear,
    // Those that still wait stay selected.
    rereadAfterFailure: 'reload' in then ? then.reload : undefined,
    ...then,
  });

  useBackCloses(isOn && !submit.busy ? clear : undefined);

  return {
    isOn,
    isSelected,
    toggle(receipt: SupplierBillAttachmentGrn) {
      const { inventoryTransactionId: id } = receipt;
      const others = selected.map((one) => one.inventoryTransactionId).filter((one) => one !== id);
      select(isSelected(receipt) ? others : [...others, id]);
    },
    clear,
    files,
    form,
    submit,
  };
}

export type Selection = ReturnType<typeof useSelection>;
