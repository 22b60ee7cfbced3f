import { apiEndpoints } from '@/network/apiEndpoints';
import { judge, type Outcome } from '@/network/judge';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';

export const createQuotationEntry = operation<[bid: object]>({
  post: apiEndpoints.CreateQuotationEntry,
  body: (bid) => bid,
});

export const NO_ANSWER = 'No answer from the server. Please check whether the bid has arrived.';

/**
 * An action's `as`, for a screen that says the server's refusal and nothing else: a bid that got no
 * answer must not pass in silence.
 */
export function judgeBid(answer: unknown): Outcome {
  const outcome = judge(answer);
  return outcome.is === 'none' ? { is: 'refused', text: NO_ANSWER } : outcome;
}

export const getModeOfShipmentDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetModeOfShipmentDDL,
});

export const getLoadingPortDDL = operation<[search: string], DropDownOption[]>({
  get: apiEndpoints.GetLoadingPortDDL,
  query: (search) => ({ search }),
});
