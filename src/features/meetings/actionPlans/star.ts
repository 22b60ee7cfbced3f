/*
 * Picks icon and colour for a star; undefined counts as unstarred.
 */
import { COLORS } from '@/ui/theme';

export const starOf = (isImportant: boolean | undefined) =>
  isImportant
    ? { name: 'star', color: COLORS.lightYellow }
    : { name: 'star-outline', color: COLORS.graySubText };
