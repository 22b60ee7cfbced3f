import { useState } from 'react';
import { useAsking, type When } from './useAsking';

/**
 * Loads by several calls, one after the other. What `run` hands to `hold` is on show at once, and
 * stays until a later run holds the same part. `run` answers whether something usable came.
 */
export function useSteps<Parts extends object>(
  run: (hold: (parts: Partial<Parts>) => void) => Promise<boolean>,
  when: When = {},
): Partial<Parts> {
  const [held, setHeld] = useState<{ question: string; parts: Partial<Parts> }>();

  const asking = useAsking(
    (question, isLatest) =>
      run((parts) => {
        if (!isLatest()) return;
        setHeld((was) => ({
          question,
          parts: { ...(was?.question === question && was.parts), ...parts },
        }));
      }),
    when,
  );

  return held?.question === asking.question ? held.parts : {};
}
