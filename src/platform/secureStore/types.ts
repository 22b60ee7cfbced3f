/** Texts by key that survive a restart, encrypted on the device. Every call completes at once. */
export type SecureStore = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): void;
  clearAll(): void;
};
