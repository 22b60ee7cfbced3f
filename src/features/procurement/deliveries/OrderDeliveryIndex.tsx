/*
 * Lists the orders a supplier has to deliver, one card for each, loaded by the reference id of the
 * signed-in user. Pressing a card opens the deliveries of that order and passes the whole record
 * along, so the next screens can show its code and names without loading the order again.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { anyCaseTrimmed, lookUp } from '@/ui/looks/lookUp';
import { COLORS } from '@/ui/theme';
import { Chips } from '../common/Chips';
import { currencyOf } from '../common/currency';
import { getOrderDeliveryLanding } from './operations';
import type { DeliverableOrder } from './records';

/**
 * The record type gives the statuses with a capital, as in "Approved", while the keys here are
 * lower case. The match therefore depends on anyCaseTrimmed, and a new key has to be written in
 * lower case too.
 */
const getStatus = lookUp(anyCaseTrimmed, {
  approved: '#039855',
  pending: '#EAAA08',
  declined: '#D92D20',
});

/** The orders that a supplier has to deliver. */
export function OrderDeliveryIndex() {
  const { intRefferenceId } = useUser();
  const list = useList(() => getOrderDeliveryLanding(intRefferenceId));
  return (
    <RecordList
      title="Order Delivery"
      list={list}
      wait="nowhere"
      empty={{ from: 'never' }}
      card={(order) => <OrderCard order={order} />}
    />
  );
}

function OrderCard({ order }: { order: DeliverableOrder }) {
  const open = useOpen();
  const amount = orText(order.totalAmount);
  // A status outside the three known ones, or none at all, gets a grey chip.
  const background = getStatus(order.status) ?? COLORS.graySubText;
  return (
    <DocumentCard
      head={<CardLine as="small" text={`Created On ${dateOr(order.purchaseOrderDate)}`} />}
      status={{ text: order.status, colours: { background } }}
      onPress={() => open(['DeliverDetails', { purchaseOrderData: order }])}
    >
      <CardLine as="title" text={order.businessPartnerName} />
      <CardLine text={order.purchaseOrderCode} />
      <DottedLine
        facts={[`Plant ${orText(order.plantName)}`, `Warehouse ${orText(order.warehouseName)}`]}
      />
      <CardLine text={`Total Item ${orText(order.totalItems)}`} />
      <CardLine text={`Net Amount ${amount}`} />
      <CardLine text={`Bill Amount ${currencyOf(order)} ${amount}`} />
      <Chips
        of={[
          `Order Qty ${orText(order.totalOrderQuantity)}`,
          `Deliver Qty ${orText(order.totalDeliveredQuantity)}`,
          `Receive Qty ${orText(order.totalReceiveQuantity)}`,
        ]}
      />
    </DocumentCard>
  );
}
