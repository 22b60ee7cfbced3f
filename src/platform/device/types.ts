/** What the servers are told about the phone; a fact that is not known is an empty text. */
export type Device = { id: string; name: string; systemVersion: string };
