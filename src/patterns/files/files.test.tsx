/*
 * Tests the one-picture attachment of a form, through the buttons of `AttachmentField` and
 * directly through the hook's methods. The sandbox plays the server: `next` sets how a coming call
 * is answered, and `received` tells what was sent. The last table checks the scaling alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { fitted } from '@/platform/pickPicture/scale';
import { rootStore } from '@/store/RootStore';
import { ToastHost } from '@/ui/toast';
import { AttachmentField } from './AttachmentField';
import { NOT_UPLOADED } from './uploadFile';
import { useAttachment, type Attachment } from './useAttachment';

jest.mock('expo-image-picker');
const { launchImageLibraryAsync, requestCameraPermissionsAsync } =
  jest.requireMock<Record<'launchImageLibraryAsync' | 'requestCameraPermissionsAsync', jest.Mock>>(
    'expo-image-picker',
  );

const path = '/Document/UploadFile';
/**
 * The document that the edited record already has. Seeing this id again means that no upload or
 * drop has replaced it.
 */
const STORED = 77;
let attachment: Attachment;

/**
 * Hands out the hook's result on every render, so `attachment` is the latest one. A copy taken
 * earlier would keep its old `busy` and `file`.
 */
function Form({ onDraw }: { onDraw: (drawn: Attachment) => void }) {
  const drawn = useAttachment({
    tag: { tableReferrence: 'IOU', documentTypeId: 24 },
    stored: STORED,
  });
  onDraw(drawn);
  return (
    <>
      <AttachmentField attachment={drawn} />
      <ToastHost />
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  rootStore.userInfoSave(sandbox.userRecord('rahim'));
  render(<Form onDraw={(drawn) => (attachment = drawn)} />);
});

test('a double press uploads one scaled picture, which takes the place of the stored one', async () => {
  expect(attachment.file?.globalFileUrlId).toBe(STORED);
  // Held until `release`, so that "Uploading..." is on the screen long enough to be found.
  sandbox.next({ path, do: 'stall', held: true });
  press('File Upload');
  press('File Upload');
  await screen.findByText('Uploading...');
  sandbox.release();
  await screen.findByText('Document uploaded successfully.');

  const [sent, ...others] = sandbox.received(path);
  const { intAccountId, intBusinessUnitId } = rootStore.user;
  expect(others).toEqual([]);
  expect(new URLSearchParams(sent?.query).toString()).toBe(
    `accountId=${intAccountId}&tableReferrence=IOU&documentTypeId=24&businessUnitId=${intBusinessUnitId}&createdBy=1101`,
  );
  expect(sent?.upload).toMatchObject({ part: 'files', type: 'image/jpeg' });
  // The bytes, read as text, spell the picture's size, which shows that the scaled picture was
  // sent.
  expect(Buffer.from(sent?.upload?.bytes ?? []).toString()).toBe('1000x750');
  expect(attachment.file?.globalFileUrlId).not.toBe(STORED);

  press('certificate.jpg');
  expect(JSON.stringify(screen.getByLabelText('Attached picture').props.source)).toContain(
    `DownloadFile?id=${attachment.file?.globalFileUrlId}`,
  );
  press('Close');
  // Dropping sets the change to `{ to: undefined }`, which counts as a change, so the stored 77
  // does not come back.
  press('Remove file');
  expect(attachment.file).toBeUndefined();
});

// The last two are answers without a usable id: `Number(undefined)` is NaN, which is not above 0,
// so `storedFile` gives nothing.
test.each([
  { do: 'refuse' },
  { do: 'html' },
  { do: 401, times: 2 },
  { do: 'answer', answer: [] },
  { do: 'answer', answer: [{ fileName: 'without an id' }] },
] as const)('after %j the held file stays, and the failure is said', async (trouble) => {
  sandbox.next({ path, ...trouble });
  await act(() => attachment.pick('photos'));
  expect(attachment).toMatchObject({ busy: false, file: { globalFileUrlId: STORED } });
  expect(screen.getByText(NOT_UPLOADED)).toBeOnTheScreen();
});

test('a cancelled picker and a refused camera send nothing', async () => {
  launchImageLibraryAsync.mockResolvedValueOnce({ canceled: true, assets: null });
  requestCameraPermissionsAsync.mockResolvedValueOnce({ granted: false });
  await act(() => attachment.pick('photos'));
  await act(() => attachment.pick('camera'));
  expect(sandbox.received(path)).toEqual([]);
});

test('a slow upload can be given up, and the stored document stays', async () => {
  sandbox.next({ path, do: 'stall', held: true });
  // Not awaited here, as it cannot end before `release`. By then `cancel` has cleared the awaited
  // picture, and the late answer is ignored.
  const upload = attachment.pick('photos');
  await screen.findByText('Uploading...');
  press('Cancel upload');
  expect(attachment.busy).toBe(false);
  sandbox.release();
  await act(() => upload);
  expect(attachment.file?.globalFileUrlId).toBe(STORED);
});

test('the picture picked last wins, also when the first one is answered later', async () => {
  sandbox.next({ path, do: 'stall', ms: 400 });
  const first = attachment.pick('photos');
  // The first upload must have reached the server before the second pick, so that the 400 ms delay
  // falls on the first.
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(1));
  await act(() => Promise.all([first, attachment.pick('camera')]));
  expect(attachment).toMatchObject({ busy: false, file: { fileName: 'picture.jpg' } });
});

// The longer side is brought down to 1000: 3000 by 4000 shrinks by four to 750 by 1000. Smaller
// pictures stay as they are, and 9000 by 2 keeps a side of 1 where 2 / 9 would round to 0.
test.each([
  [3000, 4000, 750, 1000],
  [640, 480, 640, 480],
  [9000, 2, 1000, 1],
])('%d by %d is sent as %d by %d', (width, height, ...sent) => {
  expect(Object.values(fitted({ width, height }))).toEqual(sent);
});
