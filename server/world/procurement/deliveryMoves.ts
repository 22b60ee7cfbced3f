import { person } from '../people';
import type { Id, World } from '../world';
import { deliver, restToDeliver } from './deliveries';
import { findOrder } from './orders';

/** Each throws the rules' refusal. */
export const deliveryMoves = {
  /**
   * Sends goods of an approved order: a quantity for each of its lines, in their order, or all that is
   * left. Answers the delivery's id.
   */
  deliver(world: World, supplier: string, order: Id, quantities?: number[]) {
    const lines = findOrder(world, order)?.lines ?? [];
    const wishes = lines.map((line, place) => ({
      of: line.id,
      quantity: quantities ? (quantities[place] ?? 0) : restToDeliver(world, line),
    }));
    return deliver(world, person(world, supplier), order, wishes).id;
  },
};
