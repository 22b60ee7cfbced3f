/*
 * Offers the discussion and rating functions as moves that take a login, and uses them to tell two
 * sample stories. The ordinary day needs a world that already holds a completed meeting with rahim
 * as its coordinator and imran, staff3 and staff6 as attendees. The long discussion plans its own
 * meeting first.
 */
import { chime } from '../drawing/chime';
import { storeFile } from '../files';
import { person } from '../people';
import type { Id, World } from '../world';
import { decideHand, postRecording, postText, raiseHand } from './discussion';
import { meetings } from './meetings';
import { meetingMoves } from './moves';
import { rate } from './ratings';

const say = (world: World, login: string, id: Id, text: string) =>
  postText(world, person(world, login), id, text);

/** Answers the stored file's id. */
function record(world: World, login: string, id: Id) {
  // The file has to be stored first, because `postRecording` refuses an id that it cannot find.
  const file = storeFile(world, { name: 'chime.wav', type: 'audio/wav', bytes: chime });
  postRecording(world, person(world, login), id, file.id);
  return file.id;
}

/** What is said in a meeting, and about it. */
export const talkMoves = {
  'say in meeting': say,
  'record in meeting': record,
  'raise hand': (world: World, login: string, id: Id) => raiseHand(world, person(world, login), id),
  'rate meeting': (world: World, login: string, id: Id, stars: number, message?: string) =>
    rate(world, person(world, login), id, stars, message),
};

/** Rahim's finished meeting was discussed, and all but imran have rated it. */
function anOrdinaryDay(world: World) {
  // Takes the first completed meeting. Without one the destructuring throws, so the meeting's own
  // story has to run before this.
  const { id } = meetings(world).find(({ state }) => state === 'Completed')!;
  const imran = person(world, 'imran');
  say(world, 'rahim', id, 'Good morning. Let us begin with the open invoices.');
  const hand = raiseHand(world, imran, id);
  // The decision needs the hand's id together with its owner's, and it must come from the
  // coordinator.
  decideHand(world, person(world, 'rahim'), id, { id: hand, by: imran.id }, true);
  say(
    world,
    'imran',
    id,
    'Three suppliers still wait for last month’s payment. Can we clear them by Thursday?',
  );
  say(world, 'staff3', id, 'ব্যাংক হিসাব আজই মিলিয়ে দেখব।');
  record(world, 'rahim', id);
  rate(world, person(world, 'staff3'), id, 5, 'সময়মতো শেষ হয়েছে, ধন্যবাদ।');
  // staff6 may rate without having arrived, since taking part depends on the attendee row and not
  // on the arrival time.
  rate(world, person(world, 'staff6'), id, 4, 'Please send the figures a day ahead.');
}

function aLongDiscussion(world: World) {
  // The default attendees include rahim and imran, so both may post here.
  const id = meetingMoves['plan meeting'](world, 'nadia', { name: 'Open floor' });
  // Odd remarks are imran's and even ones rahim's, from Remark 1 by imran to Remark 1000 by rahim.
  for (let n = 1; n <= 1000; n++) say(world, n % 2 === 0 ? 'rahim' : 'imran', id, `Remark ${n}`);
}

export const talkChapters = {
  'an ordinary day': anOrdinaryDay,
  'a long discussion': aLongDiscussion,
};
