/*
 * Replays entries against the functions that turn what is typed for one item's bids into a split,
 * and splits into the rows of a request body. The local cases start from preset shares, pass
 * keystrokes through the entry function one after another, and check the shares, the refusal, the
 * split and its total. The foreign cases do the same with port shares, where a port is chosen
 * along with a quantity. Both halves also open a made split again and expect the same one back. No
 * screen is drawn: plain objects go in and come out.
 */
import type { ItemBid } from '../../records';
import { faultOf, foreignItemRows, foreignSplit } from './foreignSplit';
import { madePortShares, presetPortShares, throughPort } from './foreignSplit';
import { enter, figuresOf, localItemRows, localSplit, madeShares } from './localSplit';
import { presetShares, totalLine } from './localSplit';
import type { Entry } from './localSplit';

/**
 * The bound is 100, while each bid of `bidsAt` offers 60, so one preset fits and two full bids
 * would not.
 */
const item = { rowId: 7, itemId: 5001, rfqquantity: 100 };

describe('a local split', () => {
  const bidsAt = (...rates: (number | undefined)[]): ItemBid[] =>
    rates.map((supplierRate, at) => ({
      rowId: 11 + at,
      partnerRfqId: 21 + at,
      quantity: 60,
      supplierRate,
    }));

  /** The shares after these keystrokes, and what the last one was told. */
  function typing(bids: ItemBid[], keys: [number, Partial<Entry>][], line = item) {
    // Nothing is typed yet, so with no keys the split is the preset's.
    const shares = presetShares(bids);
    let said: string | undefined;
    // Each entry works on the shares that the one before left behind. `said` is overwritten every
    // time, so a refusal shows up in a test only if it came from the last key.
    for (const [at, typed] of keys)
      ({ share: shares[at], refusal: said } = enter(shares, at, typed, line));
    return { shares, said, split: localSplit(line, bids, shares) };
  }

  // The first of two equal rates wins, so 12.5, 10, 10 gives the second bid its whole 60. A bid
  // with no rate counts as infinitely dear and loses to 3, and no bids give no shares.
  test.each([
    [
      [12.5, 10, 10],
      ['0', '60', '0'],
    ],
    [
      [undefined, 3],
      ['0', '60'],
    ],
    [[], []],
  ])('of bids at %p begins with %p', (rates, quantities) => {
    expect(presetShares(bidsAt(...rates)).map(({ quantity }) => quantity)).toEqual(quantities);
  });

  const OVER = 'Quantity is more than RFQ quantity';

  // The first bid keeps its preset 60. Beside it 40 fills the 100 exactly and stands, while 41
  // makes 101 and is emptied. The -5 has to be caught before the sum, since 55 would pass the
  // bound. A lone "." is kept as typed but counts as zero, so it earns no row.
  test.each([
    ['40', '40', 100, 2, undefined],
    ['41', '', 60, 1, OVER],
    ['0', '0', 60, 1, undefined],
    ['-5', '', 60, 1, 'Quantity can not be negative'],
    ['.', '.', 60, 1, undefined],
  ])('%p beside 60 of 100 leaves %p', (typed, held, quantity, suppliers, refusal) => {
    const { shares, said, split } = typing(bidsAt(10, 12), [[1, { quantity: typed }]]);
    // The rate of 12 outlives an entry in its row because it is not zero. A preset "0" would be
    // blanked by it, hence the empty VAT.
    expect(shares[1]).toMatchObject({ quantity: held, rate: '12', vat: '' });
    expect(said).toBe(refusal);
    expect(split).toMatchObject({ quantity, suppliers });
    expect(split.rows).toHaveLength(suppliers);
  });

  // The bound is tested on every entry in any field. With 50 allowed and 60 preset, even a rate
  // typed for the other bid is refused; lowering the 60 to 50 passes, because only a sum above the
  // bound is too much.
  test('a preset above the bound stands until an entry; then only lowering it is taken', () => {
    const small = { ...item, rfqquantity: 50 };
    expect(typing(bidsAt(10, 12), [[1, { rate: '11' }]], small).said).toBe(OVER);
    expect(typing(bidsAt(10, 12), [[0, { quantity: '50' }]], small).said).toBeUndefined();
  });

  test('decimal quantities that fill the line are not refused for their specks', () => {
    // The first key must replace the preset 60 before the second is judged. In floating point 0.1
    // + 0.2 comes to slightly more than 0.3, so the sum has to be tidied before it is compared.
    const keys: [number, Partial<Entry>][] = [
      [0, { quantity: '0.1' }],
      [1, { quantity: '0.2' }],
    ];
    const { said, split } = typing(bidsAt(10, 12), keys, { ...item, rfqquantity: 0.3 });
    expect([said, split.quantity]).toEqual([undefined, 0.3]);
  });

  test("the total is the server's plus rounded VAT until the first entry, and then the rows' sum", () => {
    // The server's 28 differs from 3 × 10.01 = 30.03, so the amount shows which of the two was
    // used.
    const bids = [
      { rowId: 1, quantity: 3, supplierRate: 10.01, vatPercentage: 7.5, totalAmount: 28 },
    ];
    // VAT is 7.5% of 30.03, or 2.25225, shown as 2.25 and added to the server's 28 to make 30.25.
    const before = typing(bids, []);
    expect([before.split.amount, figuresOf(before.shares[0]!).vatAmount]).toEqual([30.25, '2.25']);
    // The same 7.5 is typed again. No figure changes, but the row now counts as edited, so the
    // amount becomes 30.03 + 2.25225 without rounding.
    const after = typing(bids, [[0, { vat: '7.5' }]]);
    expect(after.split.amount).toBe(32.28225);
    expect(figuresOf(after.shares[0]!).vatAmount).toBe('2.25225');
    // A server total of zero stays zero: no VAT is added to it.
    expect(typing([{ ...bids[0], totalAmount: 0 }], []).split.amount).toBe(0);
  });

  test('of bids in two currencies none is the cheapest, and nothing is summed across them', () => {
    // The first bid has no currency code, and its total is expected to print without one, as taka
    // does.
    const [taka, dollars] = bidsAt(420, 4).map((bid, at) => ({
      ...bid,
      currencyCode: at === 0 ? undefined : 'USD',
    }));
    const totalAfter = (bids: ItemBid[], keys: [number, Partial<Entry>][]) =>
      totalLine(typing(bids, keys).split, String);
    const both = [taka!, dollars!];
    expect(presetShares(both).map(({ quantity }) => quantity)).toEqual(['0', '0']);
    // With no taker the currencies of all bids count, and two of them give no line. One taker
    // settles it: 20 × 4 is USD 80. Two takers in different currencies give none again, and the
    // taka bid alone gives 20 × 420 = 8400.
    expect([
      totalAfter(both, []),
      totalAfter(both, [[1, { quantity: '20' }]]),
      totalAfter(both, [
        [0, { quantity: '20' }],
        [1, { quantity: '20' }],
      ]),
      totalAfter([taka!], [[0, { quantity: '20' }]]),
    ]).toEqual([undefined, 'Total Amount USD 80', undefined, 'Total Amount 8400']);
  });

  test('a split that is opened again is the one that was made, whatever the order of the bids', () => {
    const bids = bidsAt(10, 12, 14);
    const { split } = typing(bids, [
      [0, { quantity: '25' }],
      [2, { quantity: '15', rate: '13.5', vat: '5' }],
    ]);
    // With the bids turned round, matching by position would hand the first bid's share to the
    // third. Matching is by `rowId`; the middle bid took nothing and so shows its own rate of 12
    // again.
    const again = bids.toReversed();
    const shares = madeShares(again, split);
    expect(shares.map(({ quantity, rate }) => [quantity, rate])).toEqual([
      ['15', '13.5'],
      ['0', '12'],
      ['25', '10'],
    ]);
    // Rows follow the order of the bids, so they alone are reversed. Line, quantity, suppliers and
    // amount have to come out equal.
    expect(localSplit(item, again, shares)).toEqual({ ...split, rows: split.rows.toReversed() });
  });

  test('the body follows the list, and two lines of one item keep their own splits', () => {
    // Both lines have item 5001, so only `rowId` tells their splits apart.
    const twin = { ...item, rowId: 8 };
    // An emptied rate still leaves a row, with rate 0, because the quantity alone decides who has
    // one.
    const later = typing(bidsAt(10), [[0, { rate: '' }]], twin).split;
    const earlier = typing(bidsAt(10, 12), [[1, { quantity: '5', vat: '7.5' }]]).split;
    const shared = { requestForQuotationId: 9, itemId: 5001, approvalNotes: 'Why', portList: {} };
    expect(localItemRows(9, [item, { rowId: 99 }, twin], [later, earlier], 'Why')).toEqual([
      { ...shared, rowId: 11, partnerRfqId: 21, takenQuantity: 60, rate: 10, vatPercentage: 0 },
      { ...shared, rowId: 12, partnerRfqId: 22, takenQuantity: 5, rate: 12, vatPercentage: 7.5 },
      { ...shared, rowId: 11, partnerRfqId: 21, takenQuantity: 60, rate: 0, vatPercentage: 0 },
    ]);
  });
});

