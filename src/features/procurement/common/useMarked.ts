import { useState } from 'react';

/** Some of the rows are ticked, or unfolded. Rows that have been loaded anew begin without. */
export function useMarked<Row>(rows: readonly Row[]) {
  const [held, setHeld] = useState({ rows, marked: [] as Row[] });
  const marked = held.rows === rows ? held.marked : [];
  return {
    marked: rows.filter((row) => marked.includes(row)),
    flip: (row: Row) =>
      setHeld({
        rows,
        marked: marked.includes(row) ? marked.filter((one) => one !== row) : [...marked, row],
      }),
  };
}
