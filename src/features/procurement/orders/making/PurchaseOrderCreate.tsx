/*
 * Shows the form for a new purchase order or for changing a stored one. A stored order is loaded
 * first and then handed to the same `OrderForm`, which builds the draft that its cards and hooks
 * share. The hooks keep currency, discount and attachments in step with that draft, and `useSave`
 * sends it once the form's own validation has passed.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useFilling } from '@/patterns/drafts/formDrafts';
import { useUploads } from '@/patterns/files/useUploads';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useStoredOrder, type PurchaseOrderDetails } from '../../common/order';
import { useLeavingCurrency, useTakenDiscount } from './bidTerms';
import { useOrderDraft } from './draft';
import { FilesCard, LinesCard, OtherInfoCard } from './formCards';
import { HeadCard } from './HeadCard';
import { keyOf, rowsOf, valuesOf } from './restore';
import { useSave } from './useSave';

/** With `poId` it changes that order. */
export function PurchaseOrderCreate({ route }: ScreenProps<{ poId?: Id } | undefined>) {
  const { poId } = route.params;
  // A missing id becomes NaN, and neither NaN nor 0 is above 0, so both open a new order, while an
  // id given as the text "17" counts as 17. The key mounts the form afresh for another order, so
  // no draft state is carried over.
  return Number(poId) > 0 ? (
    <StoredOrder key={poId} poId={poId} />
  ) : (
    <OrderForm title="New Purchase Order" />
  );
}

const EDIT = 'Edit Purchase Order';

function StoredOrder({ poId }: { poId: Id }) {
  const { order, ...load } = useStoredOrder(poId, { when: 'open' });
  // Without it there is nothing to change, and nothing must pass for a new order.
  if (order) return <OrderForm title={EDIT} stored={order} />;
  // Not yet answered means still loading; answered without an order means there is no record to
  // show.
  return load.answered ? (
    <NoRecord title={EDIT} of={load} />
  ) : (
    <Page title={EDIT} pinned={<LoadingContainer isLoading />} />
  );
}

type FormProps = { title: string; stored?: PurchaseOrderDetails };

function OrderForm({ title, stored }: FormProps) {
  const isEdit = stored !== undefined;
  const draft = useOrderDraft(stored && valuesOf(stored));
  const { form } = draft;
  // `valuesOf` is used both for the draft's first values and here, so the two agree on how a
  // stored order is read. `edited` is needed by the discount and the save below.
  const edited = useFilling(
    draft,
    stored,
    (order) => ({ values: valuesOf(order), rows: rowsOf(order) }),
    keyOf,
  );
  useLeavingCurrency(draft);
  // The discount counts once per reference: two new lines of one RFQ with 50 and one of another
  // with 20 make 70, not 120.
  useTakenDiscount(draft, edited.stored);
  // Each file is appended to the attachments held at that moment, so one upload does not drop
  // another's file.
  const uploads = useUploads((file) =>
    draft.change(({ attachments }) => ({ attachments: [...attachments, file] })),
  );
  const { savePurchaaseCreateOrder, busy, dialog } = useSave(draft, uploads.settled, edited);

  // While a save runs, the page is held and the button is gone, which keeps a second press from
  // sending the order twice.
  return (
    <Page
      title={title}
      form={form}
      isHeld={busy}
      pinned={<LoadingContainer isLoading={busy} />}
      isFloatBottomButton={!busy}
      btnText={isEdit ? 'Update Order' : 'Place Order'}
      singleFloatBtmBtnPress={() => void form.handleSubmit(savePurchaaseCreateOrder)()}
    >
      <View style={styles.page}>
        <HeadCard draft={draft} isEdit={isEdit} />
        <FilesCard draft={draft} isEdit={isEdit} onAdd={() => void uploads.add()} />
        <LinesCard draft={draft} />
        <OtherInfoCard draft={draft} />
      </View>
      {dialog}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
});
