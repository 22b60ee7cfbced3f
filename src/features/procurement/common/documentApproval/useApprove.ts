import { useAction, type ActionRules } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useBuyer } from '../buyer';
import { CommonApproved, type ApproveRow, type TransactionType } from './operations';

type Onward = Pick<ActionRules<[ApproveRow]>, 'back' | 'after'>;

/** The server's reason for a refusal is not shown. */
export const APPROVAL_WORDS = {
  done: serverTextOr('Approved Successfully'),
  otherwise: 'Something went wrong!',
};

/**
 * Approves one document, without a question first; by default the screen then closes. Nothing is
 * ever rejected from the app.
 */
export function useApprove(transactionType: TransactionType, onward: Onward = { back: 1 }) {
  const { businessUnitId, erpUserId } = useBuyer();
  const handleApprove = ({ approvalId, reffId, quantity, supplierId }: ApproveRow) =>
    CommonApproved({
      businessUnitId,
      erpUserId,
      transactionType,
      approvedList: [{ approvalId, reffId, quantity, supplierId, isApprove: true }],
    });
  return useAction({
    decides: ({ approvalId, reffId }) => [{ approvalId, transectionId: reffId }],
    call: handleApprove,
    says: APPROVAL_WORDS,
    ...onward,
  });
}
