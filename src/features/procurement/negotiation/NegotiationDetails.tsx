/*
 * Shows one RFQ under two tabs: the suppliers' bids, which can be narrowed by status, and the
 * details of the RFQ itself. The chosen tab and status both refresh the bids, while the details
 * wait until their tab is opened. The bid rows pass a local filter on their way to the cards, so
 * that a new status has something fitting to show before its answer comes. Pressing a card that
 * allows it opens the rate entry screen with the bid and the landing row.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { about, rowsOf, useLoad, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { Tabs, type Tab } from '@/ui/Tabs';
import { getRequestForQuotationDetails, type RfqLanding } from '../common/rfq';
import { FOREIGN_PROCUREMENT } from '../common/sourcing';
import { BidCard } from './BidCard';
import { getSupplierBidsLandingData, type BidStatus, type SupplierBidSummary } from './operations';
import { QuotationDetails } from './QuotationDetails';
import { showsRanks } from './rules';

type Side = 'bids' | 'details';

const SIDES: Tab<Side>[] = [
  { label: 'SUPPLIER BIDS', value: 'bids' },
  { label: 'QUOTATION DETAILS', value: 'details' },
];

/**
 * The label is for reading; the value is what the request sends and what `row.status` is compared
 * with, hence "No-participate" beside "NoParticipate".
 */
const STATUSES: Tab<BidStatus>[] = [
  { label: 'All', value: 'All' },
  { label: 'Applied', value: 'Applied' },
  { label: 'No-participate', value: 'NoParticipate' },
];

/** One live RFQ from the purchaser's side: who has bid, and what was asked for. */
export function NegotiationDetails({ route }: ScreenProps<RfqLanding>) {
  const rfqLanding = route.params;
  const id = rfqLanding.requestForQuotationId;
  const open = useOpen();
  const [side, setSide] = useState<Side>('bids');
  const [status, setStatus] = useState<BidStatus>('All');

  // What remains of the result after `data` is kept together as `load`, so that the list can be
  // given the same loading state with the filtered rows in place of the loaded ones.
  const { data: bids, ...load } = useLoad(
    async () => {
      // The status asked for is kept with its rows, so that a later render can tell which tab they
      // answer. After "All" has brought one applied and one non-participating supplier, a switch
      // to "Applied" shows the first of them at once. Going from "Applied" to "All" keeps the
      // applied ones on view until the full answer is there.
      const rows = rowsOf<SupplierBidSummary>(await getSupplierBidsLandingData(id, status));
      return rows && { rows, status };
    },
    { ...about(id), refresh: [side, status] },
  );
  // Enabled by the details tab, so someone who looks only at the bids does not cause this request.
  const rfq = useRecord(() => getRequestForQuotationDetails(id), {
    again: [id],
    enabled: side === 'details',
  });

  // Until a sub-tab has its own answer, it shows what fits it of the one before.
  const shown = (bids?.rows ?? []).filter(
    (row) => status === bids?.status || status === 'All' || status === row.status,
  );
  // Worked out once from the rows on view and handed to every card, since a single card cannot
  // know what the others hold.
  const hasRanks = showsRanks(shown);
  // Any organisation other than the foreign one leads to the local entry. Both screens take the
  // same two parameters, so the name is all that differs.
  const entry =
    rfqLanding.purchaseOrganizationId === FOREIGN_PROCUREMENT.value
      ? 'ForeignNegotiationSupplierDetails'
      : 'NegotiationSupplierDetails';

  // The page itself does not scroll, because the list does. `LoadingContainer` follows the details
  // request alone; the loading state of the bids reaches the list through `load`.
  return (
    <Page title="Negotiation Details" isScrollView={false}>
      <Tabs look="band" isEven of={SIDES} value={side} onChange={setSide} />
      <LoadingContainer isLoading={rfq.busy} />
      {side === 'details' ? (
        <QuotationDetails rfqDetails={rfq.record} />
      ) : (
        <>
          <Tabs
            look="pill"
            of={STATUSES}
            value={status}
            onChange={setStatus}
            onAgain={load.reload}
          />
          <LoadedList
            list={{ ...load, rows: shown }}
            question={status}
            contentContainerStyle={styles.cards}
            RenderItems={({ item }) => (
              <BidCard
                supplier={item}
                hasRank={hasRanks}
                onEnter={() => open([entry, { negotiationDetails: item, rfqLanding }])}
              />
            )}
          />
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ cards: { paddingHorizontal: 16, paddingBottom: 24 } });
