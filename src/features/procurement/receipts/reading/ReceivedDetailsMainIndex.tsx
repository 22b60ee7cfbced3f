/*
 * Shows an order's receipts, item quantities and bills as three sections of one scrolling list.
 * Two loads run side by side: the receive report feeds the first two sections, the order's bills
 * feed the third. The open tab decides which sections are shown, and each of these is flattened
 * into a heading row and card rows, which the list renders as they are. Choosing a tab also
 * reloads both sources.
 */
import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { getBillsOfOrder } from '../../common/bills';
import { useBuyer } from '../../common/buyer';
import { getInventoryReceiveReport } from '../operations';
import type { ReceiveReportItemRow, ReceiveReportTransactionRow } from '../records';
import { BillCard, ItemCard, ReceiptCard } from './reportCards';

/**
 * The tab state holds either this word or the title of a section, so titles serve as tab values
 * too: they must differ from each other and from this one.
 */
const ALL = 'All';

type Section = { title: string; cards: ReactElement[] };

/** `businessUnitId` is the order's unit. Without it the order is one of the working unit. */
type Params = { poId: Id; businessUnitId?: Id };

/** What has been received of an order, and what of it has been billed. */
export function ReceivedDetailsMainIndex({ route }: ScreenProps<Params>) {
  const { poId } = route.params;
  // One buyer serves twice: it asks for the report, and its unit goes to every bill card. A bill
  // is thus opened in the order's unit, even where another unit is the working one.
  const buyer = useBuyer(route.params.businessUnitId);
  const report = useRecord(() => getInventoryReceiveReport(buyer, poId), about(poId));
  const bills = useList(() => getBillsOfOrder(poId), about(poId));

  const [tab, setTab] = useState(ALL);
  // Tabs calls this for a new tab and for a press on the open one, so pressing the same tab again
  // refreshes it. The reloads are not awaited: the tab changes at once, and the loading sign
  // follows `busy` of both.
  function choose(next: string) {
    setTab(next);
    void report.reload();
    void bills.reload();
  }

  const receipts = asList<ReceiveReportTransactionRow>(report.record?.itemDetails);
  const items = asList<ReceiveReportItemRow>(report.record?.itemSummary);
  // With one receipt, one item and no bills, "All" gives four rows: two headings with a card each.
  // The "Bill Summary" tab then gives its heading alone.
  const sections: Section[] = [
    {
      title: 'Received Details',
      cards: receipts.map((row, at) => <ReceiptCard key={at} row={row} />),
    },
    { title: 'Item Summary', cards: items.map((row, at) => <ItemCard key={at} row={row} />) },
    {
      title: 'Bill Summary',
      cards: bills.rows.map((bill, at) => (
        <BillCard key={at} bill={bill} businessUnitId={buyer.businessUnitId} />
      )),
    },
  ];
  // An empty section has only a place of its own.
  const shown = sections.filter(({ title, cards }) =>
    tab === ALL ? cards.length > 0 : tab === title,
  );

  return (
    <Page
      title="Receive PO"
      isScrollView={false}
      pinned={<LoadingContainer isLoading={report.busy || bills.busy} />}
    >
      <Tabs
        look="filled"
        isCentred
        of={[ALL, ...sections.map(({ title }) => title)]}
        value={tab}
        onChange={choose}
        onAgain={choose}
      />
      <LoadFailed of={report} asLine text="The receipts could not be loaded." />
      <LoadFailed of={bills} asLine text="The bills could not be loaded." />
      <CustomFlatList
        data={shown.flatMap(rowsOf)}
        RenderItems={({ item }) => item}
        question={tab}
      />
    </Page>
  );
}

/** There can be hundreds of cards, so each is a row of the list. */
const rowsOf = ({ title, cards }: Section) => [
  <View key="head" style={styles.head}>
    <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
    <CustomTextNew text={`total ${orText(cards.length)} list`} subTxt txtSize={13} />
  </View>,
  ...cards.map((card, at) => (
    <View key={at}>
      {at > 0 && <Rule />}
      {card}
      {at === cards.length - 1 && <Band />}
    </View>
  )),
];

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, paddingBottom: 4 },
  title: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
});
