import { observable, runInAction } from 'mobx';
import { useCallback, useEffect, useEffectEvent, useId, useState } from 'react';
import { useForm } from 'react-hook-form';
import { trimmed } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { useBackCloses } from '@/platform/backKey';
import { useObserved } from '@/session/useObserved';
import { billOfReceipts, type BillText } from '../../common/billRows';
import { useNewFiles } from '../../common/files/NewFiles';
import { billSeveralReceipts } from './operations';
import type { SupplierBillAttachmentGrn } from './records';
import type { Biller } from './useBiller';

/** By the screen on which they were begun. */
const bills = observable.map<string, ReturnType<typeof useBillParts>>({}, { deep: false });

/** What is gathered for one bill. Another screen can go on with it, by its `key`. */
function useBillParts() {
  const key = useId();
  // By their ids, so that they outlast a look at one of the files.
  const [ids, setIds] = useState<readonly unknown[]>([]);
  const files = useNewFiles();
  const form = useForm<BillText>({ defaultValues: { comment: '', billNumber: '' } });
  return { key, ids, setIds, files, form };
}

function useBill(begunAs: string | undefined) {
  const own = useBillParts();
  useEffect(() => runInAction(() => void bills.set(own.key, own)));
  useEffect(() => () => void runInAction(() => bills.delete(own.key)), [own.key]);
  const begun = useObserved(useCallback(() => bills.get(begunAs ?? ''), [begunAs]));
  return { ...(begun ?? own), isOwn: !begun };
}

type Rules = {
  biller: Biller;
  /** The `key` of the selection that this one goes on with. */
  begunAs?: string;
  /** The receipts that can be selected. */
  among: readonly SupplierBillAttachmentGrn[];
  /** Why they cannot be billed, if there is a reason. */
  refuse?: () => string | undefined;
} & ({ reload: () => Promise<unknown> } | { back: number });

/** Receipts that are to be billed together, with the files and texts that go with all of them. */
export function useSelection({ biller, begunAs, among, refuse, ...then }: Rules) {
  const { key, ids, setIds, files, form, isOwn } = useBill(begunAs);
  const isSelected = ({ inventoryTransactionId: id, isSubmitted }: SupplierBillAttachmentGrn) =>
    Boolean(id) && !isSubmitted && ids.includes(id);
  const selected = among.filter(isSelected);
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

  // They may turn out to be billed: by a send whose answer was lost, or by a colleague.
  const isOver = !isOn && among.some((one) => ids.includes(one.inventoryTransactionId));
  const end = useEffectEvent(clear);
  useEffect(() => (isOver ? end() : undefined), [isOver]);

  const submit = useAction({
    decides: () => selected,
    refuse,
    // Who numbers no bills, or hands the paper over with the goods, has nothing to add.
    ask() {
      const hasNumber = trimmed(form.getValues('billNumber')) !== '';
      const lacks = [files.files.length === 0 && 'no file', !hasNumber && 'no Bill No.'];
      const named = lacks.filter(Boolean).join(' and ');
      const text = `There is ${named} yet. Submit all the same?`;
      return named ? { text, word: 'Submit' } : undefined;
    },
    async call() {
      const attached = await files.settled();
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

  // A single receipt is soon selected again. By ids, as their order may stand out of sight, further down the list.
  const isWork = () =>
    ids.length > 1 ||
    files.files.length > 0 ||
    Object.values(form.getValues()).some((text) => text.trim() !== '');
  useAsksToLeave(() => isOwn && isWork());
  useBackCloses(isOwn && isOn && !submit.busy ? () => !isWork() && clear() : undefined);

  return {
    key,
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
