/*
 * Plays the case where the server does its work but the answer never arrives. Each entry in
 * `cases` opens a list, fills a new form and sends it while the sandbox cuts the answer; the user
 * has to stay in the form with a warning, and the list has to show the new item afterwards. Two
 * further tests cover a second try that is refused, and edits and deletions. Since the saved item
 * must be the only thing that matches `tells`, every test starts on a fixed day with 'nothing
 * yet'.
 */
import { fireEvent } from '@testing-library/react-native';
import { allAnswered, onView, see, setDay, type } from '@testing/app';
import { openAs } from '@testing/buying';
import { card, go, isShown, pick, pickDay, retypeIn, search, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { lookUnder, NOT_CONFIRMED } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';

/**
 * Both the clock and the dates typed into the forms use this day, so the two cannot drift apart.
 */
const TODAY = '2026-06-15';

type Case = {
  as?: string;
  /** The list, from which the form is opened. */
  list: To;
  /** What the server needs to have beforehand. */
  given?: () => void;
  /** Leaves none of the new one's kind on show. */
  narrow?: () => Promise<void>;
  /**
   * Starts on the empty form and must stop short of the button that sends.
   */
  fill: () => Promise<void>;
  /**
   * Pressed in this order; the first one is also what gets pressed for the second try.
   */
  send: string[];
  /**
   * Used twice: to cut the answer and to count the requests that went out.
   */
  path: string;
  /** In place of the general words. */
  said?: string;
  /** It asks before it is sent once more. */
  asksAgain?: true;
  /** What the list says of the new one. */
  tells: string | RegExp;
};

async function typeAll(texts: Record<string, string>) {
  for (const [label, text] of Object.entries(texts)) await type(label, text);
}

/**
 * Picks in the order the object is written, so a choice that depends on another has to come after
 * it.
 */
async function pickAll(choices: Record<string, string | RegExp>) {
  for (const [label, choice] of Object.entries(choices)) await pick(label, choice);
}

const BALL = 'Ball Bearing 6205';

/**
 * Several cards carry an 'Add', so the press is confined to the named one.
 */
async function addIn(name: string) {
  fireEvent.press(card(name).getByText('Add'));
  await allAnswered();
}

const site = {
  'Purchase Org.': 'Local Procurement',
  Plant: 'North Works',
  Warehouse: 'North Main Store',
};

/**
 * Shared by the draft and the submitted claim, which differ only in the button and in the words
 * that follow. The first 'Add' opens a line and the second puts it into the claim.
 */
async function fillClaim() {
  await tap('Other');
  await type('Comments', 'Guests');
  await go('Add');
  await pickAll({ 'Cost Center': 'Head Office', 'Cost Element': 'Entertainment' });
  await pick('Profit Center', 'Corporate Services');
  await typeAll({ Description: 'Tea', Amount: '120' });
  await go('Add');
}

const cases: Record<string, Case> = {
  'an IOU': {
    list: ['IOUApplicationMainIndex'],
    async fill() {
      for (const label of ['From Date', 'To Date']) await pickDay(label, TODAY);
      await typeAll({ 'IOU Amount (BDT)': '400', Description: 'Fares' });
    },
    send: ['Send Request'],
    path: 'IOUApplicationCreateEdit',
    tells: 'Pending',
  },
  'a loan': {
    list: ['LoanApplicationMainIndex'],
    async fill() {
      await pick('Loan Type', 'Personal Loan');
      await typeAll({ 'Loan Amount': '1000', 'Installment No.': '4', Description: 'Roof' });
      await pickDay('Effective Date', TODAY);
    },
    send: ['Send Request'],
    path: 'LoanCRUD',
    tells: 'Pending',
  },
  'a claim': {
    list: ['ExpenseApplicationMainIndex'],
    // A draft does not belong under 'Approved'. Seeing it after the way back therefore shows that
    // the list did not stay on this tab.
    narrow: () => tap('Approved'),
    fill: fillClaim,
    send: ['Save as Draft'],
    path: 'CreateExpenceRegisterApps',
    tells: /120/,
  },
  'a submitted claim': {
    list: ['ExpenseApplicationMainIndex'],
    fill: fillClaim,
    send: ['Bill Submit'],
    path: 'CreateExpenceRegisterApps',
    said: lookUnder('Pending'),
    tells: /120/,
  },
  'a task': {
    list: ['TodoMasterMainIndex', {}],
    narrow: () => tap('JOB DESCRIPTION'),
    async fill() {
      await tap('Instant Task');
      await type('Task Name', 'Count the bags');
    },
    send: ['Save'],
    path: 'CreateToDo',
    tells: 'Count the bags',
  },
  'a fuel requisition': {
    as: 'nadia',
    list: ['FuelRequisitionMainIndex'],
    async fill() {
      await pickDay('Requsition Date', TODAY);
      await pick('Fuel Type', 'Diesel');
      await pick('Vehcile No', /31-4207/, '31-4');
    },
    send: ['Save'],
    path: 'CreateUpdateFuelRequsition',
    tells: /^Code: FR-/,
  },
  'a car request': {
    list: ['CarRequisitionMainIndex'],
    async fill() {
      await typeAll({ 'Start Point': 'Gate', Destination: 'Mill Ghat' });
      await type('Purpose (In Details)', 'Stock count');
      for (const label of ['Start Date', 'End Date']) await pickDay(label, TODAY);
      await pickDay('Start Time', '09:05');
      await pickDay('End Time', '17:30');
      await pick('Tour Type', 'Offical');
      await tap('Add Employee');
      await search('Rahim Uddin');
      await go('Rahim Uddin', 'Next');
      await type(/^Pickup Point of Rahim/, 'Main gate');
    },
    send: ['Send Request'],
    path: 'CreateStuffBusBooking',
    tells: /^Start date/,
  },
  'a mason bill': {
    as: 'rafiq',
    list: ['MasonProgramIndex'],
    // Shows the first of June only, while the programme is dated the fifteenth, so the new bill
    // falls outside the range.
    async narrow() {
      for (const label of ['From Date', 'To Date']) await pickDay(label, '2026-06-01');
      await tap('Show');
    },
    async fill() {
      await pick('Program Type', 'Mason Program');
      await pickDay('Program Date', TODAY);
      await pick('Channel', 'Dealer Sales');
      // 3 masons at 12.5 each give the total of 37.5 that the list has to tell.
      await typeAll({ 'Number of Mason': '3', 'Per Unit Food Cost': '12.5' });
      await type('Program Venue', 'Ghat');
    },
    send: ['Save'],
    path: 'MassonBillEntry',
    tells: 'Total Cost: 37.5 BDT',
  },
  'a month of market share': {
    as: 'rafiq',
    list: ['MarketShareEntryMainIndex'],
    async fill() {
      await pickAll({ Month: 'May', Year: '2026' });
      await type('Quantity of Quistral Cement', '4200');
    },
    send: ['Save'],
    path: 'CreateMarketShareSalesContribution',
    tells: 'Quantity: 4200',
  },
  'a referral': {
    list: ['InternalReferenceLanding'],
    narrow: () => tap('Dismissed'),
    async fill() {
      await pickAll({ Industry: /^Agro/, 'Tentative Budget': /^Below/ });
      await typeAll({
        'Company Name': 'Boro Mills',
        'No. Of Employee': '12',
        'No. Branch': '1',
        Address: 'Tongi',
        'Describe the functionalities & feature needs': 'Pay',
        Name: 'Karim',
        'Mobile No.': '01711000444',
        Email: 'karim@boro.example',
        'Which software are you currently using?': 'None',
        'What is the current challenges you are facing?': 'Time',
      });
    },
    send: ['Save'],
    path: 'CRMLeadAccountSaveForQuillmoran',
    tells: 'Boro Mills',
  },
  'a purchase request': {
    as: 'imran',
    list: ['PurchaseReqestIndex'],
    async fill() {
      await pickDay('Required Date', '2026-07-01');
      await pickAll({ ...site, 'Request Type': 'Service PR' });
      await type('Request Purpose', 'Repairs');
      await tap('Add Item');
      await pick('Item', /^Motor Rewinding/, 'mot');
      await typeAll({ 'Request Quantity': '2', 'Item Purpose': 'Kiln fan' });
      await tap('Add');
    },
    send: ['Save & Send', 'CONFIRM'],
    path: 'CreatePurchaseRequest',
    asksAgain: true,
    // The new request is not approved yet, so this tab cannot show it.
    narrow: () => tap('Approved'),
    tells: /0001/,
  },
  'a purchase order': {
    as: 'imran',
    list: ['PurchaseOrderIndex'],
    async fill() {
      await pickAll({ 'General Ledger': 'Stores & Spares', 'Order Type': 'Service PO', ...site });
      await pick('Reference Type', 'Without Reference');
      await typeAll({ 'Lead Time(Day)': '10', 'Pay After MRR(Day)': '30' });
      await pick('Supplier', /^Ambertide/);
      await tap('Add Item Without Reference');
      await pickAll({ 'Cost Center': 'Sales', Item: 'Motor Rewinding' });
      await typeAll({ Quantity: '4', 'Base Price (BDT)': '250' });
      await tap('Add Item');
    },
    send: ['Place Order', 'CONFIRM'],
    path: 'CreateStanderd',
    asksAgain: true,
    // Narrows twice, by status and by a search that 0001 does not match; both have to give way
    // before the new order can be seen.
    async narrow() {
      await go('Filter', 'Approved', 'View');
      await tap('Search');
      await search('PO-X');
    },
    tells: /0001/,
  },
  'an RFQ': {
    as: 'imran',
    list: ['RequestQuotionMainIndex'],
    // The form takes its item from a reference, so an approved request has to exist first. It is
    // the 0001 picked below.
    given: () => sandbox.play('approve document', sandbox.play('raise request', 'imran')),
    async fill() {
      await type('RFQ Title', 'Bearings');
      await pickAll({ 'RFQ Type': 'Standard RFQ', ...site });
      // Bidding opens the day after the fixed one and ends before the delivery. The keys become
      // the labels 'Delivery Date', 'Start Date' and 'End Date'.
      const when = { Delivery: '2026-07-01', Start: '2026-06-16', End: '2026-06-18' };
      for (const [name, day] of Object.entries(when)) await pickDay(`${name} Date`, day);
      for (const label of ['Start Time', 'End Time']) await pickDay(label, '09:30');
      await addIn('Other Info');
      await pickAll({ 'Payment Terms': 'Credit', 'VAT/AIT': 'Included' });
      await tap('Transport Charge');
      await pickAll({ TDS: 'Excluded', VDS: 'Included', 'Transport Provider': 'Supplier' });
      await type('Terms & condition', 'Net');
      await tap('Add');
      await tap('Add Item With Reference');
      await pick('Reference', /0001/);
      await pick('Add Individual Items', BALL);
      await retypeIn(BALL, 'RFQ Qty', '4');
      await tap('Add');
      await addIn('Add Supplier');
      await pick('Supplier', /^Ambertide/);
      // 'Add & New' keeps the supplier form open for the next one; the plain 'Add' after the third
      // ends it.
      await tap('Add & New');
      await pick('Supplier', /^Lanternway/);
      await tap('Add & New');
      await pick('Supplier', /^Tindervale/);
      await tap('Add');
    },
    send: ['Save'],
    path: 'CreateRequestForQuotation',
    asksAgain: true,
    narrow: () => tap('Closed'),
    tells: /RFQ-DRW-2026-0001/,
  },
  'a receipt': {
    as: 'imran',
    list: ['GrnIndex'],
    given() {
      // 40 are ordered and 15 received below, so the receipt takes only a part of the order.
      const order = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100]] });
      sandbox.play('approve document', order);
    },
    async fill() {
      await pickAll({ Plant: site.Plant, Warehouse: site.Warehouse });
      await tap('Add Item With Reference');
      await pick('Reference', /0001/);
      await tap('Place All');
      // 'Place All' has filled in a quantity already, so this one is replaced.
      await retypeIn(BALL, 'GRN Qty', '15');
      await tap('Add');
      await type('Challan No.', '77');
      await pickDay('Challan Date', TODAY);
    },
    send: ['Save'],
    path: 'CreateReceiveInventoryTransaction',
    // As with the mason bill, the range ends before the day on which the receipt is made.
    async narrow() {
      await tap('Filter');
      for (const label of ['From Date', 'To Date']) await pickDay(label, '2026-06-01');
      await tap('View');
    },
    tells: /0001/,
  },
};

