/*
 * Runs the quotation screens as a user would, against a sandbox that plays the server. A test
 * first plays documents into the sandbox, then opens a screen by name, presses and types, and
 * checks both the visible text and the bodies the sandbox received. An answer arranged with
 * sandbox.next is met by a later call to that path, so it has to be set before the press that
 * causes the call. Codes such as 0001 follow the order in which documents are played.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, press, retype, see, setDay, type } from '@testing/app';
import { open } from '@testing/buying';
import { card, chosenIn, isShown, pick } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import { NavigationService } from '@/session/NavigationService';
import type { RequestForQuotation } from '../common/rfq';

// babel-jest lifts this call above the imports, so the screens load with the mock in place of the
// native picker.
jest.mock('expo-document-picker');

/**
 * Waits until the answers are in, so what follows sees a settled screen. Steps that must happen
 * while a call is still under way use press or fireEvent instead.
 */
async function go(name: string | RegExp) {
  await press(name);
  await allAnswered();
}

/**
 * The query gives null where a get would throw, so a test can also state that a button is absent.
 */
const has = (name: string) => screen.queryByRole('button', { name }) !== null;
/**
 * Lists the edits in the order they were sent, including those that were refused or whose answer
 * was lost.
 */
const edits = () => sandbox.received('EditRequestFor').map(({ body }) => body);

/**
 * Several cards have their own "Add", so the search is confined to the card of this name.
 */
async function addIn(name: 'Other Info' | 'Add Supplier') {
  fireEvent.press(card(name).getByText('Add'));
  await allAnswered();
}

/**
 * Taken from the sandbox's own signature, so the sketch of a request cannot drift away from what
 * play accepts.
 */
type Sketch = Parameters<typeof sandbox.play<'raise request'>>[2];

/**
 * Gives back the request's id, which a quotation's lines then refer to.
 */
function approved(sketch?: Sketch) {
  const request = sandbox.play('raise request', 'imran', sketch);
  sandbox.play('approve document', request);
  return request;
}

/** An upcoming RFQ that has taken 10 of the first request's 40 ball bearings. */
function upcoming(request = approved()) {
  // The 10 is less than the 40 requested, and opensIn keeps bidding from having begun; a quotation
  // raised without it is live at once, as the live test relies on.
  const lines = [{ request, item: 5001, quantity: 10, description: 'Sealed' }];
  return sandbox.play('raise quotation', 'imran', request, { opensIn: 2, lines });
}

// The clock stands at noon on 10 February 2026, which puts 2026 into the codes and leaves the end
// date picked later, 20 February, ahead.
beforeEach(() => {
  setDay('2026-02-10T12:00:00', 'nothing yet');
});

test('the list drops a late answer, and opens again on the tab chosen last', async () => {
  upcoming();
  sandbox.play('raise quotation', 'imran', approved());
  await open('RequestQuotionMainIndex');
  const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  const codes = () => screen.queryAllByText(/^RFQ Code/).map(({ props }) => props.children);

  // The answer for Live is held back 150 ms, so it comes in after the one for Upcoming. A list
  // that took whichever answer came last would show the live RFQ under the wrong tab.
  sandbox.next({ path: 'Landing', query: { status: 'Live' }, do: 'stall', ms: 150 });
  tab('Live');
  tab('Upcoming');
  await allAnswered();
  expect(codes()).toEqual(['RFQ Code: RFQ-DRW-2026-0001']);

  // Leaving and opening anew shows that the chosen tab outlives the screen: the last Landing call
  // must already ask for Upcoming.
  await go('Back');
  act(() => NavigationService.navigate('RequestQuotionMainIndex'));
  await allAnswered();
  expect(sandbox.received('Landing').at(-1)?.query).toMatchObject({ status: 'Upcoming' });
});

