import { downloadName, uploadedName } from './fileNames';

test.each([
  ['7_Offer.PDF', 'document.pdf'],
  ['7_../../scan.png', 'document.jpg'],
  ['7_Rates.xlsx', 'document.xlsx'],
  ['7_Offer.pdf.apk', 'document.jpg'],
  ['7_a.b/../c', 'document.jpg'],
])('%p is saved as %p', (id, name) => expect(downloadName(id)).toBe(name));

test.each([
  ['7_abcdefghijklmnopqrstuvwx_1.pdf', 'abcdefghijk'],
  ['7_Offer_final.pdf', 'Offer'],
  ['Offer.pdf', ''],
])('%p is labelled %p', (id, label) => expect(uploadedName(id)).toBe(label));
