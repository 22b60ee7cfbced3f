/*
 * Draws one order as a card that opens its details when pressed. `isBuyer` decides two things:
 * whether the received quantity is among the chips, and whether the chips stand below the card or
 * as the last of its lines. Both ways out of the card hand on the order's id and the listed unit.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed, type Id } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, orNA, orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { Chips } from '../../common/Chips';
import { sourcingById } from '../../common/sourcing';
import type { PurchaseOrderLandingRow } from '../records';

/** Letter for letter, unlike the kit's. */
const getStatusColor = (status: unknown) =>
  trimmed(status) === 'Approved' ? COLORS.primary : COLORS.yellow;

type Props = {
  order: PurchaseOrderLandingRow;
  isBuyer: boolean;
  /** The unit whose orders are listed. */
  businessUnitId?: Id;
};

/** An order in the list. Only a buyer is led on to what was received. */
export function OrderCard({ order, isBuyer, businessUnitId }: Props) {
  const open = useOpen();
  const { purchaseOrderId } = order;
  const { icon, word } = sourcingById(order.purchaseOrganizationId);
  // "Fabrication" stands alone, while another word is completed: "Local" would read "Local Order".
  const kind = word === 'Fabrication' ? word : `${word} Order`;
  // For a supplier the last entry is `false` instead of a chip, so this counts on `Chips` passing
  // over such entries.
  const chips = (
    <Chips
      of={[
        `Item ${plain(order.totalItem)}`,
        `Order Qty ${plain(order.totalOrderQuantity)}`,
        isBuyer && {
          text: `Rec Qty ${plain(order.totalReceiveQuantity)}`,
          // The receipts take the order's id as `poId`, the details as `purchaseOrderId`; the keys
          // are not interchangeable.
          onPress: () =>
            open(['ReceivedDetailsMainIndex', { poId: purchaseOrderId, businessUnitId }]),
        },
      ]}
    />
  );

  // The status is trimmed for its colour only: "Approved " with a space still gets the primary
  // colour, but "approved" gets yellow, as does a missing status.
  return (
    <DocumentCard
      head={
        <View>
          <CardLine as="small" text={`Created on ${dateOr(order.purchaseOrderDate)}`} />
          <View style={styles.kind}>
            <Icon name={icon} size={16} color={COLORS.graySubText} />
            <CardLine as="small" text={kind} />
          </View>
        </View>
      }
      status={{
        text: order.status,
        colours: { background: getStatusColor(order.status) },
      }}
      onPress={() => open(['PODetails', { purchaseOrderId, businessUnitId }])}
      below={isBuyer ? chips : undefined}
    >
      <CardLine as="title" text={order.purchaseOrderCode} />
      <CardLine text={`Net ${orNA(order.currencyCode)} ${plain(order.totalAmount)}`} />
      <CardLine text={order.businessPartnerName} />
      <CardLine
        as="small"
        text={`Plant: ${orText(order.plantName)}, Warehouse: ${orText(order.warehouseName)}`}
      />
      {!isBuyer && chips}
    </DocumentCard>
  );
}

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