describe('a foreign split', () => {
  const port = (id: number) => ({ id, portId: 600 + id, portName: `Port ${id}`, rate: 20 + id });
  // The first bidder quotes freight for one of its two ports; the second bidder has no ports at
  // all.
  const bids: ItemBid[] = [
    { rowId: 11, partnerRfqId: 21, portList: [{ ...port(1), freightCharge: 5 }, port(2)] },
    { rowId: 12, partnerRfqId: 22 },
  ];
  const taking = (...quantities: string[]) =>
    presetPortShares(item, bids).map((share, at) => ({ ...share, quantity: quantities[at]! }));

  // Both bidders' quantities are summed against the item's 100: 200 is too much, nothing at all is
  // also a fault, and 40.5 + 59.5 meets the bound exactly.
  test.each([
    [['100', '100'], 'Taken quantity can not be grater than RFQ quantity!'],
    [['', ''], 'Please select quantity!'],
    [['100', ''], undefined],
    [['40.5', '59.5'], undefined],
  ])('of %p is told %p', (quantities, fault) => {
    const shares = taking(...quantities);
    expect(faultOf(item, foreignSplit(item, bids, shares), shares)).toBe(fault);
  });

  // Going to the second port drops the first one's 5, so a freight cannot linger on a port that is
  // no longer chosen.
  test("a chosen port has its quoted freight again, and the others' are emptied", () => {
    expect(throughPort(bids[0]!, 0)).toEqual({ port: 0, freights: ['5', ''] });
    expect(throughPort(bids[0]!, 1)).toEqual({ port: 1, freights: ['', ''] });
  });

  test('every bidder is sent, with the one chosen port or none', () => {
    // `port` is an index into the bidder's ports, not an id: 1 means the port with id 2, and its
    // freight is the 8.5 at the same index. The 5 of the other port is not sent.
    const [first, second] = taking('70', '');
    const shares = [{ ...first!, port: 1, freights: ['5', '8.5'] }, second!];
    const split = foreignSplit(item, bids, shares);
    const shared = { requestForQuotationId: 9, itemId: 5001 };
    const portList = { ...port(2), freightCharge: 8.5, isPortSelected: true };
    // The strict comparison matters here: undefined notes must leave no `approvalNotes` key,
    // whereas empty notes, checked next, are sent as an empty string.
    expect(foreignItemRows(9, [split], undefined)).toStrictEqual([
      { ...shared, partnerRfqId: 21, rowId: 11, takenQuantity: 70, portList },
      { ...shared, partnerRfqId: 22, rowId: 12, takenQuantity: 0, portList: {} },
    ]);
    expect(foreignItemRows(9, [split], '')[0]).toMatchObject({ approvalNotes: '' });
    expect(foreignSplit(item, bids, madePortShares(bids, split))).toEqual(split);
  });
});
