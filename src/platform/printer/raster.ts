import { PAPER_DOTS } from './types';

type Pixels = {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each pixel. */
  data: Uint8Array;
};

const START = [0x1b, 0x40];
/** Four lines, so that the text is clear of the edge at which the paper is torn. */
const FEED = [0x1b, 0x64, 4];

/** A pocket printer's memory is small: the picture goes in bands of so many lines. */
const BAND = 128;

/** From this brightness on a dot stays white. Dots in a pattern for greys would spoil small letters. */
const WHITE = 170;

/** The picture as the bytes that a receipt printer takes (ESC/POS), as wide as its paper. */
export function rasterOf({ width, height, data }: Pixels, dots = PAPER_DOTS): Uint8Array {
  const lines = Math.round((height * dots) / width);
  const row = dots / 8;
  const bits = new Uint8Array(row * lines);
  for (let y = 0; y < lines; y++) {
    const line = Math.floor((y * height) / lines) * width;
    for (let x = 0; x < dots; x++) {
      const at = (line + Math.floor((x * width) / dots)) * 4;
      const brightness = 0.299 * data[at]! + 0.587 * data[at + 1]! + 0.114 * data[at + 2]!;
      if (brightness < WHITE) bits[y * row + (x >> 3)]! |= 0x80 >> (x & 7);
    }
  }

  const bytes = [...START];
  for (let y = 0; y < lines; y += BAND) {
    const count = Math.min(BAND, lines - y);
    bytes.push(0x1d, 0x76, 0x30, 0, row & 255, row >> 8, count & 255, count >> 8);
    bytes.push(...bits.subarray(y * row, (y + count) * row));
  }
  return Uint8Array.from([...bytes, ...FEED]);
}
