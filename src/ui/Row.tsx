import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { Box, type BoxProps } from './Box';
import { cardLook } from './Card';

type Props = BoxProps & {
  direction?: 'row' | 'column';
  align?: ViewStyle['alignItems'];
  justify?: ViewStyle['justifyContent'];
  rowWidth?: DimensionValue;
  /** Loses against the card look and the four settings above. `style` replaces them all. */
  rowStyle?: StyleProp<ViewStyle>;
  isCard?: boolean;
  onCardPress?: () => void;
  /** The row can be pressed only while this is false. */
  isPressOn?: boolean;
};

/** No screen uses it: most take a `Box` with a style of its own. */
export function Row({
  direction = 'row',
  align = 'stretch',
  justify = 'flex-start',
  rowWidth = '100%',
  rowStyle,
  isCard,
  onCardPress,
  isPressOn = true,
  style,
  ...others
}: Props) {
  const layout = {
    alignItems: align,
    width: rowWidth,
    justifyContent: justify,
    flexDirection: direction,
  };
  return (
    <Box
      disabled={isPressOn}
      onPress={onCardPress}
      style={style ?? [rowStyle, isCard && cardLook, layout]}
      {...others}
    />
  );
}
