import { useRef, useState } from 'react';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { rowsOf } from '@/patterns/loading/useLoad';
import { useBuyer } from '../buyer';
import {
  CommonApproved,
  getPendingApprovalList,
  type PendingApproval,
  type TransactionType,
} from './operations';

/** The server's reason for a refusal is not shown. */
export const APPROVAL_WORDS = {
  done: serverTextOr('Approved Successfully'),
  otherwise: 'Something went wrong!',
};

type Step = Pick<PendingApproval, 'approvalId' | 'quantity'>;

/** A document and the step in which it waits for the user, if it does. */
type Look = { record?: object; step?: Step };

type Document = {
  id: Id;
  /** Where it waits. */
  plantId: Id;
  /** As the list handed it on. A change of the document begins the steps afresh. */
  step: Step;
  /** As it is on show. */
  record: object | undefined;
  /** The record sums up what is approved. That the rest has changed, only a new step tells. */
  isSummary?: boolean;
  read: () => Promise<object | undefined>;
  reload: () => Promise<unknown>;
};

/**
 * Approves one document, without a question first, and closes the screen. Nothing is ever rejected
 * from the app. Only a statement names a supplier.
 */
export function useApprove(transactionType: TransactionType, document: Document) {
  const { id, plantId, record, isSummary = false, read, reload } = document;
  const { businessUnitId, erpUserId } = useBuyer();
  // The new step belongs to the new record. Until that has come, the `old` one on show keeps its own.
  const [steps, setSteps] = useState({ old: record, before: document.step, now: document.step });
  const step = record === steps.old ? steps.before : steps.now;
  // The list can be older than the record: what is sent is the step of the last look.
  const latest = useRef(document.step);

  async function readAgain() {
    const asked = getPendingApprovalList(businessUnitId, plantId, erpUserId, transactionType);
    const [pending, first] = await Promise.all([asked, read()]);
    const rows = rowsOf<PendingApproval>(pending);
    if (!rows) return undefined;
    const waiting = rows.find(({ transectionId }) => String(transectionId) === String(id));
    // With a new step there may be a new record, which came too late for the first answer.
    const isNew = waiting && waiting.approvalId !== latest.current.approvalId;
    const now = isNew ? await read() : first;
    // What waits no longer may be gone altogether.
    if (!now && waiting) return undefined;
    if (waiting) latest.current = waiting;
    return { record: now, step: waiting };
  }

  function handleApprove(supplierId?: number) {
    const { approvalId, quantity } = latest.current;
    return CommonApproved({
      businessUnitId,
      erpUserId,
      transactionType,
      approvedList: [{ approvalId, reffId: id, quantity, supplierId, isApprove: true }],
    });
  }

  return useAction<[supplierId?: number]>({
    decides: () => [{ approvalId: document.step.approvalId, transectionId: id }],
    still: {
      shown: () => record && { record, step },
      read: readAgain,
      counts: (now: Look) => [now.record, isSummary ? now.step?.approvalId : Boolean(now.step)],
      show([now]: Look[]) {
        if (!now?.step) return false; // it waits for somebody else by now, or for nobody
        setSteps({ old: record, before: step, now: now.step });
        return reload();
      },
    },
    call: handleApprove,
    says: APPROVAL_WORDS,
    back: 1,
  });
}
