/*
 * Checks that the list keeps few rows alive, asks for more at its end and seeks a wanted row. No
 * real layout happens in a test, so `scroll` sends the events a phone would: the list's size, each
 * row's place, then the scroll offsets. Timers are advanced after each step so that the list can
 * draw its next rows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { FlatList, ScrollView, Text } from 'react-native';
import { CustomFlatList } from './CustomFlatList';

const ROW = 80;
/**
 * Nine rows of 80 fill the height of 720.
 */
const WINDOW = { width: 390, height: 720 };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const rowsAlive = () => screen.getAllByText(/^Row/);

/** Draws the list, and scrolls down to a row as a phone would: laying out each row as it comes. */
function scroll(
  count: number,
  toRow: number,
  props?: Partial<ComponentProps<typeof CustomFlatList<number>>>,
) {
  // Each item equals its index, so "Row 149" is the row at index 149.
  const data = Array.from({ length: count }, (_, at) => at);
  render(
    <CustomFlatList data={data} RenderItems={({ item }) => <Text>Row {item}</Text>} {...props} />,
  );
  const list = screen.UNSAFE_getByType(ScrollView);
  const contentSize = { ...WINDOW, height: count * ROW };
  fireEvent(list, 'layout', { nativeEvent: { layout: WINDOW } });
  fireEvent(list, 'contentSizeChange', contentSize.width, contentSize.height);

  // Each step goes one window further until row `toRow` would start at the lower edge. For 150
  // that offset is 11280, reached at step 16; the remaining steps stay there.
  for (let step = 1; step <= 20; step++) {
    for (const row of rowsAlive()) {
      // The text has two children, "Row " and the number, so the second gives the row's place.
      const layout = { x: 0, y: Number(row.children[1]) * ROW, width: WINDOW.width, height: ROW };
      fireEvent(row, 'layout', { nativeEvent: { layout } });
    }
    const y = Math.min(step * WINDOW.height, toRow * ROW - WINDOW.height);
    const nativeEvent = { contentOffset: { x: 0, y }, contentSize, layoutMeasurement: WINDOW };
    fireEvent.scroll(list, { nativeEvent, timeStamp: step * 400 });
    act(() => jest.advanceTimersByTime(500));
  }
}

test('of 3,000 rows only a few screens are alive', () => {
  scroll(3000, 150);
  expect(screen.getByText('Row 149')).toBeOnTheScreen();
  expect(rowsAlive().length).toBeLessThan(70);
});

test.each([
  [60, 2, [3]],
  [59, 2, []],
  [60, undefined, []],
])('the end of %i rows at page %p asks for the pages %p', (count, currentPage, asked) => {
  // `setCurrentPage` receives an updater; applying it to 2 shows the page it would set. A single
  // entry also proves that lingering at the end does not ask twice.
  const pages: number[] = [];
  scroll(count, count, { currentPage, setCurrentPage: (raise) => pages.push(raise(2)) });
  expect(pages).toEqual(asked);
});

test.each([
  [15, 0],
  [30, 1],
])('scrolled to row %i of 30 it has asked for more %i times', (toRow, times) => {
  // Row 15 means an offset of 480, far from the end. Row 30 means 1680, reached at step 3, and the
  // steps after it must not ask again.
  const onMore = jest.fn();
  scroll(30, toRow, { onMore });
  expect(onMore).toHaveBeenCalledTimes(times);
});

test('a row that was never drawn is sought until it has its place, and then no more', () => {
  // The spy counts calls but lets the real method run; it sits on the shared prototype, hence the
  // restore at the end.
  const seek = jest.spyOn(FlatList.prototype, 'scrollToIndex');
  scroll(60, 60, { sought: { row: 40 } });
  const grow = () => {
    fireEvent(screen.UNSAFE_getByType(ScrollView), 'contentSizeChange', WINDOW.width, 60 * ROW);
    return seek.mock.calls.length;
  };
  // The entries are evaluated from left to right: two seeks so far, a third as the content reports
  // its size, and none on the next report.
  expect([seek.mock.calls.length, grow(), grow()]).toEqual([2, 3, 3]);
  seek.mockRestore();
});
