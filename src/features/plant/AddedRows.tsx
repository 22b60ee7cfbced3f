import type { ComponentProps } from 'react';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Entries } from '@/ui/Entries';
import { raiseShields } from '@/ui/layers/PressShield';

type Props<Row> = Pick<ComponentProps<typeof BlockHead>, 'title' | 'hint' | 'action'> & {
  rows: readonly Row[];
  textsOf: (row: Row) => { title: string; lines: string[] };
  /** Gets the rows that are left. */
  onChange: (rows: Row[]) => void;
};

/** The rows of an entry, each with a button that removes it at once. */
export function AddedRows<Row>({ rows, textsOf, onChange, ...head }: Props<Row>) {
  function drop(gone: Row) {
    raiseShields(); // the next row's button moves under the finger
    onChange(rows.filter((row) => row !== gone));
  }
  return (
    <Card>
      <BlockHead {...head} />
      <Entries
        hasArrows={false}
        of={rows.map((row) => ({
          ...textsOf(row),
          isBrief: true,
          remove: { onPress: () => drop(row) },
        }))}
      />
    </Card>
  );
}
