import { element } from '../element.web';
import type { PickPicture, PictureOptions, PictureSource } from './types';
import { fitted, JPEG_QUALITY, jpegAt } from './scale';

export const pickPicture: PickPicture = async (from, options = {}) => {
  const { facing, crop, quality = JPEG_QUALITY } = options;
  const file = await choose(from, facing);
  const image = file && (await createImageBitmap(file).catch(() => undefined));
  if (!image) return undefined;

  const side = Math.min(image.width, image.height);
  const { width, height } = crop === 'round' ? { width: side, height: side } : image;
  const canvas = element('canvas', fitted({ width, height }));
  const pen = canvas.getContext('2d');
  if (!pen) return undefined;
  // A JPEG would draw what is transparent in black.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  const [left, top] = [(image.width - width) / 2, (image.height - height) / 2];
  pen.drawImage(image, left, top, width, height, 0, 0, canvas.width, canvas.height);
  return jpegAt(canvas.toDataURL('image/jpeg', quality), file.name);
};

function choose(from: PictureSource, facing: PictureOptions['facing']) {
  // Too long after the press a browser opens nothing, and tells of no cancelling either.
  if (navigator.userActivation?.isActive === false) return undefined;
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: 'image/*', hidden: true });
  // A phone's browser then opens the camera; any other offers its files all the same.
  if (from === 'camera') input.setAttribute('capture', facing === 'front' ? 'user' : 'environment');
  return new Promise<File | undefined>((answer) => {
    function end() {
      answer(input.files?.[0]);
      input.remove();
    }
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    document.body.appendChild(input);
    input.click();
  });
}
