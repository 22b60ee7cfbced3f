/*
 * Defines the meeting screens: two entries to the home list, and four lists that boardList builds
 * from one top board request. Each of the four differs only in its title, its kind of row and the
 * field it picks from the board.
 */
import type { ComponentProps } from 'react';
import { RecordList } from '@/patterns/lists/RecordList';
import { EmptyAnimation } from '@/ui/EmptyAnimation';
import { getMeetingAgendaTopBoard } from '../operations';
import type { MeetingRecord, MeetingTaskRecord, MeetingTopBoard } from '../records';
import { MeetingHome } from './MeetingHome';
import { ActionPlanRow, MeetingCard } from './rows';
import { useBoard } from './useBoard';

export const MettingAgendaMainIndex = () => <MeetingHome leaves="modules" showsWait />;

export const MeetingAgendaMainFromDash = () => <MeetingHome />;

/**
 * Ties the row type of card to that of pick in boardList, so plans cannot be paired with a list of
 * meetings.
 */
type Rows<Row> = Pick<ComponentProps<typeof RecordList<Row>>, 'card' | 'look'>;

const meetings: Rows<MeetingRecord> = { card: (row) => <MeetingCard meeting={row} /> };
const plans: Rows<MeetingTaskRecord> = {
  card: (row) => <ActionPlanRow plan={row} />,
  look: 'lines',
};

/** A screen for one of the top board's four lists. */
function boardList<Row extends object>(
  title: string,
  rows: Rows<Row>,
  pick: (board: MeetingTopBoard) => Row[] | undefined,
) {
  // Made once per screen as the module loads. Calling boardList while drawing would give React a
  // new component type each time and lose its state.
  return function BoardList() {
    const list = useBoard(getMeetingAgendaTopBoard, pick);
    // The animation may show only when the list reports itself empty, so a failed or malformed
    // answer does not pass for an empty one.
    const empty = { shows: <EmptyAnimation />, from: list.isEmpty ? 'start' : 'never' } as const;
    return <RecordList title={title} list={list} wait="above" empty={empty} {...rows} />;
  };
}

export const PlannedMeeting = boardList(
  'Planned Meeting',
  meetings,
  (board) => board.plannedMeetingList,
);

export const UpcomingAndTodaysTsk = boardList(
  'Upcoming & Today’s Meeting',
  meetings,
  (board) => board.upcommingMeetingList,
);

export const AssignToMeTaskIndex = boardList(
  'Assigned To Me',
  plans,
  (board) => board.assignToMeTaksList,
);

export const ImportantTaskIndex = boardList(
  'Important Action',
  plans,
  (board) => board.importantTasksList,
);
