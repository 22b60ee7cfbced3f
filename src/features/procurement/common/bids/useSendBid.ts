import type { Still } from '@/patterns/acting/still';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { showToast } from '@/ui/toast';

type Rules<Typed> = {
  hasRates: (typed: Typed) => boolean;
  mistyped: (typed: Typed) => string | undefined;
  call: (typed: Typed) => Promise<unknown>;
  still?: Still<[typed: Typed]>;
};

/** Sends typed rates, and answers in the server's words. A success leads past the RFQ, to the list. */
export function useSendBid<Typed>({ hasRates, mistyped, ...action }: Rules<Typed>) {
  const { run, busy } = useAction({ ...action, says: serverWords, back: 2 });
  function save(typed: Typed) {
    const warning = mistyped(typed) ?? (hasRates(typed) ? undefined : 'Please add Rate');
    if (warning) showToast(warning, 'warning');
    else run(typed);
  }
  return { save, busy };
}
