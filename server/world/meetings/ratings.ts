/*
 * Stores star ratings with a message and lists them by meeting. `rate` finishes its checks before
 * it pushes, so a refused rating leaves nothing behind.
 */
import type { Person } from '../people';
import { recordsOf, Refusal, type Id, type World } from '../world';
import { meetingFor } from './meetings';

type Rating = { meeting: Id; by: Id; stars: number; message: string };

const ratings = recordsOf<Rating>();

export const ratingsOf = (world: World, id: Id) =>
  ratings(world).filter((one) => one.meeting === id);

/** Once for each attendee but the creator, at any status. */
export function rate(world: World, by: Person, id: Id, stars: number, message = '') {
  // `meetingFor` has already refused anybody who does not take part.
  if (meetingFor(world, by, id).creator === by.id)
    throw new Refusal('You cannot rate your own meeting');
  if (stars < 1 || stars > 5) throw new Refusal('Give one to five stars');
  // The pair of meeting and person must be unique, so the same person can still rate other
  // meetings.
  if (ratingsOf(world, id).some((one) => one.by === by.id))
    throw new Refusal('You have rated this meeting');
  ratings(world).push({ meeting: id, by: by.id, stars, message });
}
