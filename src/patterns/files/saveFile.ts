import { useRef, useState } from 'react';
import type { View } from 'react-native';
import type { Query } from '@/network/buildRequest';
import { tenantAddress } from '@/network/fileAddresses';
import { renew } from '@/network/renewal';
import { captureAsPng } from '@/platform/capture';
import { download, keepPicture } from '@/platform/download';
import type { Download } from '@/platform/download/types';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import { useAlert, type Alert } from '@/ui/useAlert';

type Target = Pick<Download, 'folder' | 'name' | 'description'>;

export type FileToSave =
  /** A stored file, which its address alone fetches. */
  | (Target & { address: string })
  /** A file that the user's tenant makes on request, and gives only for the token. */
  | (Target & { report: string; query: Query })
  /** A view, as a PNG in the Pictures folder. It needs `collapsable={false}`. */
  | { view: View; name: string };

/** Saves a file in one of the phone's public folders. Answers whether it is there; never throws. */
export async function saveFile(file: FileToSave): Promise<boolean> {
  if ('address' in file) return download(file);
  if ('report' in file) return saveReport(file, tenantAddress(file.report, file.query));
  const address = await captureAsPng(file.view).catch(() => undefined);
  return address !== undefined && keepPicture({ address, name: file.name });
}

async function saveReport(target: Target, address: string) {
  const asker = whoIsIn();
  const { token } = rootStore.user;
  const attempt = () =>
    download({ ...target, address, headers: { Authorization: `Bearer ${rootStore.user.token}` } });
  if (await attempt()) return true;

  // The download manager does not say why it failed, and an expired token is the likeliest reason.
  if (whoIsIn() === asker && rootStore.user.token === token) await renew();
  return whoIsIn() === asker && rootStore.user.token !== token && attempt();
}

/**
 * Saves once, however often it is pressed, and says how it ended: the screen has to draw `dialog`.
 * Without words for an end, the system's notification is all that tells of it.
 */
export function useSaveFile(says: { done?: Alert; failed?: Alert } = {}) {
  const { show, dialog } = useAlert();
  const running = useRef(new Set<string>());
  const [busy, setBusy] = useState(false);

  async function run(file: FileToSave) {
    // A slow file does not hold up another.
    const key = 'view' in file ? 'view' : JSON.stringify(file);
    if (running.current.has(key)) return;
    running.current.add(key);
    setBusy(true);
    const alert = (await saveFile(file)) ? says.done : says.failed;
    running.current.delete(key);
    setBusy(running.current.size > 0);
    if (alert) show(alert);
  }

  return { save: (file: FileToSave) => void run(file), busy, dialog };
}
