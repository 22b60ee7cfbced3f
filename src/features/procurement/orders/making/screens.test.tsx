/*
 * Drives the purchase order pages by the labels and buttons a buyer sees, while `sandbox` plays
 * the server, and checks both what the pages show and which bodies were sent. A test first plays
 * the documents it needs, then fills the head, adds lines and terms, and ends with Place Order or
 * Update Order and CONFIRM. The helpers follow that path: the head must be filled before lines can
 * be added, and a reference chosen before its items. /0001/ and /0002/ pick the first and the
 * second document that a test has raised. An answer set with `sandbox.next` has to be in place
 * before the step that asks for it.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, press, retype, type } from '@testing/app';
import { see, setDay } from '@testing/app';
import { open } from '@testing/buying';
import { card, chosenIn, isShown, pick, retypeIn, valueOf } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';

// Jest hoists this call above the imports, so the pages load with the mock in place of the native
// picker.
jest.mock('expo-document-picker');

/**
 * Presses the named buttons one after another. `findByRole` waits for a button to appear and
 * `allAnswered` lets its requests finish, so a name may belong to a page or dialog that the press
 * before it opens, as in `go('Place Order', 'CONFIRM')`. It fails where two buttons share a name,
 * so such a pair needs `getAllByRole` and an index.
 */
async function go(...names: (string | RegExp)[]) {
  for (const name of names) {
    const button = await screen.findByRole('button', { name });
    await act(async () => fireEvent.press(button));
    await allAnswered();
  }
}

/**
 * The bodies in the order they arrived, those of refused calls included. The odd spelling is part
 * of the path that is looked up, so correcting it here would find nothing.
 */
const sent = (call: 'Create' | 'Edit') =>
  sandbox.received(call === 'Create' ? 'CreateStanderd' : 'EditStandard').map(({ body }) => body);
/**
 * The quantity texts in the order of the lines, or an empty list without lines. The cast holds as
 * long as the page renders such a text as one string: pieces side by side in the JSX would make
 * `children` an array. Call it anew after each step, since it reads the screen of that moment.
 */
const listed = () =>
  screen.queryAllByText(/^Order Quantaty/).map(({ props }) => props.children as string);

/**
 * "Add" is found as a text within its card, where `go` would look for a button. While the head is
 * incomplete the press leaves the page where it is, so a caller can't take it for granted that the
 * terms are open.
 */
async function addOtherInfo() {
  fireEvent.press(card('Other Info').getByText('Add'));
  await allAnswered();
}

const BALL = 'Ball Bearing 6205';
const BELT = 'V-Belt B72';

/**
 * Forty ball bearings (5001) and 25 belts (5003), asked for and approved. The request is returned
 * so that a stored order can be raised from it.
 */
function approved() {
  const lines: [number, number][] = [
    [5001, 40],
    [5003, 25],
  ];
  const request = sandbox.play('raise request', 'imran', { lines });
  sandbox.play('approve document', request);
  return request;
}

/**
 * The order of the picks matters: another plant empties the warehouse and the reference type, so
 * the plant comes before both. `formFullfilled` asks for all that is filled here except the
 * general ledger and the lead time, and for the supplier unless the order is without reference.
 */
async function fillHead(referenceType: string, orderType = 'Standard PO') {
  await pick('General Ledger', 'Stores & Spares');
  await pick('Order Type', orderType);
  await pick('Purchase Org.', 'Local Procurement');
  await pick('Plant', 'North Works');
  await pick('Warehouse', 'North Main Store');
  await pick('Reference Type', referenceType);
  await retype('Lead Time(Day)', '10');
  await retype('Pay After MRR(Day)', '30');
  await pick('Supplier', /^Ambertide/);
}

/** Opens a new order, and fills its head. */
async function begin(...head: Parameters<typeof fillHead>) {
  await open('PurchaseOrderCreate');
  await fillHead(...head);
}

/** Goes on to the lines of a reference. */
async function refer(to: RegExp) {
  // The word on the button comes from `addingBy`: "With" for a request, "RFQ With" for an RFQ. The
  // pattern takes both but not "Without", as it wants a space right after "With".
  await go(/^Add Item (RFQ )?With Reference$/);
  await pick('Reference', to);
}

/** Orders ball bearings of a request: by default all of them. */
async function addRequested(quantity?: string) {
  // A request offers no price, so one has to be typed or the line is refused as incomplete.
  // Without a quantity, "Make All" takes what is open, which is 40 for a fresh `approved` request.
  await refer(/0001/);
  await pick('Add Individual Items', BALL);
  if (quantity) await retypeIn(BALL, 'PO Qty', quantity);
  else fireEvent.press(card(BALL).getByText('Make All'));
  await retypeIn(BALL, 'Base Price', '100');
  await go('Add Item');
}

/** Orders ball bearings of an RFQ. */
async function addWon(reference: RegExp, quantity = '3') {
  // No price is typed here: that of the winning bid stands in a disabled field. The default of 3
  // leaves 7 of the ten in `won` open, so a later step can still raise the line.
  await refer(reference);
  await pick('Items', BALL);
  await retypeIn(BALL, 'PO Qty', quantity);
  await go('Add Item');
}

/**
 * Puts the lines of the first document on the page but doesn't add them to the order. That is left
 * to the caller, who can first look at what the fields were filled with.
 */
async function placeAll() {
  await refer(/0001/);
  await go('Place All');
}

/** Types what four ball bearings cost that no document asks for. */
async function typeLine() {
  // Stops before "Add Item", so that a caller can still change the VAT. The price label carries
  // the currency, so this works only while the order counts in taka. The line comes to 4 × 250 =
  // 1000 without VAT.
  await go('Add Item Without Reference');
  await pick('Item', BALL);
  await retype('Quantity', '4');
  await retype('Base Price (BDT)', '250');
}

beforeEach(() => {
  setDay('2026-02-10T12:00:00', 'nothing yet');
});

