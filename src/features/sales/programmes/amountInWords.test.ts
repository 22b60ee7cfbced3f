import { convertAmountToWords } from './amountInWords';

test.each([
  [0, 'zero'],
  [19, 'nineteen'],
  [21, 'twenty one'],
  [105, 'one hundred five'],
  [20_000, 'twenty thousand'],
  [150_000, 'one hundred fifty thousand'],
  [1_000_001, 'one million one'],
  [1_234_567, 'one million two hundred thirty four thousand five hundred sixty seven'],
  [0.01, 'one cents'],
  [10.5, 'ten and fifty cents'],
  [4500.25, 'four thousand five hundred and twenty five cents'],
  // By the number as it is stored, which lies just below these.
  [1.005, 'one'],
  [2.675, 'two and sixty seven cents'],
  // Never carried into the whole part.
  [0.995, 'one hundred cents'],
  [1.999, 'one and one hundred cents'],
  [900_000_000_000_010, 'nine hundred trillion ten'],
  [1e15, ''],
  [Infinity, ''],
])('%d is "%s"', (amount, words) => {
  expect(convertAmountToWords(amount)).toBe(words);
});
