/*
 * Pins how links reach the Loader: a path gives it a delay as a number and a decoded text, a
 * broken escape stays as typed, and other paths open it without params.
 */
import { webOrigin } from '@/config';
import { linking } from './linking';

test.each([
  ['loader/5/two%20words', { delay: 5, text: 'two words' }],
  ['/loader/5?from=mail', { delay: 5 }],
  ['loader/5/100%zz', { delay: 5, text: '100%zz' }],
  ['loader', undefined],
  ['/KyvDrawer/PDFViewer?fileId=%', undefined],
])('%s opens the Loader with %j', (path, params) => {
  expect(linking.getStateFromPath?.(path)).toEqual({ routes: [{ name: 'Loader', params }] });
});

// Only a link whose path begins with the loader counts, whatever the case of the scheme; the word
// further along or in the query does not.
test.each([
  ['Quillmoran://loader/5', true],
  ['quillmoran://loader', true],
  [`${webOrigin}/loader/5/text?from=mail`, true],
  [`${webOrigin}/news/loader-drivers-wanted`, false],
  [`${webOrigin}/search?in=/loader`, false],
  ['quillmoran://PDFViewer', false],
])('%s restarts the running app: %p', (url, restarts) => {
  expect(linking.filter?.(url)).toBe(restarts);
});
