/*
 * Drives the four screens that make a statement through their real controls, against a sandbox
 * that plays the server, and checks what the user sees and which bodies were posted. A test first
 * plays an RFQ with its bids, then opens the form over the list of statements, fills it by labels
 * and saves. Next answers can be failed, refused, held or cut beforehand, which is how lost and
 * late answers are reached. Store, screens and sandbox are shared within a test, so the order of
 * steps matters: bids have to be closed and answers arranged before the press that asks for them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, retype, see, setDay } from '@testing/app';
import { tapOnly } from '@testing/app';
import { openAs } from '@testing/buying';
import { card, go, isShown, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { FlatList, Keyboard } from 'react-native';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';
import * as grid from './bySupplier/grid';

const [AMBERTIDE, TINDERVALE] = ['Ambertide & Sons', 'Tindervale Trading'];
const [O_FARROW, MEGHNA] = ["O'Farrow Industrial Supply", 'মেঘনা Hardware + Tools'];
const [FIRST, SECOND] = ['1st Place, Add Choice', '2nd Place, Add Choice'];
/**
 * The ends of the posting paths. They pick the bodies that were sent and name the call whose next
 * answer is arranged.
 */
const [BY_SUPPLIER, BY_ITEM] = ['CreateAndUpdateSupplierWiseCS', 'CreateAndUpdateItemWiseCS'];
const COSTS = 'CreateOrUpdateCostComponentTransaction';

// The day is fixed because a cost entry carries its date: the body expected further down has
// 2026-02-10.
beforeEach(() => setDay('2026-02-10T12:00:00', 'nothing yet'));

/**
 * Each line asks for 10 pieces, so 10 is the limit behind every quantity warning for RFQs raised
 * here.
 */
function raised(org: number, items: number[]) {
  const lines = items.map((item): [number, number] => [item, 10]);
  return sandbox.play('raise quotation', 'imran', { site: { org }, lines });
}

/** Ten of each item, at 100, 110 and 120. */
function local(items = [5001]) {
  const rfq = raised(11, items);
  // The rate tells the supplier: 100 is Ambertide's, 110 O'Farrow's and 100 + 10 * 2 = 120
  // Meghna's. With the VAT of 5, a test can see from a figure whose bid has filled a field.
  [4001, 4004, 4005].forEach((partner, at) => {
    const rates = items.map(() => 100 + 10 * at);
    sandbox.play('bid', 'imran', rfq, { partner, rates, vat: 5 });
  });
  sandbox.play('close bidding', rfq);
  return rfq;
}

/**
 * Here a bid has a rate for each port instead of a single one. Tindervale offers two ports, so
 * there is a choice to make; O'Farrow offers only Shanghai.
 */
function foreign() {
  const rfq = raised(12, [5001]);
  sandbox.play('bid', 'tindervale', rfq, { rates: [{ Singapore: 20, Salalah: 21 }] });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [{ Shanghai: 22 }] });
  sandbox.play('close bidding', rfq);
  return rfq;
}

/**
 * Navigates without a press, and returns only once the requests of the new screen are answered.
 * Also used to leave a form without its Back button, and so without its question.
 */
async function show(...[name, params]: To) {
  await act(async () => NavigationService.navigate(name, params as never));
  await allAnswered();
}

/** The screen over a page in the hub's place, so that a success leads to `BELOW`. */
async function open(...to: To) {
  await openAs('imran', 'ComparativeStatementIndex');
  await show(...to);
}

/**
 * What the fields of one label hold, in the order of the tree. The position is the only link to an
 * item or a supplier, which is why expectations are whole lists.
 */
const values = (label: string) => screen.getAllByLabelText(label).map(({ props }) => props.value);
const fill = (label: string, text: string, at = 0) =>
  retype(screen.getAllByLabelText(label)[at]!, text);
/**
 * Presses the last of several matches, as the same text may also stand earlier in the tree.
 */
