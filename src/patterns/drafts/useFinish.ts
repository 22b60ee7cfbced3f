import { buttonPair } from '@/ui/blocks';
import { raiseShields } from '@/ui/layers/PressShield';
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

/**
 * The two buttons of a further screen that adds one line after another: as `useFinish`, but the first
 * of them stays on the screen, which starts anew.
 */
export function useAddButtons(
  append: () => string | undefined,
  startAnew: () => void,
  tone: 'error' | 'warning' = 'error',
) {
  function addAndNew() {
    const refusal = append();
    if (refusal) return showToast(refusal, tone);
    raiseShields(); // a second press would find the form empty, and be refused
    startAnew();
  }
  return buttonPair(['Add & New', addAndNew], ['Add', useFinish(append, tone)]);
}
