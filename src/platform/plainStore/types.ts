/** Small facts that are no secret. They survive a restart, but not a sign-out. */
export type PlainStore = {
  get: (key: string) => string | undefined;
  set: (key: string, value: string) => void;
  clear: () => void;
};
