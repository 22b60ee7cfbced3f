/*
 * Draws a large round badge that bobs by 20, for the update layer and the empty screen.
 */
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Bobbing } from '@/ui/Bobbing';
import { COLORS } from '@/ui/theme';

export const BobbingIcon = ({ icon }: { icon: string }) => (
  <Bobbing by={20}>
    <RoundBadge
      icon={icon}
      colour={COLORS.lightPrimary2}
      tint={COLORS.primary}
      size={88}
      iconSize={44}
    />
  </Bobbing>
);
