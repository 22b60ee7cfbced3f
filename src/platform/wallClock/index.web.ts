/** Minutes, as `getTimezoneOffset` counts them in the organisation's zone. */
const ORGANISATION = -360;

/**
 * A browser may be anywhere, while the days and hours of the servers are the organisation's. So this
 * date shows their clock in the browser's own zone, where all other dates are read as well.
 */
export function wallClock() {
  const now = new Date();
  const behind = now.getTimezoneOffset() - ORGANISATION;
  return new Date(now.getTime() + behind * 60_000);
}
