/*
 * Opens the PDF screen in the running app and reads the address it hands to the web view. The web
 * view is replaced by a text showing that address, so no viewer is contacted. The cases cover the
 * choice of store, the escaping of a file's name, and a screen opened without a usable file.
 */
import { screen } from '@testing-library/react-native';
import { openApp, see } from '@testing/app';
import { erpUlvoURL, kyvURL, viewerURL } from '@/config';
import type { WebPageProps } from '@/platform/webView/types';

jest.mock('@/platform/webView', () => {
  const { Text } = jest.requireActual('react-native');
  return { WebPage: ({ address }: WebPageProps) => <Text testID="page">{address}</Text> };
});

const CLIENT_STORE = `${kyvURL}/api/Document/DownloadFile`;
const ERP_STORE = `${erpUlvoURL}/domain/Document/DownlloadFile`;

const shown = async (): Promise<string> => (await screen.findByTestId('page')).props.children;

// Salma belongs to another tenant, whose own store is never asked.
test.each([
  [{ fileId: 12 }, `${CLIENT_STORE}?id=12`],
  [{ fileId: 'bill_7.pdf', isExpenseApproval: true }, `${ERP_STORE}?id=bill_7.pdf`],
])('%j is fetched from its store', async (params, download) => {
  await openApp({ as: 'salma', at: ['PDFViewer', params] });
  expect(await shown()).toBe(`${viewerURL}/viewerng/viewer?embedded=true&url=${download}`);
});

test("a file's name reaches the store whole, and changes neither address", async () => {
  const fileId = 'R&D #2 100%&url=দরপত্র.pdf';
  await openApp({ as: 'salma', at: ['PDFViewer', { fileId }] });
  // Reading `searchParams` undoes one layer of escapes, as the viewer does. The second `new URL`
  // undoes the other, as the store does.
  const downloads = new URL(await shown()).searchParams.getAll('url');
  expect(downloads.map((one) => [...new URL(one).searchParams])).toEqual([[['id', fileId]]]);
});

// An id of 0 counts as no file, like an empty or absent one.
test.each([0, '', undefined])('the file %p leaves the app bar alone', async (fileId) => {
  await openApp({ as: 'salma', at: ['PDFViewer', { fileId }] });
  await see('Document');
  expect(screen.queryByTestId('page')).toBeNull();
});