const pressText = async (text: string) => {
  await act(async () => fireEvent.press(screen.getAllByText(text).at(-1)!));
  await allAnswered();
};

/**
 * Fills a place: opens its picker, chooses the supplier and confirms. The confirming button is
 * "Next" on the local form and "Add" on the foreign one.
 */
async function give(place: string, supplier: string, button = 'Next') {
  await tap(place);
  await pressText(supplier);
  await tap(button);
}

describe('a local statement by supplier', () => {
  test('a replaced first place is saved with its own rates, and the second with what was typed', async () => {
    await open('SupplierWiseCSCreate', { rfqId: local() });
    expect(isShown('Save Statement')).toBe(false);
    await tap(SECOND);
    await see('Add 1st place supllier first.');
    await give(FIRST, AMBERTIDE);
    await give(SECOND, O_FARROW);
    // One quantity field serves both places of an item, while each place has a rate field of its
    // own. So the second place comes to 3 * 7 = 21, and 22.05 with 5% VAT.
    await fill('Enter CS Quantity', '3');
    await fill('Enter Rate', '90', 0);
    await fill('Enter Rate', '7', 1);
    await see('22.05');

    // The new first place has to bring its own 120, not the 90 typed for Ambertide, while the 7 of
    // the untouched second place stays.
    await tap(`Remove ${AMBERTIDE}`);
    await give(FIRST, MEGHNA);
    expect(values('Enter Rate')).toEqual(['120', '7']);
    await go('Save Statement', 'CREATE');

    await see('Create successful');
    expect(bodies(BY_SUPPLIER)).toMatchObject([
      [
        { placeNoForCs: 1, csQuantityList: [{ csQuantity: 3, rate: 120, vatPercentage: 5 }] },
        { placeNoForCs: 2, csQuantityList: [{ csQuantity: 3, rate: 7, vatPercentage: 5 }] },
      ],
    ]);
    // A success also has to empty the chosen places in the store, which outlives the screen.
    expect([onView(), rootStore.supplierListArray]).toEqual([BELOW, []]);
  });

  test('tells for which items a supplier has no rate, and sends what was typed after a look around', async () => {
    const rfqId = raised(11, [5001, 5002]);
    sandbox.play('bid', 'imran', rfqId, { partner: 4001, rates: [100, 200], vat: 5 });
    // A rate of 0 stands for an item without an offer. It must not block the saving as an emptied
    // rate does: `lacksRate` lets a quoted 0 pass, and the question mentions it instead.
    sandbox.play('bid', 'imran', rfqId, { partner: 4005, rates: [90, 0], vat: 5 });
    sandbox.play('close bidding', rfqId);
    await open('SupplierWiseCSCreate', { rfqId });
    await give(FIRST, MEGHNA);
    await fill('Enter Vat %', '');
    await fill('Enter CS Quantity', '12'); // sold by the dozen
    await see('Quantity is more than RFQ quantity');
    await give(SECOND, AMBERTIDE);
    // The look at the terms comes after the typing on purpose: the quantity of 12 and the emptied
    // VAT must still be there afterwards. The emptied VAT is sent as 0, not as the 5 of the bid.
    await pressText('Terms & Files');
    await tap('Back');

    await tap('Save Statement');
    // Both remarks are joined into one question, Meghna's missing rate first. The line breaks that
    // `aboutItems` puts in are matched as single spaces here.
    await see(
      /^Are you .* CS\? মেঘনা .* has no rate for 1 of 2 items: Roller Bearing 22212 More than RFQ quantity for 1 of 2 items: Ball Bearing 6205$/,
    );
    await tap('CREATE');
    await see('Create successful');
    expect(bodies(BY_SUPPLIER)).toMatchObject([
      [
        {
          csQuantityList: [
            { csQuantity: 12, rate: 90, vatPercentage: 0 },
            { csQuantity: 10, rate: 0 },
          ],
        },
        { csQuantityList: [{ csQuantity: 12, vatPercentage: 5 }, { rate: 200 }] },
      ],
    ]);
  });

  test("places left behind by the system's back are there for their RFQ, and for no other", async () => {
    const [rfqId, other] = [local(), local()];
    await open('SupplierWiseCSCreate', { rfqId });
    await give(FIRST, AMBERTIDE);
    // Leaves by navigation, so nobody is asked and the chosen place remains in the store. It may
    // come back for the same RFQ only.
    await show('ComparativeStatementIndex');
    await show('SupplierWiseCSCreate', { rfqId });
    expect(isShown(AMBERTIDE)).toBe(true);
    await show('ComparativeStatementIndex');
    await show('SupplierWiseCSCreate', { rfqId: other });
    expect(isShown(AMBERTIDE)).toBe(false);
    // Hidden names would not be enough: the request for the other RFQ must ask for no partner
    // either, and a place that is not chosen goes as 0.
    expect(queries('GetSupplierWiseCS').filter((query) => query.includes(`=${other}&`))).toEqual([
      `requestForQuotationId=${other}&firstPlacePartnerRfqId=0&secondPlacePartnerRfqId=0`,
    ]);

    await give(FIRST, O_FARROW);
    await tap('Back');
    // Back alone only asks, so the place is still stored. It is dropped at LEAVE.
    expect(rootStore.supplierListArray).toHaveLength(1);
    await tap('LEAVE');
    expect(rootStore.supplierListArray).toEqual([]);
  });

  test('nothing goes without the items, nothing goes twice, and a refusal keeps all', async () => {
    await open('SupplierWiseCSCreate', { rfqId: local() });
    // Fails the load that the first place sets off. The form then has a supplier but no items, and
    // saving must say so rather than send an empty list. Choosing the second place loads again,
    // which is how the test gets its items.
    sandbox.next({ path: 'GetSupplierWiseCS', do: 'fail' });
    await give(FIRST, AMBERTIDE);
    await go('Save Statement', 'CREATE');
    await see(/have not loaded/);

    await give(SECOND, O_FARROW);
    await fill('Enter CS Quantity', '100');
    await see('Quantity is more than RFQ quantity');
    await fill('Enter CS Quantity', '-3');
    await see('Quantity can not be negative');
    // A negative quantity is warned about while typing, and still stops the saving after the yes,
    // as the entries are checked only then.
    await go('Save Statement', 'CREATE');
    await see(/^Please Provide CS Quantity/);
    await fill('Enter CS Quantity', '10');
    // The bid had a rate of 100, so the emptied field counts as missing and is not sent as 0.
    await fill('Enter Rate', '');
    await go('Save Statement', 'CREATE');
    await see('Please add the rate of Ball Bearing 6205');
    await fill('Enter Rate', '95');
    sandbox.next({ path: BY_SUPPLIER, do: 'refuse', text: 'Not today', held: true });
    // The third press comes while the first save is held. `ask` opens the question only if nothing
    // is being saved, so a single body is expected below. The presses are made with `tapOnly`, and
    // the test waits for the loading sign itself, since the answer comes only at the release.
    for (const name of ['Save Statement', 'CREATE', 'Save Statement']) await tapOnly(name);
    await screen.findByLabelText('Loading');
    sandbox.release();
    await see('Not today');
    expect(bodies(BY_SUPPLIER)).toHaveLength(1);
    expect(values('Enter Rate')).toEqual(['95', '110']);
  });

  test('the late bids of a supplier that has lost its place fill nothing', async () => {
    await open('SupplierWiseCSCreate', { rfqId: local() });
    await tap(FIRST);
    await pressText(AMBERTIDE);
    sandbox.next({ path: 'GetSupplierWiseCS', do: 'stall', held: true });
    await tapOnly('Next');
    // One request was made at the opening, the second is the held one for Ambertide. Waiting for
    // it makes sure that it is under way before the place is removed.
    await waitFor(() => expect(queries('GetSupplierWiseCS')).toHaveLength(2));
    for (const name of [`Remove ${AMBERTIDE}`, FIRST]) await tapOnly(name);
    const other = await screen.findByText(MEGHNA);
    await act(async () => fireEvent.press(other));
    await tapOnly('Next');
    await screen.findByDisplayValue('120');
    // Ambertide's bids arrive only now, after Meghna's 120 is on show. If they were taken in, the
    // saved rate would be 100.
    sandbox.release();
    await allAnswered();

    await go('Save Statement', 'CREATE');
    await see('Create successful');
    expect(bodies(BY_SUPPLIER)).toMatchObject([[{ csQuantityList: [{ rate: 120 }] }]]);
  });

  test('among a hundred items few are drawn, and a digit redraws one', async () => {
    const bolts = Array.from({ length: 100 }, (_, n) => 5101 + n);
    await open('SupplierWiseCSCreate', { rfqId: local(bolts) });
    await give(FIRST, AMBERTIDE);
    // Far fewer fields than items: the list draws only a part of the hundred. What is saved must
    // therefore come from the data and not from the drawn rows.
    expect(values('Enter Rate').length).toBeLessThan(30);

    const figures = jest.spyOn(grid, 'gridFigures');
    await fill('Enter CS Quantity', '7', 1);
    // The figures are worked out from the quantity, so a redrawn neighbour would add its own
    // quantity to the set. Only the "7" of the changed row may be in it.
    expect(new Set(figures.mock.calls.map(([quantity]) => quantity))).toEqual(new Set(['7']));
    figures.mockRestore();

    const seek = jest.spyOn(FlatList.prototype, 'scrollToIndex');
    await fill('Enter CS Quantity', '', 1);
    await go('Save Statement', 'CREATE');
    // The emptied quantity belongs to the second item, so the refused save has to bring index 1
    // into view, and once only.
    expect(seek.mock.calls).toMatchObject([[{ index: 1 }]]);
    seek.mockRestore();
    await fill('Enter CS Quantity', '7', 1);

    await go('Save Statement', 'CREATE');
    // Takes the first place of the first body. That is this save's, as the one with the empty
    // quantity sent nothing. The comparison covers all hundred items, including those never drawn.
    const [[{ csQuantityList }]] = bodies(BY_SUPPLIER) as [[{ csQuantityList: object[] }]];
    expect(csQuantityList).toMatchObject(
      bolts.map((_, at) => ({ csQuantity: at === 1 ? 7 : 10, rate: 100 })),
    );
  });
});

