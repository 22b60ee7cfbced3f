/*
 * Keeps marks and links as records of a world, and words a request to meet as an ordinary
 * notification. A mark has no id: its kind, its setter and its target together identify it.
 */
import type { Person } from './people';
import { tell } from './tell';
import { recordsOf, remove, type Id, type World } from './world';

/** Only the one who set a mark sees it. */
export type Mark = { kind: 'bookmark' | 'thumbs-down'; by: Id; on: Id };
type Link = { employee: Id; name: string; address?: string };

const marks = recordsOf<Mark>();
export const links = recordsOf<Link>();

const sameAs = (mark: Mark) => (other: Mark) =>
  other.kind === mark.kind && other.by === mark.by && other.on === mark.on;

export const isMarked = (world: World, mark: Mark) => marks(world).some(sameAs(mark));

export function setMark(world: World, mark: Mark, isSet = true) {
  // Removing first keeps a mark from being stored twice, however often it is set; with `isSet`
  // false this is the whole job.
  remove(marks(world), sameAs(mark));
  if (isSet) marks(world).push(mark);
}

export const askToMeet = (world: World, from: Person, to: Person, agenda: string, time: string) =>
  tell(world, to, {
    title: 'Meet Me',
    text: `${from.name}, ${from.designation}: ${agenda} (${time})`,
    feature: 'meet_me',
    from: from.id,
  });
