import { asList, asText } from '@/network/answers';
import type { MenuTreeItem } from '@/session/operations';
import type { To } from '../screens';

/** A label of the server's menu. Blanks around it do not count, unless it is `exactly` that. */
export type Label = string | { exactly: string };

/** What a press does: it opens a screen, says something, or does nothing. */
export type Destination = {
  to?: To;
  says?: { text: string; type: 'success' | 'warning' };
  icon?: string;
};

/** Destinations by label. An `exact` row matches only a label without blanks around it. */
export type LabelTable<Row = Destination> = Record<string, Row & { exact?: boolean }>;

/** One tile or row, ready to be drawn. */
export type MenuEntry = Destination & { label: string; colour?: string; count?: number };

export const labelOf = (item: MenuTreeItem) => asText(item.label) ?? '';

export const childrenOf = (item: MenuTreeItem) => asList<MenuTreeItem>(item.childList);

export const hasLabel = (item: MenuTreeItem, label: Label) =>
  typeof label === 'string' ? labelOf(item).trim() === label : labelOf(item) === label.exactly;

/** The items at the end of a path of labels; nothing when the tree has no such branch. */
export function branchOf(tree: MenuTreeItem[], path: readonly Label[]): MenuTreeItem[] | undefined {
  const [label, ...rest] = path;
  if (label === undefined) return tree;
  const item = tree.find((one) => hasLabel(one, label));
  return item && branchOf(childrenOf(item), rest);
}

export function lookUp<Row>(table: LabelTable<Row>, label: string): Row | undefined {
  const key = label.trim();
  const row = Object.hasOwn(table, key) ? table[key] : undefined;
  return row?.exact && key !== label ? undefined : row;
}

/** The facts of one menu: where its items come from, and what they open. */
export type Menu = {
  tree: 'client' | 'apps';
  path: readonly Label[];
  hide?: readonly Label[];
  /** What an answer without the branch does to the items on show; it empties them by default. */
  missing?: 'keep' | 'empty';
  to: LabelTable;
  /** For a label that the table does not know. */
  other?: Destination;
  /** Icon and colour, where they do not come from the table. It is given the label as sent. */
  look?: (label: string) => { icon?: string; colour?: string };
};

export function entriesOf(
  items: MenuTreeItem[],
  { hide = [], to, other, look }: Omit<Menu, 'tree' | 'path'>,
): MenuEntry[] {
  return items
    .filter((item) => !hide.some((label) => hasLabel(item, label)))
    .map(labelOf)
    .map((label) => ({ label, ...(lookUp(to, label) ?? other), ...look?.(label) }));
}
