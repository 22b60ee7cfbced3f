import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useBackCloses } from '@/platform/backKey';
import { billOfReceipts, type BillText } from '../../common/billRows';
import { useNewFiles } from '../../common/files/NewFiles';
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

  const clear = () => setIds([]);
  /** For another bill: what was uploaded and typed belongs to the last one. */
  function startAnew() {
    clear();
    files.clear();
    form.reset();
  }

  const submit = useAction({
    decides: () => selected,
    refuse,
    call: async () =>
      billSeveralReceipts(
        billOfReceipts(selected, form.getValues(), await files.settled(), biller.userId),
      ),
    says: {
      done: serverTextOr('Submit successfully'),
      otherwise: serverTextOr('Try again!'),
      tone: 'warning',
    },
    after: startAnew,
    // Those that still wait stay selected.
    reread: 'reload' in then ? then.reload : undefined,
    ...then,
  });

  const isOn = selected.length > 0;
  useBackCloses(isOn && !submit.busy ? clear : undefined);

  return {
    isOn,
    isSelected,
    toggle: ({ inventoryTransactionId: id }: SupplierBillAttachmentGrn) =>
      setIds(ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]),
    clear,
    startAnew,
    files,
    form,
    submit,
  };
}

export type Selection = ReturnType<typeof useSelection>;