describe('a foreign statement by supplier', () => {
  async function addCost(supplier: string, amount: string) {
    await choose('Supplier', supplier);
    await choose('Cost Head', 'Customs Duty');
    await fill('Amount', amount);
    await tap('Add');
  }

  beforeEach(async () => {
    await open('SupplierWiseCSCreateForeign', { rfqId: foreign() });
    await give(FIRST, TINDERVALE, 'Add');
  });

  test('a removed place takes its costs along, and leaves what was typed for the items', async () => {
    await give(SECOND, O_FARROW, 'Add');
    // The first place cannot be removed while there is a second, so the removals below go from the
    // second to the first.
    expect(screen.queryByLabelText(`Remove ${TINDERVALE}`)).toBeNull();
    await fill('Recommendation Notes', 'Why');
    await fill('CS Quantity', '8');
    await addCost(TINDERVALE, '100');
    await addCost(O_FARROW, '200');

    await tap(`Remove ${O_FARROW}`);
    expect([isShown('100.00'), isShown('200.00'), isShown(O_FARROW)]).toEqual([true, false, false]);
    expect(values('CS Quantity')).toEqual(['8']);

    await tap(`Remove ${TINDERVALE}`);
    // Without a place there is nothing to submit and nobody to enter costs for. The quantity and
    // notes are kept out of sight and return with the next supplier, but the costs of the removed
    // one do not.
    expect([isShown('Submit'), isShown('Cost Entry')]).toEqual([false, false]);
    await give(FIRST, TINDERVALE, 'Add');
    expect([...values('CS Quantity'), ...values('Recommendation Notes')]).toEqual(['8', 'Why']);
    expect([isShown('100.00'), isShown('Taka')]).toEqual([false, true]);
  });

  test('costs follow only an accepted statement; refused, they can be sent again without it', async () => {
    await addCost(TINDERVALE, '1250.5');
    await fill('CS Quantity', '80');
    await tap('Submit');
    await see(/More than RFQ quantity for 1 of 1 items/);
    await tap('CANCEL');
    expect(bodies(BY_SUPPLIER)).toEqual([]);
    await fill('CS Quantity', '8');

    sandbox.next({ path: BY_SUPPLIER, do: 'refuse', text: 'Not today' });
    await tap('Submit');
    await see('Not today');
    // The costs are a second request, made only after the statement is accepted. A refusal of the
    // first must leave none behind.
    expect(bodies(COSTS)).toEqual([]);

    sandbox.next({ path: COSTS, do: 'refuse', text: 'No such head' });
    await tap('Submit');
    await see('No such head');
    expect(onView()).toBe('SupplierWiseCSCreateForeign');

    // The statement was accepted at the press before, so this one sends the costs alone. The two
    // statement bodies are the refused one and the accepted one; the costs were posted twice,
    // hence index 1.
    await tap('Submit');
    await see('The CS has been saved with its costs.');
    expect([onView(), bodies(BY_SUPPLIER).length]).toEqual([BELOW, 2]);
    expect(bodies(COSTS)[1]).toEqual([
      {
        intCostComponentTransactionRowId: 0,
        intRequestForQuotationId: expect.any(Number),
        intPartnerRfqid: expect.any(Number),
        intCostComponentId: 651,
        strCostComponentName: 'Customs Duty',
        intCurrencyId: 141,
        strCurrencyCode: 'BDT',
        numAmount: 1250.5,
        numConversionRateInTaka: 0,
        isActive: true,
        dteCreateDate: '2026-02-10',
        intBusinessPartnerId: 4002,
      },
    ]);
  });

  test("a place's bid is shown with its supplier, terms and files", async () => {
    await tap('1st Place');
    expect([TINDERVALE, /By Sea/].map(isShown)).toEqual([true, true]);
    await tap('Terms & Files');
    expect(isShown('Attachment not added')).toBe(false);
  });

  test('a cost that was typed and not added is asked about', async () => {
    await fill('CS Quantity', '8');
    await fill('Amount', '250');
    const leaves = jest.spyOn(Keyboard, 'dismiss');
    await tap('Submit');
    await see(/^Please add the cost/);
    // Only a field without the cursor comes into view as it gets it.
    expect(leaves).toHaveBeenCalled();
    leaves.mockRestore();
    await fill('Amount', '');
    await tap('Submit');
    // With the amount emptied there is no half-entered cost left, and the submit goes through with
    // an empty list of costs.
    expect(bodies(COSTS)).toEqual([[]]);
  });

  test('a submit says what is missing of items that are not on show, as no bid has a port', async () => {
    // A bid with no port gives no row to draw, yet its item still needs a quantity. The check has
    // to look at the loaded items, or the submit would pass with nothing typed.
    const answer = [{ itemId: 1, firstAndSecondPlaceList: [{ rowId: 1, portList: [] }] }];
    sandbox.next({ path: 'GetSupplierWiseCS', do: 'answer', answer });
    await give(SECOND, O_FARROW, 'Add');
    await tap('Submit');
    await see('Please enter CS Quantity ');
    expect(onView()).toBe('SupplierWiseCSCreateForeign');
    expect(isShown('No data found')).toBe(true);
  });

  test('no costs are posted too, and their failure holds nobody back', async () => {
    await fill('CS Quantity', '8');
    sandbox.next({ path: COSTS, do: 'fail' });
    await tap('Submit');
    await see('Create successful');
    // With no costs entered nothing is lost if their request fails, so the screen is left as after
    // a success. When there are costs, a refusal keeps the user on the form.
    expect([onView(), bodies(COSTS)]).toEqual([BELOW, [[]]]);
  });
});

