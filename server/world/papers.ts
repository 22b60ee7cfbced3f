import { drawPaper } from './drawing/paper';
import { writePdf, type Paragraph } from './drawing/pdf';
import { storeFile } from './files';
import type { Id, World } from './world';

/** Stores a photographed paper, where it matters that there is one, and not what it says. */
export const storePhoto = (world: World, name: string) =>
  storeFile(world, { name, type: 'image/png', bytes: drawPaper });

/** Stores a PDF file with these words. */
export const storePdf = (world: World, name: string, words: Paragraph[], id?: Id) =>
  storeFile(world, { id, name, type: 'application/pdf', bytes: () => writePdf(words) });