describe('the details', () => {
  const answering = (answer: RequestForQuotation) =>
    sandbox.next({ path: 'QuotationDetails', do: 'answer', answer });

  // The spaces and capitals are deliberate, since canEdit trims and lowers the status first: "
  // live " becomes "live" and passes, while "closed" is not among the editable ones.
  test.each([
    [' live ', true],
    ['Prepared', true],
    ['Closed', false],
    ['Approved', false],
  ])('of an RFQ that is %p offer an edit: %p', async (status, expected) => {
    answering({ requestForQuotationId: 7, status });
    await open('RQDetails', { requestForQuotationId: 7 });
    expect(has('Edit')).toBe(expected);
  });

  test('show no date and no edit when the read fails', async () => {
    // The label stays while its value is missing; looking for 2026 anywhere would catch a made-up
    // date.
    sandbox.next({ path: 'QuotationDetails', do: 'fail' });
    await open('RQDetails', { requestForQuotationId: upcoming() });
    expect([isShown('Created Date'), isShown(/2026/), has('Edit')]).toEqual([true, false, false]);
  });

  test('lead to a line, which tells of its request only when it has one', async () => {
    // Gypsum has no request: its reference id and quantity are both 0. Bearing carries no unit
    // name, so the "Pcs" expected in "40 Pcs" is the fallback unit.
    const rowList = [
      { itemName: 'Gypsum', rfqquantity: 3, uoMname: 'Kg', referenceId: 0, referenceQuantity: 0 },
      { itemName: 'Bearing', rfqquantity: 5, referenceId: approved(), referenceQuantity: 40 },
    ];
    // An arranged answer serves one read, so a second one stands ready for the details being read
    // again.
    answering({ requestForQuotationId: 7, rowList });
    answering({ requestForQuotationId: 7, rowList });
    await open('RQDetails', { requestForQuotationId: 7 });
    expect(isShown('You have added items with reference')).toBe(true);
    const rows = () => ['Request Quantity', 'Item Purpose', 'Request Date'].map(isShown);

    await go(/^Gypsum/);
    expect([isShown('3 Kg'), ...rows()]).toEqual([true, false, false, false]);
    // An id of 0 must not set off a read. This is checked before Bearing is opened, because that
    // line does have a request to fetch.
    expect(sandbox.received('DetailsById')).toEqual([]);
    await go('Back');
    await go(/^Bearing/);
    expect([isShown('40 Pcs'), ...rows()]).toEqual([true, true, true, true]);
  });
});

