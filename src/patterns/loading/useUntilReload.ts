import { useState } from 'react';

/**
 * State that lasts as long as these rows: a new answer begins again with `initial`. A row that was chosen
 * lasts longer if it comes back as it was, in an answer that nobody asked for.
 */
export function useUntilReload<T>(rows: readonly unknown[], initial: T) {
  const [held, setHeld] = useState({ rows, value: initial });
  const set = (value: T) => setHeld({ rows, value });
  const lasts = held.rows === rows || rows.includes(held.value);
  return [lasts ? held.value : initial, set] as const;
}
