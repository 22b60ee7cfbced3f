import { useState } from 'react';
import { asRecord } from '@/network/answers';
import { NOT_UPLOADED, storedFile } from '@/patterns/files/uploadFile';
import { useUploadSheet } from '@/patterns/files/useUploadSheet';
import { sending } from '@/patterns/screens';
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

  async function upload(picture: PickedPicture) {
    const { user } = rootStore;
    const fileName = `${(user.strDisplayName ?? '').replaceAll(' ', '')}.jpg`;
    setBusy(true);
    const answer = await sending(() => uploadProfileImages(user, { ...picture, fileName }));
    setBusy(false);

    const id = storedFile(asRecord(answer)?.globalFileUrlId)?.globalFileUrlId;
    // By now the token may be another, and so may the user.
    if (rootStore.user.intEmployeeId !== user.intEmployeeId) return;
    if (id === undefined) return showToast(NOT_UPLOADED, 'error');
    rootStore.userInfoSave({ ...rootStore.user, intProfileImageUrl: id });
    setNewPhoto(id);
    showToast('Profile uploaded successfully.', 'success');
  }

  return { ...asking, busy, newPhoto };
}

export type PhotoChange = ReturnType<typeof usePhotoChange>;
