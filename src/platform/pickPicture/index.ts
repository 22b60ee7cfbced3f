import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import type { PickPicture, PictureSource } from './types';
import { fitted, JPEG_QUALITY, jpegAt } from './scale';

export const pickPicture: PickPicture = async (from) => {
  try {
    const original = (await choose(from))?.assets?.[0];
    if (!original) return undefined;
    // The picker may not know the size, or tell it before the camera's rotation: the image does.
    const upright = await ImageManipulator.manipulate(original.uri).renderAsync();
    const scaled = await ImageManipulator.manipulate(upright).resize(fitted(upright)).renderAsync();
    const { uri } = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: JPEG_QUALITY });
    // A camera's full picture takes some fifty megabytes, of which the collector knows nothing.
    upright.release();
    return jpegAt(uri, original.fileName);
  } catch {
    return undefined;
  }
};

async function choose(from: PictureSource) {
  // The system's photo picker needs no permission: it hands over only what is picked.
  if (from === 'photos') return launchImageLibraryAsync({ mediaTypes: 'images' });
  const { granted } = await requestCameraPermissionsAsync();
  return granted ? launchCameraAsync({ mediaTypes: 'images' }) : undefined;
}
