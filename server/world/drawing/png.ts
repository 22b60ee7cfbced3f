import { crc32, deflateSync } from 'node:zlib';

/** An ellipse, in hundredths of the picture's side. */
export type Blot = { colour: string; x: number; y: number; width: number; height?: number };

const SIDE = 240;
const SIGNATURE = Buffer.from('89504e470d0a1a0a', 'hex');
const RGB_IN_8_BITS = Buffer.from([8, 2, 0, 0, 0]);
// Each row begins with one byte that names its filter: 0, none.
const ROW = 1 + SIDE * 3;

const rgbOf = (colour: string) => Buffer.from(colour.slice(1), 'hex');

function bytesOf(number: number) {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(number);
  return bytes;
}

function chunk(name: string, ...data: Buffer[]) {
  const named = Buffer.concat([Buffer.from(name), ...data]);
  return Buffer.concat([bytesOf(named.length - name.length), named, bytesOf(crc32(named))]);
}

function paint(pixels: Buffer, { colour, x, y, width, height = width }: Blot) {
  const rgb = rgbOf(colour);
  const scale = SIDE / 100;
  const [across, down] = [(width / 2) * scale, (height / 2) * scale];
  for (let row = 0; row < SIDE; row++) {
    for (let column = 0; column < SIDE; column++) {
      const [dx, dy] = [(column - x * scale) / across, (row - y * scale) / down];
      // A pixel on the rim takes part of the colour, which makes the edge smooth.
      const cover = Math.min((1 - Math.sqrt(dx * dx + dy * dy)) * Math.min(across, down) + 0.5, 1);
      if (cover <= 0) continue;
      const at = row * ROW + 1 + column * 3;
      for (let n = 0; n < 3; n++)
        pixels[at + n]! += Math.round((rgb[n]! - pixels[at + n]!) * cover);
    }
  }
}

/** A square picture of ellipses, each painted over those before it. */
export function drawPng(background: string, blots: Blot[]): Uint8Array {
  const pixels = Buffer.alloc(ROW * SIDE);
  for (let row = 0; row < SIDE; row++)
    pixels.fill(rgbOf(background), row * ROW + 1, (row + 1) * ROW);
  for (const blot of blots) paint(pixels, blot);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', bytesOf(SIDE), bytesOf(SIDE), RGB_IN_8_BITS),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND'),
  ]);
}
