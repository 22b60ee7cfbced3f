import type { ReactNode } from 'react';
import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { Box, type BoxProps } from './Box';
import { cardLook } from './Card';
import { COLORS } from './theme';

type Props = BoxProps & {
  colWidth?: DimensionValue;
  /** How the column stands in its parent, not how its content stands in it. */
  align?: ViewStyle['alignSelf'];
  /** Loses against the card look and the settings. `style` replaces them all. */
  colStyle?: StyleProp<ViewStyle>;
  isCard?: boolean;
  cardBgColor?: string;
  isEmpty?: boolean;
  onCardPress?: () => void;
  onCardLongPress?: () => void;
  /** The column can be pressed only while this is false. */
  isPressOn?: boolean;
  onCardFloatIcon?: ReactNode;
  onCardFloatIconPress?: () => void;
  /** What a screen reader says for the floating icon. */
  onCardFloatIconLabel?: string;
};

/** No screen uses it: most take a `Box` with a style of its own. */
export function Column({
  colWidth,
  align = 'flex-start',
  colStyle,
  isCard,
  cardBgColor = COLORS.white,
  isEmpty,
  onCardPress,
  onCardLongPress,
  isPressOn = true,
  onCardFloatIcon,
  onCardFloatIconPress,
  onCardFloatIconLabel = 'Card action',
  style,
  ...others
}: Props) {
  const computed = [
    colStyle,
    isCard && [cardLook, { backgroundColor: cardBgColor }],
    colWidth !== undefined && { width: colWidth },
    isEmpty && styles.empty,
    { alignSelf: align },
  ];
  return (
    <>
      <Box
        disabled={isPressOn}
        onPress={onCardPress}
        onLongPress={onCardLongPress}
        style={style ?? computed}
        {...others}
      />
      {Boolean(onCardFloatIcon) && (
        <Box
          aria-label={onCardFloatIconLabel}
          onPress={onCardFloatIconPress}
          hitSlop={8}
          style={styles.floatIcon}
        >
          {onCardFloatIcon}
        </Box>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  empty: { height: 100 },
  floatIcon: { position: 'absolute', top: 12, right: 16, padding: 4, borderRadius: 100 },
});
