import { useEffect, useRef, useState } from 'react';
import type { Id } from '@/network/answers';
import { pickPicture } from '@/platform/pickPicture';
import type { PickedPicture, PictureOptions, PictureSource } from '@/platform/pickPicture/types';
import { rootStore } from '@/store/RootStore';
import { showToast } from '@/ui/toast';
import { useOneAtATime } from '../acting/useOneAtATime';
import { useAsksToLeave } from '../leaving/useAsksToLeave';
import { NOT_UPLOADED, storedFile, uploadFile } from './uploadFile';
import type { FileTag, UploadedFileRecord } from './uploadFile';

/** Why a form is not sent while its attachment is `busy`. */
export const STILL_UPLOADING = 'Please wait until the document is uploaded.';

/** Under what the picture is filed, or a subject's own way to store it. */
type Store =
  | { tag: FileTag }
  | { upload: (picture: PickedPicture) => Promise<UploadedFileRecord | undefined> };

type Rules = Store & {
  options?: PictureOptions;
  /** The id of the document that the edited record already has. */
  stored?: Id;
  /** Said after an upload; the empty text is silence. */
  done?: string;
  /** Said after a failed one, which leaves the held file as it was. */
  failed?: string;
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
export function useAttachment(rules: Rules): Attachment {
  const {
    options,
    stored,
    failed = NOT_UPLOADED,
    done = 'Document uploaded successfully.',
  } = rules;
  const [change, setChange] = useState<{ to: UploadedFileRecord | undefined }>();
  const [busy, setBusy] = useState(false);
  const picking = useOneAtATime();
  const awaited = useRef<object>(undefined);
  // Once the form is gone, an upload has achieved nothing that would be worth a toast.
  useEffect(() => () => void (awaited.current = undefined), []);
  useAsksToLeave(() => busy || change?.to !== undefined);

  async function pick(from: PictureSource) {
    const picture = await picking(() => pickPicture(from, options));
    if (!picture) return;

    awaited.current = picture;
    setBusy(true);
    const uploaded = await ('tag' in rules
      ? uploadFile(rootStore.user, rules.tag, picture)
      : rules.upload(picture));
    if (awaited.current !== picture) return;
    setBusy(false);
    if (uploaded) setChange({ to: uploaded });
    if (!uploaded) showToast(failed, 'error');
    else if (done) showToast(done, 'success');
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
