import type { ComponentProps } from 'react';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { COLORS } from '@/ui/theme';

type Props = ComponentProps<typeof CustomButtonNew> & { isIn: boolean };

/** Names the next punch. `bgColor` is that of "Check In". */
export function PunchButton({ isIn, bgColor, btnTextStyle, ...button }: Props) {
  return (
    <CustomButtonNew
      {...button}
      btnText={isIn ? 'Check Out' : 'Check In'}
      bgColor={isIn ? COLORS.yellow : bgColor}
      // White cannot be read on yellow, least of all in the sun.
      btnTextStyle={[btnTextStyle, isIn && !button.disabled && { color: COLORS.textNewBold }]}
    />
  );
}
