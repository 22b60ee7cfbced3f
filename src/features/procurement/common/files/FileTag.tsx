import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Props = {
  id: string;
  /** In place of the id's first seven characters. */
  name?: string;
  colour?: string;
  style?: StyleProp<ViewStyle>;
};

/** Names a stored file by the start of its id. The dots follow a short id, too. */
export const FileTag = ({ id, name = id.slice(0, 7), colour = COLORS.primary, style }: Props) => (
  <View style={[styles.tag, style]}>
    <Icon name="description" size={18} color={colour} />
    <CustomTextNew text={`${name}...`} txtSize={13} />
  </View>
);

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
});
