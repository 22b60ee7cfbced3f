/*
 * Shows how much of one order was ordered, delivered and received, first as totals and then item
 * by item. Only the order's id comes with the route, and the record is loaded from it. The page
 * renders before the record is there, so the derived values have to cope with its absence. Ordered
 * and delivered totals come from the record, while the received total is added up here from the
 * items.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { plain, sumOf } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { PageBlock } from '../common/PageBlock';
import { unitOf, unitOfAll } from '../common/units';
import { getDeliverySummary } from './operations';
import type { DeliverySummary } from './records';

type Item = NonNullable<DeliverySummary['summary']>[number];

/**
 * A quantity that plain turns into an empty text gives an empty text here too, so a unit never
 * stands alone. A quantity of 5 in Kg reads "5 Kg".
 */
const measured = (quantity: unknown, unit: string) =>
  plain(quantity) ? `${plain(quantity)} ${unit}` : '';

/** What was ordered, delivered and received of one order. */
export function OrderQuantityAndDeliverSummary(props: ScreenProps<{ purchaseOrderId: Id }>) {
  const { purchaseOrderId } = props.route.params;
  const { record, ...load } = useRecord(
    () => getDeliverySummary(purchaseOrderId),
    about(purchaseOrderId),
  );
  const items = asList<Item>(record?.summary);
  // One unit for all three totals. Where the items do not share a unit, a total has to stand
  // without one, since 10 Pcs and 5 Kg have no common measure.
  const unit = unitOfAll(items);
  // Stays undefined until the record has come. Otherwise the sum of an empty list would pass for a
  // received quantity.
  const received = record && sumOf(items.map(({ receivedQuantity }) => receivedQuantity));
  return (
    <Page title="Order Qty and Delivery Summary">
      <LoadFailed of={load} asLine text="This summary could not be loaded." />
      <Facts
        style={styles.block}
        facts={[
          {
            icon: 'inventory-2',
            label: 'Total Order Qty',
            value: measured(record?.totalOrderQuantity, unit),
          },
          {
            icon: 'local-shipping',
            label: 'Total Deliver Qty',
            value: measured(record?.totalDeliveredQuantity, unit),
          },
          { icon: 'handshake', label: 'Total Receive Qty', value: measured(received, unit) },
        ]}
      />
      <PageBlock>
        <BlockHead title="Summary" hint="Item order, deliver, and receive summary" />
        <Lines>
          {items.map((item, at) => (
            <ItemSummary key={at} item={item} />
          ))}
        </Lines>
      </PageBlock>
    </Page>
  );
}

function ItemSummary({ item }: { item: Item }) {
  const unit = unitOf(item);
  // Compares delivered with ordered and leaves receipt out of it: 10 ordered and 10 delivered is
  // marked as delivered even if the store has received none.
  const isDelivered = item.orderQuantity === item.deliveredQuantity;
  return (
    <View style={styles.item}>
      <CardLine as="title" text={item.itemName} />
      <CardLine text={`Order Quantity: ${measured(item.orderQuantity, unit)}`} />
      <CardLine text={`Delivered Quantity: ${measured(item.deliveredQuantity, unit)}`} />
      <View style={styles.last}>
        <CardLine text={`Received Quantity: ${measured(item.receivedQuantity, unit)}`} />
        <View role="img" aria-label={isDelivered ? 'Delivered' : 'Not yet delivered'}>
          <Icon
            name={isDelivered ? 'done-all' : 'done'}
            size={20}
            color={isDelivered ? COLORS.primary : COLORS.lightGray}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 16 },
  item: { gap: 2, paddingVertical: 12 },
  last: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
