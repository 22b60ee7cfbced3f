import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { approvalColours } from './looks/status';
import { COLORS } from './theme';

type Props = {
  text: string | null | undefined;
  /**
   * By default those of the approval status that the text names. Words are white on a background of
   * their own, unless `text` says otherwise; without one, the chip is grey.
   */
  colours?: { text?: string; background?: string };
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** For a word without a colour of its own, where the chip's grey would look like one. */
export const BARE_WORD = { text: COLORS.textNewColor, background: COLORS.transparent };

/** A word on its colour; nothing without a word. */
export function StatusChip({ text, colours = approvalColours(text), size = 12, style }: Props) {
  if (!text) return null;
  const { background, text: ink = background && COLORS.white } = colours ?? {};
  return (
    <View style={[styles.chip, { backgroundColor: background ?? COLORS.newGray }, style]}>
      <CustomTextNew
        text={text}
        txtColor={ink}
        txtSize={size}
        lineHight={18}
        txtWeight="600"
        numberOfLines={1}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { paddingVertical: 3, paddingHorizontal: 10, borderRadius: 100 },
});