describe('the head of a new order', () => {
  // The head is left empty on purpose, since the first test needs to meet it that way.
  beforeEach(async () => {
    approved();
    await open('PurchaseOrderCreate');
  });

  // With no reference type chosen, `addingBy` falls through to its last case, so the button
  // already reads "Add Item With Reference" and can be pressed to see the refusal.
  test('comes before lines and terms, and both before anything is sent', async () => {
    await go('Add Item With Reference');
    await see('Please fill up required fields first');
    await addOtherInfo();
    await go('Place Order');
    // The head is checked before the lines: as long as it has gaps, the complaint about missing
    // items must not show.
    expect([onView(), isShown('Please add at least 1 item')]).toEqual([
      'PurchaseOrderCreate',
      false,
    ]);
    await fillHead('Purchase Request');
    // A negative lead time is not taken and leaves the field empty. A 0 is a proper answer, so the
    // next complaint is about the lines and no longer about the head.
    await retype('Lead Time(Day)', '-1');
    expect(screen.getByLabelText('Lead Time(Day)').props.value).toBe('');
    await retype('Lead Time(Day)', '0');
    await go('Place Order');
    await see('Please add at least 1 item');
    // The server is asked whether an order is possible only once there are lines to ask about.
    expect(sandbox.received('IsPossible')).toEqual([]);
  });

  test('takes its address from the warehouse, and empties what a change leaves behind', async () => {
    await fillHead('Purchase Request');
    // `queryByLabelText` keeps two cases apart: an empty address would read as "", while undefined
    // means that the field is not there at all, as happens without a warehouse.
    const address = () => screen.queryByLabelText('Delivery Address')?.props.value as unknown;
    expect(address()).toBe('Gate 2, North Works, Gazipur');
    await addRequested();

    // Picking what already stands there must change nothing, neither the choices that depend on it
    // nor the 40 bearings.
    await pick('Plant', 'North Works');
    await pick('Reference Type', 'Purchase Request');
    expect([chosenIn('Warehouse'), chosenIn('Reference Type'), ...listed()]).toEqual([
      'North Main Store',
      'Purchase Request',
      'Order Quantaty: 40 Pcs',
    ]);
    // A different plant sets off a chain: the warehouse goes, with it the address and the
    // reference type. Warehouse and reference type are both part of `foundFor`, so the lines that
    // were found under them go too.
    await pick('Plant', 'River Works');
    expect([chosenIn('Warehouse'), address(), chosenIn('Reference Type')]).toEqual([
      '',
      undefined,
      '',
    ]);
    expect(listed()).toEqual([]);
    await see('The items of the earlier choice were removed.');
  });
});

