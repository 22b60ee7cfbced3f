/*
 * Stores a PNG portrait under each photo id that people have, passing a function so that drawing
 * waits for its call.
 */
import { drawPortrait } from '../drawing/portrait';
import { storeFile } from '../files';
import type { World } from '../world';

export function takePortraits(world: World) {
  for (const one of world.people) {
    if (one.photo === undefined) continue;
    const name = `${one.login}.png`;
    storeFile(world, { id: one.photo, name, type: 'image/png', bytes: () => drawPortrait(one) });
  }
}
