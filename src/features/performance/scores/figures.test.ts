/*
 * Checks the sums and the splitting that the score screens rely on, with plain objects in place of
 * a server's answer.
 */
import { calculateCategoryScores, calculateProgress, withoutTotals } from './figures';

const group = (bsc: string | null, ...scores: (number | null)[]) => ({
  bsc,
  dynamicList: scores.map((score) => ({ score })),
});

// The scores 1.5, null and 0.1 make 1.6, so null adds nothing. "Total" is left out for being last,
// not for its name.
test('a perspective is listed once, where it first comes, and the totals are none of them', () => {
  const { groups, totals } = withoutTotals([
    group('Process', 1.5, null),
    group(null, 2),
    group('Process', 0.1),
    { bsc: 'Customer', dynamicList: null },
    group('Total', 9),
  ]);
  expect(totals).toEqual({ score: 9 });
  expect(calculateCategoryScores(groups)).toEqual([
    { name: 'Process', score: 1.6 },
    { name: 'N/A', score: 2 },
    { name: 'Customer', score: 0 },
  ]);
});

// Without its own case, 50 of 0 would be Infinity.
test.each([
  [150, 100, 150],
  [50, 0, 0],
  [0, 100, 0],
  [null, undefined, 0],
])('%p achieved of %p is a progress of %p', (numAchivement, numTarget, progress) => {
  expect(calculateProgress({ numAchivement, numTarget })).toBe(progress);
});
