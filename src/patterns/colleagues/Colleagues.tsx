import { useMemo, useState, type ReactNode } from 'react';
import { useList } from '../loading/useLoad';
import type { EmployeeContactRow } from '../people/contacts';
import { useLatest } from '../useLatest';
import { HostContext, type Host } from './host';
import { MeetMeSheet, type MeetMeLook } from './MeetMeSheet';
import { getSwitchBoardData } from './operations';
import { SwitchBoardSheet } from './SwitchBoardSheet';
import { useCardSharing, type CardSharing } from './useCardSharing';

type Props = {
  /** With it the strip can share a colleague's business card. */
  card?: CardSharing;
  meetMe?: MeetMeLook;
  /** The blank that ends the client edition's long strip. */
  stripEnd?: number;
  /** Runs after a bookmark or a thumbs-down, taken or not: the place to load the rows again. */
  afterMark: (isDone: boolean) => void;
  children: ReactNode;
};

/** Stands around a list of `ColleagueRow`s: it keeps one of them open, and owns their sheets. */
export function Colleagues(props: Props) {
  const { card, meetMe, stripEnd = 0, afterMark, children } = props;
  const [opened, setOpened] = useState<EmployeeContactRow>();
  // The person outlives the sheet, which keeps its content while it slides out.
  const [{ sheet, person }, show] = useState<{
    sheet?: 'meet me' | 'switch board';
    person?: EmployeeContactRow;
  }>({});
  const sharing = useCardSharing();
  const close = () => show((was) => ({ person: was.person }));

  const id = person?.EmployeeId;
  const showsBoard = sheet === 'switch board';
  const board = useList(() => getSwitchBoardData(id), { again: [id], enabled: showsBoard });
  const awaitsLinks = showsBoard && board.busy;

  // Steady while a search is typed, or every letter would redraw the rows that stay as well.
  const now = useLatest({
    afterMark,
    share: (row: EmployeeContactRow) => card && sharing.share(row, card),
  });
  const sharesCards = card !== undefined;
  const host = useMemo(
    (): Host => ({
      opened,
      toggle: (row) => setOpened(row === opened ? undefined : row),
      meetMe: (row) => show({ sheet: 'meet me', person: row }),
      switchBoard: (row) => show({ sheet: 'switch board', person: row }),
      shareCard: sharesCards ? (row) => void now.current.share(row) : undefined,
      isSharing: sharing.busy,
      awaitsLinks,
      stripEnd,
      marked(isDone) {
        // The strip would show the old mark until the new rows are there.
        if (isDone) setOpened(undefined);
        now.current.afterMark(isDone);
      },
    }),
    [now, opened, sharesCards, sharing.busy, awaitsLinks, stripEnd],
  );

  return (
    <HostContext value={host}>
      {children}
      <MeetMeSheet {...meetMe} open={sheet === 'meet me'} person={person} onClose={close} />
      <SwitchBoardSheet open={showsBoard} onClose={close} rows={board.busy ? [] : board.rows} />
      {sharing.offScreen}
    </HostContext>
  );
}
