/*
 * A pressable link for an item that leads to its last purchase; the item's id is all that it hands
 * to the next screen.
 */
import { StyleSheet } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';

const LINK_BLUE = '#1570EF';

/** Opens how an item was last bought. */
export function LastPurchaseLink({ itemId }: { itemId: number | undefined }) {
  const open = useOpen();
  return (
    <Box
      onPress={() => open(['LastPurchaseInformation', { itemId }])}
      hitSlop={8}
      style={styles.link}
    >
      <Icon name="info-outline" size={16} color={LINK_BLUE} />
      <CustomTextNew text="Last Purchase" txtColor={LINK_BLUE} txtSize={13} txtWeight="500" />
    </Box>
  );
}

/**
 * The row is at least 28 high, and `hitSlop` adds 8 above and 8 below, so the link answers presses
 * over about 44.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 28,
    alignSelf: 'flex-start',
  },
});
