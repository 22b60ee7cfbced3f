import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IMAGES } from '@/assets/images';
import { getImageURL } from '@/network/fileAddresses';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import { orText } from './format/fallbacks';
import { COLORS } from './theme';

type Props = {
  /** A file on the tenant's server; 0 and the empty text are none. */
  imageId?: number | string | null;
  localImage?: PictureProps['source'];
  resizeMode?: PictureProps['fit'];
  /** Replaces the default look entirely, the size too. */
  imgStyle?: PictureProps['style'];
  label?: string;
};

/** The stored picture; where there is none or it cannot be fetched, `localImage` or a silhouette. */
export function CustomImageNew({ imageId, localImage, resizeMode, imgStyle, label }: Props) {
  const [failed, setFailed] = useState<string>();
  const id = orText(imageId);
  const isStored = id !== '' && id !== '0' && id !== failed;
  return (
    <Picture
      source={isStored ? { uri: getImageURL(id) } : (localImage ?? IMAGES.NoImage)}
      onError={() => setFailed(id)}
      fit={resizeMode}
      style={imgStyle ?? styles.portrait}
      label={label}
    />
  );
}

const styles = StyleSheet.create({
  portrait: { width: 45, height: 45, borderRadius: 100, backgroundColor: COLORS.newGray },
});
