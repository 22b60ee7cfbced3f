import { hrMoves } from './hr/moves';
import { person } from './people';
import { tell, type News } from './tell';
import type { World } from './world';

/** What somebody else does meanwhile, so that a test needs no second phone: `play('tell', …)`. */
export const moves = {
  tell: (world: World, login: string, news: News) => tell(world, person(world, login), news).id,
  ...hrMoves,
} satisfies Record<string, (world: World, ...args: never[]) => unknown>;