describe('lines from a request', () => {
  const quantityOf = (name: string) => card(name).getByLabelText('PO Qty').props.value as string;

  // Switches a card from VAT in percent to VAT as an amount. The list of choices opens outside the
  // card and is therefore looked for on the whole screen. Its label names BDT, so this fits an
  // order in taka.
  async function inMoney(name: string) {
    fireEvent.press(card(name).getByRole('combobox'));
    fireEvent.press(within(await screen.findByLabelText('Choices')).getByText('VAT (BDT)'));
    await allAnswered();
  }

  // Two requests with the same items and quantities, so that a mix-up between them would show.
  // Each test begins on the page for lines, with the first request chosen and nothing placed.
  beforeEach(async () => {
    approved();
    approved();
    await begin('Purchase Request');
    await refer(/0001/);
  });

  test('are capped as they are typed, and keep their kind of VAT while others come and go', async () => {
    // With nothing placed, "Add Item" stays on the page, whose name is the route `addingBy` gives
    // for a request.
    await go('Add Item');
    expect(onView()).toBe('POAddItemWithRef');
    await pick('Add Individual Items', BALL);
    await retypeIn(BALL, 'PO Qty', '40');
    // 41 is more than the 40 that are open, so the field keeps the last quantity that was allowed
    // instead of cutting the new one down.
    await retypeIn(BALL, 'PO Qty', '41');
    await see('PO Qty can not be greater than Rest Qty');
    expect(quantityOf(BALL)).toBe('40');
    await retypeIn(BALL, 'Base Price', '100');
    await inMoney(BALL);
    await retypeIn(BALL, 'VAT (BDT)', '50');
    // A cost center is taken back when it is picked twice. The kind of VAT must not be, or the 50
    // just typed would lose its meaning.
    await inMoney(BALL); // the same kind again

    await pick('Add Individual Items', BALL);
    await see('Item already added!');
    await pick('Add Individual Items', BELT);
    await go('Add Item');
    await see('Please fill all the fields');
    await go(`Remove ${BELT}`);
    expect(card(BALL).getByText('50.00 BDT')).toBeTruthy();
    await go('Add Item');
    // 40 × 100 = 4000 for the goods, plus a VAT of 50 as an amount for the whole line and not per
    // piece, makes 4050.
    expect([isShown('Net Amount 4050.00'), isShown('Total VAT 50.00')]).toEqual([true, true]);
  });

  // A comma before three digits groups thousands, so "1,100" counts as 1100 and the line comes to
  // 5 × 1100 + 50 = 5550. "12,5" and "1,20" fit no such grouping and are refused by name, as they
  // would otherwise go out as 0. For the terms, `mistypedTerm` does the asking.
  test('and terms name what would go out as 0', async () => {
    await pick('Add Individual Items', BALL);
    await retypeIn(BALL, 'PO Qty', '5');
    await retypeIn(BALL, 'Base Price', '1,100');
    await inMoney(BALL);
    await retypeIn(BALL, 'VAT (BDT)', '12,5');
    await go('Add Item');
    await see('"12,5" is not a number');
    await retypeIn(BALL, 'VAT (BDT)', '50');
    await go('Add Item');
    await see('Net Amount 5550.00');

    await addOtherInfo();
    await retype('Other-Charge (BDT)', '1,20');
    await go('Save');
    await see('"1,20" is not a number');
    expect(onView()).toBe('OtherInfoOfPO');
  });

  test('name the currency of the order, also once it has changed', async () => {
    await pick('Add Individual Items', BALL);
    await retypeIn(BALL, 'PO Qty', '5');
    await retypeIn(BALL, 'Base Price', '100');
    await inMoney(BALL);
    await go('Add Item');
    await see('Base Price: BDT 100');
    await addOtherInfo();
    // Nothing is converted: the 100 stays a 100 and merely counts in another currency, which is
    // why the page says so. The line that is picked again afterwards shows its VAT in the new
    // currency, as an amount, like before.
    await pick('Currency', 'US Dollar');
    await see('The prices now count as USD.');
    await go('Save');
    await see('Base Price: USD 100');
    await refer(/0001/);
    await pick('Add Individual Items', BALL);
    expect(card(BALL).getByLabelText('VAT (USD)')).toBeTruthy();
  });

  test('have no price in taka that was typed in dollars', async () => {
    // The group's setup has already opened the page for lines, while the terms are reached from
    // the head.
    await go('Back');
    const price = () => card(BALL).getByLabelText('Base Price').props.value as string;
    const inDollars = async () => {
      await addOtherInfo();
      await pick('Currency', 'US Dollar');
      await go('Save');
    };
    await inDollars();
    await addRequested();
    // With its lines, a slip to another organisation takes the currency away.
    await pick('Purchase Org.', 'Foreign Procurement');
    await pick('Purchase Org.', 'Local Procurement');
    await placeAll();
    // The 100 was typed while the order was in dollars. Now that it is back in taka, offering that
    // figure would change its worth, so the field is empty. Once the order is in dollars again,
    // the same figure returns, so it was set aside and not lost.
    expect(price()).toBe('');
    await go('Back');
    await inDollars();
    await placeAll();
    expect(price()).toBe('100');
  });

  test('show what was typed before, each request its own, and replace their like', async () => {
    await pick('Add Individual Items', BALL);
    await retypeIn(BALL, 'PO Qty', '5');
    await retypeIn(BALL, 'Base Price', '100');
    await go('Add Item');
    await refer(/0002/);
    await go('Place All');
    // Both requests ask for 40 of the same item, so `inputsKeyOf` gives the same key for both
    // lines. The quantity typed for the first must still not turn up at the second: the reference
    // has to count as well.
    expect(quantityOf(BALL)).toBe('');
    await pick('Reference', /0001/);
    // Changing the reference clears the page, including what "Place All" had put there for the
    // other request.
    expect(screen.queryByLabelText(BALL)).toBeNull();
    await pick('Add Individual Items', BALL);
    expect(quantityOf(BALL)).toBe('5');
    await retypeIn(BALL, 'PO Qty', '6');
    await go('Add Item');
    // `joined` finds the held line by reference and item and puts the new one in its place. Were
    // it appended instead, the list would read 5 and 6.
    expect(listed()).toEqual(['Order Quantaty: 6 Pcs']);
  });

  test('come with what is known of their request, which opens for nobody who has moved on', async () => {
    // The answer is held back while the buyer moves on to another request. Released late, it must
    // not open the details of a request that is no longer chosen. `press` stands in for `go` here,
    // which would go on to wait for all answers.
    sandbox.next({ path: 'PurchaseRequestDetails', do: 'stall', held: true });
    await press('PR Details');
    await choose('Reference', /0002/);
    sandbox.release();
    await pick('Reference', /0001/);
    expect(isShown('Purchase Request Code')).toBe(false);
    // The answer has just an id and a business unit, so the details must also open when most of
    // their fields are missing.
    const answer = { purchaseRequestId: 7, businessUnitName: 'Quistral Cement' };
    sandbox.next({ path: 'PurchaseRequestDetails', do: 'answer', answer });
    await go('PR Details');
    await see('Purchase Request Code');
    await see('Purchase request will remain in Quistral Cement.');
  });

  test('go with their request when another type of item is chosen', async () => {
    await go('Place All');
    await pick('Item Type', 'Spare Parts');
    expect([chosenIn('Reference'), screen.queryByLabelText(BALL)]).toEqual(['', null]);
    await pick('Item Category', 'Mechanical');
    // The last request for the list has to carry both filters with real ids. They arrive as text
    // in the query, so the pattern asks for a digit other than 0.
    expect(sandbox.received('ReferenceNoDDL').at(-1)?.query).toMatchObject({
      purchaseOrderType: 'Standard PO',
      referenceType: 'Purchase Request',
      itemTypeId: expect.stringMatching(/[1-9]/),
      itemCategoryId: expect.stringMatching(/[1-9]/),
    });
    await pick('Reference', /0001/);
    // Taking a filter back widens the list, so a reference that was found under the narrower one
    // is still valid and stays chosen.
    await pick('Item Type', 'Spare Parts'); // takes it back
    const chosen = [chosenIn('Item Type'), chosenIn('Reference')];
    expect(chosen).toEqual(['', expect.stringContaining('0001')]);
  });

  test('come of all requests for a category, whatever was searched for before', async () => {
    await pick('Item Type', 'Spare Parts');
    await pick('Reference', /0001/, '0001');
    await pick('Item Category', 'Mechanical');
    // The text "0001" belonged to the search before. Were it still sent along with the new
    // category, requests that fit the category but not the text would be missing.
    const { search, itemCategoryId } = sandbox.received('ReferenceNoDDL').at(-1)!.query;
    expect([search, Number(itemCategoryId) > 0]).toEqual(['', true]);
  });

  test('can be searched for, also after a text that none of them matches', async () => {
    await pick('Add Individual Items', BELT, 'belt');
    expect(isShown('Total Item 1')).toBe(true);
    fireEvent.press(screen.getByRole('combobox', { name: 'Add Individual Items' }));
    // A function, as the list is drawn anew with each search and an element kept from before may
    // be out of date.
    const box = () => within(screen.getByLabelText('Choices')).getByRole('searchbox');
    await retype(box(), 'zzz');
    await allAnswered();
    expect(isShown('Place All')).toBe(false);
    await retype(box(), '');
    expect(box()).toBeTruthy(); // also before the first lines are back
    await allAnswered();
    expect(isShown('Total Item 2')).toBe(true);
    // A search narrows what is offered, not what is placed: the belt stays on the page even after
    // a text that matched nothing.
    expect(screen.getByLabelText(BELT)).toBeTruthy();
  });
});

/** An RFQ for ten ball bearings, which Ambertide has won. */
function won(currency = 141) {
  // The steps follow each other as documents do: bids, closing, comparison, approval. Ambertide
  // (4001) takes the first place with a rate of 100 against 110, and its bid carries 15 % VAT and
  // a discount of 12.5. The default currency 141 is taka, while 155 gives an RFQ in dollars.
  const rfq = sandbox.play(
    'raise quotation',
    'imran',
    { lines: [[5001, 10]] },
    { terms: { currency } },
  );
  sandbox.play('bid', 'ambertide', rfq, { rates: [100], vat: 15, discount: 12.5 });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [110] });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, { places: [4001, 4004] });
  sandbox.play('approve document', rfq);
  return rfq;
}

test('lines from an RFQ stand at the price that won, and join the others', async () => {
  won();
  won();
  await begin('Request For Quotation');
  await go('Add Item RFQ With Reference');
  expect(isShown(/^Total Item/)).toBe(false);
  await pick('Reference', /0001/);
  await pick('Items', BALL, 'ball');
  const bearing = card(BALL);
  expect(bearing.getByLabelText('Base Price')).toBeDisabled();
  await retype(bearing.getByLabelText('PO Qty'), '3');
  // 3 × 100 = 300 at the 15 % of the bid gives a VAT of 45 and a total of 345.
  expect(bearing.getByText('Vat Amount: 45.00')).toBeTruthy();
  expect(bearing.getByText('Total Amount: 345.00')).toBeTruthy();
  await go('CS Details');
  expect(onView()).toBe('LocalCSDetailsForPOScreen');
  await go('Back');
  await go('Add Item');
  expect(listed()).toEqual(['Order Quantaty: 3 Pcs']);

  await go('Add Item RFQ With Reference');
  await go('Add Item'); // with nothing placed
  expect([onView(), ...listed()]).toEqual(['PurchaseOrderCreate', 'Order Quantaty: 3 Pcs']);
  await addWon(/0002/, '4');
  // Item and requested quantity are the same in both RFQs. `isOf` also compares the reference, so
  // the second line joins the first instead of replacing it.
  expect(listed()).toEqual(['Order Quantaty: 3 Pcs', 'Order Quantaty: 4 Pcs']);
});

