import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native';

export type PictureProps = {
  source: ImageRequireSource | { uri: string };
  fit?: 'cover' | 'contain';
  style?: StyleProp<ImageStyle>;
  /** What it shows, for a screen reader. Without it the picture is decoration. */
  label?: string;
  onLoad?: () => void;
  onError?: () => void;
};
