/*
 * Checks the rules of a bill without any screen: how an amount splits into cash and credit, what
 * keeps a bill from being sent, and what a change of payment clears. Each case states only what
 * differs from `NEW_BILL`, which starts as Octane paid in cash.
 */
import { nobody } from '@/store/models/user';
import {
  billBody,
  BOTH,
  lackOf,
  minOnlyFiledInputed,
  NEW_BILL,
  OTHER_STATION,
  paidBy,
} from './entry';
import type { BillValues } from './entry';

const STATION = { value: 9211, label: 'Lanternway' };
const SAVING = { user: nobody, trip: { intTripId: 5 }, litres: 4, now: '' };

const billOf = (values: Partial<BillValues>): BillValues => ({ ...NEW_BILL, ...values });

// With both ways to pay, credit is what the cash leaves: 500 - 200.1 = 299.9. It is not held at
// zero, so 600 in cash gives -100.
test.each<[string, Partial<BillValues>, [cash: number, credit: number]]>([
  ['cash', {}, [500, 0]],
  ['credit', { purchaseType: 'Credit - বাকি' }, [0, 500]],
  ['both', { purchaseType: BOTH, cashPay: '200.1' }, [200.1, 299.9]],
  ['both, without cash', { purchaseType: BOTH }, [0, 500]],
  ['both, with too much cash', { purchaseType: BOTH, cashPay: '600' }, [600, -100]],
])('an amount paid by %s', (_, values, [numFuelCashAmount, numFuelCreditAmount]) => {
  expect(billBody(billOf({ amount: '500', ...values }), SAVING)).toMatchObject({
    numFuelCashAmount,
    numFuelCreditAmount,
    numFuelTotalAmount: 500,
  });
});

const FUEL = { amount: '500', fuelStation: STATION };

// The order of the checks shows here: a missing station is named before a missing fuel type or way
// to pay. A name of spaces only is no name.
test.each<[string, Partial<BillValues>, string | undefined]>([
  ['only a toll', { tollBill: '120' }, undefined],
  ['fuel', FUEL, undefined],
  ['fuel from nowhere', { amount: '500' }, 'ফুয়েল স্টেশন দিন'],
  [
    'fuel from a station without a name',
    { amount: '500', fuelStation: OTHER_STATION, otherFuelStation: ' ' },
    'ফুয়েল স্টেশন দিন',
  ],
  ['a station without fuel', { fuelStation: STATION }, 'এমাউন্ট এন্ট্রি দিন'],
  ['cash for no fuel', { purchaseType: BOTH, cashPay: '300', tollBill: '80' }, 'এমাউন্ট এন্ট্রি দিন'],
  ['fuel of no type', { ...FUEL, fuelType: undefined }, 'জ্বালানির ধরন দিন'],
  ['fuel paid in no way', { ...FUEL, purchaseType: undefined }, 'লেনদেনের ধরণ দিন'],
])('%s', (_, values, lack) => expect(lackOf(billOf(values))).toBe(lack));

test('a typed station goes by its name, and a bill may have no purchase type', () => {
  const typed = { fuelStation: OTHER_STATION, otherFuelStation: 'রহিম ফিলিং', amount: '1000' };
  expect(billBody(billOf(typed), SAVING)).toMatchObject({
    intFuelStationId: 0,
    strFuelStationName: 'রহিম ফিলিং',
  });
  const toll = billBody(billOf({ tollBill: '50', purchaseType: undefined }), SAVING);
  // The body does have the key, with undefined as its value. JSON leaves such keys out, so the
  // check is made on what would be sent.
  expect(JSON.parse(JSON.stringify(toll))).not.toHaveProperty('strFuelPurchaseType');
});

test('another way to pay keeps the photo, which alone is a bill, but not the fuel', () => {
  const kept = { fuelType: 'CNG', photo: { id: 'a.jpg' } };
  const values = paidBy(billOf({ ...FUEL, ...kept }), BOTH);
  expect(values).toEqual({ ...NEW_BILL, ...kept, purchaseType: BOTH });
  // The preset fuel type and way to pay do not make a bill, so the untouched form is still empty.
  expect([values, NEW_BILL].map(minOnlyFiledInputed)).toEqual([true, false]);
});
