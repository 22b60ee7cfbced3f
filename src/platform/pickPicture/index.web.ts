import { element } from '../element.web';
import type { PickPicture, PictureSource } from './types';
import { fitted, JPEG_QUALITY, jpegAt } from './scale';

export const pickPicture: PickPicture = async (from) => {
  const file = await choose(from);
  const image = file && (await createImageBitmap(file).catch(() => undefined));
  if (!image) return undefined;

  const canvas = element('canvas', fitted(image));
  const pen = canvas.getContext('2d');
  if (!pen) return undefined;
  // A JPEG would draw what is transparent in black.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.drawImage(image, 0, 0, canvas.width, canvas.height);
  return jpegAt(canvas.toDataURL('image/jpeg', JPEG_QUALITY), file.name);
};

function choose(from: PictureSource) {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: 'image/*', hidden: true });
  // A phone's browser then opens the camera; any other offers its files all the same.
  if (from === 'camera') input.setAttribute('capture', 'environment');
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
