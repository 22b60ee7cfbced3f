import type { Guard, Refusal } from './GuardedInput';

/** A Bengali keyboard may type digits of its own, which nobody else here reads as a number. */
export const latinDigits = (text: string) =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - '০'.charCodeAt(0)));

/** A whole entry, as typed. The keyboard also lets "-", "." and "1.2.3" through. */
export const isFigure = (text: string | undefined) =>
  /^-?(\d+\.?\d*|\.\d+)$/.test(text?.trim() ?? '');

/** A whole entry above 0. */
export const isQuantity = (text: string) => isFigure(text) && Number(text) > 0;

/**
 * Lets in only what can still become a number. A blank behind a digit cannot: once in, it would keep
 * out all further digits, and "12 000" would end as 12.
 */
export const figuresOnly: Guard = (text) =>
  /^\s*-?\d*\.?\d*$/.test(text) ? undefined : { field: 'kept' };

/**
 * Empties the field when a number does not fit. What is on the way to one, "." or ".0", stays, and a
 * comma is only kept out: emptied there, a typed .5 would end as 5, and 1,200 as 200.
 */
export const emptiedUnless =
  (fits: (text: string) => boolean): Guard =>
  (text) =>
    figuresOnly(text) ?? (/^\.0*$/.test(text) || fits(text) ? undefined : { field: 'emptied' });

/** Refuses what is below 0, and leaves the rest to `others`. */
export const notBelowZero =
  (refusal: Refusal, others?: Guard): Guard =>
  (text) =>
    Number(text) < 0 ? refusal : others?.(text);

/** Refuses what is above the limit, and leaves the rest to `others`. Without a limit they decide alone. */
export const notAbove =
  (limit: number | undefined, refusal: Refusal, others?: Guard): Guard =>
  (text) =>
    Number(text) > Number(limit) ? refusal : others?.(text);
