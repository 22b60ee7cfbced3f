/*
 * Draws a face as a stack of ellipses, with colours and fringe chosen by the person's id, so the
 * same id and gender give the same picture. Order matters, since later ellipses cover earlier
 * ones: hair lies behind the face, the fringe over it.
 */
import type { Person } from '../people';
import { drawPng, type Blot } from './png';

const BACKGROUNDS = ['#D9EFE0', '#DCE8F7', '#FBE9D0', '#EBE1F5', '#FADFE0', '#D6F0F0', '#F3F0CF'];
const CLOTHES = ['#299647', '#2F5FA8', '#B5482F', '#4E5BA6', '#0E7490'];
const SKINS = ['#E3B58E', '#D19A6C', '#B87F55'];
const HAIR = '#2B211E';

/** A friendly face that follows from the person's number. */
export function drawPortrait({ id, gender }: Person) {
  // The lists have 7, 5 and 3 colours, so they repeat at different ids: 10 picks the fourth
  // background, the first clothes and the second skin.
  const pick = (colours: string[]) => colours[id % colours.length]!;
  const skin = pick(SKINS);
  const longHair: Blot = { colour: HAIR, x: 50, y: 50, width: 50, height: 62 };
  const fringe: Blot = { colour: HAIR, x: id % 2 === 0 ? 46 : 54, y: 29, width: 29, height: 15 };
  return drawPng(pick(BACKGROUNDS), [
    gender === 'Female' ? longHair : { colour: HAIR, x: 50, y: 37, width: 40, height: 38 },
    { colour: pick(CLOTHES), x: 50, y: 102, width: 74, height: 62 },
    { colour: skin, x: 50, y: 67, width: 17, height: 22 },
    { colour: skin, x: 50, y: 46, width: 36, height: 42 },
    fringe,
    // The smile is what the second ellipse leaves of the first.
    { colour: '#7A3B2E', x: 50, y: 56, width: 12, height: 7 },
    { colour: skin, x: 50, y: 54, width: 14, height: 7 },
    { colour: HAIR, x: 43, y: 46, width: 3.6 },
    { colour: HAIR, x: 57, y: 46, width: 3.6 },
  ]);
}
