import { RecordList } from '@/patterns/lists/RecordList';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { useBuyer } from '../common/buyer';
import { getRequestForQuotationLanding } from '../common/rfq';
import { RfqCard } from '../common/RfqView';
import { rfqColour } from './looks';

/** The working unit's RFQs that are open for bidding. */
export function QuotiationNegotiationMainIndex() {
  const open = useOpen();
  const { businessUnitId } = useBuyer();
  const list = usePagedList(
    (pageNo) =>
      getRequestForQuotationLanding({
        businessUnitId,
        plantId: 0,
        warehouseId: 0,
        status: 'Live',
        pageNo,
        pageSize: PAGE_SIZE,
        search: '',
      }),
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
