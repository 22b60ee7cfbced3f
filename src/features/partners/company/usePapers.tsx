import { useState } from 'react';
import { getImageURL } from '@/network/fileAddresses';
import { PictureOverlay } from '@/patterns/files/PictureView';
import { useUploadsTo } from '@/patterns/files/useUploads';
import { STRANGER } from '../draft';
import { uploadPaper } from '../operations';

/** Uploads a paper as soon as it is picked, and shows one in `viewer`, which the screen draws. */
export function usePapers() {
  const uploads = useUploadsTo(uploadPaper);
  // The id outlives `isShown`, so that the picture stays while it fades.
  const [shown, setShown] = useState({ id: 0, isShown: false });
  return {
    ...uploads,
    handleImageClick: (id: number) => setShown({ id, isShown: true }),
    viewer: (
      <PictureOverlay
        address={getImageURL(shown.id, STRANGER)}
        open={shown.isShown}
        onClose={() => setShown({ ...shown, isShown: false })}
      />
    ),
  };
}

export type Papers = ReturnType<typeof usePapers>;
