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
