const questions = new Set<() => void>();

/** Keeps a question of the screen in front; answers how to end that. */
export function whileInFront(ask: () => void) {
  questions.add(ask);
  return () => void questions.delete(ask);
}

/** Asks again for what is on show, as something may have changed behind it: see `useAsking`. */
export const askInFront = () => [...questions].forEach((ask) => ask());
