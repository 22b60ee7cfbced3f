import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { clock } from '@/platform/clock';
import { onLineChange } from '@/platform/connection';
import { useLatest } from '../useLatest';
import { whileInFront } from './inFront';
import { isOvertaken } from './outOfReach';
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

/**
 * A question that nobody asked for: the app was long away, the line is back, something was sent from
 * another screen. What is on show stays meanwhile, and after a failure. That is not even told on the
 * first try: just unlocked, a phone often has no line for some seconds.
 */
export type Unasked = 'first try' | 'second try';

/** Asks once, and answers whether something usable came. It writes only while `isLatest()`. */
export type Attempt = (
  question: string,
  isLatest: () => boolean,
  unasked?: Unasked,
) => Promise<boolean>;

/** Milliseconds between the two. */
const SECOND_TRY = 5000;

/**
 * When questions are asked, and which answer counts: the core of `useLoad` and `usePagedList`.
 * A covered screen asks nothing. The one in front asks again by itself, see `Unasked`. A failed question
 * is asked again on a return, and so is one whose `rows` are no longer up to date.
 */
export function useAsking(attempt: Attempt, rules: When, rows: readonly object[] = []) {
  const { when = 'focus', again = [], refresh = [], enabled = true, asksOffline } = rules;
  const question = JSON.stringify(again);
  const wording = JSON.stringify([again, refresh]);
  const now = useLatest({ attempt, question, wording, enabled, rows });
  const last = useRef<{ wording: string; failed: boolean; unasked?: Unasked }>({
    wording: '',
    failed: false,
  });
  useMovedRows(rows, question);

  const ask = useCallback(
    async (own?: Attempt, unasked?: Unasked) => {
      if (!now.current.enabled) return;
      const mine = {
        question: now.current.question,
        wording: now.current.wording,
        failed: false,
        unasked,
      };
      last.current = mine;
      const isLatest = () => last.current === mine && now.current.question === mine.question;
      mine.failed = !(await (own ?? now.current.attempt)(mine.question, isLatest, unasked));
    },
    [now],
  );

  useFocusEffect(
    useCallback(() => {
      if (!enabled) return;
      const isDue = () => {
        const isAnswered = last.current.wording === wording && !last.current.failed;
        return when === 'focus' || !isAnswered || isOvertaken(now.current.rows);
      };
      if (isDue()) void ask();

      let isInFront = true;
      let endWait: (() => void) | undefined;
      async function askUnasked() {
        if (!isDue()) return;
        await ask(undefined, 'first try');
        const tried = last.current;
        if (!tried.failed || !isInFront) return;
        endWait?.();
        endWait = clock.later(SECOND_TRY, () => {
          if (last.current === tried) void ask(undefined, 'second try');
        });
      }

      const endFront = whileInFront(() => void askUnasked());
      const endLine = onLineChange((isBack) => {
        if (isBack) void askUnasked();
        else if (asksOffline && isDue()) void ask();
      });
      return () => {
        isInFront = false;
        endWait?.();
        endFront();
        endLine();
      };
    }, [ask, enabled, when, wording, asksOffline, now]),
  );

  /** Asks again what failed last. If nobody had asked for that, what is on show stays as before. */
  const retry = useCallback(() => {
    const { failed, unasked } = last.current;
    if (failed) void ask(undefined, unasked && 'second try');
  }, [ask]);

  return { question, enabled, ask, retry };
}
