/*
 * Checks the label taken from a file's id, cut or empty.
 */
import { uploadedName } from './fileNames';

test.each([
  ['7_abcdefghijklmnopqrstuvwx_1.pdf', 'abcdefghijk'],
  ['7_Offer_final.pdf', 'Offer'],
  ['Offer.pdf', ''],
])('%p is labelled %p', (id, label) => expect(uploadedName(id)).toBe(label));
