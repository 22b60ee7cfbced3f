/*
 * Both screens take the RFQ and the chosen history row from the route and go through one hook,
 * which loads that row's bid by its id and offers its lines as the rows of a list. The local
 * screen takes its totals from the history row, so they stand before the bid has arrived, and only
 * the currency code from the first loaded line. The foreign screen shows nothing but the loaded
 * bid.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { CardLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { figure, orNA, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { PortLines } from '../common/bids/PortLines';
import type { QuotationEntry, QuotationLine } from '../common/bids/records';
import { FileLinks } from '../common/files/FileLinks';
import { Amounts, BidCard } from './BidCard';
import { earlierLine, earlierTotals } from './figures';
import { getBid } from './operations';
import type { BiddingHistoryRow, BiddingItem } from './records';
import { useRfqSummary } from './useRfqSummary';

// One bid of the history, read: a local one by its amounts, a foreign one by its terms and ports.

type Props = ScreenProps<{ biddingItem: BiddingItem; itemData: BiddingHistoryRow }>;

/**
 * Missing route params become empty records, so both screens can read fields without checking for
 * them.
 */
function useEarlierBid({ biddingItem: rfq = {}, itemData: row = {} }: Props['route']['params']) {
  const id = row.negotiationHeaderId;
  // Without its id the server would answer the current bid.
  const { record: bid = {}, ...load } = useRecord(() => getBid(rfq, id), about(id));
  // The rest of the load's state travels with the rows, so that LoadedList can tell a bid that has
  // failed to load from one without lines.
  return { rfq, row, bid, list: { ...load, rows: asList<QuotationLine>(bid.quotationList) } };
}

/**
 * Until the lines arrive rows[0] is undefined and the currency code is empty; "BDT" joins the item
 * amount once the first line is there. The code of that one line stands for the whole bid.
 */
export function BiddingHistoryViewDetails({ route }: Props) {
  const { rfq, row, list } = useEarlierBid(route.params);
  const summary = useRfqSummary(rfq, 'windowInDays');
  return (
    <Page title={`${orText(row.biddingSerial)} History`} bar={summary.bar} isScrollView={false}>
      <View style={[styles.block, styles.totals]}>
        <Amounts {...earlierTotals(row, orText(list.rows[0]?.currencyCode))} />
      </View>
      <LoadedList
        list={list}
        RenderItems={({ item }) => <BidCard line={item} {...earlierLine(item)} />}
        contentContainerStyle={styles.list}
      />
      {summary.sheet}
    </Page>
  );
}

/**
 * The terms go in as the list's header, whereas the local screen sets its totals above the list.
 * The bid is an empty record until the answer comes, so Shipment has to cope with every field
 * missing.
 */
export function ForeignBiddingHistoryDetails({ route }: Props) {
  const { bid, list } = useEarlierBid(route.params);
  return (
    <Page title="Bidding History" isScrollView={false}>
      <LoadedList
        list={list}
        headerComponent={<Shipment bid={bid} />}
        RenderItems={({ item }) => <ForeignLine line={item} />}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

/**
 * The dates are formatted before orNA sees them, so it judges the text to be shown and not the raw
 * value.
 */
function Shipment({ bid }: { bid: QuotationEntry }) {
  return (
    <>
      <View style={styles.block}>
        <CardLine text={`Shipment Mode - ${orNA(bid.modeOfShipment)}`} />
        <CardLine text={`EDT Date - ${orNA(dateFormater(bid.edtDate))}`} />
        <CardLine text={`ETA/Laycan - ${orNA(dateFormater(bid.laycanOrEtaDate))}`} />
        <CardLine text={`Incotrems - ${orNA(bid.incotermsName)}`} />
        <CardLine text={`Terms and Condition - ${orNA(bid.termsAndConditions)}`} />
        <FileLinks files={bid.attachmentList} />
      </View>
      <Band />
    </>
  );
}

/**
 * The currency stands once, in the heading of the rates, because it belongs to the line and not to
 * a port. The column texts are functions, as each is worked out from a port.
 */
const ForeignLine = ({ line }: { line: QuotationLine }) => (
  <>
    <View style={styles.block}>
      <CardLine as="title" text={line.itemName} />
      <CardLine text={`Quantity - ${figure(line.requestQuantity)} ${orText(line.uoMname)}`} />
      <CardLine as="small" text={line.itemDescription} />
      <View style={styles.ports}>
        <PortLines
          ports={line.portList}
          columns={[
            { title: 'Port', text: (port) => orNA(port.portName) },
            { title: `Rate (${orText(line.currencyCode)})`, text: (port) => orNA(port.rate) },
            { title: 'Remarks', text: (port) => orNA(port.portRemarks), maxLines: 2 },
          ]}
        />
      </View>
    </View>
    <Band />
  </>
);

/**
 * The negative margin takes back 8 of the block's 16 of padding, which leaves 8 below the ports.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  block: { gap: 4, padding: 16 },
  totals: { backgroundColor: COLORS.newGray },
  ports: { marginTop: 8, marginBottom: -8 },
});
