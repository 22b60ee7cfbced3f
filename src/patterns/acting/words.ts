import type { Outcome } from '@/network/judge';

/** A text of the screen's own, a text made from the server's, or nothing: silence. */
type Words = string | ((serverText: string | undefined) => string | undefined) | undefined;

export const serverText: Words = (text) => text;

export const serverTextOr =
  (fallback: string): Words =>
  (text) =>
    text || fallback;

/** For something new that was sent without an answer: a second press could make it twice. */
export const NOT_CONFIRMED =
  'No answer from the server. Please check the list before you try again.';

/** What a screen says after an action. The words differ between screens on purpose. */
export type Says = {
  done?: Words;
  /** What was done may still be bad news: words that match it come in the tone of a failure. */
  warns?: RegExp;
  /** The server said no. Without it, `otherwise` is said. */
  refused?: Words;
  /** Nothing came back. Without it, `otherwise` is said. */
  unanswered?: Words;
  /** Any other failure: a 401 or 406, or an answer that cannot be understood. */
  otherwise?: Words;
  tone?: 'error' | 'warning';
};

/** The server's own words for yes and no; silence for anything else. */
export const serverWordsOrSilence: Says = { done: serverText, refused: serverText };

/** The server's own words, and an apology where a failure has none. */
export const serverWordsOrApology: Says = {
  done: serverText,
  otherwise: serverTextOr('Something went wrong.'),
};

/** The toast for an outcome. A failure is never told as a success. */
export function toastFor(
  { is, text }: Outcome,
  { done, warns, otherwise, refused = otherwise, unanswered = otherwise, tone = 'error' }: Says,
) {
  const wordsFor = {
    done,
    refused,
    none: unanswered,
    unclear: otherwise,
    'not allowed': otherwise,
  };
  const words = wordsFor[is];
  const said = typeof words === 'function' ? words(text) : words;
  if (!said) return undefined;
  const isGood = is === 'done' && !warns?.test(said);
  return { text: said, type: isGood ? ('success' as const) : tone };
}
