let onEnd: (() => void) | undefined;

/** The server has withdrawn the sign-in. */
export const endSignIn = () => onEnd?.();

/**
 * For `App`, which signs the user out. While the app has no screen nobody listens, and the first
 * call of the next start meets the same refusal. Answers a function that stops listening.
 */
export function onSignInEnded(listener: () => void) {
  onEnd = listener;
  return () => void (onEnd = undefined);
}