beforeEach(() => setDay(`${TODAY}T13:00:00`, 'nothing yet'));

test.each(Object.keys(cases))(
  '%s whose answer is lost stays in its form, and the list tells that it is there',
  async (name) => {
    const {
      as = 'rahim',
      list,
      given,
      narrow,
      fill,
      send,
      path,
      tells,
      said = NOT_CONFIRMED,
    } = cases[name]!;
    // Has to run before the app opens, so that the first load already finds these documents.
    given?.();
    await openAs(as, ...list);
    await narrow?.();
    // Without this, an item that was there from the start could pass for the new one at the end.
    expect(isShown(tells)).toBe(false);
    await tap('Add');
    await fill();
    const form = onView();
    // Counted beforehand, so that the comparison further down sees only what this form sends.
    const before = bodies(path).length;
    sandbox.next({ path, do: 'cut' });
    await go(...send);
    await see(said);
    // Here a second press must bring up the question first. CANCEL then has to send nothing, which
    // the count below confirms.
    if (cases[name]!.asksAgain) {
      await tap(send[0]!);
      await see(/^This may have been saved already. /);
      await tap('CANCEL');
    }
    // Still on the form, and exactly one request: the app did not quietly send the lost one again.
    expect([onView(), bodies(path).length - before]).toEqual([form, 1]);
    await tap('Back');
    // Not every form asks on the way out, so the question is answered only where it comes up.
    if (isShown('This may have been saved. Leave all the same?')) await tap('LEAVE');
    // The narrowing from before is still to be overcome here: the list has to show the item
    // although it was hidden when the form was opened.
    expect([onView(), isShown(tells)]).toEqual([list[0], true]);
  },
);

