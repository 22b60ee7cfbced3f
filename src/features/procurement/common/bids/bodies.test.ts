/*
 * Pins down what `localBid` and `foreignBid` send, and what the form is warned of before that. The
 * helpers `local` and `foreign` add the same line, file and sender to whatever a test types, and
 * pass the body through JSON, so the tests see dates as text and no undefined fields. Two tests
 * compare the whole text, where even the order of keys counts; the others look only at the fields
 * they are about. The clock stands still throughout, because each body carries the time of
 * sending.
 */
import { pickedDay } from '@/ui/format/dates';
import { foreignBid, localBid, mistypedForeign, mistypedLocal } from './bodies';
import type { ForeignBidValues, LocalBidValues } from './bodies';
import type { AskedLine } from './records';

// The stamps expected below are six hours ahead of this moment, so 20:00 on the 5th becomes 02:00
// on the 6th: a late hour shows that the day moves along. `void` is there because a hook may
// return only a promise or nothing.
beforeAll(() => void jest.useFakeTimers({ now: new Date('2026-03-05T20:00:00Z') }));
afterAll(() => void jest.useRealTimers());

/**
 * Its description travels as `itemDescription`; the bidder's own text, "Sealed" below, is the one
 * sent as `description`.
 */
const BEARING: AskedLine = {
  rowId: 91,
  partnerRfqid: 7,
  prreferenceCode: 'PR-1',
  itemId: 5001,
  itemCode: 'IT-1',
  itemName: 'Bearing',
  description: 'For the kiln',
  uoMid: 3,
  uoMname: 'Pcs',
  rfqquantity: 10,
};
const given = { lines: [BEARING], attachments: [{ id: 'a.pdf' }], actionBy: 3103 };

/** As it travels: what is undefined is left out. */
const wire = <Body>(body: Body) => JSON.parse(JSON.stringify(body)) as Body;
/**
 * `lines` can be replaced to test several lines, or one with fields missing.
 */
const local = (typed: LocalBidValues, lines = given.lines) =>
  wire(localBid({ ...given, lines, typed }));
/**
 * The terms are given apart from the typed values, as `foreignBid` takes them.
 */
const foreign = (typed: ForeignBidValues, lines = given.lines) =>
  wire(foreignBid({ ...given, lines, typed, terms: 'By sea' }));

/**
 * These pieces stand in both expected bodies, with their keys in the order in which the code
 * builds them.
 */
const ITEM =
  '"rowId":91,"partnerRfqid":7,"prreferenceCode":"PR-1","itemId":5001,"itemCode":"IT-1",' +
  '"itemName":"Bearing","itemDescription":"For the kiln"';
const STAMP =
  '"selectionComments":"","remarks":"","actionBy":3103,' +
  '"lastActionDateTime":"2026-03-06T02:00:00.000Z","serverDateTime":"2026-03-06T02:00:00.000Z",' +
  '"isActive":true';
const FILES = '"attachmentList":[{"id":0,"attachmentId":"a.pdf"}]';
const BUSAN = { value: 4, label: 'Busan' };

test('a local bid, letter for letter', () => {
  // The rate 12.5 for a quantity of 10 gives the value 125, and typed texts arrive as numbers.
  const lines = [{ rate: '12.5', vat: '5', description: 'Sealed' }];
  const body = local({ termsAndCondition: 'Cash', transportCost: '80', grossDiscount: '9', lines });
  expect(JSON.stringify(body)).toBe(
    `{"termsAndConditions":"Cash","modeOfShipment":"",${FILES},"quotationList":[{${ITEM},` +
      '"itemTypeName":"","uoMid":3,"uoMname":"Pcs","requestQuantity":10,"rate":12.5,"value":125,' +
      `"isSelected":false,${STAMP},"negotiationRate":12.5,"rank":0,"description":"Sealed",` +
      '"currencyCode":"BDT","vatPercentage":5,"portList":[]}],"transportCost":80,' +
      '"transportCostProvider":"Supplier","intCurrencyId":0,"strCurrencyCode":"","grossDiscount":9}',
  );
});

test('a foreign bid, letter for letter', () => {
  const body = foreign({
    modeOfShipment: { value: 2, label: 'Sea' },
    incoterm: { value: 11, label: 'FOB' },
    edtDate: pickedDay('2026-04-01'),
    etaDate: pickedDay('2026-04-20'),
    currency: { value: 155, label: 'US Dollar', code: 'USD' },
    lines: [{ description: 'Sealed', ports: [{ port: BUSAN, rate: '1.25', remarks: 'Weekly' }] }],
  });
  // Prices stand in `portList`, so the line's own rate and value are 0. Spellings count here: the
  // key `strCurrnecyCode` differs from the local body's `strCurrencyCode`.
  expect(JSON.stringify(body)).toBe(
    '{"termsAndConditions":"By sea","modeOfShipment":"Sea","incotermsId":11,"incotermsName":"FOB",' +
      '"edtDate":"2026-04-01T00:00:00.000Z","laycanOrEtaDate":"2026-04-20T00:00:00.000Z",' +
      `${FILES},"quotationList":[{${ITEM},"itemTypeName":"Bearing","uoMid":3,"uoMname":"Pcs",` +
      `"requestQuantity":10,"rate":0,"value":0,"isSelected":true,${STAMP},"negotiationRate":0,` +
      '"rank":0,"description":"Sealed","currencyCode":"USD","portList":[{"portName":"Busan",' +
      '"rate":1.25,"portId":4,"portRemarks":"Weekly"}]}],"intCurrencyId":155,"strCurrnecyCode":"USD"}',
  );
});

