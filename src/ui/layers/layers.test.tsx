/*
 * Checks how layers, toasts and sheets behave over time: what closes them, how long a shield or a
 * toast stands, and what a quick second press does. Fake timers drive it all, so each wait moves
 * the clock by an exact amount. Presses are fired at the handlers directly and are not stopped by
 * a shield, which is why shields are looked up by their test id.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { createRef, useState, type ComponentProps } from 'react';
import { Modal, Text } from 'react-native';
import { CustomBottomSheetNew, type SheetHandle } from '../CustomBottomSheetNew';
import { CustomModalNew } from '../CustomModalNew';
import { Sheet } from '../Sheet';
import { showToast, ToastHost } from '../toast';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * Finds the one `Modal` in the tree and throws if there are several, so it suits tests with a
 * single layer.
 */
const backKey = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
/**
 * Waits out the 300 ms in which a back press counts as the second half of a double press.
 */
function pressBackKey() {
  wait(300);
  backKey();
}

/**
 * Holds the open state as a screen would, so that an answer really closes the question.
 */
function Question(props: Partial<ComponentProps<typeof CustomModalNew>>) {
  const [shown, setShown] = useState(true);
  return (
    <CustomModalNew isModalShow={shown} setIsModalShow={setShown} modalText="Sure?" {...props} />
  );
}

test.each([
  ['the word', () => press('YES, CONFIRM'), 1],
  ['"CANCEL"', () => press('CANCEL'), 0],
  ['the back key', pressBackKey, 0],
])('%s closes the question at once', (_, answer, calls) => {
  // This promise never settles: a question that waited for its call would still be there.
  const call = jest.fn(() => new Promise(() => {}));
  render(<Question deleteText="Yes, Confirm" onPressCallApi={call} />);
  answer();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(call).toHaveBeenCalledTimes(calls);
});

test('a layer is shielded for a moment as it opens, and as another closes over it', () => {
  render(
    <Sheet open onClose={() => {}}>
      <Question />
    </Sheet>,
  );
  // One shield belongs to the sheet and one to the question. After "CONFIRM" the question's is
  // gone with it, and the sheet's is raised again.
  expect(screen.getAllByTestId('shield')).toHaveLength(2);
  wait(300);
  expect(screen.queryByTestId('shield')).toBeNull();
  press('CONFIRM');
  expect(screen.getByTestId('shield')).toBeOnTheScreen();
  wait(300);
  expect(screen.queryByTestId('shield')).toBeNull();
});

// No wait before the key here, unlike in `pressBackKey`.
test('the second half of a double press on the back key does not close what the first has opened', () => {
  render(<Question />);
  backKey();
  expect(screen.getByText('Sure?')).toBeOnTheScreen();
});

test('a disabled question cannot be confirmed', () => {
  const call = jest.fn();
  render(<Question isDisabled onPressCallApi={call} />);
  press('CONFIRM');
  expect(call).not.toHaveBeenCalled();
  expect(screen.getByText('Sure?')).toBeOnTheScreen();
});

test('a toast stands once, above an open dialog, and outlives it', () => {
  render(
    <>
      <Question />
      <ToastHost />
    </>,
  );
  // With both hosts present, just one may show the toast: the layer's while the question is open,
  // then the one outside.
  act(() => showToast('Saving failed', 'error'));
  expect(screen.getAllByRole('alert')).toHaveLength(1);
  expect(within(screen.UNSAFE_getByType(Modal)).getByText('Saving failed')).toBeOnTheScreen();
  press('CANCEL');
  expect(screen.getByText('Saving failed')).toBeOnTheScreen();
});

test('a new toast replaces the old one, and gets its own two seconds', () => {
  render(<ToastHost />);
  act(() => showToast('First'));
  wait(1500);
  act(() => showToast('Second', 'success'));
  // The first toast would have ended at 2000 ms, which is 500 ms into the second. The second is
  // still there at 1999 ms of its own and gone at 2000.
  wait(1999);
  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeOnTheScreen();
  wait(1);
  expect(screen.queryByRole('alert')).toBeNull();
});

/**
 * Returns a function, so that the table can name a drag before any sheet exists. Distance or speed
 * can close: 120 in 900 ms is far but slow, 40 in 80 ms is short but fast at 0.5 per ms, and 40 in
 * 900 ms is neither.
 */
const drag = (by: number, ms: number) => () => {
  const grip = screen.getByTestId('sheet-grip');
  fireEvent(grip, 'responderGrant', { nativeEvent: { pageY: 400, timestamp: 0 } });
  fireEvent(grip, 'responderRelease', { nativeEvent: { pageY: 400 + by, timestamp: ms } });
};

test.each([
  ['its cross', () => press('Close'), true],
  ['the back key', pressBackKey, true],
  ['a long drag', drag(120, 900), true],
  ['a flick', drag(40, 80), true],
  ['a short, slow drag', drag(40, 900), false],
])('a sheet after %s', (_, move, closes) => {
  const sheet = createRef<SheetHandle>();
  render(
    <CustomBottomSheetNew refRBSheet={sheet}>
      <Text>Balance</Text>
    </CustomBottomSheetNew>,
  );
  expect(screen.queryByText('Balance')).toBeNull();
  act(() => sheet.current?.open());
  move();
  wait(150);
  // Hidden elements are included, so a sheet that is merely out of sight does not pass for a
  // closed one.
  expect(screen.queryByText('Balance', { includeHiddenElements: true }) === null).toBe(closes);
});
