import { getMeetingStatusBgColor } from '@/ui/looks/status';
import { COLORS } from '@/ui/theme';

/** Grounds on which white could not be read. A status without a colour, such as "Shared", has the pale one. */
const DARK_WORDS = new Map<string, string>([
  [COLORS.yellow, COLORS.textNewBold],
  [getMeetingStatusBgColor(''), COLORS.statusBar],
]);

/** For a `StatusChip`, whose words are white by default. */
export const chipColours = (background: string) => ({
  background,
  text: DARK_WORDS.get(background),
});
