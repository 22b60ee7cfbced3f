/*
 * Lists the RFQs with status "Live" for the buyer's business unit, a page at a time.
 * `landingQuery` combines unit, status and page number into the query, and each row becomes an
 * `RfqCard`. A press passes the whole row on as the parameters of `NegotiationDetails`, which
 * takes the RFQ's id and purchase organisation from it and hands it further to the rate entry.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { useBuyer } from '../common/buyer';
import { getRequestForQuotationLanding } from '../common/rfq';
import { RfqCard } from '../common/RfqView';
import { landingQuery } from '../common/useLanding';
import { rfqColour } from './looks';

/** The working unit's RFQs that are open for bidding. */
export function QuotiationNegotiationMainIndex() {
  const open = useOpen();
  const { businessUnitId } = useBuyer();
  // The unit is used inside the callback, so it is also named in `again`: after a change of unit,
  // the rows of the old one must not stay.
  const list = usePagedList(
    (pageNo) => getRequestForQuotationLanding(landingQuery(businessUnitId, 'Live', pageNo)),
    { again: [businessUnitId] },
  );
  return (
    <RecordList
      title="Negotiation & Quotation"
      list={list}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
      card={(rfq) => (
        <RfqCard
          rfq={rfq}
          chipColour={rfqColour(rfq.status)}
          onPress={() => open(['NegotiationDetails', rfq])}
        >
          <CardLine as="title" text={rfq.rfqTitle} />
          <CardLine as="label" text={rfq.requestForQuotationCode} />
          <CardLine as="small" text={`${orText(rfq.plantName)}, ${orText(rfq.warehouseName)}`} />
        </RfqCard>
      )}
    />
  );
}
