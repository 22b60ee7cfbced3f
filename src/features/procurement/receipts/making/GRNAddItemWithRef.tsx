/*
 * Renders the page on which a purchase order is picked, narrowed if need be to one delivery or
 * invoice, and its lines get quantities and locations. The form holds the three picks, which feed
 * useReceivable; PlacedLines shows the lines that come back, and usePlacing holds what is typed
 * for them. Pressing Add checks those inputs, turns the placed lines into receipt entries and
 * joins them to the cart. Changing a pick clears the placing, since typed quantities belong to the
 * lines they were typed for.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { useFinish } from '@/patterns/drafts/useFinish';
import { sayRemoved } from '@/patterns/forms/under';
import { useOptions } from '@/patterns/forms/useOptions';
import { about } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../../common/buyer';
import { getPurchaseOrderDetailsData } from '../../common/order';
import { lineArrow, PlacedLines } from '../../common/PlacedLines';
import { ReferenceSheet, useReferenceFacts } from '../../common/ReferenceSheet';
import { usePlacing } from '../../common/usePlacing';
import { getReferenceDDLForGRN } from '../operations';
import type { GRNReferenceModel } from '../records';
import { cart, join } from './cart';
import {
  chargesOf,
  entryOf,
  inputsOf,
  isShipped,
  keyOf,
  lackIn,
  referenceOf,
  startOf,
  type LineInputs,
  type OfferedLine,
} from './lines';
import { ReceivedFields } from './ReceivedFields';
import { useReceivable, type Choices } from './useReceivable';

/** Where the goods arrive. */
type Params = { plant: DropDownOption; warehouse: DropDownOption };

