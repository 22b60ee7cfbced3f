/*
 * Pins down the rules of the supplier-wise screens without rendering them: who may take a place,
 * what is sent, what is refused and which figures show. Most of the screen tests go through
 * `loaded`, which builds lines and form values as a load does, and then change what is typed. The
 * fixtures derive their numbers from the supplier's, so a bid that lands under the wrong supplier
 * shows in the result.
 */
import { TAKA } from '../../../common/lookUps';
import type { PlaceBid } from '../../records';
import { foreignEntries, foreignFault, localEntries, localFault } from './bodies';
import { withCost, type Cost } from './costs';
import { bidAsTyped, filled, gridFigures, portFigures, type LineValues } from './grid';
import { effectOfPress, linesOf, type Holders } from './places';

const supplier = (n: number) => ({ businessPartnerId: n, partnerRfqId: 20 + n });
const [A, B, C] = [supplier(1), supplier(2), supplier(3)];
const port = (id: number) => ({ id, portId: 600 + id, portName: `Port ${id}`, rate: id });
/**
 * The freight of 9 is there to be lost: the foreign body must send 0 in its stead.
 */
const bid = (n: number): PlaceBid => ({
  rowId: 10 + n,
  supplierRate: 100 * n,
  vatPercentage: n,
  rfqquantity: 40,
  portList: [{ ...port(n), freightCharge: 9 }],
});

/** The screen after a load of one item with these bids, over what was typed before. */
function loaded(holders: Holders, bids: (PlaceBid | null)[], before?: Record<string, LineValues>) {
  const lines = linesOf([{ itemId: 5, quantity: 40, firstAndSecondPlaceList: bids }], holders);
  const values = { lines: filled(before, lines, holders) };
  // `typed` is the very object inside `values`, so a test that writes to it changes what the
  // screen shows.
  return { rfqId: 9, holders, lines, values, typed: values.lines[lines[0]!.key]! };
}

// The other place is looked at first. With B second, a press on B for the first place finds that
// place free, and would let B hold both if that were asked before.
test.each([
  [[undefined, undefined], 1, A, 'takes the place'],
  [[A, undefined], 1, A, 'frees the place'],
  [[A, undefined], 1, B, 'nothing'],
  [[A, undefined], 2, A, 'cannot be pressed'],
  [[A, undefined], 2, B, 'takes the place'],
  [[A, B], 2, B, 'frees the place'],
  [[A, B], 2, C, 'nothing'],
  [[undefined, B], 1, B, 'cannot be pressed'],
  [[undefined, B], 1, C, 'takes the place'],
] as const)(
  'with %j held, in the picker of place %p, %j: %s',
  (holders, place, pressed, effect) => {
    expect(effectOfPress(holders, place, pressed.businessPartnerId)).toBe(effect);
  },
);

describe('the local body', () => {
  // What is sent for supplier n if nothing was typed: the item's quantity of 40 and the bid's own
  // rate and VAT. A third argument stands for a typed rate.
  const entry = (n: number, placeNoForCs: number, rate = 100 * n) => ({
    requestForQuotationId: 9,
    partnerRfqId: 20 + n,
    placeNoForCs,
    csQuantityList: [{ rowId: 10 + n, csQuantity: 40, rate, portList: [], vatPercentage: n }],
  });

  // In the last case the bid of B comes at position 0 though the first place is free. linesOf
  // moves it to position 1, so its row id 12 is sent and not 0. The strict comparison also fails
  // on a key that holds undefined, such as notes that were not typed.
  test.each<[string, Holders, (PlaceBid | null)[], object[]]>([
    ['both places', [A, B], [bid(1), bid(2)], [entry(1, 1), entry(2, 2)]],
    ['the first alone', [A, undefined], [bid(1), null], [entry(1, 1)]],
    ['the second alone, in its position', [undefined, B], [null, bid(2)], [entry(2, 2)]],
    ['the second alone, moved up', [undefined, B], [bid(2)], [entry(2, 2)]],
  ])('of %s has each supplier with its own bid', (_, holders, bids, entries) => {
    expect(localEntries(loaded(holders, bids))).toStrictEqual(entries);
  });

  // The emptied quantity goes back to 40. B keeps the typed 7, while C, who takes over from A, has
  // no offer under its own key yet and starts from its bid of 300.
  test('a load keeps what was typed, refills what was emptied, and gives a new holder its own rates', () => {
    const first = loaded([A, B], [bid(1), bid(2)]);
    first.typed.quantity = '';
    Object.values(first.typed.offers!).forEach((offer) => (offer.rate = '7'));
    const second = loaded([C, B], [bid(3), bid(2)], first.values.lines);
    expect(localEntries(second)).toEqual([entry(3, 1), entry(2, 2, 7)]);
  });

  // The keys are item5_0_ and item5_1_, counted by how often the item came before.
  test('two lines of one item have their own fields', () => {
    const [one, other] = linesOf([{ itemId: 5 }, { itemId: 5 }], [A, undefined]);
    expect(one?.key).not.toBe(other?.key);
  });
});

