/*
 * Lists purchase requests under status tabs, and opens one by press or starts a new one. The
 * chosen tab is the only state held here; `useLanding` receives it together with the operation and
 * a filter that keeps the rows of that status.
 */
import { useState } from 'react';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useOpen } from '@/patterns/screens';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { getStatus, statusChipOf } from '../common/purchaseRequest';
import { sourcingById } from '../common/sourcing';
import { useLanding } from '../common/useLanding';
import { getPurchaseRequestLanding, type PrLanding } from './operations';

/**
 * The words double as values: apart from "All", each is compared letter for letter with what
 * `getStatus` gives. Changing one for display alone would leave its tab without rows.
 */
const TABS = ['All', 'Pending', 'Approved', 'Declined'];

export function PurchaseReqestIndex() {
  const [status, setStatus] = useState('All');
  useShownWhole(() => setStatus('All'));
  // No row has the status "All", so that tab starts from an empty list.
  const landing = useLanding(getPurchaseRequestLanding, status, (rows) =>
    rows.filter((row) => getStatus(row) === status),
  );
  return (
    <RecordList
      title="Purchase Request"
      {...landing}
      tabs={<Tabs look="pill" of={TABS} value={status} onChange={setStatus} />}
      card={(row) => <RequestCard row={row} />}
      empty={{ from: 'never' }}
      add={['CreateEditPurchase']}
    />
  );
}

/**
 * A component and not a plain function inside `card`, because `useOpen` is a hook and needs a
 * component of its own for each row.
 */
function RequestCard({ row }: { row: PrLanding }) {
  const open = useOpen();
  // Only the id travels to the details, which load the request themselves, so a row that has gone
  // stale is not carried over.
  const { purchaseRequestId } = row;
  return (
    <DocumentCard
      head={<CardLine as="small" text={`Requested ${dateOr(row.requestDate)}`} />}
      status={statusChipOf(row)}
      onPress={() => open(['DetailsItemForPurchase', { purchaseRequestId }])}
    >
      <CardLine as="title" text={`PR Code: ${orText(row.purchaseRequestCode)}`} />
      <CardLine text={row.plantName} />
      <CardLine as="small" text={row.warehouseName} />
      <DottedLine
        icon={sourcingById(row.purchaseOrganizationId).icon}
        facts={[
          row.purchaseOrganizationName,
          row.purchaseRequestTypeName,
          `Total Item ${orText(row.totalItems)}`,
        ]}
      />
    </DocumentCard>
  );
}
