import type { ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { COLORS } from './theme';

type Props = Omit<TextProps, 'children'> & {
  /** Nothing is drawn for a text that reads as false, the number 0 included. */
  text?: string | number | boolean | null;
  txtColor?: string;
  subTxt?: boolean;
  txtWeight?: TextStyle['fontWeight'];
  txtSize?: number;
  txtAlign?: TextStyle['textAlign'];
  lineHight?: number;
  padTop?: number;
  padBottom?: number;
  padLeft?: number;
  fontFamily?: string;
  textDecorationLine?: TextStyle['textDecorationLine'];
  textDecorationStyle?: TextStyle['textDecorationStyle'];
  /** Replaces all the settings above. `style` replaces the base colour as well. */
  txtStyle?: StyleProp<TextStyle>;
  /** Stands before the text, in spite of its name. */
  rightIcon?: ReactNode;
  /** Stands after the text. */
  lefIcon?: ReactNode;
};

export function CustomTextNew({
  text,
  txtColor,
  subTxt,
  txtWeight = '400',
  txtSize = 14,
  txtAlign = 'auto',
  lineHight,
  padTop,
  padBottom,
  padLeft,
  fontFamily,
  textDecorationLine,
  textDecorationStyle,
  txtStyle,
  rightIcon,
  lefIcon,
  style,
  ...others
}: Props) {
  // Whatever its type says, a server's field may hold a record.
  const isShown = Boolean(text) && typeof text !== 'object';
  if (!isShown) return null;

  const look = txtStyle ?? {
    color: txtColor || (subTxt ? COLORS.graySubText : COLORS.textNewColor),
    fontWeight: txtWeight,
    fontSize: txtSize,
    textAlign: txtAlign,
    lineHeight: lineHight,
    paddingTop: padTop,
    paddingBottom: padBottom,
    paddingLeft: padLeft,
    fontFamily,
    textDecorationLine,
    textDecorationStyle,
  };
  return (
    <>
      {rightIcon}
      <Text style={style ?? [styles.base, look]} {...others}>
        {String(text).trim()}
      </Text>
      {lefIcon}
    </>
  );
}

const styles = StyleSheet.create({ base: { color: COLORS.textNewColor } });
