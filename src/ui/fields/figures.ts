import type { Guard, Refusal } from './GuardedInput';

/** A Bengali keyboard may type digits of its own, which nobody else here reads as a number. */
export const latinDigits = (text: string) =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - '০'.charCodeAt(0)));

/**
 * What a number's field makes of a text before anything judges it. A pasted "12,500" is one number; a
 * comma that is typed comes one letter at a time, and is kept out by `figuresOnly`. Where it may come in,
 * "1,000,000" has lost its first comma when the second is typed.
 */
export const asFigures = (text: string) => {
  const latin = latinDigits(text);
  return /^\s*-?\d+(,\d{2,3})*,\d{3}(\.\d*)?\s*$/.test(latin)
    ? latin.replaceAll(',', '').trim()
    : latin;
};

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

/** For a field whose form names a wrong figure when it is sent: a typed "7,5" must not become 75. */
export const anyText: Guard = () => undefined;

/**
 * Refuses what is below 0, and leaves the rest to `others`. A leading "-" is refused by itself: once in, it
 * would keep out every digit behind it. Where an entry is only warned of, it may come in.
 */
export const notBelowZero =
  (refusal: Refusal, others: Guard = figuresOnly): Guard =>
  (text) => {
    const isBelow = refusal.field === 'entered' ? Number(text) < 0 : text.trim().startsWith('-');
    return isBelow ? refusal : others(text);
  };

/** Refuses what is above the limit, and leaves the rest to `others`. Without a limit they decide alone. */
export const notAbove =
  (limit: number | null | undefined, refusal: Refusal, others: Guard = figuresOnly): Guard =>
  (text) =>
    Number(text) > (limit ?? Infinity) ? refusal : others(text);