test('a refusal of the second try does not make the first undone', async () => {
  const { list, fill, send, path } = cases['a purchase request']!;
  await openAs('imran', ...list);
  await tap('Add');
  await fill();
  // First the answer is lost, then the second try is refused. The refusal concerns that try alone,
  // and the first may still have been saved, so a third press has to ask again.
  for (const trouble of ['cut', 'fail'] as const) {
    sandbox.next({ path, do: trouble });
    await go(...send);
  }
  await tap(send[0]!);
  await see(/^This may have been saved already. /);
});

test('an edit can simply be sent again, and a deletion leads to the list that tells', async () => {
  // `as const` keeps the route name a literal, which opening a screen by name needs.
  const [list, path] = ['LeaveApplicationMainIndex', 'CRUDLeaveApplication'] as const;
  sandbox.play('apply', 'rahim', { kind: 'leave' });
  await openAs('rahim', list);
  await go('Pending', 'Edit');
  sandbox.next({ path, do: 'cut' });
  await tap('Update');
  await see('Something went wrong.');
  // Sending the same change twice leaves the same result, so there is no question in between, and
  // the second answer leads back to the list.
  await tap('Update');
  expect(onView()).toBe(list);

  await go('Pending', 'Delete');
  sandbox.next({ path, do: 'cut' });
  await tap('CONFIRM');
  await see(NOT_CONFIRMED);
  // The deletion was carried out although its answer was cut, so the list must no longer show the
  // application.
  expect([onView(), isShown('Pending')]).toEqual([list, false]);
});
