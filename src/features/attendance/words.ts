import { serverText, type Says } from '@/patterns/acting/words';

/** The server's own words for yes and no; silence for anything else. */
export const AS_THE_SERVER_SAYS: Says = { done: serverText, refused: serverText };
