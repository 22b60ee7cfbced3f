/*
 * Shows one stored order with its facts, lines and attachments, and lets a buyer edit or close it
 * as long as the rules call it open. The order is loaded by the id from the route and then feeds
 * the head, the body and the two hooks for editing and closing. Both hooks are given `reload`, so
 * that the page can show the order anew after a change, and both hand back a dialog and a busy
 * flag that the page has to draw. Until the load succeeds `order` is undefined, and the page is
 * drawn around that gap.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BarButton } from '@/ui/appBar/BarButton';
import { BarLink, BlockHead, TextLink } from '@/ui/blocks';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { Boxes } from '../../common/Boxes';
import { captionOf } from '../../common/files/captionOf';
import { FileGrid } from '../../common/files/FileTiles';
import { useStoredOrder, type PurchaseOrderDetails } from '../../common/order';
import { orderFacts, OrderView } from '../../common/OrderView';
import { PageBlock } from '../../common/PageBlock';
import { sourcingById } from '../../common/sourcing';
import { isOpen, trackingOf } from './rules';
import { useClosing } from './useClosing';
import { useEdit } from './useEdit';

/** The list names the unit, which the order itself has only in words. */
type Params = { purchaseOrderId: Id; businessUnitId?: Id };

export function PODetails({ route }: ScreenProps<Params>) {
  const { purchaseOrderId: id, businessUnitId } = route.params;
  const { order, ...load } = useStoredOrder(id);
  // Whoever has a supplier's id is treated as a supplier; without one, or with 0, the user counts
  // as a buyer.
  const isSupplier = Boolean(useUser().intSupplierId);
  const open = useOpen();
  // Hooks must run on every render, so these two are called before the order is there and have to
  // cope with undefined.
  const edit = useEdit(order, businessUnitId, load.reload);
  const close = useClosing(order, load.reload);

  // The test for undefined comes first because `isOpen` needs a real order. Editing and closing
  // hang on this, while "Approver" stays in the bar for suppliers and for closed orders too.
  const canChange = order !== undefined && !isSupplier && isOpen(order);
  // The key `transactionyId` has to match what the opened screen reads from its params, so it
  // cannot be respelt here alone.
  const openChain = () =>
    open([
      'PurchaseRequestApproval',
      {
        transactionyId: id,
        fromApplication: 'Purchase Order',
        isApprovedBy: false,
        businessUnitId,
      },
    ]);
  const buttons = (
    <>
      {canChange && <BarButton name="delete-outline" label="Close order" onPress={close.start} />}
      <BarLink text="Approver" onPress={openChain} />
      {canChange && <BarButton name="edit" label="Edit" onPress={edit.start} />}
    </>
  );

  // One loading overlay serves both hooks and shows while either is busy. The text for no
  // attachments is held back until there is an order, or a page still loading would claim there
  // are none. The block for mailing needs the status to be exactly "Approved", with no trimming as
  // on the card.
  return (
    <Page
      title="PO Details"
      isScrollView={false}
      bar={{ components: buttons }}
      pinned={<LoadingContainer isLoading={edit.busy || close.busy} />}
    >
      <LoadFailed of={load} asLine text="This order could not be loaded." />
      <OrderView
        order={order}
        head={<Head order={order} isSupplier={isSupplier} businessUnitId={businessUnitId} />}
        otherInfo={['POOtherInfoDetails', { poData: order }]}
        opens="POOrderItemsDetails"
        hasAmounts
      >
        {order?.status === 'Approved' && <MailBlock order={order} />}
        <PageBlock>
          <BlockHead title="Attachment" />
          <FileGrid
            files={order?.attachmentList}
            none={order && 'No Attachment Found'}
            captionOf={captionOf}
          />
        </PageBlock>
      </OrderView>
      {close.dialog}
      {edit.dialog}
    </Page>
  );
}

type HeadProps = {
  /**
   * Undefined while loading and after a failed load. The head is drawn all the same, with its
   * labels standing and its values empty or replaced by a fallback.
   */
  order: PurchaseOrderDetails | undefined;
  isSupplier: boolean;
  businessUnitId: Id;
};

function Head({ order, isSupplier, businessUnitId }: HeadProps) {
  const open = useOpen();
  const facts = orderFacts(order);
  const { word } = sourcingById(order?.purchaseOrganizationId);
  // `word` is looked up even when there is no order yet, so this text is not to be shown by
  // itself; the fact below puts `order &&` before it.
  const organisation = word === 'Fabrication' ? word : `${word} PO`;
  const openReceipts = () =>
    open(['ReceivedDetailsMainIndex', { poId: order?.purchaseOrderId, businessUnitId }]);
  // Without an order there is no `onPress`, which keeps the receipts from being opened with an
  // undefined `poId`.
  const received = {
    label: 'Receive Qty',
    value: orNA(order?.receiveQty),
    onPress: order && openReceipts,
  };
  // The link to the tracking waits for the order, since `trackingOf` builds the next screen's
  // params from it. "Total Item" counts lines, not pieces: three lines of ten each give 3. A
  // supplier gets an empty array in place of the received box, which leaves two boxes and no gap.
  return (
    <>
      <View style={styles.note}>
        <CustomTextNew
          text={order && `Purchase Order will remain in ${orText(order.businessUnitName)}.`}
          txtStyle={styles.noteText}
        />
        {order && (
          <TextLink
            text="Tracking"
            iconBehind="arrow-forward"
            onPress={() => open(['ProductTrackingDetails', trackingOf(order)])}
          />
        )}
      </View>
      <Facts
        facts={[
          facts.date,
          facts.number,
          facts.type,
          { ...facts.organisation, value: order && organisation },
          facts.plant,
          facts.warehouse,
          facts.reference,
          facts.payDays,
          { icon: 'timelapse', label: 'Lead Time (Day)', value: plain(order?.leadDay) },
        ]}
      />
      <View style={styles.boxes}>
        <Boxes
          of={[
            { label: 'Total Item', value: plain(order?.rowList?.length) },
            { label: 'Order Qty', value: plain(order?.totalQty) },
            ...(isSupplier ? [] : [received]),
          ]}
        />
      </View>
      <Facts facts={[facts.supplier]} />
    </>
  );
}

/**
 * Needs a loaded order, which the caller's test of the status already ensures.
 */
function MailBlock({ order }: { order: PurchaseOrderDetails }) {
  const open = useOpen();
  const { plantName, warehouseName, businessPartnerName } = order;
  // Only the names travel to the mail page, not the order's id, so that page cannot load the order
  // from what it is given.
  const plantWarehouseSupInfo = { plantName, warehouseName, businessPartnerName };
  return (
    <PageBlock>
      <CustomTextNew
        text="You can send an email containing the PDF of this PO to the supplier and other relevant recipients."
        txtStyle={styles.mailNote}
      />
      <CustomButtonNew
        btnText="Send Mail"
        icon="mail-outline"
        onBtnPress={() => open(['POSendMail', { plantWarehouseSupInfo }])}
        btnstyle={styles.mail}
      />
    </PageBlock>
  );
}

/**
 * The note has no text until the order is there. `minHeight` keeps its row at least 44 high
 * meanwhile, so the facts below move less when it arrives.
 */
const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingTop: 8 },
  boxes: { paddingVertical: 8 },
  noteText: { flex: 1, color: COLORS.graySubText, fontSize: 12, lineHeight: 17 },
  mailNote: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19, fontStyle: 'italic' },
  mail: { alignSelf: 'flex-start' },
});
