import { COLORS } from '../theme';

/** The glyph of a task that is starred, or is not. */
export const starOf = (isImportant: boolean | undefined) =>
  isImportant
    ? { name: 'star', color: COLORS.lightYellow }
    : { name: 'star-outline', color: COLORS.graySubText };
