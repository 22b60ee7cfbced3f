/** A phone sends every header that it is given. */
export const sendableHeaders = (headers: Record<string, string>) => headers;
