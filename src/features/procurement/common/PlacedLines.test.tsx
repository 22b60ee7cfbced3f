/*
 * Checks, for an order, a quotation request and a receipt, that adding placed lines scrolls the
 * list to the one that is at fault. Each case seeds the sandbox and names a screen, the steps to
 * its lines, the fields to fill, the button and the expected warning. The shared test then leaves
 * a line empty, and after that mistypes one.
 */
import { screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { retype, see, setDay } from '@testing/app';
import { openAs } from '@testing/buying';
import { go, pick } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';

type Case = [at: To, steps: () => Promise<unknown>, fields: string[], add: string, words: RegExp];

/**
 * Returns the request, as raising an order needs it as its source.
 */
function approved() {
  const request = sandbox.play('raise request', 'imran');
  sandbox.play('approve document', request);
  return request;
}

async function refer() {
  await go(/^Add Item With Reference$/);
  await pick('Reference', /0001/);
}

/**
 * Functions, so that the seeding runs inside the test, after `setDay`, and not while the table is
 * built.
 */
const cases: Record<string, () => Case> = {
  order() {
    const poId = sandbox.play('raise order', 'imran', { lines: [[5001, 1]] }, approved());
    const at: To = ['PurchaseOrderCreate', { poId }];
    return [at, refer, ['PO Qty', 'Base Price'], 'Add Item', /^Please fill all the fields/];
  },
  RFQ() {
    approved();
    const rfqId = sandbox.play('raise quotation', 'imran', {}, { opensIn: 1 });
    const at: To = ['CreateEditRQ', { rfqId }];
    return [at, refer, ['RFQ Qty'], 'Add', /^Please Provide a valid RFQ Quantity/];
  },
  receipt() {
    sandbox.play('approve document', sandbox.play('raise order', 'imran', {}, approved()));
    const [plant, warehouse] = [71, 81].map((value) => ({ value, label: 'North' }));
    const at: To = ['GRNAddItemWithRef', { plant: plant!, warehouse: warehouse! }];
    return [at, () => pick('Reference', /0001/), ['GRN Qty'], 'Add', /^Please Select/];
  },
};

test.each(Object.keys(cases))(
  'a line of the %s that is forgotten or mistyped comes into view',
  async (name) => {
    setDay('2026-02-10T12:00:00', 'nothing yet');
    const [at, steps, fields, add, words] = cases[name]!();
    await openAs('imran', ...at);
    await steps();
    await go('Place All');
    // Fills the first line only, which makes the second, at index 1, the first one that lacks
    // something.
    for (const field of fields) await retype(screen.getAllByLabelText(field)[0]!, '1');
    // Set up only now, so that scrolling during the earlier steps is not counted.
    const seek = jest.spyOn(FlatList.prototype, 'scrollToIndex');
    await go(add);
    await see(words);
    // The outer array must match in length too: exactly one scroll, to index 1.
    expect(seek.mock.calls).toMatchObject([[{ index: 1 }]]);
    const quantities = screen.getAllByLabelText(fields[0]!);
    // A decimal comma is refused, not read as 7.5. With three lines, the last one is at index 2,
    // and the list must go there.
    await retype(quantities.at(-1)!, '7,5');
    await go(add);
    await see('"7,5" is not a number');
    expect(seek.mock.lastCall).toMatchObject([{ index: quantities.length - 1 }]);
    seek.mockRestore();
  },
);
