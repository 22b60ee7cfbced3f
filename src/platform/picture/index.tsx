import { Image } from 'expo-image';
import type { PictureProps } from './types';

/** For a sign-out: faces and receipts are the user's business. */
export const forgetPictures = () => Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);

/** A picture that is fetched once and then kept on the phone. */
export function Picture({ fit = 'cover', label, ...picture }: PictureProps) {
  return (
    <Image
      {...picture}
      contentFit={fit}
      cachePolicy="memory-disk"
      accessible={Boolean(label)}
      accessibilityLabel={label}
    />
  );
}
