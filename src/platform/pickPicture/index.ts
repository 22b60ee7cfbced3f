import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { hasCameraPermission } from '../cameraPermission';
import { clock } from '../clock';
import { keepPicture } from '../download';
import type { PickPicture, PictureOptions, PictureSource } from './types';
import { fitted, JPEG_QUALITY, jpegAt } from './scale';

export const pickPicture: PickPicture = async (from, options = {}) => {
  const { quality = JPEG_QUALITY } = options;
  try {
    const original = (await choose(from, options))?.assets?.[0];
    if (!original) return undefined;
    // The picker may not know the size, or tell it before the camera's rotation: the image does.
    const upright = await ImageManipulator.manipulate(original.uri).renderAsync();
    const scaled = await ImageManipulator.manipulate(upright).resize(fitted(upright)).renderAsync();
    const { uri } = await scaled.saveAsync({ format: SaveFormat.JPEG, compress: quality });
    // A camera's full picture takes some fifty megabytes, of which the collector knows nothing.
    upright.release();
    if (options.keep) await keepPicture({ address: uri, name: `photo_${+clock.moment()}.jpg` });
    return jpegAt(uri, original.fileName);
  } catch {
    return undefined;
  }
};

const CROPS: Record<NonNullable<PictureOptions['crop']>, ImagePickerOptions> = {
  round: { allowsEditing: true, aspect: [1, 1], shape: 'oval' },
  free: { allowsEditing: true },
};

async function choose(from: PictureSource, { facing, crop, rationale }: PictureOptions) {
  const picker: ImagePickerOptions = { mediaTypes: 'images', ...(crop && CROPS[crop]) };
  // The system's photo picker needs no permission: it hands over only what is picked.
  if (from === 'photos') return launchImageLibraryAsync(picker);
  if (!(await hasCameraPermission(rationale))) return undefined;
  const cameraType = facing === 'front' ? CameraType.front : CameraType.back;
  return launchCameraAsync({ ...picker, cameraType });
}
