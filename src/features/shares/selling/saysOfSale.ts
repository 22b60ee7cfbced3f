/*
 * Builds the words after a sale or an advert, with fixed texts for when the server sends none.
 */
import { serverTextOr, type Says } from '@/patterns/acting/words';

export const saysOfSale = (done: string): Says => ({
  done: serverTextOr(done),
  otherwise: serverTextOr('Something Went Wrong!'),
  tone: 'warning',
});
