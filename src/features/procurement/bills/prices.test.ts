/*
 * Pins how prices are rounded: two decimals as a rule, more below one where they would be lost, so
 * 9 / 2000 gives 0.0045 but 1 / 2 gives 0.50.
 */
import { lastPriceFunc, unitPrice } from './prices';

test.each([
  [1000, 3, '333.33'],
  [1000, 0, ''],
  [9, 2000, '0.0045'],
  [1, 2, '0.50'],
  [undefined, 4, '0.00'],
])('%p for %p is a unit price of %p', (transectionValue, transectionQty, price) =>
  expect(unitPrice({ transectionValue, transectionQty })).toBe(price),
);

// A missing price turns the minimum into NaN, which ends as 0.00; an empty list gives a plain 0.
test.each([
  [[12.5, 10, 11], '10.00'],
  [[12.345], '12.35'],
  [[12.5, undefined], '0.00'],
  [[0.125, 3], '0.125'],
  [[], '0'],
])('the lowest of %j is %p', (prices, lowest) =>
  expect(lastPriceFunc({ lastPoInfo: prices.map((lastPrice) => ({ lastPrice })) })).toBe(lowest),
);
