/*
 * Gives an icon button the bar's white and size 25, unless props override them.
 */
import type { ComponentProps } from 'react';
import { IconButton } from '../IconButton';
import { COLORS } from '../theme';

export const BarButton = (button: ComponentProps<typeof IconButton>) => (
  <IconButton color={COLORS.white} size={25} {...button} />
);
