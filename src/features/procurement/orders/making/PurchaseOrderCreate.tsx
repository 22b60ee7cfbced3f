import { useEffect, useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asRecord, trimmed, type Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useUploads } from '@/patterns/files/useUploads';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useRootNavigation, type ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { getSupplierListDDL, type SupplierOption } from '../../common/lookUps';
import { getIncotermListDDL } from '../../common/rfq';
import { usePlantField, usePurchaseOrgField, useWarehouseField } from '../../common/siteFields';
import { isForeignName } from '../../common/sourcing';
import { useCompletion } from '../../common/useCompletion';
import {
  CreateStanderdAssetServicePurchaseOrder,
  EditStandardPurchaseOrder,
  getGLTypeDDL,
  getPurchaseOrderDetailsData,
  GetPurchaseOrderReferenceTypeDDL,
  GetPurchaseOrderTypeDDL,
  isPossiblePOAutoApproval,
} from '../operations';
import type { PurchaseOrderDetails } from '../records';
import { orderBody, autoApprovalProbeRows } from './body';
import { useOrderDraft, type OrderDraft, type OrderValues } from './draft';
import { FilesCard, LinesCard, OtherInfoCard } from './formCards';
import { rowsOf, valuesOf } from './restore';
import { isStandard, notNegative } from './rules';

/** With `poId` it changes that order. */
export function PurchaseOrderCreate({ route }: ScreenProps<{ poId?: Id } | undefined>) {
  const { poId } = route.params;
  return Number(poId) > 0 ? (
    <StoredOrder key={poId} poId={poId} />
  ) : (
    <OrderForm title="New Purchase Order" />
  );
}

const EDIT = 'Edit Purchase Order';

function StoredOrder({ poId }: { poId: Id }) {
  const { record, answered } = useRecord(() => getPurchaseOrderDetailsData(poId), { when: 'open' });
  // Without it there is nothing to change, and nothing must pass for a new order.
  if (Number(record?.purchaseOrderId) > 0) return <OrderForm title={EDIT} stored={record} />;
  return answered ? (
    <NoRecord title={EDIT} />
  ) : (
    <Page title={EDIT} pinned={<LoadingContainer isLoading />} />
  );
}

type FormProps = { title: string; stored?: PurchaseOrderDetails };

function OrderForm({ title, stored }: FormProps) {
  const isEdit = stored !== undefined;
  const draft = useStartedDraft(stored);
  const { form } = draft;
  const uploads = useUploads((file) =>
    draft.change(({ attachments }) => ({ attachments: [...attachments, file] })),
  );
  const { savePurchaaseCreateOrder, busy, dialog } = useSave(draft, uploads.settled, stored);

  return (
    <Page
      title={title}
      isKeyboardAware
      isHeld={busy}
      pinned={<LoadingContainer isLoading={busy} />}
      isFloatBottomButton={!busy}
      btnText={isEdit ? 'Update Order' : 'Place Order'}
      singleFloatBtmBtnPress={() => void form.handleSubmit(savePurchaaseCreateOrder)()}
    >
      <View style={styles.page}>
        <HeadCard draft={draft} />
        <FilesCard draft={draft} isEdit={isEdit} onAdd={() => void uploads.add()} />
        <LinesCard draft={draft} />
        <OtherInfoCard draft={draft} />
      </View>
      {dialog}
    </Page>
  );
}

function useStartedDraft(stored: PurchaseOrderDetails | undefined) {
  const draft = useOrderDraft(stored && valuesOf(stored));
  useEffect(() => {
    if (stored) draft.change(() => rowsOf(stored));
  }, [draft, stored]);
  return draft;
}

function useSave(
  draft: OrderDraft,
  uploaded: () => Promise<void>,
  stored: PurchaseOrderDetails | undefined,
) {
  const navigation = useRootNavigation();
  const buyer = useBuyer();
  const isProbing = useRef(false);

  const save = useAction<[approval: string]>({
    ask: (approval) => ({
      text: `Are you sure, you want to confirm the Place Order ${approval} of this PO?`,
    }),
    async call() {
      await uploaded();
      const body = orderBody(draft.form.getValues(), draft.rows(), buyer, stored);
      return stored
        ? EditStandardPurchaseOrder(body)
        : CreateStanderdAssetServicePurchaseOrder(body);
    },
    says: {
      done: stored ? 'Updated successful' : 'Create successful',
      otherwise: 'Something went wrong!',
    },
    back: 1,
  });

  async function savePurchaaseCreateOrder(values: OrderValues) {
    const { lines } = draft.rows();
    if (lines.length === 0) return showToast('Please add at least 1 item', 'warning');
    if (stored || !isStandard(values)) return save.run('');
    if (isProbing.current) return;

    isProbing.current = true;
    const answer = await isPossiblePOAutoApproval(autoApprovalProbeRows(values, lines, buyer));
    isProbing.current = false;
    // The buyer may have gone on to another screen, where the question would be out of place.
    if (!navigation.isFocused()) return;
    const isPossible = asRecord<{ isPossible?: boolean }>(answer)?.isPossible === true;
    save.run(isPossible ? 'with auto approval' : 'without auto approval');
  }

  return { savePurchaaseCreateOrder, busy: save.busy, dialog: save.dialog };
}

