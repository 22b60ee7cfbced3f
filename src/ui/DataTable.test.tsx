/*
 * Reads every text of a drawn table in tree order, and so checks both the contents of the cells
 * and their places.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DataTable, type TableColumn } from './DataTable';

type Posting = { head: string; debit: string; note?: string };

/**
 * The second row has neither debit nor note, to try an empty cell and a row that unfolds nothing.
 */
const rows: Posting[] = [
  { head: 'Stock', debit: '200', note: 'By order 7' },
  { head: 'Freight', debit: '' },
];

const columns = (total?: string): TableColumn<Posting>[] => [
  { title: 'Head', width: 2, cell: ({ head }, at) => `${at + 1} ${head}` },
  { title: 'Debit', width: 1, cell: ({ debit }) => debit, total },
];

/**
 * A cell without content counts as an empty text, so gaps show up in the list.
 */
const texts = () => screen.UNSAFE_getAllByType(Text).map(({ props }) => props.children ?? '');

test('empty cells keep their place, and there are no totals unless a column has one', () => {
  render(<DataTable look="grid" columns={columns()} rows={rows} />);
  expect(texts()).toEqual(['Head', 'Debit', '1 Stock', '200', '2 Freight', '']);
});

// The slice skips the two titles; its first, empty text is the total of `Head`, which has none.
test('totals stand above the rows, and what a row unfolds stands under it', () => {
  const below = ({ note }: Posting) => note && <Text>{note}</Text>;
  render(<DataTable look="lines" columns={columns('200.00')} rows={rows} below={below} />);
  expect(texts().slice(2, 8)).toEqual(['', '200.00', '1 Stock', '200', 'By order 7', '2 Freight']);
});
