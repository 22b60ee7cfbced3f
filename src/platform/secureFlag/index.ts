import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

let calls = 0;

/** Keeps the app's window out of screenshots and recordings, where the phone can. */
export function enableSecureFlag() {
  // The package skips a key that it has seen, but when Android re-creates the activity this code
  // lives on and the new window has no flag. So each call takes a new key, and returns the last.
  const last = calls++;
  preventScreenCaptureAsync(String(calls)).catch(() => {});
  allowScreenCaptureAsync(String(last)).catch(() => {});
}

export function disableSecureFlag() {
  allowScreenCaptureAsync(String(calls)).catch(() => {});
}