const choice = { as: 'choice', required: true } as const;
const days = { as: 'digits', required: true, refuse: notNegative } as const;

function HeadCard({ draft }: { draft: OrderDraft }) {
  const { form } = draft;
  const { businessUnitId } = useBuyer();
  const [orderType, purchaseOrg, plant, warehouse, supplier] = useWatch({
    control: form.control,
    name: ['orderType', 'purchaseOrg', 'plant', 'warehouse', 'supplier'],
  });

  const inTurn = useInTurn();
  const orderTypes = useOptions(() => inTurn(GetPurchaseOrderTypeDDL));
  const purchaseOrgField = usePurchaseOrgField({ inTurn });
  const incoterms = useOptions(() => inTurn(getIncotermListDDL));
  const plantField = usePlantField({ inTurn });
  const suppliers = useOptions<SupplierOption>(
    (text) =>
      text.length > 2
        ? getSupplierListDDL(businessUnitId, text)
        : inTurn(() => getSupplierListDDL(businessUnitId, '')),
    { under: [businessUnitId], search: { from: 0 } },
  );
  const ledgers = useOptions(() => inTurn(() => getGLTypeDDL(businessUnitId)), {
    under: [businessUnitId],
    none: 'keep',
  });
  const referenceTypes = useOptions(() => GetPurchaseOrderReferenceTypeDDL(orderType?.value), {
    when: 'open',
    under: [orderType?.value],
  });
  const warehouseField = useWarehouseField(plant);
  useCompletion(form, 'incoterm', 'label', incoterms.data);

  // Once both have been chosen here, a change of either empties what depends on both.
  const chosen = useRef({ orderType: false, plant: false });
  function emptiedBy(name: 'orderType' | 'plant') {
    chosen.current[name] = true;
    return {
      ...(chosen.current.orderType && { referenceType: null }),
      ...(chosen.current.plant && { warehouse: null, deliveryAddress: '' }),
    };
  }

  function startLines({ referenceType }: OrderValues) {
    draft.change(() => ({ lines: [], referenceLabel: referenceType?.label ?? '' }));
    return {};
  }

  return (
    <Card>
      <Fields
        form={form}
        fields={[
          { ...choice, name: 'generalLedgerType', label: 'General Ledger', from: ledgers },
          {
            ...choice,
            name: 'orderType',
            label: 'Order Type',
            from: orderTypes,
            feeds: referenceTypes,
            sets: () => emptiedBy('orderType'),
          },
          purchaseOrgField,
          { ...plantField, feeds: warehouseField.from, sets: () => emptiedBy('plant') },
          {
            ...warehouseField,
            sets: (values) => ({ deliveryAddress: values.warehouse?.address ?? '' }),
          },
          Boolean(warehouse) && {
            name: 'deliveryAddress',
            as: 'lines',
            label: 'Delivery Address',
            locked: true,
          },
          {
            ...choice,
            name: 'referenceType',
            label: 'Reference Type',
            from: referenceTypes,
            sets: startLines,
          },
          isForeignName(trimmed(purchaseOrg?.label)) && {
            name: 'incoterm',
            as: 'choice',
            label: 'Incoterm',
            from: incoterms,
          },
          [
            { ...days, name: 'leadTimeDay', label: 'Lead Time(Day)' },
            { ...days, name: 'payDays', label: 'Pay After MRR(Day)' },
          ],
          { ...choice, name: 'supplier', label: 'Supplier', from: suppliers },
        ]}
      />
      {supplier?.supplierAddress && (
        <CustomTextNew
          text={`Address: ${supplier.supplierAddress}, Contact: ${orNA(supplier.supplierContact)}`}
          subTxt
          txtSize={13}
          lineHight={19}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
});
