import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { Answer } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';
import { isEmpty } from '@/ui/fields/useField';
import { rowsOf, useLoad, type LoadOptions } from '../loading/useLoad';
import { idOf } from './under';

type Search = {
  /** From how many letters on a text is sent. */
  from: number;
  /** What a shorter text does to the choices on offer. An emptied one brings back the first. */
  short?: 'empty' | 'keep';
  /** Nothing is asked before something is typed. */
  startsEmpty?: boolean;
};

export type OptionRules<Above extends string = string> = Omit<LoadOptions, 'asksOffline'> & {
  /**
   * The choices that the list depends on, by the names of their fields: `{ plant }`. Nothing is asked
   * while one is missing. When one changes, the old options and the search text are gone, and so is
   * what the form held of them. What is no field of the form goes by `about(id)`, as in any load.
   */
  under?: Readonly<Record<Above, unknown>>;
  /** `keep` lets an answer without rows, like a bad one, leave the choices on offer. */
  none?: 'empty' | 'keep';
  /** Gives the list a search box. */
  search?: Search;
};

/**
 * To be spread into `CustomDropDownNew`, or given to a form's choice as `from`. What `useLoad` answers
 * will do as well: its list does not call itself empty after a failure.
 */
export type Choices<Option = DropDownOption, Above extends string = never> = {
  /** Missing while there is nothing to say of them yet, so that the list does not call itself empty. */
  data: readonly Option[] | undefined;
  /** The names of the fields above. */
  under?: readonly Above[];
  searchText?: string;
  setSearchText?: (text: string) => void;
  /** Asks again for a list that failed to come. */
  retry?: () => void;
  /** For a screen that shows this wait. The list itself does not. */
  busy: boolean;
  /** Forgets the search text and asks anew. */
  restart?: () => void;
};

const NONE: never[] = [];
const NOT_ASKED: never[] = [];

/** A pick list from a server. `ask` gets the search text, which is empty until one is typed. */
export function useOptions<Option extends DropDownOption, Above extends string = never>(
  ask: (text: string) => Promise<Answer<Option[]>>,
  {
    under,
    when = 'focus',
    again = [],
    enabled = true,
    bad,
    none,
    search,
    refresh,
  }: OptionRules<Above> = {},
): Choices<Option, Above> {
  const [searchText, setSearchText] = useState('');
  // No part of the question: the choices stay in view from one letter to the next. Nor a `refresh`, which
  // asks a drawing later: a list that is neither searched nor busy for that long may be taken away.
  const sought = useRef<string>(undefined);
  /** The question whose options on offer are those of a search. */
  const narrowed = useRef<string>(undefined);

  const forget = useCallback(() => {
    sought.current = undefined;
    setSearchText('');
  }, []);
  const above = Object.values(under ?? {}).map(idOf);
  const question = JSON.stringify([again, above]);
  useFocusEffect(useCallback(() => (when === 'focus' ? forget : undefined), [forget, when]));

  const isShort = (text: string) => text.length < (search?.from ?? 0);
  const { data, busy, reload, retry } = useLoad<Option[]>(
    async () => {
      const text = sought.current;
      narrowed.current = text === undefined ? undefined : question;
      if (text === undefined ? search?.startsEmpty : isShort(text)) return NOT_ASKED;
      const rows = rowsOf(await ask(text ?? ''));
      return none === 'keep' && rows?.length === 0 ? undefined : rows;
    },
    {
      when,
      bad: none === 'keep' ? 'keep' : bad,
      again: [again, above],
      refresh,
      enabled: enabled && !above.some(isEmpty),
    },
  );

  useEffect(() => {
    // Chosen again after nothing was, a parent would find its last answer still there.
    if (narrowed.current === question) void reload();
    return forget;
  }, [forget, question, reload]);

  function type(text: string) {
    setSearchText(text);
    const isEmptied = text === '' && isShort(text);
    if (isEmptied ? sought.current === undefined : isShort(text) && search?.short === 'keep')
      return;
    sought.current = isEmptied ? undefined : text;
    void reload();
  }

  const wantsText = search?.startsEmpty && searchText === '';
  return {
    data: data === NOT_ASKED ? undefined : (data ?? (busy || wantsText ? undefined : NONE)),
    under: Object.keys(under ?? {}) as Above[],
    busy,
    retry,
    restart() {
      forget();
      void reload();
    },
    ...(search && { searchText, setSearchText: type }),
  };
}
