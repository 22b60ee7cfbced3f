/*
 * Edits what is granted to each selected supplier of one item and sends it as an update, without
 * approving the statement. The loaded record fills a form with one entry per selected supplier;
 * the watched entries drive the totals at the top, and on submit they are joined with the
 * suppliers again to make the request. Suppliers and entries are matched by index alone, so both
 * must come from the same record and keep their order. The suppliers not selected are listed below
 * for reading only.
 */
import { useLayoutEffect, useMemo } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead, buttonPair } from '@/ui/blocks';
import { figureIn, orText, plain } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useBuyer } from '../../common/buyer';
import { currencyOf, sharedCurrency } from '../../common/currency';
import { APPROVAL_WORDS } from '../../common/documentApproval/useApprove';
import { ItemFactsSheet, purposeFact, quantityFact, useLineSheet } from '../../common/ItemFacts';
import { editedItems, presetEntry, totalsOf, type Entry } from './approvedValues';
import { ItemShare } from './ItemShare';
import { editComparativeStatement, getItemWiseCSDetails } from './operations';
import type {
  CSApprovalItemRow,
  ItemWiseCSApprovalDetails,
  ItemWiseCSApprovalSupplier,
} from './records';
import { OtherSupplier, SelectedSupplier, type Values } from './suppliers';

/**
 * The two ids key the read, and landingData is the row that was pressed, shown at the top. The
 * organization's name does more than label: when it is a foreign one, the update also carries the
 * suppliers' ports.
 */
type Params = {
  itemId: number | undefined;
  requestForQuotationId: number | undefined;
  landingData: CSApprovalItemRow;
  currencyCode: string | undefined;
  organizationName: string | undefined;
};

/** As the purchaser made it. The approved figures may be one's own, of a first try without an answer. */
const madeSplit = (record: ItemWiseCSApprovalDetails) =>
  asList<ItemWiseCSApprovalSupplier>(record.selectedSupplierList).map((supplier) => [
    supplier.rowId,
    supplier.takenQuantity,
    supplier.supplierRate,
  ]);

/** Sets the approved quantity, rate and VAT of one item's suppliers. The statement stays pending. */
export function CSItemWiseFullDetails({ route: { params } }: ScreenProps<Params>) {
  const { itemId, requestForQuotationId, currencyCode, organizationName } = params;
  const item = params.landingData ?? {};
  const { erpUserId } = useBuyer();
  const goBack = useGoBack();
  const facts = useLineSheet<CSApprovalItemRow>();

  // Kept as one function because it serves twice: for loading the screen, and for the update,
  // which is given it together with the record on show and madeSplit to compare by.
  const read = () => getItemWiseCSDetails(requestForQuotationId, itemId);
  const { record, ...load } = useRecord(read, {
    when: 'open',
    ...about(requestForQuotationId, itemId),
  });
  // The memo is needed for more than speed. The effect that resets the form depends on this array,
  // and a new one on each render would reset the form each time, wiping what is being typed.
  const selected = useMemo(
    () => asList<ItemWiseCSApprovalSupplier>(record?.selectedSupplierList),
    [record],
  );
  const others = asList<ItemWiseCSApprovalSupplier>(record?.notSelectedSupplierList);

  const { control, reset, handleSubmit, formState } = useForm<Values>({
    defaultValues: { entries: [] },
  });
  const { isDirty } = formState;
  useAsksToLeave(() => isDirty); // else the old figures would be approved
  // A reset makes the loaded figures the form's new defaults, so isDirty turns false again and
  // leaving no longer asks. As a layout effect it runs before the screen is painted, so the old
  // entries are not seen beside the new suppliers.
  useLayoutEffect(() => reset({ entries: selected.map(presetEntry) }), [selected, reset]);
  // Until the reset has run, this is the empty list of the defaults, and no supplier fields are
  // drawn. Afterwards it follows each keystroke, and the totals with it.
  const entries = useWatch({ control, name: 'entries' });
  const totals = totalsOf(entries);

  // The typed entries arrive as an argument from the submit, while the suppliers are read from the
  // record on show. The figures that were typed are left out of the comparison in madeSplit, which
  // looks at the row, the taken quantity and the supplier's rate.
  const update = useAction({
    call: (typed: Entry[]) =>
      editComparativeStatement({
        requestForquotationId: requestForQuotationId,
        erpUserId,
        itemList: editedItems(selected, typed, params),
      }),
    still: { shown: () => record, read, counts: madeSplit, show: load.reload },
    isRepeatable: true,
    says: APPROVAL_WORDS,
    back: 1,
  });
  // The callback runs only when the fields pass their validation, so a figure out of bounds sends
  // nothing.
  const submit = handleSubmit((values) => update.run(values.entries));

  // Either kind of waiting shows the loader and takes both buttons away, so no second update can
  // be pressed meanwhile. Only a running update holds the page itself.
  const isWaiting = load.busy || update.busy;
  const wordsFor = (supplier: ItemWiseCSApprovalSupplier) => ({
    unit: orText(item.uoMname),
    currency: currencyOf(supplier, params),
  });
  // Dollars and taka make no sum here. The server's own stays on show.
  const shared = sharedCurrency(selected, params);
  // With one currency throughout, the amount follows the typing. With one supplier in USD and
  // another in BDT it stays at the item's loaded total, though the quantity above it still follows
  // what is typed.
  const amount = shared ? totals.amount : item.totalAmount;

  return (
    <Page
      title="Item Wise Detsils"
      pinned={<LoadingContainer isLoading={isWaiting} />}
      isKeyboardAware
      isHeld={update.busy}
      {...(!isWaiting && buttonPair(['Go Back', goBack], ['Update', () => void submit()]))}
      secondBtnDisable={selected.length === 0}
    >
      <ItemShare
        item={item}
        bidders={plain(item.totalBidder) || orText(item.totalTakenSupplier, '0')}
        quantity={figureIn(record)(totals.quantity)}
        currencyCode={shared ?? currencyCode}
        amount={figureIn(record)(amount)}
        isLive
        onPress={() => facts.show(item)}
      />
      <Band />
      <View style={styles.section}>
        <BlockHead title="Selected Supplier and Taken Quantities" />
        <LoadFailed of={load} />
        {entries.map((_, at) => (
          <SelectedSupplier
            key={at}
            supplier={selected[at] ?? {}}
            words={wordsFor(selected[at] ?? {})}
            organizationName={organizationName}
            control={control}
            entries={entries}
            at={at}
          />
        ))}
      </View>
      <Band />
      <View style={styles.section}>
        <BlockHead title="Not select supplier" />
        {others.map((supplier, at) => (
          <OtherSupplier key={at} supplier={supplier} words={wordsFor(supplier)} />
        ))}
      </View>
      <ItemFactsSheet
        {...facts.sheet}
        item={item}
        typeLabel="Item-Type:"
        below={[
          quantityFact('Request Quantity', item.rfqquantity, item.uoMname),
          purposeFact(item.description),
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ section: { padding: 16, paddingBottom: 24 } });
