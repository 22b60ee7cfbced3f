import { createTroubles } from './core/troubles';
import type { Received } from './core/wire';
import { takePortraits } from './world/chapters/portraits';
import { createPeople } from './world/staff';
import { stories, type Story } from './world/stories';
import { setClock, type Time } from './world/time';
import { createWorld, type Outside } from './world/world';

const NOBODY_LISTENS: Outside = { event() {}, push() {}, mail() {} };

/** All that a reset replaces: the world, and what was asked of it since. */
export function createStage(outside: Outside, story: Story = 'an ordinary day', at?: Time) {
  if (!Object.hasOwn(stories, story))
    throw new Error(`The stories are: ${Object.keys(stories).join(', ')}`);
  // The story is the past: it rings no phone.
  const world = createWorld(createPeople(), NOBODY_LISTENS);
  if (at) setClock(world, at);
  takePortraits(world);
  for (const chapter of stories[story]) chapter(world);
  world.outside = outside;
  return {
    world,
    received: [] as Received[],
    unanswered: [] as string[],
    troubles: createTroubles(),
  };
}

export type Stage = ReturnType<typeof createStage>;
