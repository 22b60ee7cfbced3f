import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { numbered, safeFileName } from './fileName';
import type { Download, KeptPicture } from './types';

const isBeforeAndroid10 = () => Number(Platform.Version) < 29;

/** From Android 10 on, an app adds files to the public folders without asking. */
async function mayWrite() {
  const permission = 'android.permission.WRITE_EXTERNAL_STORAGE';
  return !isBeforeAndroid10() || (await PermissionsAndroid.request(permission)) === 'granted';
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

/** The paths of the downloads under way, whose files may not exist yet. */
const awaited = new Set<string>();

/** A name that no other file of the folder has, or is about to get. */
async function claim(place: string, wanted: string) {
  for (let number = 1; ; number++) {
    const title = number === 1 ? wanted : numbered(wanted, number);
    const path = `${place}/${title}`;
    if ((await BlobUtil.fs.exists(path)) || awaited.has(path)) continue;
    awaited.add(path);
    return { title, path };
  }
}

/**
 * Hands a GET to the system's download manager, which waits out a lost line and reports in a
 * notification of its own. It overwrites no file. Answers whether it ended with one.
 */
export const download = ({ address, headers, folder, name, description }: Download) =>
  written(async () => {
    const { dirs } = BlobUtil.fs;
    const place = folder === 'Pictures' ? dirs.LegacyPictureDir : dirs.LegacyDownloadDir;
    const { title, path } = await claim(place, safeFileName(name));
    return BlobUtil.config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        title,
        description: description ?? title,
        path,
      },
    })
      .fetch('GET', address, headers)
      .finally(() => awaited.delete(path));
  });

/** Puts a captured picture into the Pictures folder. Answers whether it is there. */
export const keepPicture = ({ address, name: wanted }: KeptPicture) =>
  written(async () => {
    const name = safeFileName(wanted);
    const mimeType = name.endsWith('.jpg') ? 'image/jpeg' : 'image/png';
    const picture = { name, parentFolder: '', mimeType };
    await BlobUtil.MediaCollection.copyToMediaStore(picture, 'Image', address);
    // There the package only copies the file, and the gallery would not hear of it.
    if (isBeforeAndroid10()) {
      await BlobUtil.fs.scanFile([{ path: `${BlobUtil.fs.dirs.LegacyPictureDir}/${name}` }]);
    }
  });
