/*
 * Shows one RFQ with its standing on top and two tabs below: the lines of the supplier's current
 * bid, and the earlier bids. A single load of the current bid feeds both the first tab and,
 * through useEntry, the form that "Re-Bidding" opens. Whether the RFQ is local decides how amounts
 * are written and which screen an earlier bid opens in. The loads belong to Bidding and not to a
 * tab, so changing tabs does not discard them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { useList, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { dateOr, orText, plain } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { QuotationLine } from '../common/bids/records';
import { getSupplyChainTracking, SupplyTracking } from '../common/SupplyTracking';
import { unitOf } from '../common/units';
import { BidCard } from './BidCard';
import { useTimeLeft } from './facts';
import { currentLine } from './figures';
import { CURRENT_BID, getBid, getBiddingHistory } from './operations';
import { isLocal, type BiddingHistoryRow, type BiddingItem } from './records';
import { useEntry } from './useEntry';

const TITLE = 'Bidding Details';

const TABS = [
  { label: 'RFQ DETAILS', value: 'details' },
  { label: 'BIDDING HISTORY', value: 'history' },
];

/** An RFQ on which the supplier has bid. */
export function BiddingDetails({ route }: ScreenProps<{ biddingItem: BiddingItem }>) {
  const { biddingItem } = route.params;
  if (!biddingItem) return <NoRecord title={TITLE} />;
  // The key makes another RFQ mount a fresh Bidding, so the chosen tab and the loaded records of
  // the previous one are not carried over.
  return <Bidding key={biddingItem.requestForQuotationId} rfq={biddingItem} />;
}

/**
 * Used for bids that are not local. It gives no total, so Amounts receives undefined for it.
 */
const quantityOnly = (line: QuotationLine) => ({
  lines: [`Quantity: ${orText(line.requestQuantity)} ${unitOf(line, '')}`],
});

function Bidding({ rfq }: { rfq: BiddingItem }) {
  const open = useOpen();
  const [tab, setTab] = useState('details');
  const { requestForQuotationId: id, businessPartnerId } = rfq;
  // The bid that counts now; its lines fill the first tab and its record goes into useEntry as the
  // one to be replaced.
  const bid = useRecord(() => getBid(rfq, CURRENT_BID));
  const history = useList(() => getBiddingHistory(rfq));
  const tracking = useRecord(() =>
    getSupplyChainTracking(id, businessPartnerId, 'Request For Quotation'),
  );
  const { lines, form } = useEntry(rfq, bid.record);
  // Picked once for the whole list, because being local is a property of the RFQ and not of a
  // line.
  const amountsOf = isLocal(rfq) ? currentLine : quantityOnly;

  // Opens the form only when both the bid and at least one RFQ line are there, since the form
  // needs the old bid to start from and the lines to put rates on.
  function bidAgain() {
    if (bid.record && lines.rows.length > 0) return open(form);
    // Loads that are already running are left alone. If the bid has come but the lines came back
    // empty, both are idle and both are asked for again; if the lines are still on their way, only
    // the bid is.
    for (const load of [bid, lines]) if (!load.busy) void load.reload();
    showToast('Your last bid has not been loaded yet. Please try again.', 'warning');
  }

  const head = (
    <>
      <View style={styles.title}>
        <BlockHead title={orText(rfq.rfqTitle)} hint={rfq.paymentTerms} />
      </View>
      <SupplyTracking of={tracking} />
    </>
  );

  // Both lists stand at the same place in the tree, so without a key React would reuse one list's
  // state for the other. The bid is a single record, so its load is spread and given rows to make
  // it fit LoadedList; its busy state and reload come along.
  return (
    <Page title={TITLE} isScrollView={false}>
      <Standing rfq={rfq} onBidAgain={bidAgain} />
      <Tabs of={TABS} look="plain" isEven value={tab} onChange={setTab} />
      {tab === 'details' ? (
        <LoadedList
          key={tab}
          list={{ ...bid, rows: asList<QuotationLine>(bid.record?.quotationList) }}
          headerComponent={head}
          RenderItems={({ item }) => <BidCard line={item} {...amountsOf(item)} />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <LoadedList
          key={tab}
          list={history}
          RenderItems={({ item }) => <HistoryEntry biddingItem={rfq} itemData={item} />}
          contentContainerStyle={styles.list}
        />
      )}
    </Page>
  );
}

/** Whether the window is still open is left to the server. */
function Standing({ rfq, onBidAgain }: { rfq: BiddingItem; onBidAgain: () => void }) {
  // Only a flag that is exactly true reveals the rank. With the flag absent, a rank of 4 still
  // leads to "N/A".
  const rank = rfq.isRankShow === true ? plain(rfq.rank) : '';
  // useTimeLeft is a hook called in the middle of the JSX, so that line must stay outside any
  // condition.
  return (
    <View style={styles.standing}>
      <CardLine as="small" text={`Posted ${dateOr(rfq.rfqDate)}`} />
      <CardLine as="small" text={`Time left:  ${useTimeLeft(rfq)}`} />
      <View style={styles.row}>
        <View style={styles.wide}>
          <CardLine as="title" text={`Bidding Rank: ${rank ? `${rank}th` : 'N/A'}`} />
          <CardLine as="small" text={`Last Bidding Date: ${dateOr(rfq.validTillDate)}`} />
        </View>
        {rfq.status === 'Applied' && (
          <TextLink text="Re-Bidding" icon="arrow-upward" onPress={onBidAgain} />
        )}
      </View>
    </View>
  );
}

function HistoryEntry(earlier: { biddingItem: BiddingItem; itemData: BiddingHistoryRow }) {
  const open = useOpen();
  const { biddingItem, itemData } = earlier;
  // Follows the same local or foreign split as the amounts. The chosen screen receives the RFQ
  // together with the history row.
  const view = isLocal(biddingItem) ? 'BiddingHistoryViewDetails' : 'ForeignBiddingHistoryDetails';
  return (
    <Card style={[styles.row, styles.entry]}>
      <View style={styles.wide}>
        <CardLine as="title" text={itemData.biddingSerial} />
        <CardLine as="small" text={`Date: ${dateFormater(itemData.actionDateTime)}`} />
      </View>
      <TextLink text="View Details" onPress={() => open([view, { biddingItem, itemData }])} />
    </Card>
  );
}

const styles = StyleSheet.create({
  standing: { gap: 2, paddingVertical: 12, paddingHorizontal: 16, backgroundColor: COLORS.newGray },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 6 },
  wide: { flex: 1, gap: 2 },
  list: { paddingBottom: 24 },
  title: { padding: 16 },
  entry: { marginTop: 12, marginHorizontal: 16 },
});
