import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Props = {
  icon: string;
  text: string;
  /** Names the way to a first one; with `onPress`, it is that way. */
  caption?: string;
  onPress?: () => void;
};

/** Stands where no document of a kind has been made yet. */
export const NoneYet = ({ icon, text, caption, onPress }: Props) => (
  <View style={styles.none}>
    <Icon name={icon} size={72} color={COLORS.offDay} />
    <CustomTextNew text={text} subTxt txtAlign="center" lineHight={21} />
    {caption && (
      <Box onPress={onPress} hitSlop={12} style={styles.caption}>
        <Icon name="add" size={20} color={COLORS.primary} />
        <CustomTextNew text={caption} txtColor={COLORS.primary} txtWeight="600" />
      </Box>
    )}
  </View>
);

const styles = StyleSheet.create({
  none: { alignItems: 'center', gap: 12, paddingTop: 48, paddingHorizontal: 24 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
