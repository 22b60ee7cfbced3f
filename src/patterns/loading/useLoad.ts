import { useCallback, useState } from 'react';
import { asList, asRecord, type Answer, type Id } from '@/network/answers';
import { dated, isOvertaken } from '../lists/outOfReach';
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

type Held<T> = { question: string; data?: T; busy: boolean; answered: boolean };

/**
 * Asks when the screen is shown; the question asked last wins. `ask` answers nothing when nothing
 * usable came. Most screens want `useList` or `useRecord`.
 */
export function useLoad<T>(
  ask: () => Promise<T | undefined>,
  { bad = 'empty', ...when }: LoadOptions = {},
): Load & { data: T | undefined } {
  const [held, setHeld] = useState<Held<T>>();

  const attempt: Attempt = async (question, isLatest) => {
    setHeld((was) => (was?.question === question && !was.busy ? { ...was, busy: true } : was));
    const data = await dated(ask);
    if (isLatest()) {
      setHeld((was) => {
        const isLacking = data === undefined && was?.question === question;
        const kept = isLacking && (bad === 'keep' || isOvertaken(was.data)) ? was.data : undefined;
        return { question, data: data ?? kept, busy: false, answered: true };
      });
    }
    return data !== undefined;
  };
  const asking = useAsking(attempt, when, Array.isArray(held?.data) ? held.data : NO_ROWS);

  const { ask: askAgain } = asking;
  const reload = useCallback(() => askAgain(), [askAgain]);
  const own = held?.question === asking.question ? held : undefined;
  return {
    data: own?.data,
    busy: own?.busy ?? asking.enabled,
    answered: own?.answered ?? false,
    reload,
    retry: asking.retry,
  };
}

/** The rows of an answer; nothing when it is no list, as the bare 401 and 406 are not. */
export const rowsOf = <Row extends object>(answer: Answer<Row[]>) =>
  Array.isArray(answer) ? asList<Row>(answer) : undefined;

/** Loads a list. An answer that is no list is an empty list. */
export function useList<Row extends object>(
  ask: () => Promise<Answer<Row[]>>,
  options?: LoadOptions,
): List<Row> {
  const { data, ...load } = useLoad(async () => rowsOf(await ask()), options);
  return { ...load, rows: data ?? NO_ROWS };
}

/** Loads one record. An answer that is no record is none. */
export function useRecord<T extends object>(ask: () => Promise<Answer<T>>, options?: LoadOptions) {
  const { data, ...load } = useLoad(async () => asRecord<T>(await ask()), options);
  return { ...load, record: data };
}