// `Number('')` is 0 while `Number(undefined)` is NaN, which is why an emptied field gives 0 and an
// untouched one null. A rate of null makes the value null, too; 0.1234 times 10 stays 1.234.
test.each([
  ['never typed in', undefined, { rate: null, value: null, vatPercentage: null }],
  ['emptied again', { rate: '', vat: '' }, { rate: 0, value: 0, vatPercentage: 0 }],
  ['no number', { rate: '1.2.3' }, { rate: null, value: null, negotiationRate: null }],
  ['not rounded', { rate: '0.1234' }, { value: 1.234, vatPercentage: null }],
])('a local line that is %s', (_, typed, expected) => {
  // The case under test is typed for the second line, after one with a rate of 7, so this also
  // shows that typed values are matched by position.
  const { quotationList } = local({ lines: [{ rate: '7' }, typed] }, [BEARING, BEARING]);
  expect(quotationList).toMatchObject([{ rate: 7 }, expected]);
});

test('costs that are empty or no number are 0', () => {
  expect(local({ grossDiscount: '.' })).toMatchObject({ transportCost: 0, grossDiscount: 0 });
});

test('only the local bid fills in a missing unit', () => {
  // The local body falls back to 0 and an empty name; the foreign one leaves the unit undefined,
  // and JSON then drops the key.
  const bare = [{ itemId: 1 }];
  expect(local({}, bare).quotationList[0]).toMatchObject({ uoMid: 0, uoMname: '' });
  expect(foreign({}, bare).quotationList[0]).not.toHaveProperty('uoMid');
});

// Only incoterm 1 compares the dates, and the same day still passes. With 11 an earlier second
// date is accepted.
test.each([
  [1, '2026-04-01', undefined],
  [1, '2026-03-31', 'ETA Date can not be before EDT Date'],
  [11, '2026-03-31', undefined],
])('with the incoterm %p, a second date of %s is told %p', (value, second, said) => {
  const dates = { edtDate: pickedDay('2026-04-01'), etaDate: pickedDay(second) };
  expect(mistypedForeign({ incoterm: { value, label: '' }, ...dates })).toBe(said);
});

test.each([
  [{ port: BUSAN, rate: '' }, 'Please add Rate for Busan'],
  [{ port: null, rate: '2' }, 'Please add Port for Rate 2'],
])('a port and its rate need each other: %p', (row, said) => {
  // A complete row goes first, so the search has to pass over it and find the half one behind it.
  const whole = { port: BUSAN, rate: '3' };
  expect(mistypedForeign({ lines: [{ ports: [whole, row] }] })).toBe(said);
});

/**
 * An empty rate is 0 here, not null, as `foreignBid` reads a missing port rate as an empty text.
 */
const EMPTY_ROW = { portName: '', rate: 0, portId: 0, portRemarks: '' };

test.each([
  ['that was never drawn', undefined, [EMPTY_ROW]],
  ['with a row left empty', [{ port: BUSAN, rate: '3' }, { rate: '' }], [{ rate: 3 }, EMPTY_ROW]],
  ['whose rate is no number', [{ port: BUSAN, rate: '-' }], [{ portId: 4, rate: null }]],
])('the ports of a foreign line %s', (_, ports, expected) => {
  // `toMatchObject` also compares the length of arrays, so a row too many or too few fails.
  expect(foreign({ lines: [{ ports }] }).quotationList[0]?.portList).toMatchObject(expected);
});

test.each([
  [undefined, undefined],
  ['', undefined],
  ['12.', undefined],
  ['1,250', '"1,250" is not a number'],
])('a figure typed as %p is warned of with %p, wherever it stands', (text, warning) => {
  // The port is given only along with a text. Otherwise the rule that a port and its rate need
  // each other would answer first, for instance asking for a rate when the text is empty.
  const said = [
    mistypedLocal({ transportCost: text }),
    mistypedLocal({ grossDiscount: text }),
    mistypedLocal({ lines: [undefined, { rate: text }] }),
    mistypedLocal({ lines: [{ rate: '7', vat: text }] }),
    mistypedForeign({
      lines: [undefined, { ports: [{}, { port: text ? BUSAN : null, rate: text }] }],
    }),
  ];
  // Equal answers collapse into one member, so a single place that answers differently makes the
  // sets unequal.
  expect(new Set(said)).toEqual(new Set([warning]));
});
