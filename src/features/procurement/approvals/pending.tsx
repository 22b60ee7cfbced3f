/*
 * Describes three kinds of documents that wait for approval; `PendingByPlant` turns each
 * description into a screen. For a row of the list, `lines` draws the card, and `opens` names the
 * screen to go to with its params. Those params are the contract with the details screens, which
 * read them by exactly these names.
 */
import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import type { PendingApproval } from '../common/documentApproval/operations';
import { PendingByPlant, type PendingKind } from '../common/documentApproval/PendingByPlant';
import { sourcingByName } from '../common/sourcing';

/**
 * Leaves out blank parts, so no double spaces appear: without a date the line reads "Request |
 * Imran". A quantity of 0 is left out as well, while the amount of an order brings its own
 * fallback and reads "Amount 0".
 */
const words = (...parts: unknown[]) =>
  parts
    .map((part) => orText(part))
    .filter(Boolean)
    .join(' ');

const raised = (word: string, row: PendingApproval) => (
  <CardLine as="small" text={words(word, dateOr(row.transectionDate), '|', row.requestBy)} />
);

/**
 * Filters before joining, so a missing plant or warehouse leaves no stray comma.
 */
const site = (row: PendingApproval) => (
  <CardLine as="small" text={[row.plantName, row.whName].filter(Boolean).join(', ')} />
);

/**
 * Renames the approval step for the details screen, which needs it to approve.
 */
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
      {site(row)}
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

const statements: PendingKind = {
  title: 'Plant (CS Approval)',
  type: 'Request For Quotation',
  placeholder: 'Choose',
  lines: (row) => (
    <>
      <CardLine text={row.rfqTitle} />
      <CardLine
        as="small"
        text={words('CS prepared', dateFormater(row.quotationEntryStart), '|', row.requestBy)}
      />
      {site(row)}
      <DottedLine
        icon={sourcingByName(row.organizationName).icon}
        facts={[row.organizationName, row.typeName]}
      />
    </>
  ),
  // Only this exact type opens the item-wise screen; any other value, a missing one included, goes
  // to the supplier-wise one. That screen also gets the id by itself.
  opens: (landingData, plantValue) =>
    landingData.csType === 'Item Wise CS'
      ? ['CSItemWiseDetails', { landingData, plantValue }]
      : [
          'CSapprovalSupplyWiseDetails',
          { requestForQuotationId: landingData.transectionId, plantValue, landingData },
        ],
};

export const PurchaseRequestApproveIndex = () => <PendingByPlant {...requests} />;

export const PurchaseOrderApproveIndex = () => <PendingByPlant {...orders} />;

export const ComparatiStatementApprovalIndex = () => <PendingByPlant {...statements} />;
