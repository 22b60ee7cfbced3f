import { useEffect, useRef } from 'react';
import type { MediaFile } from '@/network/buildRequest';
import { pickDocument } from '@/platform/pickDocument';
import { showToast } from '@/ui/toast';
import { useLatest } from '../useLatest';
import { uploadProcurementFile, type ProcurementFileRecord } from './procurementStore';
import { useOnePicker } from './useOnePicker';

export type Upload = {
  /** Where the file comes from: by default the document picker, else `() => pickPicture('camera')`. */
  from?: () => Promise<MediaFile | undefined>;
  /** Said after the upload. A failed one says nothing. */
  done?: string;
};

export type Uploads = {
  /** Picks one file and uploads it. Several may be on their way at once; none shows a wait. */
  add: (upload?: Upload) => Promise<void>;
  /** A form awaits this before it reads its files: else it would be sent without the last one. */
  settled: () => Promise<void>;
};

/** Uploads to the e-procurement store. `keep` gets each stored file, in the order of the answers. */
export function useUploads(keep: (file: ProcurementFileRecord) => void): Uploads {
  const keepNow = useLatest(keep);
  const { add, settled } = useUploadsTo(uploadProcurementFile);
  return { add: (upload) => add((file) => keepNow.current(file), upload), settled };
}

/** Uploads to any store, each file for a place of its own: there `add` is told how to `keep` it. */
export function useUploadsTo<Stored>(send: (file: MediaFile) => Promise<Stored | undefined>) {
  type Keep = (stored: Stored) => void;
  const picking = useOnePicker();
  const started = useRef<Promise<void>[]>([]);
  const isAwaited = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  async function store(file: MediaFile, keep: Keep, done: string) {
    const stored = await send(file);
    // Once the form is gone, the file matters only to a save that has waited for it.
    if (stored === undefined || !(isOpen.current || isAwaited.current)) return;
    keep(stored);
    showToast(done, 'success');
  }

  async function add(keep: Keep, { from = pickDocument, done = UPLOADED }: Upload = {}) {
    const file = await picking(from);
    if (!file) return;
    const upload = store(file, keep, done);
    started.current.push(upload);
    await upload;
  }

  async function settled() {
    isAwaited.current = true;
    await Promise.all(started.current);
    isAwaited.current = false;
  }

  return { add, settled };
}

const UPLOADED = 'Document uploaded successfully.';
