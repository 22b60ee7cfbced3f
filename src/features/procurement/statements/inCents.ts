import { amountOf, figure } from '@/ui/format/fallbacks';

/** "12.50", but a bare "0" for nothing. */
export const inCents = (amount: unknown) => (amountOf(amount) === 0 ? '0' : figure(amount, 2));
