/*
 * Pins down the rules for an approver's figures: what the fields begin with, which typed values
 * fit, how amounts are rounded and what is sent. The cases are plain tables run against the pure
 * functions, with no screen or form involved. Figures are given as text where a user would type
 * them and as numbers where the server would supply them.
 */
import { editedItems, figuresOf, presetEntry, quantityFits, rateFits } from './approvedValues';
import { totalsOf, type Entry } from './approvedValues';
import type { ItemWiseCSApprovalSupplier as Supplier } from './records';

/**
 * The organization's name alone switches between the two sets of rules. The tables also use
 * 'Fabrication', a name that is neither of these, to show that it is treated like the local one.
 */
const [LOCAL, FOREIGN] = ['Local Procurement', 'Foreign Procurement'];

const entry = (approvedQuantity: string, supplierRate = '', vatPercentage = ''): Entry => ({
  approvedQuantity,
  supplierRate,
  vatPercentage,
});

// The second and third cases belong together: an approved quantity of null gives way to the 30
// taken, but an approved 0 is kept. For the rate, an approved 6 beats the port's 8, and the first
// port's 8 beats the supplier's 9.
test.each<[Supplier, Entry]>([
  [{}, entry('0', '0', '0')],
  [{ takenQuantity: 30, approvedQuantity: null, supplierRate: 9 }, entry('30', '9', '0')],
  [{ takenQuantity: 30, approvedQuantity: 0, vatPercentage: 7.5 }, entry('0', '0', '7.5')],
  [{ supplierRate: 9, portList: [{ rate: 8 }, { rate: 7 }] }, entry('0', '8', '0')],
  [{ supplierRate: 9, portList: [{ rate: null }] }, entry('0', '9', '0')],
  [{ supplierRate: 9, approvedRate: 6, portList: [{ rate: 8 }] }, entry('0', '6', '0')],
])('the fields of %j begin as %j', (supplier, expected) => {
  expect(presetEntry(supplier)).toEqual(expected);
});

test.each([
  ['40', '60', 100, true],
  ['50', '60', 100, false],
  ['100', '', 100, true],
  ['0.2', '0.1', 0.3, true],
  ['4.', '60', 100, true],
  ['4,5', '60', 100, false],
  ['-5', '60', 100, false],
  ['1', '0', undefined, false],
])('a quantity of %p beside %p, of %p quoted, fits: %p', (text, other, quantity, expected) => {
  expect(quantityFits(text, { quantity }, [entry(other), entry('30')], 1)).toBe(expected);
});

// For the foreign organization the bound is the first port's 20, so 21 fails even though the
// second port allows 30. Without ports there is no bound, and even 0 is refused.
test.each([
  ['100', LOCAL, [{ rate: 20 }], true],
  ['100.01', LOCAL, [], false],
  ['-1', LOCAL, [], false],
  ['20', FOREIGN, [{ rate: 20 }, { rate: 30 }], true],
  ['21', FOREIGN, [{ rate: 20 }, { rate: 30 }], false],
  ['0', FOREIGN, [], false],
  ['100', 'Fabrication', [{ rate: 20 }], true],
])('a rate of %p in %p with the ports %j fits: %p', (text, organization, portList, expected) => {
  expect(rateFits(text, { supplierRate: 100, portList }, organization)).toBe(expected);
});

// The first entry gives 3 × 10.11 = 30.33, with VAT of 2.27475. Shown for the supplier these
// become 2.27 and 32.60, while the item's amount adds the full 32.60475 and the third entry's 0.2.
test("a supplier's figures are rounded to cents, and the item's are not", () => {
  const entries = [entry('3', '10.11', '7.5'), entry('0.1', '', '5'), entry('0.2', '1', '')];
  expect(figuresOf(entries[0]!)).toEqual({ vatAmount: '2.27', total: '32.60' });
  expect(figuresOf(entries[1]!)).toEqual({ vatAmount: '0.00', total: '0.00' });
  expect(totalsOf(entries)).toEqual({ quantity: 3.3, amount: 32.80475 });
});

/**
 * The second port lacks a freight charge and remarks on purpose, so that the defaults of 0 and
 * empty text are tested. The two rates differ from the typed 19, which must replace both.
 */
const PORTS = [
  { id: 1, portId: 11, portName: 'Singapore', rate: 20, freightCharge: 340, portRemarks: 'Soon' },
  { id: 2, portId: 12, portName: 'Salalah', rate: 21 },
];

test.each([
  [LOCAL, []],
  ['Fabrication', []],
  [
    FOREIGN,
    [
      { ...PORTS[0], rate: 19, isPortSelected: true },
      { ...PORTS[1], rate: 19, isPortSelected: true, freightCharge: 0, portRemarks: '' },
    ],
  ],
])('what is sent for a supplier in %p', (organizationName, portList) => {
  const supplier = { partnerRfqId: 7, rowId: 8, takenQuantity: 30, portList: PORTS };
  const of = { requestForQuotationId: 6, organizationName };
  expect(editedItems([supplier], [entry('25', '19', '5')], of)).toEqual([
    {
      requestForQuotationId: 6,
      partnerRfqId: 7,
      rowId: 8,
      itemId: 0,
      takenQuantity: 30,
      approvedQuantity: 25,
      approvedRate: 19,
      approvalNotes: '',
      vatPercentage: 5,
      portList,
    },
  ]);
});
