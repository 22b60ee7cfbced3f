import { useCallback, useState } from 'react';

export type Search = {
  isSearch: boolean;
  setIsSearch: (isSearch: boolean) => void;
  inputText: string;
  setInputText: (text: string) => void;
};

/** The search bar of a list: the screen reads `inputText`, and hands the whole to `RecordList`. */
export function useSearch(): Search & { close: () => void } {
  const [isSearch, setIsSearch] = useState(false);
  const [inputText, setInputText] = useState('');
  const close = useCallback(() => {
    setIsSearch(false);
    setInputText('');
  }, []);
  return { isSearch, setIsSearch, inputText, setInputText, close };
}
