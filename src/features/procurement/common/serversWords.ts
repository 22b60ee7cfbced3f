import { serverText, type Says } from '@/patterns/acting/words';

/** A failure without words is silent, but for a lost answer: what was sent may have arrived all the same. */
export const SERVERS_WORDS: Says = {
  done: serverText,
  refused: serverText,
  unanswered: 'No answer from the server. Please check whether it has arrived.',
};
