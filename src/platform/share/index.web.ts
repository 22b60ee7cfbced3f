import { element } from '../element.web';
import { openAddress } from '../openAddress';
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

/** A browser without a share sheet opens the link, from where it can be passed on. */
export async function shareLink(link: string) {
  if (navigator.canShare?.({ url: link })) await navigator.share({ url: link });
  else await openAddress(link);
}
