/*
 * Draws the upper part of an item's card and frames whatever a screen puts beneath it. `GridCard`
 * splits its props: the children stay with the card, and the rest goes unchanged to `ItemHead`,
 * which also stands alone. The presses come in as callbacks, so nothing here keeps state. An
 * undefined item still draws the whole head, as each read of it is optional.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, plain } from '@/ui/format/fallbacks';
import type { SupplierWiseCSItem } from '../records';
import { GreyBox, ItemTitle } from './ItemSummary';
import { LastPurchaseLink } from './links';

/** An item's title on the foreign screens. */
export const codedName = (item: SupplierWiseCSItem | undefined) =>
  `[Item-${orText(item?.itemCode)}] ${orText(item?.itemName)}`;

type HeadProps = {
  /**
   * The card's spoken name comes from this item's own name, not from `title`, so a coded title is
   * not read out as the group's label.
   */
  item: SupplierWiseCSItem | undefined;
  title: string;
  titleLines?: number;
  /**
   * Also decides the arrow: `ItemTitle` shows its chevron by default only when it gets a press.
   */
  onTitlePress?: () => void;
  /**
   * Covers the grey quantity alone; the purchase link beside it stands outside that box.
   */
  onQuantityPress?: () => void;
};

/** What is said of an item above its places. */
export const ItemHead = ({ item, title, titleLines, onTitlePress, onQuantityPress }: HeadProps) => (
  <View style={styles.head}>
    <ItemTitle text={title} lines={titleLines} onPress={onTitlePress} />
    <CustomTextNew
      text={item?.itemDescription}
      numberOfLines={2}
      subTxt
      txtSize={13}
      lineHight={18}
    />
    <View style={styles.line}>
      <Box onPress={onQuantityPress} style={styles.quantity}>
        <GreyBox text={`RFQ Qty ${plain(item?.quantity)} ${orText(item?.uoMname)}`} lines={1} />
      </Box>
      <LastPurchaseLink itemId={item?.itemId} />
    </View>
  </View>
);

/** An item of a supplier-wise statement. Its `PlaceGrid` is the last of its children. */
export const GridCard = ({ children, ...head }: HeadProps & { children: ReactNode }) => (
  <Card role="group" aria-label={orText(head.item?.itemName)} style={styles.card}>
    <ItemHead {...head} />
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 8 },
  head: { gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 2 },
  quantity: { flexShrink: 1 },
});
