/*
 * Arranges an RFQ for the shared `RfqView`, and exports the list of summary facts for use outside
 * the tab as well. Both draw on `rfqFacts`, so a fact reads the same in either place. The RFQ may
 * be undefined, so it is read with that in mind throughout.
 */
import { orText } from '@/ui/format/fallbacks';
import { hasReferences, type RequestForQuotation } from '../common/rfq';
import { partnerAddressSubString, rfqFacts, RfqView } from '../common/RfqView';

/** What the details tab and the summary sheet both say of an RFQ. */
export function summaryFacts(rfq: RequestForQuotation | undefined) {
  const { created, title, code, type, organisation, plant, warehouse, delivery } = rfqFacts(rfq);
  // Copied with a new label, which leaves the fact that `rfqFacts` returned unchanged.
  const createdAt = { ...created, label: 'Created At' };
  return [createdAt, title, code, type, organisation, plant, warehouse, delivery];
}

/**
 * Can be drawn before the RFQ has arrived. The items hint says "without" only for a loaded RFQ
 * that has no references, so until then it says "by".
 */
export function QuotationDetails({ rfqDetails: rfq }: { rfqDetails?: RequestForQuotation }) {
  const { start, end, rank } = rfqFacts(rfq);
  return (
    <RfqView
      rfq={rfq}
      note={`RFQ remain in ${orText(rfq?.businessUnitName)}.`}
      facts={summaryFacts(rfq)}
      otherInfo={{ to: ['RFQOthersInfoDetails', rfq ?? {}] }}
      timeline={[start, end, rank]}
      items={{
        hint: `You have added items ${rfq && !hasReferences(rfq) ? 'without' : 'by'} reference`,
        lines: (row) => [orText(row.rfqquantity)],
        to: (item) => ['RFQItemDetails', { item, quoDetLan: rfq }],
      }}
      suppliers={{
        address: partnerAddressSubString,
        to: (partner) => ['RFQSupplierDetails', partner],
      }}
    />
  );
}
