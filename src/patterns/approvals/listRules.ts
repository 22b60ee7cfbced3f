import { trimmed } from '@/network/answers';
import { idAmong, type ApprovalKind } from './kind';

type Rules<Row> = Pick<ApprovalKind<Row>, 'idOf' | 'list'>;

export type ListState<Row> = {
  /** The last answer as it came; missing while there is no usable one. */
  answer?: Row[];
  /** What the search has left of it. */
  rows: Row[];
  ticked: ReadonlySet<Row>;
  /** The next answer leaves what still waits ticked. */
  keepsTicks?: boolean;
  isSearch: boolean;
  inputText: string;
};

export type Move<Row> =
  | { is: 'answer'; answer: Row[] | undefined }
  | { is: 'tap' | 'hold'; row: Row }
  | { is: 'all' }
  /** By the phone's back key. Nothing else changes: on a bad line a reload would cost the rows. */
  | { is: 'none' }
  /** After a decision, and by the bar's cross. */
  | { is: 'start afresh' }
  /** For a reload after a failure. */
  | { is: 'keep ticks' }
  | { is: 'search'; isSearch: boolean }
  | { is: 'type'; text: string };

export const NOTHING_YET: ListState<never> = {
  rows: [],
  ticked: new Set(),
  isSearch: false,
  inputText: '',
};

/** In the order of the list, not of the presses. A row that the search has dropped is not among them. */
export const selectedOf = <Row>({ rows, ticked }: ListState<Row>) =>
  rows.filter((row) => ticked.has(row));

export const isAllSelected = <Row>({ rows, ticked }: ListState<Row>) =>
  rows.every((row) => ticked.has(row));

/** What a move does beyond the list. */
export function effectOf<Row>(state: ListState<Row>, move: Move<Row>) {
  if (move.is === 'tap') return selectedOf(state).length === 0 ? 'open' : undefined;
  if (move.is === 'type') return move.text === '' && state.inputText !== '' ? 'reload' : undefined;
  return move.is === 'start afresh' ? 'reload' : undefined;
}

export function moved<Row>(
  { idOf, list: { choose, nameOf } }: Rules<Row>,
  state: ListState<Row>,
  move: Move<Row>,
): ListState<Row> {
  const named = (rows: Row[], text: string) =>
    rows.filter((row) => trimmed(nameOf?.(row)).toLowerCase().includes(text.toLowerCase()));
  function ticking(rows: Row[]) {
    const next = { ...state, ticked: new Set(rows), isSearch: false };
    // The search's bar is gone: with the last tick, so are its text and what that has left out.
    return rows.length > 0 ? next : { ...next, inputText: '', rows: state.answer ?? [] };
  }

  switch (move.is) {
    case 'answer': {
      // A text behind a closed search bar would hide fresh rows with nothing to show for it.
      const inputText = state.isSearch ? state.inputText : '';
      const rows = named(move.answer ?? [], inputText);
      const next = { ...state, answer: move.answer, rows, inputText };
      // What nobody asked for leaves the very same rows, and their ticks.
      const same = rows.filter((row) => state.ticked.has(row));
      if (!state.keepsTicks) return { ...next, ticked: new Set(same) };
      if (!move.answer) return next; // those to come are still to be compared
      const ids = [...state.ticked].map((row) => idAmong(idOf(row)));
      const held = rows.filter((row) => ids.includes(idAmong(idOf(row))));
      // The rows that have changed are seen by their missing tick, unless all of them have.
      const before = new Set([...state.ticked].map((row) => JSON.stringify(row)));
      const unchanged = held.filter((row) => before.has(JSON.stringify(row)));
      return {
        ...next,
        ticked: new Set(unchanged.length > 0 ? unchanged : held),
        keepsTicks: false,
      };
    }
    case 'tap':
    case 'hold':
      if (!choose || effectOf(state, move) === 'open') return state;
      return ticking(state.rows.filter((row) => state.ticked.has(row) !== (row === move.row)));
    case 'all':
      return ticking(isAllSelected(state) ? [] : state.rows);
    case 'none':
    case 'start afresh':
      return { ...ticking([]), keepsTicks: false };
    case 'keep ticks':
      return { ...state, keepsTicks: true };
    case 'search':
      return { ...state, isSearch: move.isSearch };
    case 'type':
      // Among all that wait: a letter that was mistyped and taken back costs no row.
      return { ...state, inputText: move.text, rows: named(state.answer ?? [], move.text) };
  }
}
