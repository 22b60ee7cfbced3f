/**
 * Documents keep their ending: saved as a picture, they could not be opened. No other file does, for
 * somebody else chose it, and a tap on the finished download must not install or run anything.
 */
const DOCUMENT = /\.(pdf|docx?|xlsx?|pptx?|csv|txt|zip)$/;

/** What a stored file is called on the phone. Where that name is taken, the download numbers it. */
export const downloadName = (id: string, stem: string) =>
  `${stem}${DOCUMENT.exec(id.toLowerCase())?.[0] ?? '.jpg'}`;
