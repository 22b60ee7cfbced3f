/*
 * Shows one goods receipt with its facts, attachments and item lines. The route carries just the
 * receipt's id; useReceipt loads the record, and the page is drawn from whatever has come so far,
 * with fallbacks for the rest. LoadFailed gets the state of that same load. From the reference the
 * user can go on to the order behind the receipt, which is handed the loaded record.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Facts } from '@/ui/Facts';
import { dateOr, figure, figureIn, orNA, orText, sumOf } from '@/ui/format/fallbacks';
import { EntryList } from '../../common/EntryList';
import { captionOf } from '../../common/files/captionOf';
import { FileGrid } from '../../common/files/FileTiles';
import { PageBlock } from '../../common/PageBlock';
import { useReceipt } from '../operations';
import type { InventoryTransactionLine } from '../records';

/** A goods receipt, as the store sees it. */
export function GrnDetails({ route }: ScreenProps<{ grnId: Id }>) {
  // An answer without a header is not taken for a receipt, so a refusal leaves this undefined and
  // is not drawn as an empty document.
  const { receipt, ...load } = useReceipt(route.params.grnId);
  const open = useOpen();
  // Stands in until the receipt has come, so the facts below can read their fields without a check
  // on each.
  const header = receipt?.header ?? {};
  // VAT and other charge have facts of their own, while the total appears only within Net Amount,
  // which adds all three: 1500 with 75 VAT and 25 other charge shows 1600.
  const { othersCharge, vatAmount, totalAmount } = header;
  const currency = orText(header.currencyCode);
  const figureOf = figureIn(receipt);
  // Missing until the receipt is there, since GrnPODetails finds its order through the referenceId
  // in this record's header.
  const toOrder = receipt && (
    <TextLink text="Details" onPress={() => open(['GrnPODetails', { grnData: receipt }])} />
  );

  // The line saying that there are no attachments also waits for the receipt; otherwise it would
  // claim so while the files are still on their way.
  return (
    <Page title="GRN Details" isScrollView={false}>
      <LoadFailed of={load} asLine text="This receipt could not be loaded." />
      <EntryList
        of={asList<InventoryTransactionLine>(receipt?.rowList)}
        entryOf={(line) => ({
          title: line.itemName,
          lines: [
            `GRN Quantity: ${figure(line.numTransactionQuantity)} ${orText(line.uoMname)}`,
            `Amount: ${currency} ${figure(line.monTransactionValue)}`,
          ],
        })}
        head={
          <>
            <View style={styles.facts}>
              <Facts
                facts={[
                  { icon: 'today', label: 'GRN Date', value: dateOr(header.transactionDate) },
                  { icon: 'tag', label: 'GRN No', value: orText(header.inventoryTransactionCode) },
                  {
                    icon: 'link',
                    label: 'Reference ID',
                    value: orText(header.referenceCode),
                    badge: toOrder,
                  },
                  {
                    icon: 'storefront',
                    label: 'Partner Name',
                    value: orNA(header.businessPartnerName),
                  },
                  { icon: 'book', label: 'Adj. JV', value: orNA(header.adjustmentJournalCode) },
                  { icon: 'receipt', label: 'Challan No.', value: orNA(header.challan) },
                  {
                    icon: 'event',
                    label: 'Challan Date',
                    value: dateOr(header.challanDateTime, 'N/A'),
                  },
                  { icon: 'description', label: 'VAT Challan', value: orNA(header.vatChallan) },
                  { icon: 'percent', label: 'VAT Amount', value: `BDT ${figureOf(vatAmount)}` },
                  {
                    icon: 'local-shipping',
                    label: 'Other Charge',
                    value: `${currency} ${figureOf(othersCharge)}`,
                  },
                  {
                    icon: 'payments',
                    label: 'Net Amount',
                    value: `${currency} ${figureOf(sumOf([othersCharge, vatAmount, totalAmount]))}`,
                  },
                ]}
              />
            </View>
            <PageBlock>
              <BlockHead title="Attachment" />
              <FileGrid
                files={receipt?.attachmentList ?? []}
                none={receipt && 'No Attachment Found'}
                captionOf={captionOf}
              />
            </PageBlock>
            <PageBlock>
              <BlockHead
                title="GRN Item List"
                hint={`You have added items by ${orText(header.referenceTypeName)}`}
              />
            </PageBlock>
          </>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({ facts: { paddingHorizontal: 16, paddingBottom: 4 } });
