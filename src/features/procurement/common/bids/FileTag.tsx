import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/** Names a stored file by the start of its id. The dots follow a short id, too. */
export const FileTag = ({ id, style }: { id: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.tag, style]}>
    <Icon name="description" size={18} color={COLORS.primary} />
    <CustomTextNew text={`${id.slice(0, 7)}...`} txtSize={13} />
  </View>
);

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
});