// The two rows share code and price and don't say what was asked for, so `askAlike` can't tell
// them apart and their places have to. In `joined`, each new line that has found its place is
// taken out of the list, so the second held line gets the second new one. Without that, both would
// end up as 10.
test('an item that an RFQ asks for twice finds each of its two quantities again', async () => {
  won();
  const item = { itemId: 5001, itemCode: 'B', itemName: BALL, rate: 4 };
  const answer = [10, 5].map((restQuantity) => ({ ...item, restQuantity }));
  sandbox.next({ path: 'GetRFQItemlistForPO', do: 'answer', answer, times: 2 });
  await begin('Request For Quotation');
  await placeAll();
  screen.getAllByText('Make All').forEach((link) => fireEvent.press(link));
  await go('Add Item');
  await placeAll();
  await go('Add Item');
  expect(listed()).toEqual(['Order Quantaty: 10', 'Order Quantaty: 5']);
});

/** An RFQ of 40, of which Ambertide has won 30. */
function shared() {
  // The comparison splits the item: 30 for Ambertide and 10 for the other bidder. What is open to
  // a supplier is therefore less than what the RFQ asked for.
  const rfq = sandbox.play('raise quotation', 'imran', { lines: [[5001, 40]] });
  sandbox.play('bid', 'ambertide', rfq, { rates: [100] });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [110] });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, { split: [{ 4001: 30, 4004: 10 }] });
  sandbox.play('approve document', rfq);
  return rfq;
}

// For an RFQ, `winnerOf` makes the supplier part of `foundFor`, so what is typed is kept per
// supplier. "Make All" gives the 30 that were won, not the 40 that were asked for.
test('a quantity that was typed for one winner of an RFQ is not that of another', async () => {
  shared();
  await begin('Request For Quotation');
  await placeAll();
  fireEvent.press(screen.getByText('Make All'));
  await go('Add Item');
  const quantity = () => card(BALL).getByLabelText('PO Qty').props.value as string;
  await pick('Supplier', /Farrow/);
  await placeAll();
  expect(quantity()).toBe('');
  await go('Back');
  await pick('Supplier', /^Ambertide/);
  await placeAll();
  expect(quantity()).toBe('30');
});

describe('a line that is picked again', () => {
  const filled = (name: string, label = 'PO Qty') =>
    card(name).getByLabelText(label).props.value as string;

  // Three sources compete for a field: what the order holds, what was typed and left with "Back",
  // and nothing. The 25 is typed twice and abandoned twice, once followed by a change of
  // warehouse, and the 40 of the order wins both times. After the line is removed its quantity is
  // asked for again, while its price of 100 is still offered.
  test('begins with what the order holds of it, and not with what was thought better of', async () => {
    approved();
    await begin('Purchase Request');
    await addRequested();
    await refer(/0001/);
    await pick('Add Individual Items', BALL);
    await retypeIn(BALL, 'PO Qty', '25');
    await go('Back');
    await placeAll();
    expect(filled(BALL)).toBe('40');
    await retypeIn(BALL, 'PO Qty', '25');
    await go('Back');
    await pick('Warehouse', /^Spares/); // a slip
    await pick('Warehouse', 'North Main Store');
    await placeAll();
    expect(filled(BALL)).toBe('40');
    await retypeIn(BELT, 'PO Qty', '12');
    await retypeIn(BELT, 'Base Price', '560');
    await go('Add Item');
    expect(listed()).toEqual(['Order Quantaty: 40 Pcs', 'Order Quantaty: 12 Pcs']);

    // Who has removed it is asked for its quantity.
    await go(`Remove ${BALL}`);
    await placeAll();
    expect([filled(BALL), filled(BALL, 'Base Price'), filled(BELT)]).toEqual(['', '100', '12']);
  });

  // The bid says 15 %, and 7.5 was typed instead. Raising the line to ten must keep the
  // correction: 10 × 100 × 7.5 % = 75, where the rate of the bid would give 150.
  test('of an RFQ keeps the VAT that was corrected', async () => {
    won();
    await begin('Request For Quotation');
    await refer(/0001/);
    await pick('Items', BALL);
    await retypeIn(BALL, 'PO Qty', '3');
    await retypeIn(BALL, 'VAT (%)', '7.5');
    await go('Add Item');
    await placeAll();
    fireEvent.press(screen.getByText('Make All'));
    await go('Add Item');
    await see('Total VAT 75.00');
  });

  test.each([
    ['Without Reference', 'Add Item Without Reference', 'Item', /^Quantity$/, /^Base Price/],
    ['Purchase Request', 'Add Item With Reference', 'Add Individual Items', 'PO Qty', 'Base Price'],
  ])('%s: a service stays where it is booked', async (type, link, list, quantity, price) => {
    const [motor, cooler] = ['Motor Rewinding', 'Air Conditioner Servicing'];
    const lines: [number, number][] = [
      [5009, 9],
      [5010, 9],
    ];
    sandbox.play('approve document', sandbox.play('raise request', 'imran', { lines }));
    await begin(type, 'Service PO');
    // The cost center comes before the item, because a service can't be chosen until it can be
    // booked. What the picker shows is read after the item is picked and before "Add Item" leaves
    // the page: it tells what the line brought with it.
    async function add(item: string, center: string | undefined, figures: [string, string]) {
      await go(link);
      if (center) await pick('Cost Center', center);
      if (type === 'Purchase Request') await pick('Reference', /0001/);
      await pick(list, item);
      const shown = chosenIn('Cost Center');
      await retype(screen.getByLabelText(quantity), figures[0]);
      await retype(screen.getByLabelText(price), figures[1]);
      await go('Add Item');
      return shown;
    }
    await add(motor, 'Head Office', ['2', '12000']);
    await add(cooler, 'Sales', ['1', '3500']);
    // Sales was chosen last, yet the motor is held by the order under Head Office, and its own
    // booking goes first. The cooler, once removed, has none, so the last choice applies to it.
    expect(await add(motor, undefined, ['4', '12000'])).toBe('Head Office');
    await go(`Remove ${cooler}`);
    expect(await add(cooler, undefined, ['2', '3500'])).toBe('Sales'); // chosen last
    // A slip takes away what a request asks for, and it comes back as it was.
    await pick('Warehouse', /^Spares/);
    await pick('Warehouse', 'North Main Store');
    if (type === 'Purchase Request') {
      await placeAll();
      await go('Add Item');
    }
    await go('Place Order', 'CONFIRM');
    expect(sent('Create')).toMatchObject([
      {
        objRowListDTO: [
          { orderQty: 4, costCenterName: 'Head Office' },
          { orderQty: 2, costCenterName: 'Sales' },
        ],
      },
    ]);
  });

  test('moves with all others on the page to what is chosen there, be it what stood there already', async () => {
    const lines: [number, number][] = [
      [5009, 9],
      [5010, 9],
    ];
    const request = sandbox.play('raise request', 'imran', { lines });
    sandbox.play('approve document', request);
    const costs = { controlling: 0, profit: 0, center: 6002, element: 0 };
    // Both stored lines start out on cost center 6002, which is Sales. The first round moves the
    // motor alone to Head Office, so that the page later shows two lines with different bookings.
    const poId = sandbox.play('raise order', 'imran', { costs }, request);
    await open('PurchaseOrderCreate', { poId });
    await refer(/0001/);
    await pick('Add Individual Items', 'Motor Rewinding');
    await pick('Cost Center', 'Head Office');
    await go('Add Item');
    await placeAll();
    expect(chosenIn('Cost Center')).toBe('Head Office');
    await pick('Cost Center', 'Head Office'); // takes it back
    // Head Office already stood there, so it has to be taken back before it can be chosen again.
    // That counts as a choice for the whole page and moves the cooler along, which would otherwise
    // stay with Sales.
    await pick('Cost Center', 'Head Office');
    await go('Add Item');
    await pick('General Ledger', 'Stores & Spares');
    await go('Update Order', 'CONFIRM');
    const row = { costCenterName: 'Head Office' };
    expect(sent('Edit')).toMatchObject([{ objRowListDTO: [row, row] }]);
  });
});

