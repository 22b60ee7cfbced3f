import { useOpen } from '@/patterns/screens';
import { tabPage } from '../ModuleTabs';

/** What the pages of all HR-core tabs have in common. */
export function useHrCorePage() {
  const open = useOpen();
  const bar = { alterIcon: 'widgets', alterIconPress: () => open(['KyvBottomTab']) };
  return { ...tabPage, title: 'HR Core', bar };
}
