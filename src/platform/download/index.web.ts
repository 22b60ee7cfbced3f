import { clock } from '../clock';
import { element } from '../element.web';
import { safeFileName } from './fileName';
import type { Download, KeptPicture } from './types';

/** The browser has one folder for all. A link could carry no header, so the page fetches the file. */
export async function download({ address, headers, name }: Download) {
  try {
    const reply = await fetch(address, { headers });
    if (!reply.ok) return false;
    const href = URL.createObjectURL(await reply.blob());
    element('a', { href, download: safeFileName(name) }).click();
    clock.later(60_000, () => URL.revokeObjectURL(href));
    return true;
  } catch {
    return false;
  }
}

export const keepPicture = (picture: KeptPicture) => download({ ...picture, folder: 'Pictures' });
