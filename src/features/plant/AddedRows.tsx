import type { ComponentProps } from 'react';
import { useRows, without } from '@/patterns/drafts/formDrafts';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Entries } from '@/ui/Entries';
import type { AddedItems, ItemsDraft } from './addedItems';

type Props<Item> = Pick<ComponentProps<typeof BlockHead>, 'title' | 'hint' | 'action'> & {
  draft: ItemsDraft<Item>;
  textsOf: (item: Item) => { title: string; lines: string[] };
};

const itemsIn = <Item,>({ addedItems }: AddedItems<Item>) => addedItems;

/** The rows of an entry, each with a button that removes it at once. */
export function AddedRows<Item>({ draft, textsOf, ...head }: Props<Item>) {
  const items = useRows(draft, itemsIn<Item>);

  const drop = (gone: Item) =>
    draft.change(({ addedItems }) => ({ addedItems: without(addedItems, gone) }));

  return (
    <Card>
      <BlockHead {...head} />
      <Entries
        hasArrows={false}
        of={items.map((item) => ({
          ...textsOf(item),
          isBrief: true,
          remove: { onPress: () => drop(item) },
        }))}
      />
    </Card>
  );
}
