import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { safeFileName } from './fileName';
import type { Download, KeptPicture } from './types';

/** From Android 10 on, an app adds files to the public folders without asking. */
async function mayWrite() {
  const mustAsk = Number(Platform.Version) < 29;
  const permission = 'android.permission.WRITE_EXTERNAL_STORAGE';
  return !mustAsk || (await PermissionsAndroid.request(permission)) === 'granted';
}

async function written(write: () => Promise<unknown>) {
  try {
    if (!(await mayWrite())) return false;
    await write();
    return true;
  } catch {
    return false;
  }
}

/**
 * Hands a GET to the system's download manager, which waits out a lost line and reports in a
 * notification of its own. Answers whether it ended with a file.
 */
export const download = ({ address, headers, folder, name, description }: Download) =>
  written(() => {
    const { dirs } = BlobUtil.fs;
    const title = safeFileName(name);
    const place = folder === 'Pictures' ? dirs.LegacyPictureDir : dirs.LegacyDownloadDir;
    return BlobUtil.config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        title,
        description: description ?? title,
        path: `${place}/${title}`,
      },
    }).fetch('GET', address, headers);
  });

/** Puts a captured picture into the Pictures folder. Answers whether it is there. */
export const keepPicture = ({ address, name }: KeptPicture) =>
  written(() =>
    BlobUtil.MediaCollection.copyToMediaStore(
      {
        name: safeFileName(name),
        parentFolder: '',
        mimeType: name.endsWith('.jpg') ? 'image/jpeg' : 'image/png',
      },
      'Image',
      address,
    ),
  );
