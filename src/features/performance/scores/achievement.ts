import { figuresOnly, isFigure } from '@/ui/fields/figures';
import type { Guard } from '@/ui/fields/GuardedInput';

export const NO_NUMBER = 'Achievement must be a number.';

export const refuseWords: Guard = (text) =>
  figuresOnly(text) && { field: 'kept', say: NO_NUMBER, tone: 'warning' };

/** A sign or a point alone has passed the field, but is no number. */
export const isNoNumber = (text: string | undefined) => Boolean(text) && !isFigure(text);
