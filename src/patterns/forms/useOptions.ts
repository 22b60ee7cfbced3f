import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { Answer } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';
import { rowsOf, useLoad, type LoadOptions } from '../loading/useLoad';

type Search = {
  /** From how many letters on a text is sent. */
  from: number;
  /** What a shorter text, the empty one too, does to the choices on offer. */
  short?: 'empty' | 'keep';
  /** Nothing is asked before something is typed. */
  startsEmpty?: boolean;
};

export type OptionRules = Pick<LoadOptions, 'when' | 'bad' | 'refresh'> & {
  /**
   * The ids of the choices that the list depends on. Nothing is asked while one is missing; when one
   * changes, the old choices and the search text are gone. Emptying the field is the form's work.
   */
  under?: readonly unknown[];
  /** `keep` lets an answer without rows, like a bad one, leave the choices on offer. */
  none?: 'empty' | 'keep';
  /** Gives the list a search box. */
  search?: Search;
};

/** To be spread into `CustomDropDownNew`, or given to a form's choice as `from`. */
export type Choices<Option = DropDownOption> = {
  /** Missing while the first answer is awaited, so that the list does not call itself empty. */
  data: readonly Option[] | undefined;
  searchText?: string;
  setSearchText?: (text: string) => void;
  /** For a screen that shows this wait. The list itself does not. */
  busy: boolean;
  /** Forgets the search text and asks anew. */
  restart?: () => void;
};

const NONE: never[] = [];

/** A pick list from a server. `ask` gets the search text, which is empty until one is typed. */
export function useOptions<Option extends DropDownOption>(
  ask: (text: string) => Promise<Answer<Option[]>>,
  { under = [], when = 'focus', bad, refresh, none, search }: OptionRules = {},
): Choices<Option> {
  const [searchText, setSearchText] = useState('');
  // No part of the question: the choices stay in view from one letter to the next.
  const sought = useRef<string>(undefined);

  const forget = useCallback(() => {
    sought.current = undefined;
    setSearchText('');
  }, []);
  const parents = JSON.stringify(under);
  useEffect(() => forget, [forget, parents]);
  useFocusEffect(useCallback(() => (when === 'focus' ? forget : undefined), [forget, when]));

  const isShort = (text: string) => text.length < (search?.from ?? 0);
  const { data, busy, answered, reload } = useLoad<Option[]>(
    async () => {
      const text = sought.current;
      if (text === undefined ? search?.startsEmpty : isShort(text)) return NONE;
      const rows = rowsOf(await ask(text ?? ''));
      return none === 'keep' && rows?.length === 0 ? undefined : rows;
    },
    {
      when,
      bad: none === 'keep' ? 'keep' : bad,
      again: under,
      refresh,
      enabled: under.every((id) => id !== undefined && id !== null && id !== ''),
    },
  );

  function type(text: string) {
    setSearchText(text);
    if (isShort(text) && search?.short === 'keep') return;
    sought.current = text;
    void reload();
  }

  return {
    data: data ?? (busy && !answered ? undefined : NONE),
    busy,
    restart() {
      forget();
      void reload();
    },
    ...(search && { searchText, setSearchText: type }),
  };
}
