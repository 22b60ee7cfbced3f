import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onLineChange } from '@/platform/connection';
import { isOvertaken } from '../lists/outOfReach';
import { useLatest } from '../useLatest';
import { whileInFront } from './inFront';
import { useMovedRows } from './useMovedRows';

export type When = {
  /** `focus`: each time the screen is shown. `open`: once, unless that failed or a row has changed. */
  when?: 'focus' | 'open';
  /** The values that make up the question. When one changes, the old answer is gone at once. */
  again?: readonly unknown[];
  /** Values whose change asks anew while the old answer stays on show: a search text. */
  refresh?: readonly unknown[];
  /** While false nothing is asked: an id is missing, a sheet is still closed. */
  enabled?: boolean;
  /** Asks when the line is lost, too. That is in vain, so nothing outdated stays on show. */
  asksOffline?: boolean;
};

/** Asks once, and answers whether something usable came. It writes only while `isLatest()`. */
export type Attempt = (question: string, isLatest: () => boolean) => Promise<boolean>;

/**
 * When questions are asked, and which answer counts: the core of `useLoad` and `usePagedList`.
 * A covered screen asks nothing. A failed question is asked again when the line comes back, and one
 * whose `rows` are no longer up to date on a return.
 */
export function useAsking(attempt: Attempt, rules: When, rows: readonly object[] = []) {
  const { when = 'focus', again = [], refresh = [], enabled = true, asksOffline } = rules;
  const question = JSON.stringify(again);
  const wording = JSON.stringify([again, refresh]);
  const now = useLatest({ attempt, question, wording, enabled, rows });
  const last = useRef({ wording: '', failed: false });
  useMovedRows(rows, question);

  const ask = useCallback(
    async (own?: Attempt) => {
      if (!now.current.enabled) return;
      const mine = { question: now.current.question, wording: now.current.wording, failed: false };
      last.current = mine;
      const isLatest = () => last.current === mine && now.current.question === mine.question;
      mine.failed = !(await (own ?? now.current.attempt)(mine.question, isLatest));
    },
    [now],
  );

  useFocusEffect(
    useCallback(() => {
      if (!enabled) return;
      const askIfDue = () => {
        const isAnswered = last.current.wording === wording && !last.current.failed;
        if (when === 'focus' || !isAnswered || isOvertaken(now.current.rows)) void ask();
      };
      askIfDue();
      const endLine = onLineChange((isBack) => {
        if (isBack || asksOffline) askIfDue();
      });
      const endFront = whileInFront(askIfDue);
      return () => {
        endLine();
        endFront();
      };
    }, [ask, enabled, when, wording, asksOffline, now]),
  );

  /** Asks again what failed last. */
  const retry = useCallback(() => void (last.current.failed && ask()), [ask]);

  return { question, enabled, ask, retry };
}
