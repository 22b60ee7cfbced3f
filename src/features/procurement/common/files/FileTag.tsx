import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { asList, asText } from '@/network/answers';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { RfqAttachment } from '../rfq';

/** The ids by which the store knows these files. A row without one leads nowhere. */
export const storedIds = (files: readonly RfqAttachment[] | undefined) =>
  asList<RfqAttachment>(files).flatMap((file) => asText(file.attachmentId) ?? []);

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
