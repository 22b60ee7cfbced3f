/** What the clock here shows. The phones are where the organisation is. */
export const wallClock = () => new Date();
