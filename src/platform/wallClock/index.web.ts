import { serverNow } from './serverNow';

/**
 * A browser may be anywhere, while the days and hours of the servers are the organisation's. So this
 * date shows their clock in the browser's own zone, where all other dates are read as well.
 */
export const wallClock = () => new Date(serverNow().toISOString().slice(0, -1));
