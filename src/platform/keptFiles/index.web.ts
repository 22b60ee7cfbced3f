/** A browser holds them in memory only, until the page is left. */
export async function forgetKeptFiles() {}
