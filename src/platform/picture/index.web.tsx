import { Image } from 'react-native';
import type { PictureProps } from './types';

/** A page cannot empty the browser's cache. */
export const forgetPictures = async () => {};

/** The browser's own cache keeps the pictures. */
export function Picture({ fit = 'cover', label, ...picture }: PictureProps) {
  return <Image {...picture} resizeMode={fit} aria-label={label} aria-hidden={!label} />;
}