test('a foreign supplier who left out the first item can have the others', async () => {
  const rfqId = raised(12, [5001, 5002]);
  // The empty object is an item without any port. It takes a quantity of 0 and goes with an empty
  // port list, so that the second item can still be saved.
  sandbox.play('bid', 'tindervale', rfqId, { rates: [{}, { Salalah: 21 }] });
  sandbox.play('close bidding', rfqId);
  await open('SupplierWiseCSCreateForeign', { rfqId });
  await give(FIRST, TINDERVALE, 'Add');
  await fill('CS Quantity', '0');
  await fill('CS Quantity', '10', 1);
  await tap('Submit');
  await see(/Tindervale Trading has no rate for 1 of 2 items: Ball Bearing 6205$/);
  await tap('CREATE');
  await see('The CS has been saved without costs.');
  expect(bodies(BY_SUPPLIER)).toMatchObject([
    [{ csQuantityList: [{ csQuantity: 0, portList: [] }, { csQuantity: 10 }] }],
  ]);
});

test.each([
  ['SupplierWiseCSCreate', local, 'Next', 'Enter CS Quantity', ['Save Statement', 'CREATE']],
  ['SupplierWiseCSCreateForeign', foreign, 'Add', 'CS Quantity', ['Submit']],
] as const)(
  'in %s a quantity stays with its item when the items come in another order',
  async (name, bidden, button, label, saving) => {
    const items = [1, 2].map((n) => ({
      itemId: n,
      firstAndSecondPlaceList: [{ rowId: n, supplierRate: n, portList: [{ id: n }] }],
    }));
    await open(name, { rfqId: bidden() });
    sandbox.next({ path: 'GetSupplierWiseCS', do: 'answer', answer: items });
    await give(FIRST, O_FARROW, button);
    await fill(label, '7');

    // The look at the terms loads the items again, now with item 2 on top. The 7 typed for item 1
    // has to move to the second field. Kept by position, it would be saved for the wrong item.
    sandbox.next({ path: 'GetSupplierWiseCS', do: 'answer', answer: items.toReversed() });
    await pressText('Terms & Files');
    await tap('Back');
    expect(values(label)).toEqual(['', '7']);
    await fill(label, '9');
    await go(...saving);
    const csQuantityList = [
      { rowId: 2, csQuantity: 9 },
      { rowId: 1, csQuantity: 7 },
    ];
    expect(bodies(BY_SUPPLIER)).toMatchObject([[{ csQuantityList }]]);
  },
);

