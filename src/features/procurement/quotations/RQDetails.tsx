/*
 * Shows one stored RFQ and offers to edit it where canEdit allows. It loads the record by the
 * route's id, has rfqFacts turn it into labelled facts, and hands those to RfqView in the order
 * and wording of this screen. Items, suppliers and other information lead on to screens that get
 * their data from the record loaded here.
 */
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { StatusChip } from '@/ui/StatusChip';
import { useBuyer } from '../common/buyer';
import { getRequestForQuotationDetails, hasReferences } from '../common/rfq';
import { rfqChip, rfqFacts, RfqView } from '../common/RfqView';
import { canEdit } from './rules';
import { colourInDetails } from './statusColours';

export function RQDetails({ route }: ScreenProps<{ requestForQuotationId: Id }>) {
  const id = route.params.requestForQuotationId;
  const open = useOpen();
  const { businessUnitName } = useBuyer();
  // `bad` stands after the spread so that it holds whatever about(id) brings along.
  const { record: rfq, ...load } = useRecord(() => getRequestForQuotationDetails(id), {
    ...about(id),
    bad: 'keep',
  });
  // Runs on every render, also while there is no record yet, so the facts have to be made from
  // undefined as well.
  const facts = rfqFacts(rfq);
  // The id in the record, not the one in the route: while no record with an id has come, the edit
  // button stays away.
  const rfqId = rfq?.requestForQuotationId;
  // Passes on the id alone; the form loads the RFQ itself and so starts from what is stored by
  // then.
  const edit = { alterIcon: 'edit', alterIconPress: () => open(['CreateEditRQ', { rfqId }]) };

  return (
    <Page
      title="RFQ Details"
      isScrollView={false}
      bar={Boolean(rfqId) && canEdit(rfq) ? edit : undefined}
    >
      <LoadFailed of={load} asLine text="This RFQ could not be loaded." />
      <RfqView
        rfq={rfq}
        note={`Request for Quotation will remain in ${businessUnitName}.`}
        facts={[
          {
            ...facts.created,
            badge: <StatusChip {...rfqChip(rfq, colourInDetails(rfq?.status))} />,
          },
          facts.title,
          { ...facts.code, label: 'RFQ ID' },
          facts.type,
          facts.organisation,
          facts.plant,
          facts.warehouse,
          facts.delivery,
        ]}
        otherInfo={{
          hint: 'Add more terms & conditions',
          to: ['OtherInfoDetails', { rfqDetails: rfq }],
        }}
        timeline={[
          { ...facts.start, label: 'Start date & time' },
          { ...facts.end, label: 'End date & time' },
          { ...facts.rank, value: orNA(facts.rank.value) },
        ]}
        items={{
          hint: `You have added items ${hasReferences(rfq) ? 'with' : 'without'} reference`,
          // The odd capitals in rfqquantity and uoMname are the row's own keys and must be kept.
          lines: (row) => [
            `Quantity: ${plain(row.rfqquantity)} ${orText(row.uoMname)}`,
            `Supplier Bid Count: ${plain(row.totalBidder)}`,
          ],
          // Hands over the whole row, so the next screen gets the item as it was loaded here, with
          // a flag that tells where it was opened from.
          to: (item) => ['ItemDetailsFromRFQDetails', { isFromRFQDetails: true, item }],
        }}
        suppliers={{ to: (supplier) => ['SupplierDetails', { isFromRFQDetails: true, supplier }] }}
      />
    </Page>
  );
}
