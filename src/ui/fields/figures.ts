// What counts as a typed figure, and what a field refuses of it.

export type Refusal = {
  /** What becomes of the text that stood in the field; or the edit is `entered`, and only warned of. */
  field: 'kept' | 'emptied' | 'entered';
  /** A figure that is refused for its size has words anyway. */
  say?: string;
  tone?: 'error' | 'warning';
};

/**
 * Judges the whole text after an edit. What is no number yet is none of its business: "1,2" may become
 * 1,200, and the field itself names what does not.
 */
export type Guard = (text: string) => Refusal | undefined;

/** A Bengali keyboard may type digits of its own, which nobody else here reads as a number. */
export const latinDigits = (text: string) =>
  text.replace(/[০-৯]/g, (digit) => String(digit.charCodeAt(0) - '০'.charCodeAt(0)));

/**
 * What a number's field makes of a text before anything judges it: "12,500" and "12 500" are one number.
 * "1,000,000" has lost its first comma when the second is typed. Behind a 0 stands no thousand: "0,125" was
 * meant otherwise.
 */
export function asFigures(text: string) {
  const latin = latinDigits(text);
  const isGrouped = /^\s*-?[1-9]\d*([,\s]\d{2,3})*[,\s]\d{3}(\.\d*)?\s*$/.test(latin);
  if (isGrouped) return latin.replace(/[,\s]/g, '');
  return latin.trim() && latin;
}

/** A whole entry, as typed. The keyboard also lets "-", "." and "1.2.3" through. */
export const isFigure = (text: string | undefined) =>
  /^-?(\d+\.?\d*|\.\d+)$/.test(text?.trim() ?? '');

/** A whole entry above 0. */
export const isQuantity = (text: string) => isFigure(text) && Number(text) > 0;

/**
 * Names the first entry that cannot be read, which would go out as 0 or as none. A form that is checked as
 * it is sent does so by itself, for the fields that are on show.
 */
export function mistyped(entries: readonly (string | undefined)[]) {
  const odd = entries.find((text = '') => text.trim() !== '' && !isFigure(text));
  return odd && `"${odd.trim()}" is not a number`;
}

/** Refuses what is below 0, and leaves the rest to `others`. */
export const notBelowZero =
  (refusal: Refusal, others?: Guard): Guard =>
  (text) =>
    Number(text) < 0 ? refusal : others?.(text);

/** Refuses what is above the limit. Without a limit it refuses nothing. */
export const notAbove =
  (limit: number | null | undefined, refusal: Refusal): Guard =>
  (text) =>
    Number(text) > (limit ?? Infinity) ? refusal : undefined;

/**
 * Empties the field when a number does not fit. A 0 is refused only as the field is left: it may be on the way
 * to 0.5.
 */
export const emptiedUnless =
  (fits: (text: string) => boolean, say?: string): Guard =>
  (text) =>
    isFigure(text) && !fits(text) ? { field: 'emptied', say } : undefined;
