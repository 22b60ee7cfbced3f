import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { showToast } from '@/ui/toast';

type Rules<Typed> = {
  hasRates: (typed: Typed) => boolean;
  mistyped: (typed: Typed) => string | undefined;
  call: (typed: Typed) => Promise<unknown>;
};

/** Sends typed rates, and answers in the server's words. A success leads past the RFQ, to the list. */
export function useSendBid<Typed>({ hasRates, mistyped, call }: Rules<Typed>) {
  const { run, busy } = useAction({ call, says: serverWords, back: 2 });
  function save(typed: Typed) {
    const warning = mistyped(typed) ?? (hasRates(typed) ? undefined : 'Please add Rate');
    if (warning) showToast(warning, 'warning');
    else run(typed);
  }
  return { save, busy };
}
