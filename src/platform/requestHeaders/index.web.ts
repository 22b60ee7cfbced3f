const BROWSERS_OWN = /^(referer$|sec-)/i;

/** A browser keeps some header names to itself, and logs an error for each attempt to set one. */
export const sendableHeaders = (headers: Record<string, string>) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !BROWSERS_OWN.test(name)));

export const socketsTakeHeaders: boolean = false;
