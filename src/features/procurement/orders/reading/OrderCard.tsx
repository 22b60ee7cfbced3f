import { StyleSheet, View } from 'react-native';
import { trimmed, type Id } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, orNA, orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { sourcingById } from '../../common/sourcing';
import type { PurchaseOrderLandingRow } from '../records';

/** Letter for letter, unlike the kit's. */
const getStatusColor = (status: unknown) =>
  trimmed(status) === 'Approved' ? COLORS.primary : COLORS.yellow;

const LINK_BLUE = '#0086C9';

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
  const kind = word === 'Fabrication' ? word : `${word} Order`;
  const chips = (
    <View style={styles.chips}>
      <Chip text={`Item ${plain(order.totalItem)}`} />
      <Chip text={`Order Qty ${plain(order.totalOrderQuantity)}`} />
      {isBuyer && (
        <Box
          onPress={() => open(['ReceivedDetailsMainIndex', { poId: purchaseOrderId }])}
          hitSlop={8}
          style={styles.chip}
        >
          <CustomTextNew
            text={`Rec Qty ${plain(order.totalReceiveQuantity)}`}
            txtStyle={[styles.text, styles.link]}
          />
          <Icon name="info-outline" size={15} color={LINK_BLUE} />
        </Box>
      )}
    </View>
  );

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
        colours: { text: COLORS.white, background: getStatusColor(order.status) },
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

const Chip = ({ text }: { text: string }) => (
  <View style={styles.chip}>
    <CustomTextNew text={text} txtStyle={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
  text: { color: COLORS.textNewColor, fontSize: 12, lineHeight: 18 },
  link: { color: LINK_BLUE, textDecorationLine: 'underline' },
});
