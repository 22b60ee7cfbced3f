import { getImageURL } from '@/network/fileAddresses';
import { usePictureOverlay } from '@/patterns/files/PictureView';
import { useUploadsTo } from '@/patterns/files/useUploads';
import { STRANGER } from '../draft';
import { uploadPaper } from '../operations';

/** Uploads a paper as soon as it is picked, and shows one in `overlay`, which the screen draws. */
export function usePapers() {
  const uploads = useUploadsTo(uploadPaper);
  const { show, overlay } = usePictureOverlay();
  const handleImageClick = (id: number) => show(getImageURL(id, STRANGER));
  return { ...uploads, handleImageClick, overlay };
}

export type Papers = ReturnType<typeof usePapers>;
