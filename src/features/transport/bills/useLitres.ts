import { useEffect } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { NotSent } from '@/patterns/acting/useAction';
import { useLoad } from '@/patterns/loading/useLoad';
import { amountOf, figure } from '@/ui/format/fallbacks';
import type { BillValues } from './entry';
import { litresFor } from './operations';

/** Writes into the form how much fuel its amount buys, as the server works it out. */
export function useLitres({ control, setValue }: UseFormReturn<BillValues>) {
  const [typed, fuelType] = useWatch({ control, name: ['amount', 'fuelType'] });
  const amount = amountOf(typed);
  const { data: litres, answered } = useLoad(() => litresFor(amount, fuelType), {
    when: 'open',
    again: [amount, fuelType],
    enabled: amount > 0,
  });
  useEffect(() => {
    // Without an answer for this amount, those on show are another one's.
    if (answered) setValue('quantity', amountOf(litres) > 0 ? figure(litres, 2) : '');
  }, [answered, litres, setValue]);

  /** For the bill, asked once more if need be: the answer may still be on its way. */
  return async () => {
    const sure = amount > 0 ? (litres ?? (await litresFor(amount, fuelType))) : 0;
    if (sure !== undefined) return sure ?? 0;
    throw new NotSent('The litres could not be worked out. Please try again.');
  };
}
