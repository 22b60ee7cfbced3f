import type { Guard } from '@/ui/fields/GuardedInput';

export const NO_NUMBER = 'Achievement must be a number.';

/** Lets by what comes on the way to a number: "", "-" and "12.". */
export const refuseWords: Guard = (text) =>
  /^-?\d*\.?\d*$/.test(text) ? undefined : { field: 'kept', say: NO_NUMBER, tone: 'warning' };

/** A sign or a point alone has passed the field, but is no number. */
export const isNoNumber = (text: string | undefined) => Boolean(text) && !/\d/.test(text ?? '');
