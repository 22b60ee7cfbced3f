import { clock } from '@/platform/clock';
import { onFrontChange } from '@/platform/leaving';

const questions = new Set<() => void>();

/** Keeps a question of the screen in front; answers how to end that. */
export function whileInFront(ask: () => void) {
  questions.add(ask);
  return () => void questions.delete(ask);
}

/**
 * Asks again for what is on show, as something may have changed behind it. Nobody has asked for that,
 * so a failure leaves everything as it is: see `Unasked`.
 */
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
