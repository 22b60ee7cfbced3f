/*
 * Draws small pictures as text and compares the output of `rasterOf` byte for byte: a start, then
 * bands that each have a head and their rows of dots, then one feed.
 */
import { rasterOf } from './raster';

/** A picture whose pixels are drawn by name: `#` is black, `r` red, `g` a light grey. */
function pixels(...lines: string[]) {
  const colours: Record<string, number[]> = {
    '#': [0, 0, 0, 255],
    r: [255, 0, 0, 255],
    g: [200, 200, 200, 255],
    ' ': [255, 255, 255, 255],
  };
  // Four bytes for each character. The width is taken from the first line, so all lines must be
  // equally long.
  const data = Uint8Array.from(
    lines.flatMap((line) => line.split('').flatMap((dot) => colours[dot]!)),
  );
  return { width: lines[0]!.length, height: lines.length, data };
}

const START = [0x1b, 0x40];
const FEED = [0x1b, 0x64, 4];
const head = (bytesInRow: number, lines: number) => [0x1d, 0x76, 0x30, 0, bytesInRow, 0, lines, 0];

test('dark pixels become dots, the leftmost one the highest bit', () => {
  // The first eight characters give 10110001: red counts as dark, light grey as paper. In the
  // second row only the sixteenth pixel is black, the lowest bit of its second byte.
  const picture = pixels('# #r  g#g       ', '               #');
  expect([...rasterOf(picture, 16)]).toEqual([
    ...START,
    ...head(2, 2),
    0b10110001,
    0,
    0,
    1,
    ...FEED,
  ]);
});

test('a picture is fitted to the paper in its own proportions', () => {
  // 16 by 4 pixels on paper 8 dots wide are halved to 8 by 2, and the black left half of each row
  // becomes 0xf0.
  const large = pixels(...Array<string>(4).fill('########        '));
  expect([...rasterOf(large, 8)]).toEqual([...START, ...head(1, 2), 0xf0, 0xf0, ...FEED]);
});

test('a long receipt goes in bands that follow each other without a gap', () => {
  const bytes = [...rasterOf(pixels(...Array<string>(300).fill('#       ')), 8)];
  // 300 lines are split as 128 + 128 + 44, each band under its own head.
  const bands = [128, 128, 44].map((lines) => [...head(1, lines), ...Array(lines).fill(0x80)]);
  expect(bytes).toEqual([...START, ...bands.flat(), ...FEED]);
});
