import { StyleSheet } from 'react-native';
import { Box, type BoxProps } from './Box';
import { COLORS, SHADOWS } from './theme';

/** A white card as wide as its place. Its `style` adds to the look. */
export function Card({ style, ...box }: BoxProps) {
  return <Box {...box} style={[cardLook, style]} />;
}

export const { cardLook } = StyleSheet.create({
  cardLook: {
    marginTop: 10,
    padding: 16,
    borderRadius: 8,
    backgroundColor: COLORS.white,
    ...SHADOWS.card,
  },
});
