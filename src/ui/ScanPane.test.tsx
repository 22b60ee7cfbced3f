/*
 * Feeds codes to a rendered `ScanPane` through the phone test helpers and checks what reaches
 * `onRead`, in both reading modes and with the camera refused.
 */
import { render, screen } from '@testing-library/react-native';
import { refuseCameraOnce, scan } from '@testing/phone';
import { clock } from '@/platform/clock';
import { ScanPane } from './ScanPane';

test('by default it gives the first code alone, as it is', async () => {
  const onRead = jest.fn();
  render(<ScanPane onRead={onRead} />);
  // The empty text is ignored and does not use up the single read; after the first card, even the
  // different 'card 8' is dropped.
  for (const text of ['', ' card\n7 ', ' card\n7 ', 'card 8']) await scan(text);
  expect(onRead.mock.calls).toEqual([[' card\n7 ']]);
});

test('reading on, a code that is held there is read again, but not at every look', async () => {
  const now = jest.spyOn(clock, 'moment');
  const onRead = jest.fn();
  render(<ScanPane reads="on" onRead={onRead} />);
  // 'a' is read at 0 s, dropped at 1 and 2, and read again at 3, where the 3000 ms have passed. At
  // 4 it is too soon once more, while 'b' has no wait.
  for (const [second, text] of [
    [0, 'a'],
    [1, 'a'],
    [2, 'a'],
    [3, 'a'],
    [4, 'a'],
    [5, 'b'],
  ] as const) {
    now.mockReturnValue(new Date(second * 1000));
    await scan(text);
  }
  now.mockRestore();
  expect(onRead.mock.calls.flat()).toEqual(['a', 'a', 'b']);
});

test('a refused camera is said, and a phone takes no typed code in its place', async () => {
  refuseCameraOnce();
  render(<ScanPane onRead={() => {}} />);
  await screen.findByText(/The camera is not available/);
  expect(screen.queryByLabelText('Code')).toBeNull();
});