describe('a new RFQ', () => {
  // The order matters: the warehouses belong to the plant, and the item picker does not open until
  // organisation, plant and warehouse are chosen. It ends with the first request's lines on offer.
  async function openPicker() {
    await pick('RFQ Type', 'Standard RFQ');
    await pick('Purchase Org.', 'Local Procurement');
    await pick('Plant', 'North Works');
    await pick('Warehouse', 'North Main Store');
    await go('Add Item With Reference');
    await pick('Reference', /0001/);
  }

  const BALL = 'Ball Bearing 6205';
  const BELT = 'V-Belt B72';
  const quantityOf = (name: string) => card(name).getByLabelText('RFQ Qty');
  const enter = (name: string, text: string) => retype(quantityOf(name), text);
  // "Quotation Quantity" takes 18 characters and the separator 3 more, so cutting 21 leaves the
  // bare number. The newest line comes first.
  const listed = () =>
    screen.queryAllByText(/^Quotation Quantity/).map(({ props }) => props.children.slice(21));

  // Both requests hold the ball bearing, 40 in the first and 7 in the second, so that lines of one
  // item from two requests can be told apart.
  beforeEach(async () => {
    approved();
    approved({ lines: [[5001, 7]] });
    await open('CreateEditRQ');
  });

  test('asks for its site before items, and for its fields before anything is sent', async () => {
    await go('Add Item With Reference');
    await see('Please select plant, purchase org and warehouse first !');
    await go('Save');
    // The missing suppliers are not mentioned yet, because refusalOf is meant for a form whose
    // required fields are filled.
    expect(isShown('Please add minimum 3 Supplier')).toBe(false);
    expect([onView(), sandbox.received('CreateRequestFor')]).toEqual(['CreateEditRQ', []]);
  });

  test('caps a quantity as it is typed, and takes no line without a valid one', async () => {
    await openPicker();
    await pick('Add Individual Items', BALL);
    // The 4 goes in first so that the refused 41 has something to fall back to. Place All later
    // adds the remaining lines without touching that 4.
    await enter(BALL, '4');
    await enter(BALL, '41');
    await see('RFQ Qty can not be greater than Request Qty');
    await pick('Add Individual Items', BALL);
    await see('Item Already Added');
    await go('Place All');
    expect(quantityOf(BALL).props.value).toBe('4');

    await enter(BELT, '2');
    // Unlike a number that is too high, a negative one empties the field instead of restoring the
    // 2.
    await enter(BELT, '-2');
    await see('Please Enter Positive Number');
    expect(quantityOf(BELT).props.value).toBe('');
    // With the third line gone, the belt's empty quantity is the one thing that can stop Add.
    await go('Remove Roller Bearing 22212');
    await go('Add');
    await see('Please Provide a valid RFQ Quantity');
    // A comma is let through while typing and is refused on Add.
    await enter(BELT, '1,5');
    await go('Add');
    await see('"1,5" is not a number');

    fireEvent.press(card(BELT).getByText('Make All'));
    const add = screen.getByRole('button', { name: 'Add' });
    // Two presses with no wait between them must count as one: neither a doubled line nor the
    // warning about a repeated reference may appear.
    fireEvent.press(add);
    fireEvent.press(add);
    await allAnswered();
    expect([onView(), ...listed()]).toEqual(['CreateEditRQ', '4', '25']);
    expect(isShown('This PR Reference already added!')).toBe(false);
  });

  test('keeps its quantities when a request is chosen again, and one for each request', async () => {
    await openPicker();
    await pick('Add Individual Items', BALL);
    await enter(BALL, '4');
    await go('Add');

    await go('Add Item With Reference');
    await pick('Reference', /0001/);
    await pick('Add Individual Items', BALL);
    // The same item of the same request is refused, so this 9 is lost and the 4 taken earlier
    // stays.
    await enter(BALL, '9');
    await go('Add');
    await see('This PR Reference already added!');
    await pick('Reference', /0002/);
    await go('Place All');
    // The item is the same but the request is not, so the 4 must not show up here. The 7 typed
    // next is exactly what the second request allows.
    expect(quantityOf(BALL).props.value).toBe('');
    await enter(BALL, '7');
    await go('Add');
    expect(listed()).toEqual(['7', '4']);

    // The first button belongs to the newest line, the 7 from the second request. Removing by item
    // alone would take the 4 as well.
    fireEvent.press(screen.getAllByRole('button', { name: `Remove ${BALL}` })[0]!);
    expect(listed()).toEqual(['4']);
  });

  test('asks again for warehouses that failed to come, when their plant is picked again', async () => {
    // The first pick gets no answer. Picking the same plant again must ask anew, although the
    // value in the field has not changed.
    sandbox.next({ path: 'WarehouseDDL', do: 'dead' });
    await pick('Plant', 'North Works');
    await pick('Plant', 'North Works');
    await pick('Warehouse', 'North Main Store');
    expect(chosenIn('Warehouse')).toBe('North Main Store');
  });

  test('asks again for lines that failed to come, and keeps two of one item apart', async () => {
    sandbox.next({ path: 'GetItemsForPRReference', do: 'dead' });
    await openPicker();
    await see('Total Item 0');

    // Both lines have item 5001 and differ in their label alone, so a list keyed by item id would
    // merge them or write one quantity into both.
    const line = { value: 5001, itemCode: 'BRG', referenceQuantity: 9 };
    const answer = [BALL, 'Spare'].map((label) => ({ ...line, label }));
    sandbox.next({ path: 'GetItemsForPRReference', do: 'answer', answer });
    await pick('Reference', /0001/);
    await pick('Add Individual Items', 'Spare');
    await go('Place All');
    await enter(BALL, '4');
    await enter('Spare', '9');
    await go('Add');
    expect(listed()).toEqual(['9', '4']);
  });

  test('invites each supplier once, also when the picker is left by its arrow', async () => {
    await addIn('Add Supplier');
    // Add with no supplier chosen must stay on the picker.
    await go('Add');
    expect(onView()).toBe('AddSupplierOfRFQ');
    // The search text holds an ampersand, which would cut a query string short if it were sent
    // unescaped.
    await pick('Supplier', /^Ambertide/, 'e & s');
    await go('Add & New');
    expect(chosenIn('Supplier')).toBe('');
    // Add & New has already taken this supplier, so the second try is refused, and leaving by Back
    // neither drops nor doubles the one taken.
    await pick('Supplier', /^Ambertide/);
    await go('Add');
    await see('This supplier already added!');
    await go('Back');
    expect(screen.getAllByText('Ambertide & Sons')).toHaveLength(1);
  });
});

