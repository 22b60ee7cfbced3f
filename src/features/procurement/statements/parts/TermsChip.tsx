import { StyleSheet } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/** Leads to a bid's terms and files. It is as wide as its words, or as its place. */
export const TermsChip = ({ onPress, isWide }: { onPress: () => void; isWide?: boolean }) => (
  <Box onPress={onPress} hitSlop={6} style={[styles.chip, isWide && styles.wide]}>
    <CustomTextNew text="Terms & Files" txtSize={13} lineHight={18} txtWeight="500" />
    <Icon name="chevron-right" size={18} color={COLORS.graySubText} />
  </Box>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 32,
    paddingLeft: 12,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 100,
  },
  wide: { alignSelf: 'stretch', marginTop: 2 },
});
