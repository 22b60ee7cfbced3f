/*
 * Loads the rows of one kind that wait for the user and shows them with tabs, search and
 * selection. Presses on rows, the search and new answers become moves, from which `moved` works
 * out the next state; `make` adds what happens outside that state, such as opening a row or
 * loading again. Selected rows go to `useDecision`, which is given one callback for a fresh start
 * and one for a reload that keeps the ticks.
 */
import { useState } from 'react';
import { useBackCloses } from '@/platform/backKey';
import { useUser } from '@/session/useUser';
import { raiseShields } from '@/ui/layers/PressShield';
import { Tabs } from '@/ui/Tabs';
import { RecordList } from '../lists/RecordList';
import { useLoad } from '../loading/useLoad';
import { useOpen, type To } from '../screens';
import { ApprovalCard } from './ApprovalCard';
import type { ApprovalKind } from './kind';
import { effectOf, isAllSelected, moved, NOTHING_YET, selectedOf } from './listRules';
import type { ListState, Move } from './listRules';
import { listWaiting } from './operations';
import { SelectionBar } from './SelectionBar';
import { useDecision } from './useDecision';

type Props<Row> = { kind: ApprovalKind<Row>; detailsOf: (row: Row) => To };

/** What waits for the user, of one kind. A long press selects, to decide several at once. */
export function ApprovalList<Row extends object>({ kind, detailsOf }: Props<Row>) {
  const { title, card, choose, ticks, nameOf, tabs, empty, bad, wait, waitsForDecision } =
    kind.list;
  const user = useUser();
  const open = useOpen();
  const { data, ...load } = useLoad(() => listWaiting(kind, user), {
    again: [kind.filter(user)],
    bad,
  });
  // Holds the tab object itself, as its `holds` filters the rows at drawing. The state keeps the
  // rows of all tabs, so a change of tab is no move.
  const [tab, setTab] = useState(tabs?.[0]);
  const [state, setState] = useState<ListState<Row>>(NOTHING_YET);
  // Setting state while rendering makes React render again before it draws the children, so old
  // rows are not shown with a new answer. It ends after one round because `moved` stores the
  // answer it was given.
  if (state.answer !== data) setState(moved(kind, state, { is: 'answer', answer: data }));

  const selected = selectedOf(state);

  function make(move: Move<Row>) {
    setState((was) => moved(kind, was, move));
    // The app bar comes back under the finger, and so do the rows that a search had left out.
    if (selected.length > 0 && selectedOf(moved(kind, state, move)).length === 0) raiseShields();
    // Judged by the state before the move. With nothing selected a tap opens the row; with one row
    // ticked, a tap on that same row only unticks it.
    const effect = effectOf(state, move);
    if (effect === 'reload') void load.reload();
    if (effect === 'open' && 'row' in move) open(detailsOf(move.row));
  }

  const startAfresh: Move<Row> = { is: 'start afresh' };
  // The order matters: the state has to know that ticks are kept before the answer arrives.
  // Otherwise ticks are compared by object, and freshly fetched rows would lose them.
  function reread() {
    make({ is: 'keep ticks' });
    return load.reload();
  }
  const decision = useDecision(kind, {
    counts: true,
    // This move also loads the list again, through `effectOf`.
    after: () => make(startAfresh),
    rereadAfterFailure: reread,
  });
  // While a decision is under way the selection stands, though nothing looks disabled.
  const press = (move: Move<Row>) => () => decision.busy || make(move);
  // The handler exists only while there is a selection to end and no decision is under way.
  useBackCloses(selected.length > 0 && !decision.busy ? () => make({ is: 'none' }) : undefined);

  // Without `choose` there is no bar, and none is needed: `moved` then ignores taps and holds, so
  // nothing gets ticked.
  const selectionBar = choose && (
    <SelectionBar
      choose={choose}
      count={selected.length}
      isAll={isAllSelected(state)}
      onAll={press({ is: 'all' })}
      onCross={press(startAfresh)}
      onDecide={(verdict) => decision.run(verdict, selected)}
    />
  );

  return (
    <RecordList
      title={title}
      header={selected.length > 0 ? selectionBar : undefined}
      tabs={
        tabs && (
          <Tabs
            look="line"
            of={tabs.map((value) => ({ label: value.label, value }))}
            value={tab}
            onChange={setTab}
          />
        )
      }
      list={{
        ...load,
        busy: load.busy || (waitsForDecision === true && decision.busy),
        rows: tab ? state.rows.filter(tab.holds) : state.rows,
        question: tab?.label,
      }}
      card={(row) => (
        <ApprovalCard
          facts={card(row, state.ticked.has(row))}
          isSelected={state.ticked.has(row)}
          ticks={ticks}
          onPress={press({ is: 'tap', row })}
          onLongPress={choose && press({ is: 'hold', row })}
        />
      )}
      empty={{ from: empty }}
      wait={wait}
      search={
        nameOf && {
          inBar: true,
          isSearch: state.isSearch,
          inputText: state.inputText,
          // Opening or closing the search leaves the rows alone; typing filters them. Going from
          // "dep" to an empty text also loads the list again, while an empty text over an empty
          // one does not.
          setIsSearch: (isSearch) => make({ is: 'search', isSearch }),
          setInputText: (text) => make({ is: 'type', text }),
        }
      }
    >
      {decision.dialog}
    </RecordList>
  );
}
