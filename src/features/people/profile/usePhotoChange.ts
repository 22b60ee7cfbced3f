/*
 * Lets the user take or choose a picture and sends it as the new profile photo. Camera and gallery
 * share the settings in PORTRAIT, and the picture goes on to `upload`. Uploads queue behind the
 * promise in `lastUpload`; the file id from the answer then goes into the root store and into
 * `newPhoto`.
 */
import { useRef, useState } from 'react';
import { asRecord } from '@/network/answers';
import { NOT_UPLOADED, storedFile } from '@/patterns/files/uploadFile';
import { useUploadSheet } from '@/patterns/files/useUploadSheet';
import { sending } from '@/patterns/leaving/unfinished';
import { pickPicture } from '@/platform/pickPicture';
import type { PickedPicture } from '@/platform/pickPicture/types';
import { rootStore } from '@/store/RootStore';
import { showToast } from '@/ui/toast';
import { uploadProfileImages } from './operations';

const PORTRAIT = { facing: 'front', crop: 'round', quality: 0.6 } as const;

/** A new profile photo. It goes into the user's record, from which the whole app shows it. */
export function usePhotoChange() {
  const [busy, setBusy] = useState(false);
  const [newPhoto, setNewPhoto] = useState<number>();
  const asking = useUploadSheet({
    camera: () => pickPicture('camera', PORTRAIT),
    file: () => pickPicture('photos', PORTRAIT),
    upload,
  });

  /** The server takes the photo that arrives last, and that has to be the one picked last. */
  const lastUpload = useRef<Promise<unknown>>(Promise.resolve());

  async function upload(picture: PickedPicture) {
    const { user } = rootStore;
    // Removes spaces only: "A B C" gives "ABC.jpg", and a missing name gives ".jpg".
    const fileName = `${(user.strDisplayName ?? '').replaceAll(' ', '')}.jpg`;
    const send = () => uploadProfileImages(user, { ...picture, fileName });
    setBusy(true);
    const mine = lastUpload.current.then(() => sending(send));
    lastUpload.current = mine;
    const answer = await mine;
    // With picks A and B, the ref holds B's promise when A ends, so busy stays true until B ends
    // too.
    setBusy(lastUpload.current !== mine);

    const id = storedFile(asRecord(answer)?.globalFileUrlId)?.globalFileUrlId;
    if (id === undefined) return showToast(NOT_UPLOADED, 'error');
    // Spreads the store's user as it is after the wait, not the `user` read before it.
    rootStore.userInfoSave({ ...rootStore.user, intProfileImageUrl: id });
    setNewPhoto(id);
    showToast('Profile uploaded successfully.', 'success');
  }

  return { ...asking, busy, newPhoto };
}

export type PhotoChange = ReturnType<typeof usePhotoChange>;
