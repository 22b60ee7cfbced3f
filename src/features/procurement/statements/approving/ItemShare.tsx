import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CardLine } from '@/ui/DocumentCard';
import { orText, plain } from '@/ui/format/fallbacks';
import { GreyBox, ItemTitle, TakenLine } from '../parts/ItemSummary';
import type { CSApprovalItemRow } from './records';

type Props = {
  item: CSApprovalItemRow;
  /** How many have bid. */
  bidders: string;
  /** What the statement takes of the item, and for how much. */
  quantity: string;
  currencyCode: string | undefined;
  amount: string;
  /** The quantity follows what is typed, and stands without its grey ground. */
  isLive?: boolean;
  onPress: () => void;
};

/** An item of an item-wise statement, as its approver is shown it. */
export function ItemShare({
  item,
  bidders,
  quantity,
  currencyCode,
  amount,
  isLive,
  onPress,
}: Props) {
  const unit = orText(item.uoMname);
  return (
    <Box onPress={onPress} style={styles.item}>
      <ItemTitle text={orText(item.itemName)} hasArrow />
      <CardLine
        as="small"
        text={`Total ${bidders} suppliers bided . Quotation Qty ${orText(item.rfqquantity, '0')} ${unit}`}
      />
      <TakenLine
        label="Your Selection"
        quantity={`${quantity} ${unit} Quantity`}
        isBare={isLive}
        suppliers={plain(item.totalTakenSupplier)}
      />
      <View style={styles.amount}>
        <CardLine as="small" text="Total Amount" />
        <GreyBox text={`${orText(currencyCode)} ${amount}`} />
      </View>
    </Box>
  );
}

const styles = StyleSheet.create({
  item: { gap: 6, paddingVertical: 14, paddingHorizontal: 16 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
