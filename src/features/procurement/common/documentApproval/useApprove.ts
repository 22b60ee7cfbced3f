import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useBuyer } from '../buyer';
import { CommonApproved, type ApproveRow, type TransactionType } from './operations';

/** The server's reason for a refusal is not shown. */
export const APPROVAL_WORDS = {
  done: serverTextOr('Approved Successfully'),
  otherwise: 'Something went wrong!',
};

/**
 * Approves one document, without a question first, and closes the screen. Nothing is ever rejected
 * from the app.
 */
export function useApprove(transactionType: TransactionType) {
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
    back: 1,
  });
}