/** Says what has arrived of an order, and where it is put. */
export function GRNAddItemWithRef({ route }: ScreenProps<Params>) {
  const at = route.params;
  const { businessUnitId, businessUnitName } = useBuyer();
  const draft = useJoinedDraft(cart);
  const form = useForm<Choices>();
  const { control } = form;
  // Watched and not read once, so that a new pick renders the page again and useReceivable gets
  // the changed values.
  const [reference, invoice, deliveryNo] = useWatch({
    control,
    name: ['reference', 'invoice', 'deliveryNo'],
  });
  // The business unit, the plant and the warehouse go into the request together with the searched
  // text, so the route must bring the site before an order can be looked up.
  const references = useOptions<GRNReferenceModel>(
    (text) => getReferenceDDLForGRN(businessUnitId, at, text),
    { when: 'open', ...about(at.plant?.value, at.warehouse?.value), search: { from: 3 } },
  );
  const receivable = useReceivable({ reference, invoice, deliveryNo }, at.plant);
  const { invoices, deliveries } = receivable;
  const placing = usePlacing<OfferedLine, LineInputs>({
    keyOf,
    // A line that is already in the cart starts with the quantity and location entered there,
    // found by its key, such as "5 501" for item 5 with reference id 501. Any other line starts
    // with an empty quantity and the first of its locations, or null if it has none.
    start: (line) => inputsOf(draft.lines, keyOf(line)) ?? startOf(line),
  });
  const details = useReferenceFacts(reference?.value, getPurchaseOrderDetailsData);

  function choose(next: GRNReferenceModel) {
    // The same pick asks again: its lines may have failed to come.
    if (next.value === reference?.value) return receivable.reload();
    // All three values are replaced at once, so that no invoice or delivery of the former order
    // stays beside the new one.
    form.reset({ reference: next, invoice: null, deliveryNo: null });
    placing.clear();
  }

  /** What came with one delivery or invoice is neither the whole order nor what came with another. */
  function narrow(by: 'invoice' | 'deliveryNo', to: DropDownOption | null) {
    // The form is the one place that holds the pick: from there it reaches useReceivable through
    // the watched values. A null widens the choice again.
    form.setValue(by, to);
    placing.clear();
  }

  // The placed lines are checked only once there is an order. Within lackIn, a mistyped quantity
  // is named before a missing quantity or location.
  const refusalOfAdding = () => (reference ? placing.check(lackIn) : 'Please Select Reference, ');

  // Checks again by itself, because the modal calls it directly and not through the handler of the
  // Add button. The test of the reference also narrows its type for entryOf and join.
  const add = useFinish(() => {
    const refusal = refusalOfAdding();
    if (refusal || !reference) return refusal;
    const added = placing.placed.map(({ line, typed }) => entryOf(line, typed, reference));
    // Read before join, which puts the new lines in the place of those held so far.
    const held = referenceOf(draft.lines);
    // With nothing added, joined leaves even the lines of another order alone, so there is nothing
    // to tell. One line of order 71 added to a receipt of order 70 makes all lines of 70 go, and
    // that is said.
    if (added.length > 0 && held && held.value !== reference.value) sayRemoved();
    join(draft, added, reference.value);
    return undefined;
  }, 'warning');

  // What is taken in past a delivery could be received with it once more. So a receipt asks, once.
  const [isAsking, setIsAsking] = useState(false);
  // Lines that the whole order lists carry shipmentId 0, so one of them among the placed lines is
  // enough.
  const isPast = placing.placed.some(({ line }) => !isShipped(line));
  // There is no flag for the answer: a line without a shipment in the cart, of this same order,
  // counts as one. With an empty cart and no reference both sides of the comparison are undefined
  // and thus equal, but there is then no line for the second test to find.
  const wasAsked =
    referenceOf(draft.lines)?.value === reference?.value &&
    draft.lines.some((line) => !isShipped(line));
  // The Add button opens the modal only if this holds and the inputs are complete; otherwise it
  // goes straight to add, which reports the refusal.
  const asksFirst = receivable.shipments !== undefined && isPast && !wasAsked;

  return (
    <Page
      title="Add Item"
      bar={{ elevation: false }}
      isScrollView={false}
      pinned={<LoadingContainer isLoading={receivable.busy} />}
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnPress={() => (asksFirst && !refusalOfAdding() ? setIsAsking(true) : add())}
    >
      <PlacedLines
        reference={
          <CustomDropDownNew
            name="reference"
            label="Reference"
            control={control}
            onChange={choose}
            {...references}
          />
        }
        details={reference ? [{ text: 'PO Details', onPress: details.showFacts }] : []}
        narrowing={
          reference && (
            <View style={styles.narrowing}>
              <CustomTextNew text={chargesOf(reference)} subTxt txtSize={13} lineHight={20} />
              {deliveries && (
                <CustomDropDownNew
                  name="deliveryNo"
                  label="Delivery No"
                  control={control}
                  data={deliveries}
                  onChange={(delivery) => narrow('deliveryNo', delivery)}
                  onEmpty={() => narrow('deliveryNo', null)}
                />
              )}
              {invoices && (
                <>
                  <CustomTextNew
                    text="This Order is Foreign, please select invoice*"
                    txtStyle={styles.note}
                  />
                  <CustomDropDownNew
                    name="invoice"
                    label="Invoice"
                    control={control}
                    onChange={(chosen) => narrow('invoice', chosen)}
                    onEmpty={() => narrow('invoice', null)}
                    {...invoices}
                  />
                </>
              )}
            </View>
          )
        }
        lines={receivable.lines}
        placing={placing}
        single={{ label: 'Add Individual Item', twice: 'Item already added!' }}
        Inputs={ReceivedFields}
        beside={lineArrow}
      />
      <CustomModalNew
        isModalShow={isAsking}
        setIsModalShow={setIsAsking}
        modalText={`This order has ${receivable.shipments}. Receive without one?`}
        deleteText="Receive"
        onPressCallApi={add}
      />
      <ReferenceSheet
        {...details.sheet}
        label="PO Details"
        kind="Purchase Order"
        unit={businessUnitName}
        request={{
          ...details.facts,
          requestDate: details.facts?.purchaseOrderDate,
          purchaseRequestTypeName: details.facts?.purchaseOrderTypeName,
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  narrowing: { gap: 16 },
  note: { color: COLORS.red, fontSize: 13, lineHeight: 19, fontWeight: '500' },
});
