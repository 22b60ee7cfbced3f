import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import type { PendingApproval } from '../common/documentApproval/operations';
import { PendingByPlant, type PendingKind } from '../common/documentApproval/PendingByPlant';
import { sourcingByName } from '../common/sourcing';

const words = (...parts: unknown[]) =>
  parts
    .map((part) => orText(part))
    .filter(Boolean)
    .join(' ');

const raised = (word: string, row: PendingApproval) => (
  <CardLine as="small" text={words(word, dateOr(row.transectionDate), '|', row.requestBy)} />
);

const handedOn = (row: PendingApproval) => ({
  itemApprovalId: row.approvalId,
  itemQuantity: row.quantity,
});

const requests: PendingKind = {
  title: 'Purchase Request Approve',
  type: 'Purchase Request',
  lines: (row) => (
    <>
      {raised('Requested', row)}
      <CardLine as="title" text={row.plantName} />
      <CardLine as="small" text={row.whName} />
      <DottedLine
        icon={sourcingByName(row.organizationName).icon}
        facts={[row.organizationName, row.typeName, words('Quantity', row.quantity)]}
      />
    </>
  ),
  opens: (row) => [
    'PurchaseRequestApproveItemDetails',
    { purchaseRequestId: row.transectionId, ...handedOn(row), requestedBy: row.requestBy },
  ],
};

const orders: PendingKind = {
  title: 'Purchase Order Approve',
  type: 'Purchase Order',
  lines: (row) => (
    <>
      {raised('Request', row)}
      <CardLine as="small" text={[row.plantName, row.whName].filter(Boolean).join(', ')} />
      <DottedLine
        facts={[
          words('Amount', row.currencyCode, orText(row.amount, '0')),
          row.typeName,
          words('Quantity', row.quantity),
        ]}
      />
      <CardLine text={words('Supplier', row.supplyer)} />
    </>
  ),
  opens: (row) => [
    'PurchaseOrderApprovalDetails',
    { purchaseOrderId: row.transectionId, ...handedOn(row), preparedBy: row.requestBy },
  ],
};

export const PurchaseRequestApproveIndex = () => <PendingByPlant {...requests} />;

export const PurchaseOrderApproveIndex = () => <PendingByPlant {...orders} />;
