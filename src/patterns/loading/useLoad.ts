import { useCallback, useState } from 'react';
import { asList, asRecord, isEmptyReply, type Answer, type Id } from '@/network/answers';
import { asItWas } from './asItWas';
import { dated, isOvertaken } from './outOfReach';
import { useAsking, type Attempt, type When } from './useAsking';

export type LoadOptions = When & {
  /** What an unusable answer does to the data on show. After a decision or a change it empties none. */
  bad?: 'empty' | 'keep';
};

/** Load options for a question that these ids make up. Nothing is asked while one is missing. */
export const about = (...ids: Id[]) => ({ again: ids, enabled: ids.every(Boolean) });

export type Load = {
  /** A question is on its way, or about to be. */
  busy: boolean;
  /** This question has had an answer, usable or not. */
  answered: boolean;
  /** The last answer was not usable: nothing is known, or what is on show is not the latest. */
  failed: boolean;
  /** There is something on show. Lists say it by their rows. */
  holds?: boolean;
  reload: () => Promise<void>;
  /** Reloads what failed to come, and nothing else. Pick lists do so as they open. */
  retry?: () => void;
};

export type List<Row> = Load & {
  rows: Row[];
  /** Asks for the next page; missing when there is none. */
  more?: () => void;
  /** For rows that stay on show from one question to the next: a change scrolls to the top. */
  question?: string;
};

const NO_ROWS: never[] = [];

type Held<T> = { question: string; data?: T; busy: boolean; failed: boolean };

/**
 * Asks when the screen is shown; the question asked last wins. `ask` answers nothing when nothing
 * usable came, null when the server said that there is nothing, and `false` for a refusal that takes
 * away what is on show, whatever `bad` says. Most screens want `useList` or `useRecord`.
 */
export function useLoad<T>(
  ask: () => Promise<T | null | false | undefined>,
  { bad = 'empty', ...when }: LoadOptions = {},
): Load & { data: T | undefined } {
  const [held, setHeld] = useState<Held<T>>();

  const attempt: Attempt = async (question, isLatest, unasked) => {
    setHeld((was) =>
      was?.question === question && !was.busy && (!unasked || was.failed)
        ? { ...was, busy: true }
        : was,
    );
    const before = held?.question === question ? held.data : undefined;
    const data = await dated(async () => {
      const answer = await ask();
      return unasked === undefined ? answer : asItWas(before, answer);
    });
    const failed = data === undefined || data === false;
    if (isLatest()) {
      setHeld((was) => {
        const own = was?.question === question ? was : undefined;
        if (data === undefined && unasked === 'first try' && own?.busy === false) return own;
        const answered = { question, busy: false, failed };
        if (!failed && data !== null) return { ...answered, data };
        const isKept =
          data !== false &&
          (bad === 'keep' || (failed && unasked !== undefined) || isOvertaken(own?.data));
        return { ...answered, data: isKept ? own?.data : undefined };
      });
    }
    return !failed;
  };
  const asking = useAsking(attempt, when, Array.isArray(held?.data) ? held.data : NO_ROWS);

  const { ask: askAgain } = asking;
  const reload = useCallback(() => askAgain(), [askAgain]);
  const own = held?.question === asking.question ? held : undefined;
  return {
    data: own?.data,
    busy: own?.busy ?? asking.enabled,
    answered: own !== undefined,
    failed: own?.failed ?? false,
    holds: Array.isArray(own?.data) ? own.data.length > 0 : own?.data !== undefined,
    reload,
    retry: asking.retry,
  };
}

/** The rows of an answer; nothing when it is no list, as the bare 401 and 406 are not. */
export const rowsOf = <Row extends object>(answer: Answer<Row[]>) =>
  Array.isArray(answer) ? asList<Row>(answer) : undefined;

/** For `bad: 'keep'` where a lost line leaves what is on show, but a refusal takes it away. */
export const unlessRefused = <T>(answer: unknown, usable: T | undefined) =>
  usable ?? (answer === undefined || answer === '' ? undefined : (false as const));

/** Loads a list. Without a usable answer it is empty, and has no `data`: see `figureIn`. */
export function useList<Row extends object>(
  ask: () => Promise<Answer<Row[]> | false>,
  options?: LoadOptions,
): List<Row> & { data: Row[] | undefined } {
  const { data, ...load } = useLoad(async () => {
    const answer = await ask();
    return answer === false ? answer : rowsOf(answer);
  }, options);
  return { ...load, data, rows: data ?? NO_ROWS };
}

/** Loads one record. An answer that is no record is none. */
export function useRecord<T extends object>(ask: () => Promise<Answer<T>>, options?: LoadOptions) {
  const { data, ...load } = useLoad(async () => {
    const answer = await ask();
    return asRecord<T>(answer) ?? (isEmptyReply(answer) ? null : undefined);
  }, options);
  return { ...load, record: data };
}
