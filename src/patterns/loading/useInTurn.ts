import { useState } from 'react';

export type InTurn = <T>(ask: () => Promise<T>) => Promise<T>;

/** For a question that may also be asked on a screen without such an order. */
export const atOnce: InTurn = (ask) => ask();

/**
 * For a screen whose questions go out one after the other: each waits for the answer to the one
 * before. They line up in the order of the hooks that ask them.
 */
export function useInTurn(): InTurn {
  const [inTurn] = useState((): InTurn => {
    let last: Promise<unknown> = Promise.resolve();
    return (ask) => (last = last.then(ask, ask)) as ReturnType<typeof ask>;
  });
  return inTurn;
}
