import { notBelowZero } from '@/ui/fields/figures';
import { plain } from '@/ui/format/fallbacks';

/** A quantity of a record, 0 included. It is no number where it is missing. */
export const quantityIn = (field: unknown) => (plain(field) ? Number(field) : NaN);

export const neverNegative = (label: string) =>
  notBelowZero({
    field: 'kept',
    say: `${label} cannot be a negative value`,
    tone: 'warning',
  });
