import type { PickedPicture } from './types';

// Enough to read a certificate, and small enough for a bad line.
const LONGEST_SIDE = 1000;
export const JPEG_QUALITY = 0.7;

type Size = { width: number; height: number };

/** The size at which a picture is sent: in its own proportions, and never larger than it was. */
export function fitted({ width, height }: Size): Size {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const scaled = (side: number) => Math.max(1, Math.round(side * scale));
  return { width: scaled(width), height: scaled(height) };
}

/** The scaled copy keeps the name of its original, with the ending of what it now is. */
export const jpegAt = (uri: string, original: string | null | undefined): PickedPicture => ({
  uri,
  fileName: `${original?.replace(/\.\w+$/, '') || 'picture'}.jpg`,
  type: 'image/jpeg',
});
