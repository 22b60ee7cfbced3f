import type { Id } from '@/network/answers';
import { about, rowsOf, useLoad, useRecord } from '@/patterns/loading/useLoad';
import { useBuyer } from '../../common/buyer';
import type { PendingApproval } from '../../common/documentApproval/operations';
import { useApprove } from '../../common/documentApproval/useApprove';
import { getRequestForQuotationDetails, type RequestForQuotation } from '../../common/rfq';
import { getCSApprovalLanding } from './operations';
import type { CSApprovalLanding } from './records';

/** What the list of pending statements hands on. */
export type Pending = {
  landingData: PendingApproval;
  /** The plant that the statement was listed for. */
  plantValue: number;
};

export type UnderApproval = ReturnType<typeof useUnderApproval>;

const ALL_WAREHOUSES = 0;

/** An RFQ, its statement, and the way to approve it. That closes the screen. */
export function useUnderApproval(rfqId: Id, { landingData, plantValue }: Partial<Pending>) {
  const { businessUnitId } = useBuyer();
  const asked = { ...about(rfqId), refresh: [businessUnitId] };

  const rfq = useRecord<RequestForQuotation>(() => getRequestForQuotationDetails(rfqId), asked);
  async function readStatements() {
    const rows = rowsOf<CSApprovalLanding>(
      await getCSApprovalLanding(businessUnitId, plantValue, ALL_WAREHOUSES, rfqId),
    );
    // An empty answer leaves the statement on show; one of other RFQs alone takes it away.
    if (rows?.length === 0) return null;
    return rows?.filter((row) => String(row.requestForQuotationId) === String(rfqId));
  }
  const landing = useLoad(readStatements, { ...asked, bad: 'keep' });
  const statement = landing.data?.[0];
  const approval = useApprove('Request For Quotation', {
    id: rfqId,
    plantId: plantValue,
    step: landingData ?? {},
    record: statement,
    isSummary: true,
    read: async () => (await readStatements())?.[0],
    reload: landing.reload,
  });

  return {
    rfqDetails: rfq.record,
    statement,
    busy: rfq.busy || landing.busy || approval.busy,
    isApproving: approval.busy,
    canApprove: Boolean(rfqId) && Boolean(landingData),
    landing,
    approve: approval.run,
  };
}