describe('a statement by item', () => {
  const openItem = () => pressText('Ball Bearing 6205');

  test('a local one needs its notes and a split, which can be made again', async () => {
    await open('ItemWiseCSCreate', { rfqId: local([5001, 5002]) });
    await go('Save Statement', 'CREATE');
    // The missing notes are found first, so the missing split is not mentioned until they are
    // typed.
    expect(isShown('Please Add at least one item')).toBe(false);
    await fill('Recommendation Notes', 'Why');
    await go('Save Statement', 'CREATE');
    await see('Please Add at least one item');

    await openItem();
    // Added untouched: the first supplier starts with the whole 10, the others with nothing.
    await tap('Add');
    await see('10 Pcs Quantity');
    await openItem();
    // 10 + 1 is more than the 10 asked for, so the entry is not taken and its field ends up empty.
    await fill('Taken Quantity', '1', 1);
    await see('Quantity is more than RFQ quantity');
    expect(values('Taken Quantity')).toEqual(['10', '', '0']);
    await fill('Taken Quantity', '6');
    await fill('Taken Quantity', '2,5', 1);
    await tap('Add');
    await see('"2,5" is not a number');
    await fill('Taken Quantity', '3', 1);
    await fill('Supplier Rate', '', 1);
    await tap('Add');
    await see(`Please add the rate of ${O_FARROW}`);
    await fill('Supplier Rate', '105', 1);
    // 6 * 100 + 3 * 105 = 915, and 960.75 with 5% VAT.
    await see('Amount BDT 960.75');
    await tap('Add');
    await see('Total Amount 960.75');

    await openItem();
    expect([values('Taken Quantity'), values('Supplier Rate')]).toEqual([
      ['6', '3', '0'],
      ['100', '105', '120'],
    ]);
    await tap('Back'); // a look is nothing to lose
    expect(onView()).toBe('ItemWiseCSCreate');
    // An item that has a split is opened while its bids fail to load. Add must leave the earlier
    // split alone, as the unchanged total shows.
    sandbox.next({ path: 'GetItemWiseStatementDetails', do: 'fail' });
    await openItem();
    await tap('Add'); // without the bids there is nothing to put in its place
    await see('Total Amount 960.75');

    await tap('Save Statement');
    await see(/^Are you sure to Create This CS\? Nobody gets 1 of 2 items: Roller Bearing 22212$/);
    await tap('CREATE');
    await see('Create successful');
    // One row for each supplier that gets something. The third, left at 0, is not sent, and the
    // notes are repeated in every row.
    expect(bodies(BY_ITEM)).toMatchObject([
      [
        { itemId: 5001, takenQuantity: 6, rate: 100, vatPercentage: 5, approvalNotes: 'Why' },
        { itemId: 5001, takenQuantity: 3, rate: 105, vatPercentage: 5, approvalNotes: 'Why' },
      ],
    ]);
    expect([onView(), queries('GetItemWiseStatementForCS').length]).toEqual([BELOW, 1]);
  });

  test('a local split can be taken back', async () => {
    await open('ItemWiseCSCreate', { rfqId: local([5001, 5002]) });
    await openItem();
    await tap('Add');
    await see('10 Pcs Quantity');
    await openItem();
    // With the first supplier at 0 nobody gets anything, so the item leaves the statement, and
    // saving asks for an item again.
    await fill('Taken Quantity', '0');
    await tap('Add');
    await see('Item Wise Create');
    expect(isShown('10 Pcs Quantity')).toBe(false);
    await fill('Recommendation Notes', 'Why');
    await go('Save Statement', 'CREATE');
    await see('Please Add at least one item');
  });

  test('a foreign split outlasts a look at the terms, and can be taken back', async () => {
    const pressPort = (name: string) =>
      act(async () => fireEvent.press(card(TINDERVALE).getByLabelText(name)));
    const split = () => [values('Taken Quantity'), values('Freight Charge, Salalah')];

    await open('ItemWiseCSCreateForeign', { rfqId: foreign() });
    await openItem();
    // Here both suppliers start with 10, and 20 is more than the RFQ's 10. One of them has to be
    // lowered before the split is taken.
    await tap('Add');
    await see('Taken quantity can not be grater than RFQ quantity!');
    await fill('Taken Quantity', '0', 1);
    await pressPort('Salalah, USD 21');
    await fill('Freight Charge, Salalah', '35');
    // A second press on the chosen port must neither clear the choice nor lose its freight charge.
    await pressPort('Salalah, USD 21');
    await pressText('Terms & Files');
    await tap('Back');
    expect(split()).toEqual([['10', '0'], ['35']]);
    await tap('Add');
    await see('You selection 1/1 items');
    await openItem();
    // Another port is chosen and then left without Add, so the split that was added before has to
    // come back.
    await pressPort('Singapore, USD 20');
    await go('Back', 'LEAVE');
    await openItem();
    expect(split()).toEqual([['10', '0'], ['35']]);
    await fill('Taken Quantity', '0');
    await tap('Add');
    await see('You selection 0/1 items');
    await tap('Submit');
    await see(/Nobody gets 1 of 1 items/);
    await tap('CANCEL');

    // The split was taken back, so the form starts again from 10 and 10. Lowering the first leaves
    // O'Farrow's 10. Unlike in a local statement, the row with 0 is sent as well.
    await openItem();
    await fill('Taken Quantity', '0');
    await pressPort('Salalah, USD 21');
    await tap('Add');
    await go('Submit');
    await see('Create successful');
    expect(bodies(BY_ITEM)).toMatchObject([
      [
        { takenQuantity: 0, portList: { portName: 'Salalah', rate: 21 } },
        { takenQuantity: 10, portList: { portName: 'Shanghai', freightCharge: 0 } },
      ],
    ]);
  });
});

