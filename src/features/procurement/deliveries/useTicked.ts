import { useState } from 'react';

/** Some of the rows are ticked. Rows that have been loaded anew begin without. */
export function useTicked<Row>(rows: readonly Row[]) {
  const [held, setHeld] = useState({ rows, ticked: [] as Row[] });
  const ticked = held.rows === rows ? held.ticked : [];
  return {
    ticked: rows.filter((row) => ticked.includes(row)),
    flip: (row: Row) =>
      setHeld({
        rows,
        ticked: ticked.includes(row) ? ticked.filter((one) => one !== row) : [...ticked, row],
      }),
  };
}
