/*
 * Draws the buttons that float over the bottom of a frame: a single round one, which text turns
 * into a wide one, or a pair side by side. Both are placed absolutely, so they take no room in the
 * layout and whatever scrolls beneath must leave space for them. The single button's distance from
 * the bottom and the exported reach come from the same function, so they move together when a
 * footer's height changes. The pair keeps a fixed distance and takes no account of a footer.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CustomButtonNew } from '../CustomButtonNew';
import { CustomTextNew } from '../CustomTextNew';
import { Icon } from '../Icon';
import { COLORS, SHADOWS } from '../theme';

const ABOVE_BOTTOM = 60;

/**
 * A footer of 80 puts the button at 92. A height of 0 gives 60, not 12.
 */
const bottomOver = (footerHeight: number) => (footerHeight > 0 ? footerHeight + 12 : ABOVE_BOTTOM);

/** How far up the frame the tallest of these buttons reaches. */
export const reachOver = (footerHeight: number) => bottomOver(footerHeight) + 62;
/**
 * With no footer this is 60 + 62 = 122. The 62 is the round button: an icon of 30 with 16 of
 * padding above and below. A change to either has to be made there too.
 */
export const BUTTONS_REACH = reachOver(0);

export type FloatingButtonProps = {
  singleFloatBtmBtnPress?: () => void;
  /** Turns the round button into a wide one. */
  btnText?: string;
  /** Stands before that text. */
  btnTextIcon?: string;
  /** The wide button's shape. */
  btnTextAndStyle?: StyleProp<ViewStyle>;
  /**
   * When no label is given, "plus" is read out as "Add" and another icon by its own name.
   */
  singleFloatBtmBtnIcon?: string;
  /** What a screen reader says for the round button. */
  singleFloatBtmBtnLabel?: string;
  /** Can only add, a width for example: place, colour, padding and radius always win. */
  singleFloatBtmBtnStyle?: StyleProp<ViewStyle>;
  singleFloatBtmBtnDisable?: boolean;
  /**
   * Adds a spinner after the content and marks the button as busy. Stopping presses is left to
   * `singleFloatBtmBtnDisable`.
   */
  singleFloatBtmBtnLoading?: boolean;
};

type FloatingProps = FloatingButtonProps & {
  /** Of the frame's footer, over which the button stands. */
  footerHeight?: number;
};

export function FloatingButton({
  singleFloatBtmBtnPress: onPress,
  btnText,
  btnTextIcon,
  btnTextAndStyle,
  singleFloatBtmBtnIcon: icon = 'plus',
  singleFloatBtmBtnLabel: label = icon === 'plus' ? 'Add' : icon,
  singleFloatBtmBtnStyle: style,
  singleFloatBtmBtnDisable: disabled,
  singleFloatBtmBtnLoading: loading,
  footerHeight = 0,
}: FloatingProps) {
  // A shape without text also counts. It replaces `styles.wide` entirely, so it has to bring its
  // own `left` if the button is to stretch.
  const hasText = Boolean(btnText) || Boolean(btnTextAndStyle);
  return (
    <Pressable
      role="button"
      aria-label={btnText || label}
      aria-busy={loading}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        style,
        hasText && (btnTextAndStyle ?? styles.wide),
        styles.floating,
        { bottom: bottomOver(footerHeight) },
        (pressed || disabled) && styles.dim,
      ]}
    >
      {btnTextIcon ? <Icon name={btnTextIcon} color={COLORS.white} /> : null}
      {hasText ? (
        <CustomTextNew text={btnText} txtStyle={styles.text} />
      ) : (
        <Icon name={icon} size={30} color={COLORS.white} />
      )}
      {loading && <ActivityIndicator color={COLORS.white} />}
    </Pressable>
  );
}

export type ButtonPairProps = {
  firstBtnTxt?: string;
  secondBtnTxt?: string;
  firstBtmBtnPress?: () => void;
  secondBtmBtnPress?: () => void;
  secondBtnDisable?: boolean;
  /**
   * Comes after the pair's own style and so can override it, unlike the style of the single
   * button.
   */
  firstBtnStyle?: StyleProp<ViewStyle>;
  secondBtnStyle?: StyleProp<ViewStyle>;
  firstBtnTxtStyle?: StyleProp<TextStyle>;
  secondBtnTxtStyle?: StyleProp<TextStyle>;
};

export function ButtonPair(pair: ButtonPairProps) {
  return (
    <View style={styles.pair}>
      <CustomButtonNew
        btnText={pair.firstBtnTxt ?? 'First Button'}
        onBtnPress={pair.firstBtmBtnPress}
        btnstyle={[styles.half, pair.firstBtnStyle]}
        btnTextStyle={pair.firstBtnTxtStyle}
      />
      <CustomButtonNew
        btnText={pair.secondBtnTxt ?? 'Second Button'}
        onBtnPress={pair.secondBtmBtnPress}
        disabled={pair.secondBtnDisable}
        btnstyle={[styles.half, pair.secondBtnStyle]}
        btnTextStyle={pair.secondBtnTxtStyle}
      />
    </View>
  );
}

/**
 * `wide` keeps its 12 above and below although `floating` follows it with a padding of 16, because
 * React Native prefers the narrower `paddingVertical` to `padding` in whatever order they come.
 * Its `left` together with the `right` of `floating` is what stretches the button.
 */
const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 100,
    backgroundColor: COLORS.primary,
    ...SHADOWS.floating,
  },
  wide: { left: 16, paddingVertical: 12 },
  dim: { opacity: 0.7 },
  text: {
    color: COLORS.white,
    fontSize: 14,
    lineHeight: 24,
    fontWeight: '500',
    textAlign: 'center',
  },
  pair: {
    position: 'absolute',
    bottom: ABOVE_BOTTOM,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  half: { width: '48%', paddingVertical: 14, ...SHADOWS.card },
});
