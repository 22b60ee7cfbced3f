/*
 * Checks that `downloadName` keeps a document's ending in small letters and gives the others
 * ".jpg".
 */
import { downloadName } from './downloadName';

test.each([
  ['7_Offer.PDF', 'document.pdf'],
  ['7_../../scan.png', 'document.jpg'],
  ['7_Rates.xlsx', 'document.xlsx'],
  ['7_Offer.pdf.apk', 'document.jpg'],
  ['7_a.b/../c', 'document.jpg'],
])('%p is saved as %p', (id, name) => expect(downloadName(id, 'document')).toBe(name));
