import { useRef, useState } from 'react';
import type { Query } from '@/network/buildRequest';
import { tenantAddress } from '@/network/fileAddresses';
import { download } from '@/platform/download';
import type { Download } from '@/platform/download/types';
import { unread } from '@/session/unread';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import { announce, type Alert } from '@/ui/useAlert';

type Target = Pick<Download, 'folder' | 'name' | 'description'>;

export type FileToSave =
  /** A stored file, which its address alone fetches. */
  | (Target & { address: string })
  /** A file that the user's tenant makes on request, and gives only for the token. */
  | (Target & { report: string; query: Query });

/** Saves a file in one of the phone's public folders. Answers whether it is there; never throws. */
export const saveFile = (file: FileToSave): Promise<boolean> =>
  'address' in file ? download(file) : saveReport(file, tenantAddress(file.report, file.query));

async function saveReport(target: Target, address: string) {
  const asker = whoIsIn();
  const { token } = rootStore.user;
  const attempt = () =>
    download({ ...target, address, headers: { Authorization: `Bearer ${rootStore.user.token}` } });
  if (await attempt()) return true;

  // The download manager does not say why it failed. If the token has expired, any call of the
  // app's own renews it, and this is the cheapest.
  await unread.load();
  return whoIsIn() === asker && rootStore.user.token !== token && attempt();
}

/**
 * Saves once, however often it is pressed, and says how it ended, wherever the user is by then.
 * The next user is told nothing. Without words for an end, the system's notification is all that
 * tells of it.
 */
export function useSaveFile(says: { done?: Alert; failed?: Alert } = {}) {
  const running = useRef(new Set<string>());
  const [busy, setBusy] = useState(false);

  async function run(file: FileToSave) {
    // A slow file does not hold up another.
    const key = JSON.stringify(file);
    if (running.current.has(key)) return;
    running.current.add(key);
    setBusy(true);
    const asker = whoIsIn();
    const alert = (await saveFile(file)) ? says.done : says.failed;
    running.current.delete(key);
    setBusy(running.current.size > 0);
    if (alert && whoIsIn() === asker) announce(alert);
  }

  return { save: (file: FileToSave) => void run(file), busy };
}
