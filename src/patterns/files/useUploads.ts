import { useEffect, useRef, useState } from 'react';
import type { MediaFile } from '@/network/buildRequest';
import { pickDocument } from '@/platform/pickDocument';
import { showToast } from '@/ui/toast';
import { NotSent } from '../acting/useAction';
import { useOneAtATime } from '../acting/useOneAtATime';
import { useAsksToLeave } from '../leaving/useAsksToLeave';
import { useLatest } from '../useLatest';
import { uploadProcurementFile, type ProcurementFileRecord } from './procurementStore';
import { NOT_UPLOADED } from './uploadFile';

export type Upload = {
  /** Where the file comes from: by default the document picker, else `() => pickPicture('camera')`. */
  from?: () => Promise<MediaFile | undefined>;
  /** Said after the upload. */
  done?: string;
  /** Names a place that holds one file: of those on their way there, only the one picked last counts. */
  place?: string;
};

export type Uploads = {
  /** Picks one file and uploads it. Several may be on their way at once; none shows a wait. */
  add: (upload?: Upload) => Promise<void>;
  /**
   * An action's `call` awaits this before it reads the form's files: else the last one would be missing.
   * If one that it waited for fails, the form is not sent, and says so.
   */
  settled: () => Promise<void>;
};

/** Uploads to the e-procurement store. `keep` gets each stored file, in the order of the answers. */
export function useUploads(keep: (file: ProcurementFileRecord) => void): Uploads {
  const keepNow = useLatest(keep);
  const { add, settled } = useUploadsTo(uploadProcurementFile);
  return { add: (upload) => add((file) => keepNow.current(file), upload), settled };
}

/** The same for a form that holds one file. Before a new one is lost, the user is asked. */
export function useOneUpload(
  keep: (file: ProcurementFileRecord) => void,
  held: ProcurementFileRecord | undefined,
): Uploads {
  const { add, settled } = useUploads(keep);
  const [first] = useState(held?.id);
  useAsksToLeave(() => held !== undefined && held.id !== first);
  return { add: (upload) => add({ ...upload, place: 'the one' }), settled };
}

/** Uploads to any store, each file for a place of its own: there `add` is told how to `keep` it. */
export function useUploadsTo<Stored>(send: (file: MediaFile) => Promise<Stored | undefined>) {
  type Keep = (stored: Stored) => void;
  const picking = useOneAtATime();
  /** By their places. A file without one is a place of its own. */
  const underWay = useRef(new Map<unknown, Promise<boolean>>());
  const isAwaited = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  /** Answers whether the file has arrived, if it still counts. */
  async function store(file: MediaFile, keep: Keep, done: string, counts: () => boolean) {
    const stored = await send(file);
    if (!counts()) return true;
    if (stored === undefined) {
      // A form that waits for it says so itself, as it is not sent.
      if (isOpen.current && !isAwaited.current) showToast(NOT_UPLOADED, 'error');
      return false;
    }
    // Once the form is gone, the file matters only to a save that has waited for it.
    if (isOpen.current || isAwaited.current) {
      keep(stored);
      showToast(done, 'success');
    }
    return true;
  }

  async function add(keep: Keep, { from = pickDocument, done = UPLOADED, place }: Upload = {}) {
    const file = await picking(from);
    if (!file) return;
    const at = place ?? file;
    const counts = () => underWay.current.get(at) === upload;
    const upload: Promise<boolean> = store(file, keep, done, counts);
    underWay.current.set(at, upload);
    await upload;
    if (counts()) underWay.current.delete(at);
  }

  async function settled() {
    isAwaited.current = true;
    const arrived = await Promise.all(underWay.current.values());
    isAwaited.current = false;
    if (arrived.includes(false)) throw new NotSent(NOT_UPLOADED);
  }

  return { add, settled };
}

const UPLOADED = 'Document uploaded successfully.';
