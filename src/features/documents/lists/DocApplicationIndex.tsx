/*
 * Shows the user's own documents and starts the upload of a new one. The list and the upload keep
 * separate state and meet in the screen, where an open menu hides the upload button. From the
 * sheet, the camera path stores the photo first and opens a form with the result, while the other
 * path opens an empty form directly.
 */
import { useState } from 'react';
import { UploadSheet } from '@/patterns/files/UploadSheet';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { sending } from '@/patterns/leaving/unfinished';
import { useRootNavigation } from '@/patterns/screens';
import { pickPicture } from '@/platform/pickPicture';
import { useUser } from '@/session/useUser';
import { whileIn } from '@/store/whoIsIn';
import { showToast } from '@/ui/toast';
import { CornerButton } from '../CornerButton';
import { getSelfDocumentList, PAGE_PICTURE, uploadFileMultipart } from '../operations';
import { DocumentList, useDocuments } from './DocumentList';

/** "My Documents". */
export function DocApplicationIndex() {
  const user = useUser();
  const documents = useDocuments('Application', () => getSelfDocumentList(user.intEmployeeId));
  const upload = useUpload();
  const { hasOpenMenu, reload } = documents;

  // While a menu is open, a tap beside it runs `reload`; otherwise the list gets no such handler.
  return (
    <>
      <DocumentList {...documents} onTapBeside={hasOpenMenu ? reload : undefined} />
      {!hasOpenMenu && <CornerButton text="Upload" icon="file-upload" onPress={upload.open} />}
      {upload.sheet}
    </>
  );
}

/** A photo is stored before its form opens, and the sheet waits for that. "File" is a form at once. */
function useUpload() {
  const user = useUser();
  const navigation = useRootNavigation();
  const oneAtATime = useOneAtATime();
  const [isOpen, setIsOpen] = useState(false);
  const [isUploading, setIsUploading] = useState(false);
  const close = () => setIsOpen(false);

  // Without a picture the sheet just closes. A failed upload leaves it open, so the user can
  // choose again, and the form opens only once there is a stored image to hand over.
  async function launchCam() {
    const picture = await whileIn(pickPicture('camera', PAGE_PICTURE));
    if (!picture) return close();

    setIsUploading(true);
    const image = await sending(() => uploadFileMultipart(user, picture));
    setIsUploading(false);
    if (!image) return showToast('Something went worng.', 'error');
    close();
    navigation.navigate('DocUpload', { image });
  }

  // The empty `item` makes the next screen skip fetching and start a new document.
  function openForm() {
    close();
    navigation.navigate('DocUploadFile', { item: '', title: 'Upload', popFrom: 1 });
  }

  const sheet = (
    <UploadSheet
      open={isOpen}
      onClose={close}
      onChoose={(option) => (option === 'camera' ? void oneAtATime(launchCam) : openForm())}
      waitsFor={isUploading ? 'camera' : undefined}
    />
  );
  return { open: () => setIsOpen(true), sheet };
}