test.each([
  ['Request For Quotation', won, () => addWon(/0001/), []],
  ['Purchase Request', approved, () => addRequested('3'), ['3']],
])('another supplier: lines of a %s', async (type, prepare, add, left) => {
  // Strips all but the digits, so "Order Quantaty: 3 Pcs" becomes "3".
  const quantities = () => listed().map((line) => line.replace(/\D+/g, ''));
  prepare();
  await begin(type);
  await add();
  // The same supplier again is no change. Another one removes the lines of an RFQ, as they were
  // won by the first, whereas a request is open to whoever supplies it.
  await pick('Supplier', /^Ambertide/);
  expect(quantities()).toEqual(['3']);
  await pick('Supplier', /^Tinder/);
  expect(quantities()).toEqual(left);
});

test('a line without reference stays for another site, and goes with another kind of reference', async () => {
  approved();
  await begin('Without Reference');
  await typeLine();
  await go('Add Item');
  await pick('Purchase Org.', 'Foreign Procurement');
  // It was typed in taka.
  await see(/Currency Taka/);
  await pick('Plant', 'River Works');
  await pick('Plant', 'North Works');
  await pick('Warehouse', 'North Main Store');
  // Another plant has emptied the reference type. An empty type alone does not cost the line its
  // place: it stays when the same type returns, and goes when a different one is chosen.
  await pick('Reference Type', 'Without Reference');
  expect(listed()).toEqual(['Order Quantaty: 4 Pcs']);

  await pick('Reference Type', 'Purchase Request');
  await see('The items of the earlier choice were removed.');
  expect(listed()).toEqual([]);
  await pick('Purchase Org.', 'Local Procurement');
  await addRequested();
  expect(listed()).toEqual(['Order Quantaty: 40 Pcs']);
  await pick('Warehouse', 'Spares & Tools Store');
  expect(listed()).toEqual([]);
});

test.each([
  ['Foreign Procurement', 'Local Procurement', 'BDT'],
  ['Local Procurement', 'Foreign Procurement', 'USD'],
])(
  'an order that is emptied after %s was wrong is in the money of %s',
  async (wrong, right, currency) => {
    await begin('Without Reference');
    // `fillHead` has already chosen Local Procurement, so in the second case this pick repeats
    // what stands there.
    await pick('Purchase Org.', wrong);
    await go('Add Item Without Reference');
    await pick('Item', BALL);
    await retype('Quantity', '4');
    await retype(/^Base Price/, '250');
    await go('Add Item');
    await pick('Purchase Org.', right);
    // A held line keeps the order in the currency its price was typed in. With the last one gone
    // nothing ties it down, and the organisation chosen by then decides.
    await go(`Remove ${BALL}`);
    await go('Add Item Without Reference');
    await pick('Item', BALL);
    expect(isShown(`Base Price (${currency})`)).toBe(true);
  },
);

