/*
 * Tests uploads to the e-procurement store and the opening of its files, with `FileCards` in a
 * small form that keeps the list. An upload that succeeds comes back through the hook's callback
 * and adds a card to the two that are there from the start. Navigation is a stub, so that opening
 * a PDF can be read from the calls of `navigate`.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { useState } from 'react';
import { rootStore } from '@/store/RootStore';
import { ToastHost } from '@/ui/toast';
import { NotSent } from '../acting/useAction';
import { FileCards } from './FileCards';
import type { ProcurementFileRecord } from './procurementStore';
import { NOT_UPLOADED } from './uploadFile';
import { useOneUpload, useUploads, type Uploads } from './useUploads';

jest.mock('expo-document-picker');
const { getDocumentAsync } = jest.requireMock<{ getDocumentAsync: jest.Mock }>(
  'expo-document-picker',
);

const path = '/EProcurement/UploadFile';
const navigate = jest.fn();
const navigation = { navigate, isFocused: () => true, addListener: () => () => {} };
let uploads: Uploads;

function Form({ onDraw }: { onDraw: (drawn: Uploads) => void }) {
  // The captions have no ending, so only the id can tell the PDF, here in capitals. The `&` in the
  // other id tests the encoding of the address.
  const [files, setFiles] = useState<ProcurementFileRecord[]>([
    { id: '7_A&B.png', fileName: 'photo' },
    { id: '8_TERMS.PDF', fileName: 'terms' },
  ]);
  // Appends to the list as it is when the upload ends, not as it was when the upload began.
  const drawn = useUploads((file) => setFiles((held) => [...held, file]));
  onDraw(drawn);
  return (
    <NavigationContext value={navigation as never}>
      <FileCards files={files} onAdd={() => void drawn.add()} />
      <ToastHost />
    </NavigationContext>
  );
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const cards = () => screen.getAllByText('100% uploaded').length;

beforeEach(() => {
  rootStore.userInfoSave(sandbox.userRecord('imran'));
  render(<Form onDraw={(drawn) => (uploads = drawn)} />);
});

test('a double press uploads one file, and a form can wait for it', async () => {
  sandbox.next({ path, do: 'stall', ms: 200 });
  press(/Add/);
  press(/Add/);
  // Waits for the request first, so that `settled` has an upload to wait for.
  await waitFor(() => expect(sandbox.received(path)).not.toEqual([]));
  await act(() => uploads.settled());

  expect(sandbox.received(path).map(({ upload }) => upload)).toMatchObject([
    { part: 'files', name: 'Drawing A & B.pdf', type: 'application/pdf' },
  ]);
  expect(cards()).toBe(3);
  expect(screen.getByText('Document uploaded successfully.')).toBeTruthy();
});

// The last case is a proper answer with an empty id, which counts as nothing stored.
test.each([
  { do: 'refuse' },
  { do: 'dead' },
  { do: 'answer', answer: [{ id: '', fileName: 'without an id' }] },
] as const)('after %j nothing is added, and that is said', async (trouble) => {
  sandbox.next({ path, ...trouble });
  await act(() => uploads.add());
  expect(cards()).toBe(2);
  expect(screen.getByText(NOT_UPLOADED)).toBeOnTheScreen();
});

test('a form that waits for a file is not sent without it', async () => {
  sandbox.next({ path, do: 'refuse', held: true });
  press(/Add/);
  await waitFor(() => expect(sandbox.received(path)).not.toEqual([]));
  // The expectation is attached before `release`, so that the rejection finds a handler when it
  // comes.
  const waiting = expect(uploads.settled()).rejects.toBeInstanceOf(NotSent);
  sandbox.release();
  await act(() => waiting);
  expect(screen.queryByText(NOT_UPLOADED)).toBeNull(); // for the form to say
  await act(() => uploads.settled()); // known by now, and so no longer waited for
});

// The refused first upload is still held when the second one ends, yet `settled` resolves and the
// second is kept. In the next round a held upload that would succeed is overtaken too. Four
// uploads thus lead to two calls of `keep`, and the overtaken refusal shows no toast.
test('where one file goes, the one picked last counts, and no form waits for another', async () => {
  const keep = jest.fn();
  const { result } = renderHook(() => useOneUpload(keep, undefined));
  sandbox.next({ path, do: 'refuse', held: true });
  const first = result.current.add();
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(1));
  await act(() => result.current.add());
  await act(() => result.current.settled());
  expect(keep).toHaveBeenCalledTimes(1);

  sandbox.next({ path, do: 'stall', held: true });
  const second = result.current.add();
  // Three by now: two from the first round and the one just started.
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(3));
  await act(() => result.current.add());
  sandbox.release();
  await act(() => Promise.all([first, second]));
  expect(keep).toHaveBeenCalledTimes(2);
  expect(screen.queryByText(NOT_UPLOADED)).toBeNull();
});

test('a cancelled or broken picker sends nothing, and can be opened again', async () => {
  // The two `Once` answers are used up in order, so the third `add` gets the mock's usual file. It
  // adds a card only if neither the cancelling nor the error has left the picker locked.
  getDocumentAsync.mockResolvedValueOnce({ canceled: true, assets: null });
  getDocumentAsync.mockRejectedValueOnce(new Error('no picker'));
  await act(() => uploads.add());
  await act(() => uploads.add());
  expect(sandbox.received(path)).toEqual([]);
  await act(() => uploads.add());
  expect(cards()).toBe(3);
});

test('a PDF opens in the viewer, anything else as a picture that a tap closes', () => {
  press('terms');
  // `fileName` is the id and not the caption "terms", because `FileCards` passes only the id and
  // the title defaults to it.
  expect(navigate.mock.calls).toEqual([
    ['PDFViewer', { fileId: '8_TERMS.PDF', fileName: '8_TERMS.PDF', isExpenseApproval: true }],
  ]);

  press('photo');
  // An `&` left as it is would end the `id` parameter after `7_A`.
  expect(JSON.stringify(screen.getByLabelText('Attached picture').props.source)).toContain(
    '/EProcurement/DownlloadFile?id=7_A%26B.png',
  );
  press('Close');
  expect(screen.queryByLabelText('Attached picture')).toBeNull();
});
