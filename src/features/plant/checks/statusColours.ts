import { COLORS } from '@/ui/theme';

/** A criterion is either of these two, or not marked yet. */
export const statusColours = {
  Working: { text: COLORS.statusBar, background: COLORS.lightPrimary2, border: COLORS.primary },
  Damage: { text: COLORS.red, background: '#FDE8EE', border: COLORS.red },
};

export type WorkStatus = keyof typeof statusColours;
