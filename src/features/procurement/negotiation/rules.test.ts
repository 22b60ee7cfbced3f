/*
 * Checks how the rates typed for a supplier become the lines that are sent, and when a bid may go
 * out at all. The local cases run through `sent`, which has `negotiationLines` build a single
 * line, and `hasRate` is asked about that result. The foreign cases hand lines and typed ports
 * straight to the rules, so no screen or server takes part.
 */
import { hasPortRates, hasRate, lostRate, negotiationLines, withLastPorts } from './rules';
import type { RateValues } from './rules';

/**
 * Its 900 differs from every typed rate, so the results show whether the standing or the typed
 * figure was used.
 */
const LINE = { rowId: 91, itemId: 5001, negotiationRate: 900, description: 'Theirs' };
const sent = (typed: RateValues['lines'], isApplied = true, line: object = LINE) =>
  negotiationLines({ lines: [line], typed: { lines: typed }, isApplied, actionBy: 3103 });

// Once the supplier has bid, both rates follow the typed one, `null` included; before that the
// standing 900 is kept as `negotiationRate`. A typed 0 is a real rate and must not turn into
// `null`.
test.each([
  ['a rate', true, { rate: '950.5' }, [950.5, 950.5, 'Theirs']],
  ['nothing', true, undefined, [null, null, 'Theirs']],
  ['a rate, and emptied it', true, { rate: '' }, [null, null, 'Theirs']],
  ['a blank', true, { rate: ' ' }, [null, null, 'Theirs']],
  ['0', true, { rate: '0' }, [0, 0, 'Theirs']],
  ['a rate and words', false, { rate: '950', description: 'Ours' }, [950, 900, 'Ours']],
  ['words, and emptied them', false, { description: '' }, [null, 900, 'Theirs']],
])('the purchaser typed %s (the supplier has bid: %p)', (_, isApplied, typed, expected) => {
  const [line] = sent([typed], isApplied);
  expect([line?.supplierRate, line?.negotiationRate, line?.description]).toEqual(expected);
});

test('a bare line is filled up', () => {
  expect(sent([], false, {})).toEqual([
    {
      rowId: 0,
      itemId: 0,
      supplierRate: null,
      negotiationRate: 0,
      description: '',
      actionBy: 3103,
      actionType: 'Supplier Rate As Admin',
    },
  ]);
});

// A lone "." can be typed on the way to a decimal, and must not count as a rate.
test.each([
  ['0.5', true],
  ['0', false],
  ['-3', false],
  ['.', false],
])('%p is a rate: %p', (rate, expected) => expect(hasRate(sent([{ rate }]))).toBe(expected));

const port = { value: 601, label: 'Singapore' };

// One line with a rate above 0 is enough: the first line has nothing typed, and the bid can still
// go.
test.each([
  ['a port with its rate, and rows left empty', [{ port, rate: '2.5' }, { rate: '' }], true],
  ['a port without a rate', [{ port }], false],
  ['a rate of 0', [{ port, rate: '0' }], false],
])('a foreign bid of %s can be sent: %p', (_, ports, expected) => {
  expect(hasPortRates([LINE, LINE], { lines: [undefined, { ports }] })).toBe(expected);
});

// Words alone do not touch the ports, so the last rate 2 comes back as the text "2". In dollars
// that is fine; in EUR the same line is reported as lost until a port or a rate is typed.
test.each([
  ['nothing', 'USD', {}, '2', false],
  ['a description', 'USD', { description: 'New' }, '2', false],
  ['a description', 'EUR', { description: 'New' }, '2', true],
  ['another rate', 'EUR', { ports: [{ port, rate: '3' }] }, '3', false],
])('the purchaser typed %s on a foreign line in %s', (_, currencyCode, own, rate, isLost) => {
  const line = { currencyCode, portList: [{ portId: 601, portName: 'Singapore', rate: 2 }] };
  const typed = { lines: [own] };
  expect(withLastPorts([line], typed).lines[0]?.ports?.[0]?.rate).toBe(rate);
  expect(Boolean(lostRate([line], typed))).toBe(isLost);
});