describe("a bid's discount", () => {
  // Leaves with "Back" and not "Save": a saved figure would count as entered by hand, and looking
  // at it must not change what the test goes on to check.
  const discount = async () => {
    await addOtherInfo();
    const shown = valueOf('Gross Discount (Amount)');
    await go('Back');
    return shown;
  };

  /** Ambertide has won bearings and belts, less a discount for all of them. */
  function wonBoth() {
    // The bid comes to 10 × 100 + 8 × 60 = 1480, less 1000 for both lines together. The discount
    // belongs to the whole bid, so it must not be granted again with a second order.
    const lines: [number, number][] = [
      [5001, 10],
      [5003, 8],
    ];
    const rfq = sandbox.play('raise quotation', 'imran', { lines });
    sandbox.play('bid', 'ambertide', rfq, { rates: [100, 60], discount: 1000 });
    sandbox.play('close bidding', rfq);
    sandbox.play('make statement', 'imran', rfq, { places: [4001] });
    sandbox.play('approve document', rfq);
    return rfq;
  }

  const charges = { freight: 0, discount: 1000, commission: 0, other: 0 };

  // The two cases look different to the page: with all ten ordered the bearings are used up, while
  // with four of them the line is still there with six left. Both must be recognised as a bid that
  // has been drawn on.
  test.each<[string, [number, number][]]>([
    ['one of its lines', [[5001, 10]]],
    ['a part of one', [[5001, 4]]],
  ])('went with the first order, be it for %s', async (_, lines) => {
    sandbox.play('raise order', 'imran', { lines, charges }, wonBoth());
    await begin('Request For Quotation');
    await refer(/0001/);
    await see(/^A part of RFQ-.* is ordered already, or .* BDT 1000 is left out\./);
    await pick('Items', BELT, 'belt');
    await retypeIn(BELT, 'PO Qty', '8');
    await go('Add Item');
    expect(await discount()).toBe('');
  });

  test('comes with the first order, also where the server does not tell what is left', async () => {
    wonBoth();
    const item = { itemId: 5001, itemCode: 'B', itemName: BALL, rate: 100, rfqQuantity: 10 };
    // `offerOf` turns this null into undefined. `openLines` drops a line whose rest is 0, and
    // `Number(null)` is 0 while `Number(undefined)` is NaN, so without that step the bearings
    // would vanish from the page.
    const answer = [{ ...item, restQuantity: null }];
    sandbox.next({ path: 'GetRFQItemlistForPO', do: 'answer', answer });
    await begin('Request For Quotation');
    await addWon(/0001/, '10');
    expect(await discount()).toBe('1000');
  });

  test('that was changed by hand stays, whatever becomes of its lines', async () => {
    wonBoth();
    await begin('Request For Quotation');
    await addWon(/0001/);
    expect(await discount()).toBe('1000');
    await addOtherInfo();
    // An emptied field is an entry too. If it were taken for "not filled yet", adding the line
    // again would bring back the 1000 of the bid.
    await retype('Gross Discount (Amount)', '');
    await go('Save', `Remove ${BALL}`);
    await addWon(/0001/);
    expect(await discount()).toBe('');
  });

  test('that was agreed for a stored order stays with its RFQ', async () => {
    const agreed = { ...charges, discount: 1500 };
    const lines: [number, number][] = [[5001, 4]];
    const poId = sandbox.play('raise order', 'imran', { lines, charges: agreed }, wonBoth());
    await open('PurchaseOrderCreate', { poId });
    await go(`Remove ${BALL}`);
    // Ten are possible although the server counts the stored four as taken: `withShares` adds them
    // to the six that are left. The discount that returns is the agreed 1500, not the 1000 of the
    // bid.
    await addWon(/0001/, '10');
    expect(await discount()).toBe('1500');
  });
});

describe('the other information', () => {
  const discount = () => valueOf('Gross Discount (Amount)');
  const terms = () => [chosenIn('Currency'), discount()];

  test('has the currency and the discount of a bid, until others are entered', async () => {
    won();
    won(155);
    await begin('Request For Quotation');
    await addOtherInfo();
    expect(terms()).toEqual(['Taka', '']);
    await go('Back');
    await addWon(/0002/);
    await see('Base Price: USD 100');
    await addOtherInfo();
    expect(terms()).toEqual(['US Dollar', '12.5']);
    await type('Gross Discount (Amount)', '99');
    await go('Save');
    await addWon(/0001/);
    // A won price can't be restated in another currency, so an RFQ in taka is turned away from an
    // order that holds one in dollars.
    await see('This RFQ is in BDT, and the order in USD. They need an order each.');
    await go('Back');
    await addWon(/0002/, '4');
    await addOtherInfo();
    expect(terms()).toEqual(['US Dollar', '99']);
    await go('Save');
    await go('Place Order');
    await go('CONFIRM');
    const head = { currencyId: 155, grossDiscount: 99 };
    expect(sent('Create')).toMatchObject([
      { objHeaderDTO: head, objRowListDTO: [{ orderQty: 4 }] },
    ]);
  });

  test('keeps its currency when that is picked once more, and at a price that won', async () => {
    won(155);
    await begin('Request For Quotation');
    await addOtherInfo();
    await pick('Currency', 'Taka');
    expect(chosenIn('Currency')).toBe('Taka');
    await go('Back');
    await addWon(/0001/);
    await addOtherInfo();
    expect(chosenIn('Currency')).toBe('US Dollar');
    // Once a won line is in the order, its price fixes the currency, and the picker is closed.
    expect(screen.getByRole('combobox', { name: 'Currency' })).toBeDisabled();
  });

  test('waits for a currency that is not among the usual ones', async () => {
    const path = 'BaseCurrencyList';
    // The first list of currencies fails and the second one brings the euro. The RFQ names EUR
    // before the page knows it, so the first "Add Item" is held up with a message, and pressing
    // again once the list is there succeeds.
    sandbox.next({ path, do: 'dead' });
    sandbox.next({ path, do: 'answer', answer: [{ value: 7, label: 'Euro', code: 'EUR' }] });
    await begin('Request For Quotation');
    const answer = [{ value: 9, label: 'RFQ-1', code: 'EUR' }];
    sandbox.next({ path: 'RFQReferenceDDL', do: 'answer', answer });
    const item = { itemId: 5001, itemCode: 'B', itemName: BALL, rate: 4, restQuantity: 9 };
    sandbox.next({ path: 'GetRFQItemlistForPO', do: 'answer', answer: [item] });
    await addWon(/1/);
    await see(/^The currency EUR has not been found yet/);
    await go('Add Item');
    await see(/Currency Euro/);
  });

  test('opens as it was stored', async () => {
    const charges = { freight: 0, discount: 5, commission: 0, other: 0 };
    const poId = sandbox.play('raise order', 'imran', { currency: 155, charges });
    await open('PurchaseOrderCreate', { poId });
    await addOtherInfo();
    expect(terms()).toEqual(['US Dollar', '5']);
  });

  test('loses the currency and the discount with the lines of their bid', async () => {
    won(155);
    await begin('Request For Quotation');
    await addWon(/0001/);
    await see(/Currency US Dollar.*Gross Discount 12.5/);
    await go(`Remove ${BALL}`);
    await addOtherInfo();
    expect(terms()).toEqual(['Taka', '']);
  });

  test('of a stored order stays in its currency when a line that was just added goes again', async () => {
    // The RFQ is an argument, so it is raised before the order and becomes 0001. The one raised
    // next is 0002.
    const poId = sandbox.play('raise order', 'imran', { currency: 155 }, won(155));
    won(155);
    await open('PurchaseOrderCreate', { poId });
    await addWon(/0002/);
    expect(listed()).toHaveLength(2);
    // Both lines have the same name. `joined` puts new lines behind the held ones, so the second
    // button belongs to the line that was just added.
    fireEvent.press(screen.getAllByRole('button', { name: `Remove ${BALL}` })[1]!);
    await see(/Currency US Dollar/);
    expect(listed()).toHaveLength(1);
  });

  test('of a stored order loses the discount of its bid with the last line of that', async () => {
    const charges = { freight: 0, discount: 12.5, commission: 0, other: 0 };
    const poId = sandbox.play('raise order', 'imran', { charges }, won());
    won();
    await open('PurchaseOrderCreate', { poId });
    await see(/Gross Discount 12.5/);
    await go(`Remove ${BALL}`);
    await addWon(/0002/);
    // Both bids carry 12.5, so the figure looks unchanged although it now comes from the second
    // RFQ. That it is gone after a change of supplier shows that it was not mistaken for one
    // entered by hand.
    await see(/Gross Discount 12.5/);
    await pick('Supplier', /^Tinder/);
    await addOtherInfo();
    expect(discount()).toBe('');
  });

  test('shows the share of the payment terms once they are looked at, and leaves them', async () => {
    const payment = { terms: 3, daysAfterDelivery: 15, advance: 25 };
    const poId = sandbox.play('raise order', 'imran', { payment });
    await open('PurchaseOrderCreate', { poId });
    await addOtherInfo();
    await pick('Payment Terms', 'Advance');
    // Terms 3 are among those `hasShare` accepts. Picking them once more must neither take them
    // back nor clear the 25 % stored with them.
    expect([chosenIn('Payment Terms'), valueOf('Cash/Advance (%)')]).toEqual(['Advance', '25']);
  });

  test('sends a share only with payment terms that have one', async () => {
    await begin('Without Reference');
    await addOtherInfo();
    expect(screen.queryByLabelText('Cash/Advance (%)')).toBeNull();
    await pick('Payment Terms', 'Advance');
    await retype('Cash/Advance (%)', '20');
    await go('Save');
    await see(/Currency Taka, Payment Terms Advance, Cash\/Advance 20 %/);
    await pick('Purchase Org.', 'Foreign Procurement');
    await addOtherInfo();
    expect(chosenIn('Currency')).toBe('US Dollar');
    // What is typed goes out in that currency.
    expect(isShown('Other-Charge (USD)')).toBe(true);
    // The other organisation has taken the payment terms away together with the currency, and the
    // field for the share shows only with terms that have one.
    expect(screen.queryByLabelText('Cash/Advance (%)')).toBeNull();
    await pick('Payment Terms', 'Credit');
    await go('Back');
    await see(/Currency US Dollar, Payment Terms Credit$/);
  });
});

