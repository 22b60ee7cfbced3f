import { element } from '../element.web';
import type { SharedPicture } from './types';

/** A browser without a share sheet downloads the picture. */
export async function sharePicture({ address, name, message }: SharedPicture) {
  const picture = await (await fetch(address)).blob();
  const file = new File([picture], `${name}.jpg`, { type: picture.type });
  const shared = { files: [file], text: message };
  if (!navigator.canShare?.(shared)) {
    return element('a', { href: address, download: file.name }).click();
  }
  await navigator.share(shared).catch((error: unknown) => {
    const isDismissed = error instanceof DOMException && error.name === 'AbortError';
    if (!isDismissed) throw error;
  });
}
