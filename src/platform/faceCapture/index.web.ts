/*
 * Takes a picture, redraws it on a canvas of the fixed width and answers that as Base64.
 */
import { element } from '../element.web';
import { pickPicture } from '../pickPicture';
import { FACE_WIDTH, type CaptureFace } from './types';

export const captureFace: CaptureFace = async () => {
  const picture = await pickPicture('camera', { facing: 'front' });
  if (!picture) return undefined;
  const face = element('img', { src: picture.uri });
  // Before decoding, the image has no size to reckon with.
  await face.decode();
  // 1280 by 720 becomes 480 by 270.
  const height = Math.ceil((FACE_WIDTH * face.height) / face.width);
  const canvas = element('canvas', { width: FACE_WIDTH, height });
  canvas.getContext('2d')?.drawImage(face, 0, 0, FACE_WIDTH, height);
  return canvas.toDataURL('image/png').split(',')[1];
};
