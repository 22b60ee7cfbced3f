/** The endings of what has to keep its own: saved as a picture, it could not be opened. */
const NO_PICTURE = /\.(?!(?:jpe?g|png|gif|webp|bmp|heic)$)[a-z]\w{1,4}$/;

/** What a bid's file is called on the phone. Where that name is taken, the download numbers it. */
export const downloadName = (id: string) =>
  `document${NO_PICTURE.exec(id.toLowerCase())?.[0] ?? '.jpg'}`;

/** The store puts its own marks around the uploaded name, with "_" between them. */
export const uploadedName = (id: string) => (id.split('_')[1] ?? '').slice(0, 11);
