import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { useFinish } from '@/patterns/drafts/useFinish';
import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf, useList, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../../common/buyer';
import { getPurchaseOrderDetailsData } from '../../common/order';
import { PlacedLines } from '../../common/PlacedLines';
import { ReferenceSheet, useReferenceFacts } from '../../common/ReferenceSheet';
import { FOREIGN_PROCUREMENT, LOCAL_PROCUREMENT } from '../../common/sourcing';
import { usePlacing } from '../../common/usePlacing';
import {
  getGRNInvoiceDDL,
  getItemsForGRNReference,
  getReferenceDDLForGRN,
  getSupplierDeliveryDDL,
  getSupplierDeliveryItems,
} from '../operations';
import type { GRNReferenceModel } from '../records';
import { cart, join } from './cart';
import {
  chargesOf,
  entryOf,
  inputsOf,
  isFilled,
  keyOf,
  offerOf,
  startOf,
  type LineInputs,
  type OfferedLine,
} from './lines';
import { ReceivedFields } from './ReceivedFields';

/** Where the goods arrive. */
type Params = { plant: DropDownOption; warehouse: DropDownOption };

type Choices = {
  reference?: GRNReferenceModel | null;
  /** Of a foreign order: the import invoice that the goods came with. */
  invoice?: DropDownOption | null;
  /** Of a local one: the supplier's delivery. */
  deliveryNo?: DropDownOption | null;
};

/** Says what has arrived of an order, and where it is put. */
export function GRNAddItemWithRef({ route }: ScreenProps<Params>) {
  const at = route.params;
  const { businessUnitId, businessUnitName } = useBuyer();
  const draft = useJoinedDraft(cart);
  const form = useForm<Choices>();
  const { control } = form;
  const [reference, invoice, deliveryNo] = useWatch({
    control,
    name: ['reference', 'invoice', 'deliveryNo'],
  });
  const order = reference?.value;
  const isForeign = reference?.purchaseOrganizationId === FOREIGN_PROCUREMENT.value;

  const references = useOptions<GRNReferenceModel>(
    (text) => getReferenceDDLForGRN(businessUnitId, at, text),
    { when: 'open', under: [at.plant?.value, at.warehouse?.value], search: { from: 3 } },
  );
  const invoices = useOptions(() => getGRNInvoiceDDL(order, at.plant?.value), {
    when: 'open',
    under: [isForeign ? order : undefined],
  });
  const deliveries = useLoad(async () => rowsOf(await getSupplierDeliveryDDL(order)), {
    when: 'open',
    again: [order],
    enabled: Boolean(reference) && !isForeign,
  });
  const isDelivered =
    Boolean(deliveryNo && reference?.isDeliveryCreated) &&
    reference?.purchaseOrganizationId === LOCAL_PROCUREMENT.value;
  const { rows, ...lines } = useList(
    () =>
      isDelivered
        ? getSupplierDeliveryItems(deliveryNo?.value)
        : getItemsForGRNReference(businessUnitId, order, invoice?.value),
    {
      when: 'open',
      again: [order, invoice?.value, deliveryNo?.value],
      enabled: Boolean(reference),
    },
  );

  const placing = usePlacing<OfferedLine, LineInputs>({
    keyOf,
    start: (line, _, isAlone) => (isAlone && inputsOf(draft.lines, keyOf(line))) || startOf(line),
    restarts: true,
  });

  function choose(next: GRNReferenceModel) {
    // The same pick asks again: its lines may have failed to come.
    if (next.value === order) return void lines.reload();
    form.reset({ reference: next, invoice: null, deliveryNo: null });
    placing.clear();
  }

  const { facts, showFacts, sheet } = useReferenceFacts(order, getPurchaseOrderDetailsData);

  const addBtnHandler = useFinish(() => {
    const isWhole = placing.placed.every(({ typed }) => isFilled(typed));
    if (!reference || !isWhole)
      return [
        'Please Select',
        reference ? '' : ' Reference, ',
        isWhole ? '' : ' GRN Item Quantity and Location ',
      ].join('');
    const added = placing.placed.map(({ line, typed }) => entryOf(line, typed, reference));
    join(draft, added, reference);
    return undefined;
  }, 'warning');

  return (
    <Page
      title="Add Item"
      isScrollView={false}
      pinned={<LoadingContainer isLoading={deliveries.busy || (isDelivered && lines.busy)} />}
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnPress={addBtnHandler}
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
        details={reference ? [{ text: 'PO Details', onPress: showFacts }] : []}
        narrowing={
          reference && (
            <View style={styles.narrowing}>
              <CustomTextNew text={chargesOf(reference)} subTxt txtSize={13} lineHight={20} />
              {isForeign && (
                <CustomTextNew
                  text="This Order is Foreign, please select invoice*"
                  txtStyle={styles.note}
                />
              )}
              {deliveries.data && (
                <CustomDropDownNew
                  name="deliveryNo"
                  label="Delivery No"
                  control={control}
                  data={deliveries.data}
                />
              )}
              {isForeign && (
                <CustomDropDownNew name="invoice" label="Invoice" control={control} {...invoices} />
              )}
            </View>
          )
        }
        lines={rows.map(offerOf)}
        placing={placing}
        single={{ label: 'Add Individual Item', twice: 'Item already added!' }}
        Inputs={ReceivedFields}
      />
      <ReferenceSheet
        {...sheet}
        label="PO Details"
        note={`Purchase Order will remain in ${orText(businessUnitName)}.`}
        request={{
          ...facts,
          requestDate: facts?.purchaseOrderDate,
          purchaseRequestTypeName: facts?.purchaseOrderTypeName,
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  narrowing: { gap: 16 },
  note: { color: COLORS.red, fontSize: 13, lineHeight: 19, fontWeight: '500' },
});
