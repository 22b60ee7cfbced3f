/*
 * Draws a rounded button with an optional icon before its text and an optional spinner after it.
 * The caller's styles are laid over the button's own, and the dimming of a press comes last, so it
 * shows whatever `btnstyle` sets.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { Icon } from './Icon';
import { COLORS } from './theme';

type Props = {
  /**
   * Also what a screen reader says, so a button with just an icon needs it too.
   */
  btnText?: string;
  /** Stands before the text, in white. */
  icon?: string;
  /**
   * Called without the press event, so a handler with optional parameters never receives one by
   * accident.
   */
  onBtnPress?: () => void;
  bgColor?: string;
  disabled?: boolean;
  /** Shows a spinner, and still takes presses. */
  isLoading?: boolean;
  /**
   * When false, icon, text and spinner are spread from edge to edge.
   */
  center?: boolean;
  btnstyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
};

export function CustomButtonNew({
  btnText,
  icon,
  onBtnPress,
  bgColor = COLORS.primary,
  disabled,
  isLoading,
  center = true,
  btnstyle,
  btnTextStyle,
}: Props) {
  // Grey wins over `bgColor`, but a background in `btnstyle` comes later and wins over both.
  const backgroundColor = disabled ? COLORS.lightGray : bgColor;
  return (
    <Pressable
      role="button"
      aria-label={btnText}
      aria-busy={isLoading}
      disabled={disabled}
      onPress={() => onBtnPress?.()}
      hitSlop={4}
      style={({ pressed }) => [styles.button, { backgroundColor }, btnstyle, pressed && styles.dim]}
    >
      <View style={[styles.content, center && styles.centred]}>
        {icon ? <Icon name={icon} size={18} color={COLORS.white} /> : null}
        <CustomTextNew text={btnText} txtStyle={[styles.text, btnTextStyle]} />
        {isLoading && <ActivityIndicator color={COLORS.white} style={styles.spinner} />}
      </View>
    </Pressable>
  );
}

/**
 * The least height is 44 points: 24 for the content and 10 of padding above and below.
 */
const styles = StyleSheet.create({
  button: { justifyContent: 'center', paddingVertical: 10, borderRadius: 100 },
  dim: { opacity: 0.7 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 24,
    paddingHorizontal: 16,
  },
  centred: { justifyContent: 'center' },
  text: {
    flexShrink: 1,
    color: COLORS.white,
    fontSize: 14,
    fontWeight: '500',
    textAlign: 'center',
  },
  spinner: { transform: [{ scale: 0.8 }] },
});
