import { useState } from 'react';

/** State that lasts as long as these rows: a new answer begins again with `initial`. */
export function useUntilReload<T>(rows: readonly unknown[], initial: T) {
  const [held, setHeld] = useState({ rows, value: initial });
  const set = (value: T) => setHeld({ rows, value });
  return [held.rows === rows ? held.value : initial, set] as const;
}