test('the foreign body gives each place the ports of both, without freight', () => {
  const shown = loaded([A, B], [bid(1), bid(2)]);
  const portList = [1, 2].map((n) => ({ ...port(n), freightCharge: 0 }));
  const entries = foreignEntries({ ...shown, values: { ...shown.values, approvalNotes: 'Why' } });
  expect(entries).toStrictEqual(
    [1, 2].map((n) => ({
      requestForQuotationId: 9,
      partnerRfqId: 20 + n,
      placeNoForCs: n,
      approvalNotes: 'Why',
      csQuantityList: [{ rowId: 10 + n, csQuantity: 40, portList }],
    })),
  );
});

/**
 * The space at the end belongs to the text that foreignFault answers, and the comparison is exact.
 */
const [PROVIDE, ENTER] = ['Please Provide CS Quantity for all items', 'Please enter CS Quantity '];

// A quantity of 0 is refused at home but counts as filled abroad, where rates are not looked at
// either. A typed rate of 0 is accepted, a blank one is not, even though the bid quotes 100.
test.each([
  ['39.5', '1', undefined, undefined],
  ['0', '1', PROVIDE, undefined],
  ['', '1', PROVIDE, ENTER],
  [' ', '1', PROVIDE, ENTER],
  ['1,5', '1', '"1,5" is not a number', '"1,5" is not a number'],
  ['3', '1,250', '"1,250" is not a number', undefined],
  ['3', ' ', 'Please add the rate of every item', undefined],
  ['3', '0', undefined, undefined],
])('a quantity of %p at a rate of %p is told %p, abroad %p', (quantity, rate, local, foreign) => {
  const shown = loaded([A, undefined], [bid(1)]);
  shown.typed.quantity = quantity;
  Object.values(shown.typed.offers!)[0]!.rate = rate;
  expect([localFault(shown)?.say, foreignFault(shown)?.say]).toEqual([local, foreign]);
});

// VAT is taken from the amount: 5 per cent of 21 is 1.05. An empty text counts as 0, while "x" as
// VAT spoils only the two figures that depend on it.
test.each([
  ['3', '7', '5', ['21', '1.05', '22.05']],
  ['3', '', '5', ['0', '0.00', '0.00']],
  ['3', '0.1', '', ['0.3', '0.00', '0.30']],
  ['3', '7', 'x', ['21', 'NaN', 'NaN']],
])('%p at %p with %p per cent shows %p', (quantity, rate, vat, figures) => {
  expect(Object.values(gridFigures(quantity, { rate, vat }))).toEqual(figures);
});

// The total comes from the unrounded rate: 0.125 at 100 is 12.5, shown as 13, but three of them
// make 37.50 and not 39. Below one taka the rate is not rounded to a whole.
test.each([
  [{ rate: 0.125, conversionRate: 100 }, 3, { rate: '13', total: '37.50' }],
  [{ rate: 0.0045, conversionRate: 100 }, 3, { rate: '0.45', total: '1.35' }],
  [{ rate: 21.5 }, 3, { rate: '', total: '0' }],
  [{ rate: 2, conversionRate: 120 }, 0, { rate: '240', total: '0' }],
])('the port %j for %p shows %j', (price, rfqquantity, figures) => {
  expect(portFigures(price, { rfqquantity })).toEqual(figures);
});

// The typed 90 replaces the quoted 100 only where it differs from the text at the load. An empty
// bid stays empty, or a place without a bid would seem to have one.
test('the bidding screen gets a rate typed since the last load, and else the quoted one', () => {
  const at = (rate: string) => ({ quantity: '3', offers: { own: { rate } } });
  expect(bidAsTyped(bid(1), 'own', at('90'), at('100'))).toEqual({ ...bid(1), supplierRate: 90 });
  expect(bidAsTyped(bid(1), 'own', at('90'), at('90'))).toEqual(bid(1));
  expect(bidAsTyped({}, 'own', at('90'), at(''))).toEqual({});
});

describe('a cost', () => {
  const typed = (partner: number, head: number, amountInput = '5') => ({
    businessPartnerForCost: { value: partner, label: `S${partner}`, partnerRfqId: 20 + partner },
    costHead: { value: head, label: `H${head}` },
    currency: TAKA,
    amountInput,
  });
  // The cast holds only while each cost is accepted: a refusal would hand its text on as the list.
  const listOf = (...all: ReturnType<typeof typed>[]) =>
    all.reduce((costs: Cost[], one) => withCost(costs, one) as Cost[], []);

  test('stands by its supplier, the newest first', () => {
    const costs = listOf(typed(2, 1), typed(1, 1, '0'), typed(2, 2), typed(1, 3));
    const names = costs.map((one) => `${one.strBusinessPartnerName} ${one.strCostComponentName}`);
    expect(names).toEqual(['S1 H3', 'S1 H1', 'S2 H2', 'S2 H1']);
  });

  // Supplier 1 already has head 1. The other rows use head 2, so that they are refused for their
  // own reason and not as a duplicate.
  test.each([
    [typed(1, 1), 'Cost Head already exist this Supplier'],
    [typed(1, 2, ''), 'Please fill all the fields'],
    [typed(1, 2, '12,5'), '"12,5" is not a number'],
    [{ ...typed(1, 2), costHead: null }, 'Please fill all the fields'],
  ])('%j is refused', (values, words) => {
    expect(withCost(listOf(typed(1, 1)), values)).toBe(words);
  });
});
