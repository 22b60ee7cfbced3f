import { useState } from 'react';
import { getEprocurementImageURL } from '@/network/fileAddresses';
import { useOpen } from '../screens';
import { PictureOverlay } from './PictureView';
import { isPdf } from './procurementStore';

/**
 * Opens files of the e-procurement store by their id: a PDF in the viewer, anything else as a
 * picture over the screen, which has to draw `overlay`. `isDocument` tells the two apart.
 */
export function useOpenFile(isDocument = isPdf) {
  const open = useOpen();
  // The id outlives `isShown`, so that the picture stays while it fades.
  const [picture, setPicture] = useState({ id: '', isShown: false });

  function openFile(id: string | null | undefined, title = id) {
    if (!id) return;
    if (isDocument(id))
      open(['PDFViewer', { fileId: id, fileName: title, isExpenseApproval: true }]);
    else setPicture({ id, isShown: true });
  }

  const overlay = (
    <PictureOverlay
      address={getEprocurementImageURL(picture.id)}
      open={picture.isShown}
      onClose={() => setPicture({ ...picture, isShown: false })}
    />
  );
  return { openFile, overlay };
}
