import BlobUtil from 'react-native-blob-util';

/** In the app's cache: what was photographed, picked and recorded, and what web pages have kept. */
const FOLDERS = ['ImagePicker', 'ImageManipulator', 'DocumentPicker', 'Audio', 'WebView'];

/**
 * For a sign-out: what was never sent, or was shared, is the user's business, too. The folders are made
 * anew when they are needed. Pictures of cards lie loose in one of two caches, whichever had more room.
 */
export async function forgetKeptFiles() {
  const { fs } = BlobUtil;
  const caches = [fs.dirs.CacheDir, `${fs.dirs.SDCardDir}/../cache`];
  const forgetPicturesIn = async (cache: string) => {
    const pictures = (await fs.ls(cache)).filter((name) => /\.(jpg|png)$/.test(name));
    await Promise.allSettled(pictures.map((name) => fs.unlink(`${cache}/${name}`)));
  };
  // What was never made cannot be removed.
  await Promise.allSettled([
    ...FOLDERS.map((folder) => fs.unlink(`${fs.dirs.CacheDir}/${folder}`)),
    ...caches.map(forgetPicturesIn),
  ]);
}
