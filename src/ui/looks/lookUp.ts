export type Word = string | null | undefined;

export const asGiven = (word: string) => word;
export const anyCase = (word: string) => word.toLowerCase();
export const anyCaseTrimmed = (word: string) => word.trim().toLowerCase();

/** A table as a function. Its words come from servers, so "constructor" must find nothing. */
export function lookUp<Look>(normalise: (word: string) => string, table: Record<string, Look>) {
  const rows = new Map(Object.entries(table));
  return (word: Word) => (typeof word === 'string' ? rows.get(normalise(word)) : undefined);
}