test('a foreign statement by item asks only about items that nobody gets', async () => {
  const items = Array.from({ length: 200 }, (_, n) => ({
    rowId: n + 1,
    itemName: `${n + 1} ${'Long '.repeat(9)}`,
  }));
  await openAs('imran', 'ComparativeStatementIndex');
  // Arranged before the screen is shown, since the list is loaded as it opens.
  sandbox.next({ path: 'GetItemWiseStatementForCS', do: 'answer', answer: items });
  await show('ItemWiseCSCreateForeign', { rfqId: foreign() });
  await tap('Submit');
  // `aboutItems` names the first 3 and counts the rest, 200 - 3 = 197. The long names are cut, so
  // that the question stays readable.
  await see(/CS\? Nobody gets 200 of 200 items: 1 Long .*\.\.\. 2 .* 3 .* and 197 more$/);
  expect(bodies(BY_ITEM)).toEqual([]);
  await tap('CREATE');
  // After the yes even a statement without a single item is sent, which the local form refuses.
  expect(bodies(BY_ITEM)).toEqual([[]]);
});

describe("a colleague's statement that was made meanwhile", () => {
  test.each([
    ['SupplierWiseCSCreate', local, () => give(FIRST, O_FARROW), ['Save Statement', 'CREATE']],
    [
      'SupplierWiseCSCreateForeign',
      foreign,
      async () => {
        await give(FIRST, O_FARROW, 'Add');
        await fill('CS Quantity', '8');
      },
      ['Submit'],
    ],
    [
      'ItemWiseCSCreate',
      local,
      async () => {
        await fill('Recommendation Notes', 'Why');
        await pressText('Ball Bearing 6205');
        await tap('Add');
      },
      ['Save Statement', 'CREATE'],
    ],
    [
      'ItemWiseCSCreateForeign',
      foreign,
      async () => {
        await pressText('Ball Bearing 6205');
        await fill('Taken Quantity', '0');
        await tap('Add');
      },
      ['Submit'],
    ],
  ] as const)('is not replaced by %s', async (name, bidden, enter, saving) => {
    const rfqId = bidden();
    await open(name, { rfqId });
    await enter();
    // The colleague's statement needs a partner that has bid for this RFQ: 4001 bids only for the
    // local one, 4002 for the foreign one.
    const partner = bidden === local ? 4001 : 4002;
    // Made after the form is filled and before it is saved, so only the look at the list inside
    // `useCreation` can notice it. Nothing may be posted, and the user stays on the form.
    sandbox.play('make statement', 'farida', rfqId, { places: [partner] });
    await go(...saving);
    await see(/^This RFQ has a statement by now/);
    expect([onView(), bodies(BY_SUPPLIER), bodies(BY_ITEM)]).toEqual([name, [], []]);
  });

  test('is told from one of one’s own, whose answer was lost', async () => {
    await open('SupplierWiseCSCreate', { rfqId: local() });
    await give(FIRST, O_FARROW);
    // The request goes out but its answer is lost, so a statement may exist already. `useCreation`
    // then counts it as one's own and skips the look at the list; otherwise the second try could
    // be refused because of the first.
    sandbox.next({ path: BY_SUPPLIER, do: 'cut' });
    await go('Save Statement', 'CREATE');
    await see(/^No answer from the server/);
    await go('Save Statement', 'CREATE');
    await see('Create successful');
  });
});
