/** A page has no splash. */
export const splash = { hold() {}, isVisible: () => false, hide() {} };
