/*
 * Lets an approver look through the items of an item-wise statement and approve it in one go. The
 * heading draws on the row handed over by the list before it and on the loaded statement, while
 * the item rows come from the statement alone. Opening an item leads to the screen where its
 * figures are edited, and approving is held back until the landing data has been read again
 * without failure.
 */
import { asList } from '@/network/answers';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { ITEM_WISE } from '../records';
import { ApprovalPage } from './ApprovalPage';
import { ItemShare } from './ItemShare';
import type { CSApprovalItemRow } from './records';
import { useUnderApproval, type Pending } from './useUnderApproval';

/**
 * Goes where a supplier-wise approval passes the chosen bidder's partnerRfqid. That screen treats
 * 0 as no choice and refuses to send it, so here the value cannot be mistaken for a bidder.
 */
const NO_SINGLE_SUPPLIER = 0;

/** An item-wise statement is approved as a whole. Every figure here is the server's. */
export function CSItemWiseDetails({ route: { params } }: ScreenProps<Pending>) {
  // The empty object keeps the reads below from throwing when the screen is opened without a row.
  // The heading's texts then come from the statement or from their fallbacks.
  const pending = params.landingData ?? {};
  const { transectionId: requestForQuotationId, currencyCode, organizationName } = pending;
  const open = useOpen();
  const approval = useUnderApproval(requestForQuotationId, params);
  const { statement, landing } = approval;

  // The row travels whole as landingData, since the next screen shows its name, unit and totals
  // without reading them again. The request id, currency and organization are not taken from the
  // row but from the pending statement.
  const openItem = (item: CSApprovalItemRow) =>
    open([
      'CSItemWiseFullDetails',
      {
        itemId: item.itemId,
        requestForQuotationId,
        landingData: item,
        currencyCode,
        organizationName,
      },
    ]);

  function approve() {
    if (!landing.busy && !landing.failed) return approval.approve(NO_SINGLE_SUPPLIER);
    // After an "Update", the figures still on show are no longer those that would be approved.
    raiseShields(); // and a double press would approve the new ones unseen
    showToast('The latest figures have not come yet. Please try again.', 'warning');
    // A failed read is started again here, so the approver need only press once more later. While
    // an approval is running no reload is begun.
    if (!approval.busy) void landing.reload();
  }

  return (
    <ApprovalPage
      of={approval}
      head={{
        date: dateOr(pending.transectionDate),
        status: 'Pending',
        organizationName,
        sourcingWord: 'Procurement',
        code: orText(pending.strCode),
        title: orText(pending.rfqTitle) || orText(statement?.rfqTitle),
        type: orText(pending.csType),
        createdBy: orText(pending.requestBy),
        notes: orText(statement?.approvalNotes) || orText(pending.strNarration),
      }}
      section={{ title: ITEM_WISE }}
      rows={asList<CSApprovalItemRow>(statement?.rowList)}
      row={(item) => (
        <ItemShare
          item={item}
          bidders={orText(item.totalBidder, '0')}
          quantity={orText(item.totalTakenQuantity, '0')}
          currencyCode={currencyCode}
          amount={orText(item.totalAmount, '0')}
          onPress={() => openItem(item)}
        />
      )}
      onApprove={approve}
    />
  );
}
