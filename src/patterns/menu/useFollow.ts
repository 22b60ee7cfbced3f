import { showToast } from '@/ui/toast';
import { useOpen } from '../screens';
import type { Destination } from './menu';

/** Answers what a press on a tile or row does. */
export function useFollow() {
  const open = useOpen();
  return ({ to, says }: Destination) => {
    if (to) open(to);
    else if (says) showToast(says.text, says.type);
  };
}
