/*
 * Shows the last bid of one bidder: amount, terms and attachments in a head card, then a card with
 * a small grid for each quoted line. The bidder's own details arrive with the navigation, while
 * the terms, files and lines come from a read keyed by the two request ids. The head can therefore
 * name the bidder even while the read is under way or has failed. Pressing a line's title passes
 * that line to the one facts sheet below the list.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { cut } from '@/ui/format/cut';
import { orText, sumOf } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { getSupplierLastBidDetails } from '../../common/bids/operations';
import type { QuotationLine } from '../../common/bids/records';
import { currencyOf } from '../../common/currency';
import { FileLinks } from '../../common/files/FileLinks';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../common/ItemFacts';
import { BidderRow } from '../parts/BidderRow';
import { ItemTitle } from '../parts/ItemSummary';
import { PlaceGrid, type GridRow } from '../parts/PlaceGrid';
import type { CSApprovalBidder } from './records';

/**
 * The two ids find the bid. The supplierInfo is the row pressed on the screen before, and its
 * totalValue is the amount in the head; that amount is not worked out from the lines shown below
 * it.
 */
type Params = {
  rfqId: number | undefined;
  partnerRfqId: number | undefined;
  supplierInfo: CSApprovalBidder;
};

/** One local bidder's last bid, for the approver of a supplier-wise statement. */
export function CSSupplierWiseStatement({ route }: ScreenProps<Params>) {
  const { rfqId, partnerRfqId, supplierInfo } = route.params;
  // The record is renamed to bid and may be undefined until the read has ended, hence the optional
  // access in the list and its head. What remains of the load drives the loader and the failure
  // line.
  const { record: bid, ...load } = useRecord(
    () => getSupplierLastBidDetails(rfqId, partnerRfqId),
    about(rfqId, partnerRfqId),
  );
  // One sheet serves the whole list: show receives the pressed line, and the sheet then reads it
  // from here. Before the first press there may be no line, so its fields are read with optional
  // access.
  const { line, show, sheet } = useLineSheet<QuotationLine>();
  return (
    <Page
      title="Supplier's Statement"
      bar={{ elevation: false }}
      pinned={<LoadingContainer isLoading={load.busy} />}
      isScrollView={false}
      style={styles.ground}
    >
      <LoadFailed of={load} asLine text="This bid could not be loaded." />
      <CustomFlatList
        data={asList<QuotationLine>(bid?.dataList)}
        firstRows={4}
        headerComponent={
          <View style={styles.card}>
            <BidderRow
              bidder={supplierInfo}
              amount={`${currencyOf(supplierInfo)} ${orText(supplierInfo?.totalValue)}`}
            />
            <View>
              <Caption text="Terms & Conditions" />
              <CustomTextNew
                text={bid?.termsAndConditions}
                txtColor={COLORS.black}
                lineHight={20}
              />
            </View>
            <View>
              <Caption text="Attachment" />
              <FileLinks
                files={bid?.attachmentList}
                word="Attachment -"
                colour={COLORS.primary}
                isColumn
              />
            </View>
          </View>
        }
        RenderItems={({ item }) => (
          <View role="group" aria-label={orText(item.itemName)} style={styles.card}>
            <ItemTitle text={cut(orText(item.itemName), 45)} onPress={() => show(item)} />
            <PlaceGrid columns={[item]} rows={rowsOf(item)} />
          </View>
        )}
      />
      <ItemFactsSheet
        {...sheet}
        item={line}
        below={[quantityFact('RFQ Quantity', line?.rfqquantity, line?.uoMname)]}
      />
    </Page>
  );
}

const Caption = ({ text }: { text: string }) => (
  <CustomTextNew text={text} txtColor={COLORS.textColor} txtWeight="600" lineHight={22} />
);

/**
 * Built anew for each line, since the values are taken from the line itself and not from a column.
 * The grid gets just this one column, and each row gives its content as "across" where a
 * comparison of several bids would give a cell function.
 */
function rowsOf(line: QuotationLine): GridRow<QuotationLine>[] {
  const { totalAmount, totalVatAmount } = line;
  // An amount that is not given stays empty instead of leaving the currency code standing alone.
  // With 250 in BDT the text is "BDT 250".
  const money = (amount: unknown) => orText(amount) && `${currencyOf(line)} ${orText(amount)}`;
  // The sum is made only when the line has an amount of its own; otherwise the VAT alone would
  // pass for a total. An amount of 200 with VAT of 15 gives 215.
  const total = orText(totalAmount) && sumOf([totalAmount, totalVatAmount]);
  const chat = (
    <Icon name="chat-bubble-outline" size={18} color={COLORS.graySubText} style={styles.chat} />
  );
  return [
    { title: 'Index Chat', across: chat },
    { title: 'Supplier Rate', across: money(line.supplierRate) },
    { title: 'Negotiate Rate', across: money(line.negotiationRate) },
    { title: 'Quantity', across: orText(line.rfqquantity) },
    { title: 'Amount', across: money(totalAmount) },
    { title: 'Vat %', across: orText(line.vatPercentage) },
    { title: 'Vat Amount', across: money(totalVatAmount) },
    { title: 'Total Amount', across: money(total) },
  ];
}

/**
 * The list stands on the grey ground, and the white cards are parted by their bottom margin, which
 * lets that ground show through. The head uses the same card style as the lines, so a change here
 * moves both.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: COLORS.offDay },
  card: { gap: 12, marginBottom: 8, padding: 16, backgroundColor: COLORS.white },
  chat: { alignSelf: 'center' },
});