describe('an edit', () => {
  test('keeps the stored terms through a visit to them; the amount goes with its carrier, the address with its store', async () => {
    await open('CreateEditRQ', { rfqId: upcoming() });
    await addIn('Other Info');
    await pick('Currency', 'US Dollar');
    await go('Add');
    await see(/is USD.*Address Gate 2.*Provider Company,Transport Amount 1500/);

    await addIn('Other Info');
    expect([chosenIn('Currency'), chosenIn('Transport Provider')]).toEqual([
      'US Dollar',
      'Company',
    ]);
    expect(screen.getByLabelText('Transport Amount')).toHaveDisplayValue('1500');
    const charge = screen.getByRole('checkbox', { name: 'Transport Charge' });
    // Switching the charge off takes the provider away, which a local RFQ's terms cannot do
    // without, so Add is refused until it is chosen again.
    fireEvent.press(charge);
    await go('Add');
    await see('Please fill all the fields');
    fireEvent.press(charge);
    await pick('Transport Provider', 'Company');
    // The 90 belongs to Company. Changing to Supplier drops it, which is why the cost is sent as 0
    // and neither as 90 nor as the stored 1500.
    await type('Transport Amount', '90');
    await pick('Transport Provider', 'Supplier');
    await go('Add');
    // The new store brings its own delivery address, so Shed 5 replaces Gate 2 in what is sent.
    await pick('Warehouse', 'Spares & Tools Store');
    await go('Update');
    expect(edits()).toMatchObject([
      {
        currencyCode: 'USD',
        transportCostProvider: 'Supplier',
        transportCost: 0,
        deliveryAddress: 'Shed 5, North Works, Gazipur',
      },
    ]);
  });

  test('that turns an RFQ foreign leaves its taka and its transport behind, for the way back', async () => {
    await open('CreateEditRQ', { rfqId: upcoming() });
    // Choosing what is already chosen must not reset the terms.
    await pick('Purchase Org.', 'Local Procurement'); // the same again
    await see(/is BDT.*Provider Company,Transport Amount 1500/);
    await pick('Purchase Org.', 'Foreign Procurement');
    await see(/is USD.*Provider N\/A,Transport Amount 0/);
    await addIn('Other Info');
    expect(isShown('Transport Provider')).toBe(false);
    await go('Back');
    // The way back finds the stored provider and its 1500 again, although the foreign summary
    // showed N/A and 0.
    await pick('Purchase Org.', 'Local Procurement');
    await see(/is BDT.*Provider Company,Transport Amount 1500/);
  });

  test('of an RFQ without terms finds its address and incoterm, and can be saved without them', async () => {
    // With this organisation the form asks for an incoterm and offers no transport charge.
    const request = approved({ site: { org: 12 } });
    const rfqId = sandbox.play('raise quotation', 'imran', request, {
      opensIn: 2,
      terms: { address: '', payment: '' },
    });
    await open('CreateEditRQ', { rfqId });
    expect(chosenIn('Incoterm')).toBe('FOB (Free on Board)');
    await addIn('Other Info');
    expect(isShown('Transport Charge')).toBe(false);
    // The terms screen insists on being complete, but refusalOf does not look at the terms, so the
    // RFQ can be saved once that screen is left. The address sent comes from the warehouse, as the
    // stored one is empty.
    await go('Add');
    await see('Please fill all the fields');
    await go('Back');
    await go('Update');
    expect(edits()).toMatchObject([
      { deliveryAddress: 'Gate 2, North Works, Gazipur', incotermsId: 11 },
    ]);
  });

  test('of a live RFQ changes its timeline, and nothing that suppliers bid on, not even a missing title', async () => {
    const rfqId = sandbox.play('raise quotation', 'imran', approved(), { title: '' });
    await open('CreateEditRQ', { rfqId });
    // The first word of a pair completes the sentence expected on the screen and is matched to the
    // letter, spelling included.
    const locks: [string, () => unknown][] = [
      ['pick attatchments', () => press(/^\+/)],
      ['remove attatchments', () => press(/^Remove.*pdf/)],
      ['change other info', () => addIn('Other Info')],
      ['change reference type', () => fireEvent.press(screen.getByRole('radio'))],
      ['add item', () => press('Add Item With Reference')],
      ['add Supplier', () => addIn('Add Supplier')],
      ['remove Supplier', () => press('Remove Ambertide & Sons')],
    ];
    for (const [what, attempt] of locks) {
      await attempt();
      await see(`You can not ${what} on live mode`);
    }
    for (const name of ['RFQ Type', 'Purchase Org.', 'Plant', 'Warehouse'])
      expect(screen.getByRole('combobox', { name })).toBeDisabled();
    expect(screen.getByLabelText('RFQ Title')).toBeDisabled();
    // No message is awaited here; the totalItems of 3 in the edit below shows that the line
    // stayed.
    await press('Remove V-Belt B72');

    fireEvent(screen.getByLabelText('End Date'), 'pick', '2026-02-20');
    fireEvent(screen.getByLabelText('End Time'), 'pick', '17:45');
    await go('Update');
    await see('Update Successfull');
    expect(edits()).toMatchObject([
      { validTillDate: '2026-02-20T17:45:00', totalItems: 3, partnerList: [{}, {}, {}] },
    ]);
  });

  test('stays empty and silent without its RFQ', async () => {
    // An unreadable answer must leave the form empty and raise no alert.
    sandbox.next({ path: 'QuotationDetails', do: 'garbage' });
    await open('CreateEditRQ', { rfqId: upcoming() });
    expect([chosenIn('Plant'), screen.queryByRole('alert')]).toEqual(['', null]);
  });

  test('waits for a file on its way, is sent once and as checked, and loses nothing by a failure', async () => {
    await open('CreateEditRQ', { rfqId: upcoming() });
    // The upload hangs until sandbox.release, and the edit that follows it is refused once, so one
    // test meets both the wait and the failure.
    sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
    sandbox.next({ path: 'EditRequestFor', do: 'refuse', text: 'No' });
    await press(/^\+/);
    await waitFor(() => expect(sandbox.received('UploadFile')).toHaveLength(1));
    const update = screen.getByRole('button', { name: 'Update' });
    // Both presses fall while the file is on its way, and one edit must come of them.
    fireEvent.press(update);
    fireEvent.press(update);
    await waitFor(() => expect(has('Update')).toBe(false));
    // Pressed after the form was checked with three suppliers. Both bodies must still hold three,
    // since two would be fewer than the check allows.
    fireEvent.press(screen.getByLabelText('Remove Ambertide & Sons'));
    sandbox.release();
    await see('Something went wrong!');

    await go('Update');
    expect(onView()).toBe(BELOW);
    // The stored file keeps its id and the new one is sent with 0. The retry must carry both
    // again.
    const attachmentList = [
      { id: expect.any(Number), attachmentId: expect.stringMatching(/Technical-sheet.pdf$/) },
      { id: 0, attachmentId: expect.stringMatching(/Drawing/) },
    ];
    const body = { attachmentList, partnerList: [{}, {}, {}] };
    expect(edits()).toMatchObject([body, body]);
  });

  test('whose answer was lost is looked at again, without a question of a second RFQ', async () => {
    await open('CreateEditRQ', { rfqId: upcoming() });
    await type('RFQ Title', ' and seals');
    // The edit reaches the server and the answer is lost. The second Update finds the RFQ changed
    // and sends nothing, the third sends, so three presses make two edits.
    sandbox.next({ path: 'EditRequestFor', do: 'cut' });
    await go('Update');
    await see(NOT_CONFIRMED);
    await go('Update');
    await see(/^This has changed meanwhile/);
    await go('Update');
    expect([onView(), edits().length]).toEqual([BELOW, 2]);
  });

  test('without reference takes single items, until the reference type is changed', async () => {
    const lines = [{ item: 5005, quantity: 3, description: '' }];
    const rfqId = sandbox.play('raise quotation', 'imran', approved(), { opensIn: 2, lines });
    await open('CreateEditRQ', { rfqId });
    await go('Add Item Without Reference');
    // With both fields empty the quantity is asked for first, then the item.
    await go('Add');
    await see('Please enter quantity.');
    await type('Quantity', '2.5');
    await go('Add');
    await see('Please select an item.');
    await pick('Item', 'Fly Ash', 'ash');
    await go('Add description');
    await type('Description', 'Dry');
    await go('Add');
    await pick('Warehouse', 'Spares & Tools Store'); // takes no line along

    // The lost edit did store Fly Ash. Once the RFQ has been looked at again, the line typed here
    // with row id 0 must not stand beside its stored twin.
    sandbox.next({ path: 'EditRequestFor', do: 'cut' });
    await go('Update');
    await go('Update');
    await see(/^This has changed meanwhile/);
    expect(screen.getAllByText(/^Fly Ash/)).toHaveLength(1);
    expect(edits().at(0)).toMatchObject({
      rowList: [
        { itemId: 5005, rfqquantity: 3 },
        { itemId: 5007, rfqquantity: 2.5, referenceId: 0, rowId: 0, description: 'Dry' },
      ],
    });
    // Changing the reference type drops the lines, so the next save stops at refusalOf's check for
    // items.
    fireEvent.press(screen.getByRole('radio'));
    await go('Update');
    await see('Please add Item');
  });
});
