/*
 * Builds sample meetings by running the meeting moves one after another, so the rules that guard
 * those moves hold for the stories too. Steps that belong to the past run inside `ago`, and the
 * ids that come back link later steps to earlier meetings. The order of the steps matters, because
 * a meeting that is over refuses answers and arrivals.
 */
import { person } from '../people';
import { staffLogins } from '../staff';
import { notesOf } from '../tell';
import { addDays, ago, MINUTE, msBetween, now, today } from '../time';
import type { World } from '../world';
import { findMeeting, meeting, tickAgendaItem } from './meetings';
import { meetingMoves, type MeetingSketch } from './moves';

const {
  'plan meeting': plan,
  'answer invitation': answer,
  'turn meeting': turn,
  'attend meeting': attend,
  'add agenda': addAgenda,
  'give action plan': give,
} = meetingMoves;

/** Rahim has a meeting in every state. His invitations wait for imran and for staff1 to staff7. */
function anOrdinaryDay(world: World) {
  // Callers evaluate this before `ago` starts, so the days count from the real today and not from
  // the shifted one.
  const inDays = (days: number, start: string) => ({ day: addDays(today(world), days), start });
  // `daysAgo` is when the plan was made, while the sketch says when the meeting takes place. The
  // closing is planned 9 days ago for 7 days ago, so it lay two days ahead at that time.
  const planned = (daysAgo: number, sketch: MeetingSketch) =>
    ago(world, { days: daysAgo }, () => plan(world, 'rahim', sketch));
  const attendees = ['rahim', 'imran', 'staff3', 'staff6'];

  const closing = planned(9, { ...inDays(-7, '10:30:00'), attendees });
  // `ago` takes a distance, so the moment two minutes after the 10:30 start is turned into minutes
  // before now. Run at the present time, the answers would be refused, because a shared meeting
  // expires once its day has passed.
  const sinceClosing = msBetween(`${addDays(today(world), -7)}T10:32:00`, now(world));
  ago(world, { minutes: sinceClosing / MINUTE }, () => {
    for (const login of attendees) answer(world, login, closing, 'Confirmed');
    turn(world, closing, 'InProgress');
    // staff6 has confirmed but is left out here, so one attendee has no arrival time.
    for (const login of attendees.slice(0, 3)) attend(world, login, closing);
    // Items saved with the plan are approved from the start, which ticking requires. The default
    // agenda supplies the first one.
    tickAgendaItem(world, person(world, 'rahim'), meeting(world, closing).agenda[0]!.id, true);
    give(world, 'rahim', closing, { isComplete: true });
    give(world, 'staff3', closing, { name: 'ব্যাংক হিসাব মিলিয়ে দেখা' });
    give(world, 'rahim', closing, {
      item: 1,
      name: 'Send the cash plan for the next quarter to the plant managers',
      due: addDays(today(world), 10),
      isImportant: true,
    });
    // Comes last because answers and arrivals are refused once the meeting is completed.
    turn(world, closing, 'Completed');
  });

  // Nobody starts this one and its day is past, so `statusOf` reports it as expired although its
  // stored state is still Shared.
  planned(6, { name: 'Stock count briefing', ...inDays(-4, '15:00:00'), attendees });
  turn(
    world,
    planned(3, { name: 'Audit dry run', ...inDays(1, '09:00:00'), attendees }),
    'Canceled',
  );

  const budget = planned(2, {
    name: 'Budget review: Q&A with the plants',
    ...inDays(2, '11:00:00'),
    follows: closing,
    floor: 603,
    room: 613,
    attendees: ['rahim', 'imran', ...staffLogins(7)],
    agenda: ['Spending against the budget', 'Requests for the next quarter', 'Any other business'],
  });
  answer(world, 'staff1', budget, 'Confirmed');
  answer(world, 'staff3', budget, 'Declined', 'সেদিন ছুটিতে থাকব');

  // As a draft it sends no invitations and takes part in nobody's list but its creator's. Being
  // remote, it also gets no default floor or room.
  planned(1, {
    name: 'Call with Tindervale Trading',
    ...inDays(5, '16:30:00'),
    isRemote: true,
    location: 'Video call',
    duration: '30 Minutes',
    attendees: ['imran', 'rahim'],
    isDraft: true,
  });

  // Imran has read his invitations, and answered only the first.
  for (const note of notesOf(world, person(world, 'imran').id))
    if (findMeeting(world, note.about)) note.seen = true;

  const interviews = plan(world, 'salma', {
    name: 'Interview panel',
    ...inDays(1, '14:00:00'),
    attendees: ['salma', 'staff37', 'staff38'],
    agenda: ['Short list', 'Questions'],
  });
  give(world, 'salma', interviews, { name: 'Invite the five candidates', isImportant: true });
  // staff37 is not the creator, so this item stays unapproved and salma is told about it.
  addAgenda(world, 'staff37', interviews, 'A written test');
}

export const meetingChapters = {
  'an ordinary day': anOrdinaryDay,
  /** Nadia's, who coordinates it; rahim and imran are invited. */
  'a meeting in five minutes': (world: World) =>
    void plan(world, 'nadia', { name: 'Weekly finance meeting' }),
};
