/*
 * Tests the swipe control through the events a device would send: a layout event gives the rail
 * its width, then a grip and a release, or an accessibility action, drive it. The callbacks write
 * their names into one list, so each test checks their order as well as their number.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SwipeToConfirm } from './SwipeToConfirm';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function draw(width: number) {
  const heard: string[] = [];
  const control = (busy: boolean) => (
    <SwipeToConfirm
      title="SWIPE"
      label="Send"
      height={53}
      threshold={20}
      thumb={null}
      railColour="white"
      titleColour="black"
      busy={busy}
      onStart={() => heard.push('start')}
      onFail={() => heard.push('fail')}
      onSuccess={() => heard.push('success')}
    />
  );
  render(control(false));
  // Nothing is laid out in a test. At the initial width of 0 the thumb has no way to go, and no
  // swipe could reach the 12 points needed.
  fireEvent(screen.getByLabelText('Send'), 'layout', { nativeEvent: { layout: { width } } });
  return { heard, setBusy: (busy: boolean) => screen.rerender(control(busy)) };
}

function swipe(by: number) {
  const thumb = screen.getByTestId('swipe-thumb');
  fireEvent(thumb, 'responderGrant', { nativeEvent: { pageX: 40 } });
  // The release alone decides, so no move event is needed.
  fireEvent(thumb, 'responderRelease', { nativeEvent: { pageX: 40 + by } });
}

// At rest the thumb's leading edge is 50 from the rail's start.
test.each([
  [400, 29, 'fail'],
  [400, 30, 'success'],
  [400, -100, 'fail'],
  [200, 0, 'fail'], // a tap, although the thumb rests past the threshold
])('on a rail of %i, a swipe by %i is a %s', (width, by, outcome) => {
  // At 400 the threshold is 80, less the 50 at rest: 30 to swipe. At 200 it is 40 - 50, so the
  // minimum of 12 applies.
  const { heard } = draw(width);
  swipe(by);
  expect(heard).toEqual(['start', outcome]);
});

test('after a success it takes nothing until the work is over and the thumb is back', () => {
  const { heard, setBusy } = draw(400);
  const activate = () => fireEvent(screen.getByLabelText('Send'), 'accessibilityAction');
  const wait = () => act(() => jest.advanceTimersByTime(5000));

  // The second call finds the thumb at the end and is dropped.
  activate();
  activate();
  setBusy(true);
  wait();
  swipe(200);
  expect(heard).toEqual(['start', 'success']);

  // Only now does the thumb's 700 ms rest begin; the wait of 5000 covers it.
  setBusy(false);
  wait();
  swipe(200);
  expect(heard).toEqual(['start', 'success', 'start', 'success']);
});
