/*
 * Pins the wording and the arithmetic of a bid's amounts with tables of small cases. The current
 * and the earlier wording are given the same line, which shows where they part over a missing VAT
 * amount.
 */
import { currentLine, earlierLine, earlierTotals, typedFigures } from './figures';

// 3 at 1.1 is 3.3, and 7.5 % of that is 0.2475, shown as 0.25. The total is rounded from 3.5475 to
// 3.55. A lone "." counts as no rate, and a quantity of 0 keeps its product but gets no VAT or
// total.
test.each([
  [10, {}, '10 Pcs', undefined, undefined],
  [10, { rate: '12' }, '10 Pcs * 12 = 120', undefined, undefined],
  [10, { rate: '12', vat: '5' }, '10 Pcs * 12 = 120', '6.00', '126.00'],
  [10, { rate: '0', vat: '0' }, '10 Pcs * 0 = 0', '0.00', '0.00'],
  [10, { rate: '', vat: '5' }, '10 Pcs', undefined, undefined],
  [10, { rate: '.', vat: '5' }, '10 Pcs', undefined, undefined],
  [3, { rate: '1.1', vat: '7.5' }, '3 Pcs * 1.1 = 3.3', '0.25', '3.55'],
  [0, { rate: '12', vat: '5' }, '0 Pcs * 12 = 0', undefined, undefined],
])('%p pieces, typed %p', (rfqquantity, typed, quantity, vatAmount, total) => {
  const figures = typedFigures({ rfqquantity, uomName: 'Pcs' }, typed);
  expect(figures).toEqual({ quantity, vatAmount, total });
});

test.each([
  [{ totalVatAmount: 6 }, 'Vat Amount: 6', 'Total Amount: 126', 'Total Amount: 126 BDT'],
  [{ totalVatAmount: null }, 'Vat Amount: ', 'Total Amount: 120', 'Total Amount: 120 BDT'],
  [{}, 'Vat Amount: ', 'Total Amount: 120', 'Total Amount:  BDT'],
  [
    { rate: 0, value: 0, totalVatAmount: 0 },
    'Vat Amount: ',
    'Total Amount: ',
    'Total Amount:  BDT',
  ],
])('a placed line with %p', (own, vat, current, earlier) => {
  // The case is spread last, so its values replace these, a null included.
  const line = { requestQuantity: 10, rate: 12, value: 120, currencyCode: 'BDT', ...own };
  expect(currentLine(line)).toMatchObject({
    lines: [expect.any(String), `Vat Percentage: 0 % , ${vat}`],
    total: current,
  });
  expect(earlierLine(line).total).toBe(earlier);
});

// 1150 holds 150 of VAT, so the items come to 1000 and the total less 50 to 1100. A null discount
// counts as 0, but a missing one turns the grand total into 0.
test.each([
  [50, 'Discount Amount =  50', 'Grand Total =  1100'],
  [null, 'Discount Amount =  0', 'Grand Total =  1150'],
  [undefined, 'Discount Amount =  0', 'Grand Total =  0'],
])('a discount of %p comes off the total with VAT', (grossDiscount, discount, total) => {
  expect(earlierTotals({ totalAmount: 1150, totalVatAmount: 150, grossDiscount }, 'BDT')).toEqual({
    lines: ['Item Amount = BDT 1000', 'Vat Amount =  150', discount],
    total,
  });
});

test('no amount of a placed bid shows the specks of binary fractions', () => {
  // In binary, 3 * 1.1 gives 3.3000000000000003 and 0.3 - 0.1 gives 0.19999999999999998; three
  // digits after a point would betray either.
  const line = { requestQuantity: 3, rate: 1.1, value: 3 * 1.1, totalVatAmount: 0.1 };
  const totals = earlierTotals({ totalAmount: 0.3, totalVatAmount: 0.1, grossDiscount: 0.2 }, '');
  const shown = JSON.stringify([currentLine(line), earlierLine(line), totals]);
  expect(shown).toContain('Total Amount: 3.4');
  expect(shown).not.toMatch(/\.\d{3}/);
});
