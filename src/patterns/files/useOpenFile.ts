import { getEprocurementImageURL } from '@/network/fileAddresses';
import { useOpen } from '../screens';
import { usePictureOverlay } from './PictureView';
import { isPdf } from './procurementStore';

/**
 * Opens files of the e-procurement store by their id: a PDF in the viewer, anything else as a
 * picture over the screen, which has to draw `overlay`. `isDocument` tells the two apart.
 */
export function useOpenFile(isDocument = isPdf) {
  const open = useOpen();
  const { show, overlay } = usePictureOverlay();

  function openFile(id: string | null | undefined, title = id) {
    if (!id) return;
    if (isDocument(id))
      open(['PDFViewer', { fileId: id, fileName: title, isExpenseApproval: true }]);
    else show(getEprocurementImageURL(id));
  }

  return { openFile, overlay };
}
