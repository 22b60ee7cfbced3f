import { useState } from 'react';

/** The search bar of a list: the screen reads `inputText`, and hands the whole to `RecordList`. */
export function useSearch() {
  const [isSearch, setIsSearch] = useState(false);
  const [inputText, setInputText] = useState('');
  return { isSearch, setIsSearch, inputText, setInputText };
}

export type Search = ReturnType<typeof useSearch>;
