/*
 * A chat icon that calls onChange with the opposite of isOpen; it holds no state, so whoever draws
 * it must store the answer.
 */
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';

type Props = { isOpen: boolean; onChange: (isOpen: boolean) => void };

/** Opens and closes a line's description. */
export const DescriptionButton = ({ isOpen, onChange }: Props) => (
  <IconButton
    name="chat"
    label={isOpen ? 'Hide description' : 'Add description'}
    size={22}
    color={isOpen ? COLORS.primary : COLORS.graySubText}
    onPress={() => onChange(!isOpen)}
  />
);
