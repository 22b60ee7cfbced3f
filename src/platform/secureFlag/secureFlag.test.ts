/*
 * Runs both functions against a pretend window, whose flag the mocked native module sets and
 * clears.
 */
import { disableSecureFlag, enableSecureFlag } from '.';

const mockWindow = { isSecure: false };
// Only the package's inner module is replaced, so its own bookkeeping of keys still takes part.
jest.mock('expo-screen-capture/build/ExpoScreenCapture', () => ({
  preventScreenCapture: async () => (mockWindow.isSecure = true),
  allowScreenCapture: async () => (mockWindow.isSecure = false),
}));

test('the window of a re-created activity is blocked like the first', () => {
  enableSecureFlag();
  expect(mockWindow.isSecure).toBe(true);
  // Plays the new window, which starts without the flag.
  mockWindow.isSecure = false;
  enableSecureFlag();
  expect(mockWindow.isSecure).toBe(true);
});

test('one release lifts the block, however often it was set', () => {
  enableSecureFlag();
  enableSecureFlag();
  disableSecureFlag();
  expect(mockWindow.isSecure).toBe(false);
});
