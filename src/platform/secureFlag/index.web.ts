/** No page can keep itself out of screenshots. */
export function enableSecureFlag() {}

export function disableSecureFlag() {}
