import { useState } from 'react';

export type Search = {
  isSearch: boolean;
  setIsSearch: (isSearch: boolean) => void;
  inputText: string;
  setInputText: (text: string) => void;
};

/** The search bar of a list: the screen reads `inputText`, and hands the whole to `RecordList`. */
export function useSearch(): Search {
  const [isSearch, setIsSearch] = useState(false);
  const [inputText, setInputText] = useState('');
  return { isSearch, setIsSearch, inputText, setInputText };
}
