import { showToast } from '@/ui/toast';
import { useRootNavigation } from '../screens';

/**
 * The last button of a further screen. `hand` hands the screen's work to the draft, and the screen
 * closes; or it answers why not, which is said. A second press on the way out does nothing.
 */
export function useFinish(hand: () => string | undefined, tone: 'error' | 'warning' = 'error') {
  const navigation = useRootNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    const refusal = hand();
    if (refusal) showToast(refusal, tone);
    else navigation.goBack();
  };
}
