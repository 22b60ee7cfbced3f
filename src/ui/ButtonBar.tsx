/*
 * Drops the `false` entries from a list and draws the rest as `CustomButtonNew`s side by side.
 * `disabled` holds for the whole bar and suspends the outlined look, whose white would otherwise
 * cover the grey.
 */
import { StyleSheet, View } from 'react-native';
import { CustomButtonNew } from './CustomButtonNew';
import { COLORS } from './theme';

/**
 * `text` is also the React key, so two buttons in one bar need different texts.
 */
type Button = { text: string; onPress: () => void; isOutlined?: boolean };

/** Buttons of equal width, for a frame's `footer`. Without any there is no bar. */
export function ButtonBar({
  of,
  disabled,
}: {
  of: readonly (Button | false)[];
  disabled?: boolean;
}) {
  const buttons = of.filter((button) => button !== false);
  if (buttons.length === 0) return null;
  return (
    <View style={styles.bar}>
      {buttons.map(({ text, onPress, isOutlined }) => (
        <CustomButtonNew
          key={text}
          btnText={text}
          onBtnPress={onPress}
          disabled={disabled}
          btnstyle={[styles.button, isOutlined && !disabled && styles.outlined]}
          btnTextStyle={isOutlined && !disabled && styles.outlinedText}
        />
      ))}
    </View>
  );
}

/**
 * The transparent border keeps filled buttons the same size as outlined ones.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
  button: { flex: 1, paddingVertical: 11, borderWidth: 1, borderColor: COLORS.transparent },
  outlined: { borderColor: COLORS.primary, backgroundColor: COLORS.white },
  outlinedText: { color: COLORS.primary },
});
