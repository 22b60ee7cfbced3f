import { useEffect, useRef, useState } from 'react';
import type { Id } from '@/network/answers';
import { pickPicture } from '@/platform/pickPicture';
import type { PictureSource } from '@/platform/pickPicture/types';
import { rootStore } from '@/store/RootStore';
import { showToast } from '@/ui/toast';
import { storedFile, uploadFile, type FileTag, type UploadedFileRecord } from './uploadFile';
import { useOnePicker } from './useOnePicker';

type Rules = {
  tag: FileTag;
  /** The id of the document that the edited record already has. */
  stored?: Id;
  /** Said after an upload. A failed one says nothing, and leaves the held file as it was. */
  done?: string;
};

export type Attachment = {
  /** What the form sends: the stored document, until the user replaces or drops it. */
  file: UploadedFileRecord | undefined;
  /** A picture is on its way. A form that was sent now would go without it. */
  busy: boolean;
  pick: (from: PictureSource) => Promise<void>;
  /** Stops waiting for the picture that is on its way. The held file stays. */
  cancel: () => void;
  /** Lets go of the held file, and of a picture that is still on its way. */
  drop: () => void;
};

/** The one picture of a form. It is uploaded as soon as it is picked; the one picked last wins. */
export function useAttachment({
  tag,
  stored,
  done = 'Document uploaded successfully.',
}: Rules): Attachment {
  const [change, setChange] = useState<{ to: UploadedFileRecord | undefined }>();
  const [busy, setBusy] = useState(false);
  const picking = useOnePicker();
  const awaited = useRef<object>(undefined);
  // Once the form is gone, an upload has achieved nothing that would be worth a toast.
  useEffect(() => () => void (awaited.current = undefined), []);

  async function pick(from: PictureSource) {
    const picture = await picking(() => pickPicture(from));
    if (!picture) return;

    awaited.current = picture;
    setBusy(true);
    const uploaded = await uploadFile(rootStore.user, tag, picture);
    if (awaited.current !== picture) return;
    setBusy(false);
    if (!uploaded) return;
    setChange({ to: uploaded });
    showToast(done, 'success');
  }

  function cancel() {
    awaited.current = undefined;
    setBusy(false);
  }

  function drop() {
    cancel();
    setChange({ to: undefined });
  }

  return { file: change ? change.to : storedFile(stored), busy, pick, cancel, drop };
}
