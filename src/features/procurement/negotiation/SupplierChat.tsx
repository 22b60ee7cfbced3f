/*
 * Fills the shared chat mock-up with a fixed sample item and a fixed order of senders. It takes no
 * parameters, so it looks the same from whichever rate card it was opened.
 */
import { StyleSheet, View } from 'react-native';
import { BlockHead } from '@/ui/blocks';
import { ChatMockUp } from '../common/ChatMockUp';
import { ItemFacts } from '../common/ItemFacts';

const SAMPLE_ITEM = {
  itemCategoryName: 'Electronic Goods',
  itemSubCategoryName: 'Laptop',
  itemTypeName: 'Laptop',
  itemDescription: '14" full HD display, 8-core processor, 16 GB RAM, 512 GB SSD',
};

export const SupplierChat = () => (
  <ChatMockUp senders={['Purchaser', 'Supplier', 'Purchaser']}>
    <View style={styles.item}>
      <BlockHead title="Corvane Slate 14 Laptop" />
      <ItemFacts item={SAMPLE_ITEM} typeLabel="Item Type:" />
    </View>
  </ChatMockUp>
);

const styles = StyleSheet.create({ item: { gap: 8 } });
