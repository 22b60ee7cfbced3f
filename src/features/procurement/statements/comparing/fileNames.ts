/**
 * Documents keep their ending: saved as a picture, they could not be opened. No other file does, for
 * a supplier chooses it, and a tap on the finished download must not install or run anything.
 */
const DOCUMENT = /\.(pdf|docx?|xlsx?|pptx?|csv|txt|zip)$/;

/** What a bid's file is called on the phone. Where that name is taken, the download numbers it. */
export const downloadName = (id: string) =>
  `document${DOCUMENT.exec(id.toLowerCase())?.[0] ?? '.jpg'}`;

/** The store puts its own marks around the uploaded name, with "_" between them. */
export const uploadedName = (id: string) => (id.split('_')[1] ?? '').slice(0, 11);
