import { plain } from '@/ui/format/fallbacks';

/** A quantity of a record, 0 included. It is no number where it is missing. */
export const quantityIn = (field: unknown) => (plain(field) ? Number(field) : NaN);
