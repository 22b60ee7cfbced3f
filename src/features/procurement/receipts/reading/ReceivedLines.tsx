import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { Entries } from '@/ui/Entries';
import { Rule } from '@/ui/Lines';
import type { InventoryTransactionDetails, InventoryTransactionLine } from '../records';

type Props = {
  receipt: InventoryTransactionDetails | undefined;
  /** What is said of a line under its name. */
  textsOf: (line: InventoryTransactionLine) => readonly string[];
  head: ReactElement;
};

/**
 * The lines of a receipt under all that `head` tells of it. They scroll by themselves, so the frame
 * needs `isScrollView={false}`.
 */
export const ReceivedLines = ({ receipt, textsOf, head }: Props) => (
  <CustomFlatList
    data={asList<InventoryTransactionLine>(receipt?.rowList)}
    headerComponent={head}
    RenderItems={({ item, index }) => (
      <View style={styles.line}>
        {index > 0 && <Rule />}
        <Entries of={[{ title: item.itemName, lines: textsOf(item) }]} hasArrows={false} />
      </View>
    )}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  line: { paddingHorizontal: 16 },
});
