/** A phone sends every header that it is given. */
export const sendableHeaders = (headers: Record<string, string>) => headers;

/** Whether a web socket can be opened with headers of our own. */
export const socketsTakeHeaders: boolean = true;
