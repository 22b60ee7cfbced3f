/*
 * Lays out one item as a card: a pressable title, the description in at most two lines, the RFQ
 * quantity beside a link to the last purchase, and then whatever fields the caller passes as
 * children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { GreyBox, ItemTitle } from '../../parts/ItemSummary';
import { LastPurchaseLink } from '../../parts/links';
import type { SupplierWiseCSItem } from '../../records';

type Props = {
  item: SupplierWiseCSItem;
  /**
   * What is shown, which may differ from the item's name; the card's accessible label is taken
   * from `itemName` regardless.
   */
  title: string;
  titleLines?: number;
  onTitlePress: () => void;
  /**
   * Left out, it reaches the quantity box as undefined, and the box has no press handler.
   */
  onQuantityPress?: () => void;
  children: ReactNode;
};

/** An item of a supplier-wise statement, down to where its fields begin. */
export function LineCard({ item, title, titleLines, children, ...presses }: Props) {
  return (
    <Card role="group" aria-label={orText(item.itemName)} style={styles.card}>
      <View>
        <ItemTitle text={title} lines={titleLines} onPress={presses.onTitlePress} />
        <CustomTextNew text={item.itemDescription} numberOfLines={2} subTxt txtSize={13} />
      </View>
      <View style={styles.line}>
        <Box onPress={presses.onQuantityPress} hitSlop={8}>
          <GreyBox text={`RFQ Qty ${plain(item.quantity)} ${orText(item.uoMname)}`} />
        </Box>
        <LastPurchaseLink itemId={item.itemId} />
      </View>
      {children}
    </Card>
  );
}

/**
 * Wrapping lets the purchase link drop below a long quantity on a narrow screen.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
});
