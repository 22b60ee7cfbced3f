/*
 * Tests what the tab strip reports when pressed and where it scrolls once its tabs have been
 * measured.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Tabs } from './Tabs';
import { SIZES } from './theme';

/**
 * The values are the indexes 0, 1 and 2, so 'Closed' is 2.
 */
const of = ['All', 'Live', 'Closed'].map((label, value) => ({ label, value }));
const tab = (name: string) => screen.getByRole('tab', { name });

test('a press on the chosen tab is no change, and is told only to those who ask', () => {
  const [onChange, onAgain] = [jest.fn(), jest.fn()];
  render(<Tabs look="line" of={of} value={0} onChange={onChange} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('All');
  fireEvent.press(tab('All'));
  fireEvent.press(tab('Closed'));

  // The strip does not move the choice itself, so the test passes in the new value.
  screen.rerender(<Tabs look="pill" of={of} value={2} onChange={onChange} onAgain={onAgain} />);
  fireEvent.press(tab('Closed'));
  expect([onChange.mock.calls, onAgain.mock.calls]).toEqual([[[2]], [[2]]]);
});

test.each([
  [false, 828],
  [true, 950 - SIZES.width / 2],
])(
  'a choice that was remembered beyond the edge is brought into view (centred: %p)',
  (isCentred, x) => {
    render(<Tabs look="pill" of={of} value={2} onChange={() => {}} isCentred={isCentred} />);
    const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance as { scrollTo: jest.Mock };
    // Leaves only the calls that the layouts below cause.
    scrollTo.mockClear();
    fireEvent(tab('Live'), 'layout', { nativeEvent: { layout: { x: 200 } } });
    // Only the chosen tab's box scrolls the strip: to 900 - 72 = 828, or centred to 900 - (width -
    // 100) / 2, which is 950 - width / 2. The first sight is not animated.
    fireEvent(tab('Closed'), 'layout', { nativeEvent: { layout: { x: 900, width: 100 } } });
    expect(scrollTo.mock.calls).toEqual([[{ x, animated: false }]]);
  },
);