// Two memories are at work: the kind picked last serves an item that is new to the page, while an
// item that was already shown returns with its own. Switching between belt and ball must not let
// one overwrite the other.
test('a new line starts with the kind of VAT that was picked last, whatever a line on show has', async () => {
  await begin('Without Reference');
  await typeLine();
  await pick('VAT', 'VAT (BDT)');
  await go('Add Item');
  await go('Add Item Without Reference');
  await pick('Item', BELT);
  expect(chosenIn('VAT')).toBe('VAT (BDT)');
  await pick('VAT', 'VAT (%)');
  await pick('Item', BALL);
  expect(chosenIn('VAT')).toBe('VAT (BDT)');
  await pick('Item', BELT);
  expect(chosenIn('VAT')).toBe('VAT (%)');
});

test('a service is chosen once it can be booked, and is booked on what was chosen', async () => {
  await begin('Without Reference', 'Service PO');
  await go('Add Item Without Reference');
  expect(screen.getByRole('combobox', { name: 'Item' })).toBeDisabled();
  await pick('Cost Center', 'Sales');
  await pick('Item', 'Motor Rewinding');
  await retype('Quantity', '4');
  await retype('Quantity', '-4');
  await see('Quantity can not be negative');
  await retype('Base Price (BDT)', '250');
  await retype('VAT (%)', '7.5');
  // The VAT shown is that of one piece: 7.5 % of 250 is 18.75, whatever the quantity.
  await see('18.75 BDT');
  await pick('VAT', 'VAT (BDT)');
  await retype('VAT (BDT)', '60');
  await pick('Item', 'Motor Rewinding');
  await go('Add Item');
  await see('Net Amount 1060.00');
  fireEvent.press(screen.getByText('Motor Rewinding'));
  await see('BDT 60');
  await go('Place Order');
  // Only a standard order is asked about beforehand.
  await see(/Place Order of this PO/);
  await go('CONFIRM');
  // VAT given as an amount goes out with a percentage of 0, so it can't be counted twice. The
  // total is 4 × 250 + 60 = 1060.
  const row = { costCenterName: 'Sales', vatPercentage: 0, vatAmount: 60, totalValue: 1060 };
  expect(sent('Create')).toMatchObject([{ objRowListDTO: [row] }]);
  expect(sandbox.received('IsPossible')).toEqual([]);
});

