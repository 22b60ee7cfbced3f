/*
 * Pins down the dashboard's arithmetic with small tables of input and result, above all for counts
 * that are 0 or missing.
 */
import { getPercentage, mergeMonths, shareOf, totalSalary } from './sums';

// 1 of 8 is 12.5 per cent and rounds to 13.
test.each([
  [30, 120, 25],
  [1, 8, 13],
  [5, 0, 0],
  [0, 0, 0],
  [5, undefined, 0],
  [undefined, 10, 0],
])('%p of %p are %p per cent', (part, total, share) => expect(shareOf(part, total)).toBe(share));

// 3 and 1 make 100 * 3 / 4, so 75.00%. A plain 100% without decimals comes from the branch for a
// sum of 0.
test.each([
  [3, 1, ['75.00%', '25.00%']],
  [0, 4, ['0.00%', '100.00%']],
  [2, undefined, ['100.00%', '0.00%']],
  [0, 0, ['100%', '100%']],
  [undefined, undefined, ['100%', '100%']],
])('a bar of %p and %p', (first, second, widths) =>
  expect(getPercentage(first, second)).toEqual(widths),
);

const leave = (...months: number[]) => months.map((monthId) => ({ monthId, leaveCount: 1 }));
const iou = (...months: number[]) => months.map((monthId) => ({ monthId, iou: 9 }));
const january = { monthId: 1, leaveCount: 1, iou: 9 };

// In the first case months 2 and 3 stand swapped in the second list, so both rows come out empty.
test.each([
  [leave(1, 2, 3), iou(1, 3, 2), [january, {}, {}]],
  [leave(1), iou(1, 2), [january]],
  [leave(1, 2), iou(1), undefined],
  [leave(1), undefined, undefined],
])('months are merged by position: %j with %j', (leaves, ious, merged) =>
  expect(mergeMonths(leaves, ious)).toEqual(merged),
);

test('a missing salary does not spoil the total, and no departments have none', () => {
  expect([totalSalary([{ salary: 100 }, {}, { salary: 250 }]), totalSalary([])]).toEqual([
    350,
    undefined,
  ]);
});
