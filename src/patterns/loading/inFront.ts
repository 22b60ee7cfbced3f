import { clock } from '@/platform/clock';
import { onFrontChange } from '@/platform/leaving';

// The screen in front asks again by itself for what it shows.

const questions = new Set<() => void>();

/** Adds a question that it asks again; answers a function that takes it back. */
export function whileInFront(ask: () => void) {
  questions.add(ask);
  return () => void questions.delete(ask);
}

/** For when something may have changed behind it. A failure leaves everything as it is: see `Unasked`. */
export const askInFront = () => [...questions].forEach((ask) => ask());

/** After so long in the pocket, what is on show may be yesterday's. */
const LONG_AWAY = 10 * 60 * 1000;

let leftAt: number | undefined;
onFrontChange((isInFront) => {
  const now = clock.moment().getTime();
  if (!isInFront) {
    leftAt ??= now;
    return;
  }
  const isOld = leftAt !== undefined && now - leftAt >= LONG_AWAY;
  leftAt = undefined;
  if (isOld) askInFront();
});
