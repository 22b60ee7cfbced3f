import { useEffect } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { useLoad } from '@/patterns/loading/useLoad';
import { amountOf } from '@/ui/format/fallbacks';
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
    if (answered) setValue('quantity', litres?.toFixed(2) ?? '');
  }, [answered, litres, setValue]);

  /** For the bill, asked once more if need be: the answer may still be on its way. */
  return async () => (amount > 0 ? (litres ?? (await litresFor(amount, fuelType)) ?? 0) : 0);
}
