import { serverTextOr, type Says } from '@/patterns/acting/words';

/** For a scanned desk. That somebody sits there already comes as a success, in words alone. */
export const saysOfSeat = (done: string): Says => ({
  done: serverTextOr(done),
  warns: /already occupied/,
  otherwise: serverTextOr('Try again!'),
  tone: 'warning',
});
