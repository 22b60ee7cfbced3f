import { serverWordsOrSilence, type Says } from '@/patterns/acting/words';

/** As `serverWordsOrSilence`, but for a lost answer: what was sent may have arrived all the same. */
export const serverWordsOrDoubt: Says = {
  ...serverWordsOrSilence,
  unanswered: 'No answer from the server. Please check whether it has arrived.',
};
