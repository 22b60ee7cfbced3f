/** For a lost answer to a new password: the old one no longer opens anything, nor does a code that has served. */
export const UNSURE_PASSWORD =
  'No answer from the server. If the next try is refused, the new password already holds.';
