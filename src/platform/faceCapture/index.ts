/*
 * Takes a picture with the front camera and shrinks it before encoding, which keeps the Base64
 * text short.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { pickPicture } from '../pickPicture';
import { FACE_WIDTH, type CaptureFace } from './types';

export const captureFace: CaptureFace = async () => {
  const picture = await pickPicture('camera', { facing: 'front' });
  if (!picture) return undefined;
  try {
    const scaling = ImageManipulator.manipulate(picture.uri).resize({ width: FACE_WIDTH });
    const face = await scaling.renderAsync();
    return (await face.saveAsync({ format: SaveFormat.PNG, base64: true })).base64;
  } catch {
    // A failed scaling or saving is answered like a cancelled picture.
    return undefined;
  }
};
