import { useRef, useState } from 'react';
import type { MediaFile } from '@/network/buildRequest';
import { useAction } from '@/patterns/acting/useAction';
import { FileCards } from '@/patterns/files/FileCards';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import { useOneUpload } from '@/patterns/files/useUploads';
import { useUploadSheet } from '@/patterns/files/useUploadSheet';
import { CAMERA_RATIONALE } from '@/platform/cameraPermission/types';
import { pickDocument } from '@/platform/pickDocument';
import { pickPicture } from '@/platform/pickPicture';
import { Card } from '@/ui/Card';

const UPLOADED = { camera: 'Document uploaded successfully.', file: 'File uploaded successfully.' };

/** The one attachment of an expense, with the `card` that the screen has to draw. */
export function useReceipt(stored: string | undefined) {
  const first = stored === undefined ? undefined : { id: stored };
  const [file, setFile] = useState<ProcurementFileRecord | undefined>(first);
  // For `whenSettled`, which is told of an upload before the screen is drawn again.
  const held = useRef(file);
  function hold(next?: ProcurementFileRecord) {
    held.current = next;
    setFile(next);
  }

  const uploads = useOneUpload(hold, file);
  const asking = useUploadSheet<MediaFile>({
    camera: () => pickPicture('camera', { rationale: CAMERA_RATIONALE }),
    file: pickDocument,
    closesAfter: 'camera',
    upload: (picked, from) => uploads.add({ from: async () => picked, done: UPLOADED[from] }),
  });

  const card = (
    <Card>
      <FileCards
        title="Upload Attachment"
        files={file ? [file] : []}
        caption={({ fileName }) => fileName ?? 'Document'}
        onAdd={file ? undefined : asking.open}
        onRemove={() => hold()}
      />
      {asking.sheet}
    </Card>
  );

  /** Hands over the id once no upload is on its way. A second call meanwhile does nothing. */
  const settling = useAction({
    call: (_take: (id: string | undefined) => void) => uploads.settled(),
    as: () => ({ is: 'done' }),
    says: {},
    after: (take) => take(held.current?.id),
  });
  return {
    card,
    whenSettled: settling.run,
    isAwaited: settling.busy,
    drop: () => hold(),
  };
}
