import { useRef } from 'react';
import type { Id } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { serverTextOr } from '@/patterns/acting/words';
import { putOutOfReach } from '@/patterns/loading/outOfReach';
import { showToast } from '@/ui/toast';
import { judgeWorded } from '../../judgeWorded';
import { costHeadCreate, createSupplierWisecCS } from '../../operations';
import type { CostComponentTransaction, SupplierWiseCSEntry } from '../../records';
import { CREATED, creationQuestion, useCreation, useSaveStatement } from '../saving';

// Without an answer nobody knows whether the server has them.
const COSTS_UNCONFIRMED = 'The CS is saved, but its costs were not confirmed. Please submit again.';

/**
 * Posts the statement, and once that is accepted its costs, even none. While there are costs that
 * the server has not taken, the screen stays, and a statement that has not changed is not sent again.
 * Nothing is asked first, unless there is something to know `besides`.
 */
export function useSubmitForeign(
  requestForQuotationId: Id,
  { besides, after }: { besides: () => string; after: () => void },
) {
  const accepted = useRef<string>(undefined);
  const create = useCreation(requestForQuotationId, createSupplierWisecCS);

  const isAccepted = (entries: SupplierWiseCSEntry[]) =>
    JSON.stringify(entries) === accepted.current;

  function ask(entries: SupplierWiseCSEntry[]) {
    const text = isAccepted(entries) ? '' : besides();
    return text ? creationQuestion(text) : undefined;
  }

  async function call(entries: SupplierWiseCSEntry[], costs: CostComponentTransaction[]) {
    if (!isAccepted(entries)) {
      accepted.current = undefined;
      const outcome = judge(await create(entries));
      if (outcome.is !== 'done') return outcome;
      accepted.current = JSON.stringify(entries);
      // Whatever becomes of the costs, the RFQ has its statement.
      putOutOfReach([{ requestForQuotationId }]);
      showToast(CREATED, 'success');
    }
    const outcome = judgeWorded(await costHeadCreate(costs));
    if (outcome.is === 'done') return outcome;
    if (costs.length === 0) return { is: 'done' } satisfies Outcome;
    return { is: 'refused', text: outcome.text ?? COSTS_UNCONFIRMED } satisfies Outcome;
  }

  return useSaveStatement(requestForQuotationId, {
    call,
    ask,
    as: (outcome) => outcome,
    says: { done: serverTextOr(CREATED) },
    after,
  });
}