describe('an edit', () => {
  // An order without reference: six bearings at 100 with 7.5 % VAT. Address and payment differ
  // from what the form would fill in by itself, so that an overwritten value shows.
  const stored = () =>
    sandbox.play('raise order', 'imran', {
      partner: 4004,
      address: 'Back gate',
      payment: { terms: 3, daysAfterDelivery: 15, advance: 20 },
      lines: [[5001, 6, 100, 7.5]],
    });

  test('changes the stored line of an item, and keeps what the form does not show', async () => {
    const poId = stored();
    await open('PurchaseOrderCreate', { poId });
    // The stored order doesn't bring its general ledger along, so it has to be chosen again, and
    // until then "Update Order" sends nothing. Other tests that edit an order pick it for the same
    // reason.
    expect([chosenIn('General Ledger'), isShown('Please choose it again')]).toEqual(['', true]);
    await go(/^\+/);
    await see('You can not upload file in edit mode');
    await go('Add Item Without Reference');
    await pick('Item', BALL);
    expect([chosenIn('VAT'), screen.getByLabelText('VAT (%)').props.value]).toEqual([
      'VAT (%)',
      '7.5',
    ]);
    await type('VAT (%)', '7.5'); // in its place, not behind it
    await retype('Quantity', '8');
    await go('Add Item');
    expect(listed()).toEqual(['Order Quantaty: 8 Pcs']);
    await go('Update Order');
    expect(sent('Edit')).toEqual([]);
    await pick('General Ledger', 'Stores & Spares');
    await go('Update Order');
    await go('CONFIRM');
    expect(onView()).toBe(BELOW);
    // The row still has its `rowId`, which `joined` keeps from the held line: it is changed and
    // not added as a second one.
    expect(sent('Edit')).toMatchObject([
      {
        objHeaderDTO: {
          purchaseOrderId: poId,
          deliveryAddress: 'Back gate',
          cashOrAdvancePercent: 20,
        },
        objRowListDTO: [{ rowId: expect.any(Number), orderQty: 8, vatPercentage: 7.5 }],
      },
    ]);
  });

  // The second column is a step between opening the page and changing the line. `allAnswered`
  // stands for doing nothing there. Picking Sales, which is already chosen, takes it back, and the
  // cost element goes with it while the profit center stays.
  test.each([
    ['as it was', allAnswered, { costCenterId: 6002, costElementId: 6107 }],
    [
      'on no cost center that was taken back',
      () => pick('Cost Center', 'Sales'),
      { costCenterId: 0, costCenterName: '', costElementId: 0 },
    ],
  ])('of a service leaves a changed line booked %s', async (_, change, booked) => {
    const costs = { controlling: 0, profit: 6202, center: 6002, element: 6107 };
    const poId = sandbox.play('raise order', 'imran', { lines: [[5009, 4, 250]], costs });
    await open('PurchaseOrderCreate', { poId });
    await go('Add Item Without Reference');
    expect(['Profit Center', 'Cost Center', 'Cost Element'].map(chosenIn)).toEqual([
      'Trading',
      'Sales',
      'Sales Promotion',
    ]);
    await change();
    await pick('Item', 'Motor Rewinding');
    await retype('Quantity', '5');
    await go('Add Item');
    await pick('General Ledger', 'Stores & Spares');
    await go('Update Order');
    await go('CONFIRM');
    const row = { ...booked, profitCenterId: 6202, orderQty: 5 };
    expect(sent('Edit')).toMatchObject([{ objRowListDTO: [row] }]);
  });

  // The stored order itself takes 3, which the server counts as used. The limit is what is left
  // plus those 3: 37 + 3 = 40 for the request, and 27 + 3 = 30 for the RFQ won in part. One below
  // the limit passes and one above is refused, so the limit is hit exactly.
  test.each([
    ['request', approved, 'Add Individual Items', 40],
    ['RFQ', won, 'Items', 10],
    ['RFQ that was won in part', shared, 'Items', 30],
  ])('raises a line of a %s to all that is open', async (_, prepare, list, all) => {
    const poId = sandbox.play('raise order', 'imran', { lines: [[5001, 3]] }, prepare());
    await open('PurchaseOrderCreate', { poId });
    await refer(/0001/);
    await pick(list, BALL);
    const quantity = () => card(BALL).getByLabelText('PO Qty').props.value as string;
    await retypeIn(BALL, 'PO Qty', String(all - 1));
    expect(quantity()).toBe(String(all - 1));
    await retypeIn(BALL, 'PO Qty', String(all + 1));
    await see(/Qty can not be greater than Rest Qty/);
    fireEvent.press(card(BALL).getByText('Make All'));
    await go('Add Item');
    await pick('General Ledger', 'Stores & Spares');
    await go('Update Order');
    await go('CONFIRM');
    await see('Updated successful');
    expect(sent('Edit')).toMatchObject([{ objRowListDTO: [{ orderQty: all }] }]);
  });

  // Nothing is left of the reference here, so the server may list the item with 0 or leave it out.
  // `openLines` then offers it from the order's own shares, or there would be no line to correct.
  // A won price can't be edited, so just the request gets a new one.
  test.each<[string, () => number, string, number]>([
    ['request', approved, 'Add Individual Items', 40],
    ['RFQ', won, 'Items', 10],
    ['RFQ that was won in part', shared, 'Items', 30],
  ])('corrects an order that takes all of a %s', async (kind, prepare, list, all) => {
    const reference = prepare();
    const poId = sandbox.play('raise order', 'imran', { lines: [[5001, all, 100]] }, reference);
    await open('PurchaseOrderCreate', { poId });
    await refer(/0001/);
    await pick(list, BALL, 'ball');
    expect(card(BALL).getByLabelText('PO Qty').props.value).toBe(String(all));
    await retypeIn(BALL, 'PO Qty', String(all + 1));
    await see(/Qty can not be greater than Rest Qty/);
    await retypeIn(BALL, 'PO Qty', '7');
    if (kind === 'request') await retypeIn(BALL, 'Base Price', '95.5');
    await go('Add Item');
    await pick('General Ledger', 'Stores & Spares');
    await go('Update Order', 'CONFIRM');
    await see('Updated successful');
    const price = kind === 'request' ? 95.5 : 100;
    expect(sent('Edit')).toMatchObject([
      { objRowListDTO: [{ rowId: expect.any(Number), orderQty: 7, basePrice: price }] },
    ]);
  });

  test('keeps the general ledger where its server tells it', async () => {
    const poId = stored();
    // The answer has an id for the ledger but no name, and no lines either. The choice must still
    // show the name that belongs to the id.
    const answer = { purchaseOrderId: poId, generalLedgerId: 662 };
    sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'answer', answer });
    await open('PurchaseOrderCreate', { poId });
    expect(chosenIn('General Ledger')).toBe('Stores & Spares');
  });

  test('cannot begin without its order', async () => {
    sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'refuse', text: 'No' });
    await open('PurchaseOrderCreate', { poId: stored() });
    expect(isShown('Update Order')).toBe(false);
    // The refusal applies to one call, so the second attempt gets the stored order. Until it is
    // there, no button may offer to update what has not been loaded.
    await go('Try again');
    expect(isShown('Update Order')).toBe(true);
  });
});

test('an order is asked about and sent once, and outlives a failure', async () => {
  approved();
  await begin('Purchase Request');
  await addRequested();

  sandbox.next({ path: 'IsPossible', do: 'stall', held: true });
  const place = screen.getByRole('button', { name: 'Place Order' });
  fireEvent.press(place);
  await waitFor(() => expect(sandbox.received('IsPossible')).toHaveLength(1));
  // The second press comes while the first question is still unanswered and must not ask again.
  // `fireEvent` is used because `go` would wait for the answer that is held back.
  fireEvent.press(place);
  sandbox.release();
  await see(/Order without auto approval of/);
  sandbox.next({ path: 'CreateStanderd', do: 'refuse', text: 'No' });
  await go('CONFIRM');
  await see('Something went wrong!');
  // After a refusal the order is still on its page with its line, so it can be corrected and sent
  // again.
  expect([onView(), ...listed()]).toEqual(['PurchaseOrderCreate', 'Order Quantaty: 40 Pcs']);

  await pick('General Ledger', 'Petty Purchases');
  await go('Place Order');
  await see(/Order with auto approval of/);
  await go('CONFIRM');
  await see('Create successful');
  // Two bodies were sent, the refused one and the one that went through. The question before them
  // was also asked once per attempt, as the new general ledger changes its answer from "without"
  // to "with" auto approval.
  expect([onView(), sent('Create').length]).toEqual([BELOW, 2]);
  expect(sandbox.received('IsPossible')).toHaveLength(2);
});
