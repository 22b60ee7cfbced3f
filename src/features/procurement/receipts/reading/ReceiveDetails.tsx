/*
 * Shows one goods receipt with its papers, photos, lines and total, and keeps the place of receipt
 * in a sheet behind a button in the bar. Like the store's view of a receipt it is given an id and
 * loads the record through useReceipt. Header fields are turned into facts by two helpers below
 * the component, and the same header feeds the sheet. Photos can be edited only from a receipt
 * that has loaded and is not out of reach.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BarButton } from '@/ui/appBar/BarButton';
import { BlockHead } from '@/ui/blocks';
import { Facts, type Fact } from '@/ui/Facts';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { TotalBand } from '@/ui/TotalBand';
import { EntryList } from '../../common/EntryList';
import { FactPairs } from '../../common/FactPairs';
import { FileGrid } from '../../common/files/FileTiles';
import { ItemSheet } from '../../common/ItemFacts';
import { PageBlock } from '../../common/PageBlock';
import { useReceipt } from '../operations';
import type { InventoryTransactionDetails, InventoryTransactionLine } from '../records';
import { photoCaption } from './attachments';

/**
 * The header may be missing from a record, so the helpers take the type without that case and the
 * component settles it once.
 */
type Header = NonNullable<InventoryTransactionDetails['header']>;

/** A goods receipt, as the buyer sees it. */
export function ReceiveDetails({ route }: ScreenProps<{ inventoryTransactionId: Id }>) {
  const { receipt, ...load } = useReceipt(route.params.inventoryTransactionId);
  const open = useOpen();
  // Opened by the bar button and closed by the sheet itself. The sheet can be opened before the
  // receipt has come and then shows the fallback texts.
  const [isPlaceShown, setIsPlaceShown] = useState(false);
  // An empty header lets the page draw while loading, or after a failure, with a fallback for each
  // field.
  const header = receipt?.header ?? {};
  // Made once because it is shown twice, among the head facts and in the band above the items, and
  // both must agree.
  const total = `BDT ${orText(header.totalAmount)}`;
  // The photos are saved as one set: from an old receipt, those added last would be lost.
  const isOutOfReach = useIsOutOfReach(receipt);
  // Given to the attachment heading only once a receipt is there and within reach; otherwise the
  // heading has no action at all.
  const editPhotos = {
    text: 'Add/Edit',
    icon: 'add',
    // The whole receipt is passed on, not just its id, so the editor starts from the files it
    // already has. As the set is saved as a whole, starting without them would drop them.
    onPress: () => receipt && open(['ReceivedPOAttachmentEditDelete', { invtrnsDetails: receipt }]),
  };

  // Rows and files fall back to empty lists, so the page keeps its shape before the record
  // arrives. The head facts, other info and photos are passed to EntryList as its head and stand
  // above the lines.
  return (
    <Page
      title="Received Details"
      isScrollView={false}
      bar={{
        components: (
          <BarButton name="info-outline" label="Place" onPress={() => setIsPlaceShown(true)} />
        ),
      }}
    >
      <LoadFailed of={load} asLine text="This receipt could not be loaded." />
      <EntryList
        of={asList<InventoryTransactionLine>(receipt?.rowList)}
        entryOf={(line) => ({
          title: line.itemName,
          lines: [
            `UoM - ${orText(line.uoMname)}`,
            `Qty: ${orText(line.numTransactionQuantity)}, Amount: BDT ${orText(line.monTransactionValue)}`,
            `Bin Number ${orText(line.strBinNo)}`,
            `Location ${orText(line.inventoryLocationName)}`,
          ],
        })}
        head={
          <>
            <View style={styles.head}>
              <FactPairs of={headOf(header, total)} />
            </View>
            <PageBlock>
              <BlockHead title="Other Info" />
              <Facts facts={otherInfoOf(header)} values="in a column" labelShare="40%" />
            </PageBlock>
            <PageBlock>
              <BlockHead
                title="Attachment"
                action={receipt && !isOutOfReach ? editPhotos : undefined}
              />
              <FileGrid files={receipt?.attachmentList ?? []} captionOf={photoCaption} />
            </PageBlock>
            <PageBlock>
              <BlockHead title="Item List" />
              <TotalBand texts={[`Total Amount ${total}`]} />
            </PageBlock>
          </>
        }
      />
      <ItemSheet open={isPlaceShown} onClose={() => setIsPlaceShown(false)} label="Place">
        <Facts
          facts={[
            { icon: 'business', label: 'SBU', value: orText(header.businessUnitName) },
            { icon: 'warehouse', label: 'Warehouse', value: orText(header.warehouseName) },
            { icon: 'place', label: 'Address', value: orText(header.warehouseAddress) },
          ]}
        />
      </ItemSheet>
    </Page>
  );
}

/** Two facts on each line. */
const headOf = (header: Header, total: string): Fact[][] => [
  [
    { icon: 'event', label: 'Challan Date', value: dateOr(header.challanDateTime) },
    { label: 'Challan No', value: orText(header.challan) },
  ],
  [
    { icon: 'today', label: 'Transaction Date', value: dateOr(header.transactionDate) },
    { label: 'Transaction Code', value: orText(header.inventoryTransactionCode) },
  ],
  [{ icon: 'login', label: 'Gate Entry No.', value: orText(header.gateEntryNo) }],
  [
    { icon: 'payments', label: 'Total Amount', value: total },
    { label: 'Total Qty', value: orText(header.totalQuantity) },
  ],
];

/**
 * Like headOf this is a constant declared below the component that uses it. That works because it
 * is called only while rendering, when the module has been read to its end; a call at the top
 * level further up would throw.
 */
const otherInfoOf = (header: Header): Fact[] => [
  { label: 'GRN Date', value: dateOr(header.transactionDate) },
  { label: 'Transaction Group', value: orText(header.transactionGroupName) },
  { label: 'Transaction Type', value: orText(header.transactionTypeName) },
  { label: 'Stock Reference', value: orText(header.referenceTypeName) },
  { label: 'Reference Code', value: orText(header.referenceCode) },
  { label: 'Business Partner', value: orText(header.businessPartnerName) },
  { label: 'Cost Center', value: orText(header.costCenterName) },
  { label: 'Personnel Name', value: orText(header.personnelName) },
  { label: 'Adj. Journel Code', value: orText(header.adjustmentJournalCode) },
  { label: 'VAT Challan', value: orText(header.vatChallan) },
  { label: 'VAT Amount', value: orText(header.vatAmount) },
  { label: 'Other Charge', value: orText(header.othersCharge) },
  { label: 'Comments', value: orText(header.comments) },
  { label: 'Requested by', value: orText(header.requestedByName) },
];

/**
 * Also read only at render time, so it may stand last.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingBottom: 4 },
});
