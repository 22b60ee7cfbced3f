/** Whether the store holds a newer version of the app, and the page on which to get it. */
export type StoreVersion = { isNeeded: boolean; storeUrl: string };
