import { useMemo } from 'react';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { orText } from '@/ui/format/fallbacks';

/** The rows whose `words` hold the typed text as it stands, in any letter case. */
export function useNarrowed(
  rows: EmployeeContactRow[],
  text: string,
  words: (person: EmployeeContactRow) => unknown,
) {
  // Made once for each answer: thousands of rows are looked through at every letter.
  const index = useMemo(() => rows.map((row) => orText(words(row)).toLowerCase()), [rows, words]);
  const wanted = text.toLowerCase();
  return useMemo(() => rows.filter((_, at) => index[at]?.includes(wanted)), [rows, index, wanted]);
}
