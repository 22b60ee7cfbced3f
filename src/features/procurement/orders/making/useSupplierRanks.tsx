/*
 * Lets a screen show who sells an item in a layer over itself. The caller gets `showRanks` to open
 * it for an item's id and must render `ranks` itself, since the hook only hands the element back.
 * The id becomes `line` of the sheet, which starts the load for that item and the buyer's unit,
 * and closing goes through the same sheet.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../../common/buyer';
import { useLineSheet } from '../../common/ItemFacts';
import { RankBadge } from '../../common/RankBadge';
import { getSupplierListWithRanks } from '../operations';

/** Who sells an item, the best first. The screen draws `ranks`, which open once they have come. */
export function useSupplierRanks() {
  const { businessUnitId } = useBuyer();
  const { line: itemId, show, sheet } = useLineSheet<Id>();
  // Nothing is asked while the sheet is closed, as no item is being looked at then. The item's id
  // stands in `again`, so that another item asks for its own list.
  const list = useList(() => getSupplierListWithRanks(businessUnitId, itemId), {
    again: [itemId],
    enabled: sheet.open,
  });

  const { rows, answered } = list;

  // Waiting for `answered` keeps "No Data Found!" from showing while rows are still on their way,
  // as `rows` would be empty then too. A failed load holds that text back as well, or it would
  // read as an item nobody sells.
  const ranks = (
    <Layer
      open={sheet.open && answered}
      onClose={sheet.onClose}
      label="Supplier List"
      style={dialogLook.backdrop}
    >
      <View style={[dialogLook.box, styles.box]}>
        <IconButton
          name="close"
          label="Close"
          size={22}
          color={COLORS.graySubText}
          onPress={sheet.onClose}
          style={styles.cross}
        />
        <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
          <LoadFailed of={list} />
          {rows.length === 0 && !list.failed && (
            <CustomTextNew text="No Data Found!" subTxt txtAlign="center" />
          )}
          {rows.map(({ rank, name }, at) => (
            <View key={at} style={styles.row}>
              <RankBadge rank={orNA(rank)} />
              <CustomTextNew text={orNA(name)} txtStyle={styles.name} />
            </View>
          ))}
        </ScrollView>
      </View>
    </Layer>
  );
  return { showRanks: show, ranks };
}

/**
 * The list has a fixed size of 300 by 350, so the box stays the same for one supplier as for
 * twenty, which scroll.
 */
const styles = StyleSheet.create({
  box: { width: 'auto', alignItems: 'flex-end' },
  cross: { margin: 4 },
  list: { flexGrow: 0, width: 300, height: 350 },
  rows: { gap: 16, paddingHorizontal: 20, paddingBottom: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
});
