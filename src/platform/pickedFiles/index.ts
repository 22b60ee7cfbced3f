import BlobUtil from 'react-native-blob-util';

/** In the app's cache, where the packages put what is photographed, picked and recorded. */
const FOLDERS = ['ImagePicker', 'ImageManipulator', 'DocumentPicker', 'Audio'];

/** For a sign-out: what was never sent is the user's business, too. The packages make each folder anew. */
export async function forgetPickedFiles() {
  const { fs } = BlobUtil;
  // A folder that was never made cannot be removed.
  await Promise.allSettled(FOLDERS.map((folder) => fs.unlink(`${fs.dirs.CacheDir}/${folder}`)));
}
