import type { Outcome } from '@/network/judge';

/** A text of the screen's own, a text made from the server's, or nothing: silence. */
type Words = string | ((serverText: string | undefined) => string | undefined) | undefined;

export const serverText: Words = (text) => text;

export const serverTextOr =
  (fallback: string): Words =>
  (text) =>
    text || fallback;

const APOLOGY = serverTextOr('Something went wrong.');

/** For an action that the user has called off. */
export const silence: Words = () => undefined;

/** Sent without an answer it may be done all the same, and a second press could do it twice. */
export const NOT_CONFIRMED =
  'No answer from the server. Please check the list before you try again.';

/** The same, where the list has a tab for it. */
export const lookUnder = (tab: string) =>
  `No answer from the server. Please look under "${tab}" before you try again.`;

/** The same, for what stands in no list of the sender's. */
export const MAY_HAVE_ARRIVED = 'No answer from the server. It may have arrived all the same.';

/**
 * What a screen says after an action. The words differ between screens on purpose. Only what is done
 * may go without a word: for a failure there are general ones.
 */
export type Says = {
  done?: Words;
  /** What was done may still be bad news: words that match it come in the tone of a failure. */
  warns?: RegExp;
  /** The server said no. Without it, `otherwise` is said. */
  refused?: Words;
  /**
   * Any other failure: a 401 or 406, or an answer that cannot be understood. Where none came, it is said
   * only if a further press does no harm, and otherwise `NOT_CONFIRMED`.
   */
  otherwise?: Words;
  /**
   * Said where no answer came, in place of `NOT_CONFIRMED`, or of `lookUnder` the action's `tab`: no list can
   * tell.
   */
  none?: string;
  tone?: 'error' | 'warning';
};

/** The server's own words, for yes and for no. */
export const serverWords: Says = { done: serverText };

/** The toast for an outcome. A failure is never told as a success. */
export function toastFor(
  { is, text }: Outcome,
  { done, warns, refused, otherwise = APOLOGY, none = NOT_CONFIRMED, tone = 'error' }: Says,
  isRepeatable = false,
) {
  const wordsFor = {
    done,
    refused: refused ?? otherwise,
    none: isRepeatable ? otherwise : none,
    unclear: otherwise,
    'not allowed': otherwise,
  };
  const words = wordsFor[is];
  const said = typeof words === 'function' ? words(text) : words;
  if (!said) return undefined;
  const isGood = is === 'done' && !warns?.test(said);
  return { text: said, type: isGood ? ('success' as const) : tone };
}
