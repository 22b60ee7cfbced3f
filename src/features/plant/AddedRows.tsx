import type { ReactNode } from 'react';
import { useRows, without } from '@/patterns/drafts/formDrafts';
import { Card } from '@/ui/Card';
import { Entries, type Entry } from '@/ui/Entries';
import type { AddedItems, ItemsDraft } from './addedItems';

type Props<Item> = {
  draft: ItemsDraft<Item>;
  /** The title, and the button that opens the row screen. */
  head: ReactNode;
  textsOf: (item: Item) => Pick<Entry, 'title' | 'lines' | 'isBrief'>;
  /** The rows are only read. */
  isClosed?: boolean;
};

const itemsIn = <Item,>({ addedItems }: AddedItems<Item>) => addedItems;

/** The rows of an entry, each with a button that removes it at once. */
export function AddedRows<Item>({ draft, head, textsOf, isClosed }: Props<Item>) {
  const items = useRows(draft, itemsIn<Item>);

  const drop = (gone: Item) =>
    draft.change(({ addedItems }) => ({ addedItems: without(addedItems, gone) }));

  return (
    <Card>
      {head}
      <Entries
        hasArrows={false}
        of={items.map((item) => ({
          ...textsOf(item),
          remove: isClosed ? undefined : { onPress: () => drop(item) },
        }))}
      />
    </Card>
  );
}
