/*
 * These tests drive the statement screens through the app, with a sandbox in place of the server.
 * A test queues replies, opens a route, taps by visible words, and then compares the texts on
 * show, the current route and the queries that were sent. Replies have to be queued before the
 * step that asks for them. Two shared statements, one supplier-wise and one item-wise, supply most
 * of the data, and their gaps are deliberate: many expectations are about what stands in for a
 * missing value.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, setDay, tapOnly } from '@testing/app';
import { open } from '@testing/buying';
import { go, isShown, queries, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import { NavigationService } from '@/session/NavigationService';
import { COLORS } from '@/ui/theme';
import { ITEM_WISE, SUPPLIER_WISE, type CSInfoDetails, type CsLanding } from '../records';

/**
 * `as const` keeps the literal names, which `openWith` needs for its route type.
 */
const [LOCAL, FOREIGN] = ['ComparativeStatementDetails', 'CSDetailsForeign'] as const;
const FOR_ORDER = 'LocalCSDetailsForPOScreen';
const DELETION = 'DeleteComparativeStatement';

/**
 * Queues one successful reply for a request to `path`; it has to be called before the screen asks.
 */
const answer = (path: string, body: unknown) => sandbox.next({ path, do: 'answer', answer: body });

/**
 * Opens a hub on RFQ 7 with its statement already queued, because the hub asks as it opens. `row`
 * is spread last, so a test can add a status or override the id and type. For a type the app does
 * not know, the queued statement is never asked for.
 */
async function openWith(
  route: typeof LOCAL | typeof FOREIGN | typeof FOR_ORDER,
  comparativeStatementType: string,
  statement: CSInfoDetails,
  row: CsLanding = {},
) {
  answer('GetCSInfoDetails', statement);
  await open(route, { requestForQuotationId: 7, comparativeStatementType, ...row });
}

/**
 * The text of each match, in screen order. A text built from several pieces holds an array of
 * children, so they are flattened and joined: ["Rank - ", 2] reads as "Rank - 2".
 */
const texts = (pattern: RegExp, root: Pick<typeof screen, 'queryAllByText'> = screen) =>
  root.queryAllByText(pattern).map(({ props }) => [props.children].flat().join(''));

/** The values of each row of the one grid on show, by the row's title. */
const grid = () =>
  Object.fromEntries(
    screen
      .UNSAFE_getAllByProps({ role: 'row' })
      .filter(({ type }) => typeof type === 'string')
      .map((row) => texts(/^[^\ue000-\uf8ff]*$/, within(row)))
      .map(([title, ...values]) => [title, values]),
  );

/**
 * Goes back without pressing a button, then waits for whatever the uncovered screen asks for.
 */
async function back() {
  await act(async () => NavigationService.goBack());
  await allAnswered();
}

/**
 * The second place lacks a rank, currency, total, rate and VAT, so each fallback can be seen
 * beside a filled first place. The name is 36 letters long, one more than the local title shows.
 * The amounts 0.1 and 0.2 add up to 0.30000000000000004 in floating point, which shows whether a
 * sum is rounded. The spaces in the contact number show whether it is trimmed.
 */
const TWO_PLACES: CSInfoDetails = {
  supplierPlaceNoList: [
    { businessPartnerName: 'Hoque', rank: 2, currencyCode: 'BDT', totalAmount: 900 },
    { businessPartnerName: 'Meghna', contactNumber: ' 017 ', edtDate: '2024-03-05T00:00:00' },
  ],
  itemList: [
    {
      itemId: 5001,
      itemCode: 'B7',
      itemName: 'x'.repeat(36),
      uoMname: 'Kg',
      csQuantity: 3,
      firstAndSecondPlaceList: [
        { rfqquantity: 3, supplierRate: 5, totalAmount: 0.1, totalVatAmount: 0.2, serialNo: 1 },
        { totalAmount: 100, description: 'Sealed', portList: [{ portName: 'Salalah' }] },
      ],
    },
  ],
};
const ONE_SPLIT: CSInfoDetails = { itemDataList: [{ itemName: 'Belt', uoMname: 'Kg' }] };

// A fixed day keeps the tests independent of the real date.
beforeEach(() => setDay('2026-02-10T12:00:00', 'nothing yet'));

describe('the list', () => {
  test('a tab narrows the rows at once, letter for letter, and asks for all of them again', async () => {
    // The first two differ only in the case of one letter, and the tab has to tell them apart.
    const statuses = ['Ready For CS', 'Ready for CS', 'Pending', ' Live '];
    const rows = statuses.map((status, at) => ({ status, rfqTitle: `Lot ${at}` }));
    answer('StatementLanding', rows);
    await open('ComparativeStatementIndex');
    expect(texts(/^Lot/)).toHaveLength(4);

    // `held` keeps the second answer back, so the next check can only see the rows that were there
    // before, already narrowed.
    sandbox.next({ path: 'StatementLanding', do: 'answer', answer: rows, held: true });
    const ready = screen.getByRole('tab', { name: 'Ready for CS' });
    await act(async () => fireEvent.press(ready));
    // The tab is labelled "Ready for CS" but matches the status "Ready For CS", so Lot 0 stays and
    // Lot 1 goes.
    expect(texts(/^Lot/)).toEqual(['Lot 0']);
    sandbox.release();
    await allAnswered();

    // Pressing the tab that is already chosen asks again, and this time the failure replaces the
    // list with a message.
    sandbox.next({ path: 'StatementLanding', do: 'fail' });
    await act(async () => fireEvent.press(ready));
    await allAnswered();
    expect(isShown('This list could not be loaded.')).toBe(true);
    // Opening and both presses send the same query with `status=All`: the tab narrows on the
    // device and is not sent.
    expect(queries('StatementLanding')).toEqual(
      Array(3).fill('businessUnitId=4&plantId=0&warehouseId=0&partnerId=0&status=All'),
    );
  });

  // Spaces around "Live" make no difference but its case does: " Live " keeps the user on the
  // list, while "live" opens a hub. "N/A" stays on the list too, and a missing status opens a hub.
  // The organisation picks which: "Foreign Procurement" the foreign one, "Fabrication" the local
  // one.
  test.each([
    [' Live ', 'Local Procurement', 'ComparativeStatementIndex'],
    ['N/A', 'Foreign Procurement', 'ComparativeStatementIndex'],
    ['live', 'Fabrication', LOCAL],
    [undefined, 'Foreign Procurement', FOREIGN],
  ])('a card that is %p of %p leads to %s', async (status, purchaseOrganizationName, route) => {
    answer('StatementLanding', [{ status, purchaseOrganizationName, rfqTitle: 'Lot' }]);
    await open('ComparativeStatementIndex');
    await tap('Lot');
    expect(onView()).toBe(route);
  });
});

describe('what a hub shows', () => {
  // One telltale text for each part of a hub. Filtering keeps this order, so the expected lists
  // below must follow it.
  const MARKS = ['Delete', 'Rank - 2', 'Recommendation Notes', 'Create Statement'];
  const { supplierPlaceNoList, itemList } = TWO_PLACES;

  // For a supplier-wise statement the local hub offers Delete once there are places, the foreign
  // one once there are items. The local hub shows the notes heading even without notes. Lists of
  // the other type count for nothing, so `TWO_PLACES` opened as item-wise shows none of the marks.
  // An empty type offers creation on the local hub, an unknown one does not, and the hub used for
  // an order offers neither creation nor deletion.
  test.each([
    [LOCAL, SUPPLIER_WISE, { supplierPlaceNoList }, ['Delete', 'Rank - 2', 'Recommendation Notes']],
    [FOREIGN, SUPPLIER_WISE, { supplierPlaceNoList }, ['Rank - 2']],
    [LOCAL, SUPPLIER_WISE, { itemList }, ['Recommendation Notes']],
    [FOREIGN, SUPPLIER_WISE, { itemList, approvalNotes: 'So' }, ['Delete', 'Recommendation Notes']],
    [LOCAL, ITEM_WISE, ONE_SPLIT, ['Delete', 'Recommendation Notes']],
    [LOCAL, ITEM_WISE, { ...TWO_PLACES, approvalNotes: 'So' }, []],
    [LOCAL, '', TWO_PLACES, ['Create Statement']],
    [FOREIGN, 'Lot Wise CS', TWO_PLACES, []],
    [FOR_ORDER, SUPPLIER_WISE, TWO_PLACES, ['Rank - 2', 'Recommendation Notes']],
    [FOR_ORDER, '', TWO_PLACES, []],
  ] as const)('%s of the type %p, case %#', async (route, type, statement, shown) => {
    await openWith(route, type, statement);
    expect(MARKS.filter(isShown)).toEqual(shown);
    const isKnown = type === SUPPLIER_WISE || type === ITEM_WISE;
    // Without a known type no statement is requested at all, although one was queued.
    expect(queries('GetCSInfoDetails')).toEqual(isKnown ? ['requestForQuotationId=7'] : []);
  });

  test('the local grid adds the VAT where there is one, and leads only to a bid with a rate', async () => {
    await openWith(LOCAL, SUPPLIER_WISE, TWO_PLACES);
    // The first place's total is 0.1 plus 0.2 VAT, shown as 0.3. The second has no VAT, so its 100
    // stands as it is.
    expect(grid()).toMatchObject({
      'CS Quantity': ['3'],
      'Supplier Rate': ['5', ''],
      'Vat Amount': ['0.2', ''],
      'Total Amount': ['0.3', '100'],
    });
    // The second holder has neither currency nor total and reads "BDT 0". The 36-letter name is
    // cut to 35 and three dots.
    expect(texts(/^Total: |^\[/)).toEqual([
      'Total: BDT 900',
      'Total: BDT 0',
      `[B7] ${'x'.repeat(35)}...`,
    ]);

    // The second bid has no rate, so the tap leads nowhere; the first has a rate of 5 and opens
    // its description.
    await tap('2nd Place');
    expect(onView()).toBe(LOCAL);
    await tap('1st Place');
    expect(onView()).toBe('SupplierBiddingDescription');
    expect(['Hoque', 'BDT 900', '5', 'Meghna'].filter(isShown)).toEqual(['Hoque', 'BDT 900', '5']);
    await back();
    await tap(/^\[B7/);
    expect(isShown('3 Kg')).toBe(true);
    // Two pages were opened and one was left again, yet the statement was asked for once: the
    // pages work from what the hub holds.
    expect(queries('GetCSInfoDetails')).toHaveLength(1);
  });

  // With BDT and USD side by side, the grid gains a Currency row, so that figures in different
  // money are not compared as if they were alike.
  test('places that have bid in different money each name theirs above the figures', async () => {
    const [first, second] = TWO_PLACES.supplierPlaceNoList!;
    const supplierPlaceNoList = [first!, { ...second, currencyCode: 'USD' }];
    await openWith(LOCAL, SUPPLIER_WISE, { ...TWO_PLACES, supplierPlaceNoList });
    expect(grid().Currency).toEqual(['BDT', 'USD']);
  });

  test('during an order the grid has no VAT, and the places no totals', async () => {
    await openWith(FOR_ORDER, SUPPLIER_WISE, TWO_PLACES);
    // `toEqual` compares the whole grid, so an extra VAT or currency row would fail here. The
    // amount is the bare 0.1, without the 0.2 VAT that the local hub adds.
    expect(grid()).toEqual({
      'CS Quantity': ['3', '3'],
      'Bidding Info': ['1st Place', '2nd Place'],
      'Supplier Rate': ['5', ''],
      Amount: ['0.1', '100'],
    });
    expect(isShown(/^Total: |^Approver$/)).toBe(false);
  });

  // With no figures the local hub asks for a selection. Once it has some, it lists taken and
  // approved, and a missing supplier count reads 0. The foreign hub lists only what was taken: the
  // approved 4 does not appear, a missing quantity is 0 and a missing supplier count "N/A".
  test.each([
    [LOCAL, {}, ['*Please select quantity and supplier']],
    [
      LOCAL,
      { totalTakenQuantity: 5, totalApprovedQuantity: 4, totalApprovedSupplier: 1 },
      ['Taken', '5 Kg', '0 Supplier', 'Approved', '4 Kg', '1 Supplier'],
    ],
    [FOREIGN, { totalApprovedQuantity: 4 }, ['Taken', '0 Kg Quantity', 'N/A Supplier']],
  ] as const)('%s says of a split with %p: %p', async (route, figures, said) => {
    await openWith(route, ITEM_WISE, { itemDataList: [{ uoMname: 'Kg', ...figures }] });
    expect(texts(/^(Taken|Approved|\*.*|\d Kg.*|\S+ Supplier)$/)).toEqual(said);
  });

  test('costs are shown even when the statement fails', async () => {
    sandbox.next({ path: 'GetCSInfoDetails', do: 'fail' });
    answer('CostComponentPartner', [{ numAmount: 12.5, monOutstanding: 1 }, { numAmount: 0 }, {}]);
    const row = { requestForQuotationId: 7, comparativeStatementType: SUPPLIER_WISE };
    // The app is opened directly because `openWith` would queue a successful statement.
    await openApp({ as: 'imran', at: [FOREIGN, row] });
    await screen.findByText('View RFQ Details');
    await allAnswered();

    expect(queries('CostComponentPartner')).toEqual(['RequestForQuotationId=7']);
    // An amount is shown with two decimals, 12.5 as 12.50, and a missing one as a plain 0. The
    // cost with something outstanding is red; the zero amount is not.
    expect(texts(/^[\d.]+$/)).toEqual(['12.50', '0.00', '0']);
    expect(screen.getByText('12.50')).toHaveStyle({ color: COLORS.red });
    expect(screen.getByText('0.00')).not.toHaveStyle({ color: COLORS.red });
  });

  // A failed request has to say so, or the user would take the purchase to have no extra costs.
  test('costs that did not come are not simply missing', async () => {
    sandbox.next({ path: 'CostComponentPartner', do: 'fail' });
    await openWith(FOREIGN, SUPPLIER_WISE, TWO_PLACES);
    expect(isShown('The costs could not be loaded.')).toBe(true);
  });

  test('a foreign place leads to its own bid and holder, and the title to both', async () => {
    await openWith(FOREIGN, SUPPLIER_WISE, TWO_PLACES);
    // The one port has neither rate nor currency, hence "N/A 0".
    expect(grid()['Port & Rate']).toEqual(['Port', 'Salalah', 'Rate', 'N/A 0', 'Remarks']);
    await tap('2nd Place');
    // Unlike on the local hub, a place without a rate can be opened. The pattern also looks for
    // Hoque, so the first holder's details would show up as an extra entry. The missing rank reads
    // 0, and the contact number has lost its spaces.
    expect(texts(/Sealed|Meghna|Hoque|Rank|^017$|2024|Choice/)).toEqual([
      '2nd Place Choice',
      'Sealed',
      'Rank - 0',
      'Meghna',
      '2nd Place Choice',
      '017',
      '05 Mar, 2024,',
    ]);
    await back();
    // The title's page lists both choices, while the place's page above held only the second.
    await tap(/^\[Item-B7/);
    expect(texts(/Kg|Choice|Salalah/)).toEqual([
      '3 Kg',
      '1st Place Choice',
      '2nd Place Choice',
      'Salalah',
    ]);
  });

  test.each([LOCAL, FOREIGN])(
    '%s keeps the places apart in a nonsensical statement',
    async (route) => {
      // Null entries, an object for a name and numbers in place of a record and a list: `as never`
      // gets them past the type check. Both place headings must still appear.
      const itemList = [null, { itemName: {}, firstAndSecondPlaceList: [null, { portList: 7 }] }];
      await openWith(route, SUPPLIER_WISE, { supplierPlaceNoList: [7], itemList } as never);
      expect(grid()['Bidding Info']).toEqual(['1st Place', '2nd Place']);
    },
  );

  test.each([
    [LOCAL, 'Item Wise Create', 'ItemWiseCSCreate'],
    [FOREIGN, 'Supplier Wise Create', 'SupplierWiseCSCreateForeign'],
  ] as const)('without a statement, %s offers %p', async (route, action, maker) => {
    await open(route, { requestForQuotationId: 7 });
    await go('Create Statement', 'Add', action);
    expect(onView()).toBe(maker);
  });
});

// An unset or empty typed rate leaves the "CS Rate" row out, but a typed "0" is a rate and keeps
// it. Joining the texts with a separator lets one comparison check that the rows directly follow
// each other.
test.each([
  [undefined, 'Supplier Rate¦400¦Bidding Description'],
  ['', 'Supplier Rate¦400¦Bidding Description'],
  ['0', 'Supplier Rate¦400¦CS Rate¦0¦Bidding Description'],
])("a place's bid with the typed rate %p", async (supplierNewRate, rows) => {
  const supplierinfo = { placeNoForCs: 2, supplierRate: 400, supplierNewRate };
  await open('SupplierBiddingDescription', { itemInfo: {}, supplierinfo });
  expect(texts(/./).join('¦')).toContain(`2nd Place Choice¦${rows}`);
});

/**
 * It has no `comparativeStatementType`, so the list takes it as an RFQ without a statement.
 */
const LOT = {
  requestForQuotationId: 7,
  purchaseOrganizationName: 'Foreign Procurement',
  rfqTitle: 'Lot',
};

test.each([
  ['one may have been saved', () => sandbox.next({ path: 'UpdateItemWiseCS', do: 'dead' })],
  [
    'a colleague has made one',
    () => answer('StatementLanding', [{ ...LOT, comparativeStatementType: SUPPLIER_WISE }]),
  ],
])('once %s, neither hub nor list offers to create another', async (_, happens) => {
  answer('StatementLanding', [LOT]);
  await open('ComparativeStatementIndex');
  await go('Lot', 'Add', 'Item Wise Create');
  // This runs only once the maker is open: queued earlier, the second case's reply could be used
  // up by the list's first request.
  happens();
  await tap('Submit');
  await back();
  expect([onView(), isShown('NO'), isShown('Create Statement')]).toEqual([FOREIGN, false, false]);
  expect(screen.queryByLabelText('Add')).toBeNull();
  // The list now gets no answer on return, and pressing its card must not lead away from the list.
  sandbox.next({ path: 'StatementLanding', do: 'dead' });
  await back();
  const card = screen.getByText('Lot', { hidden: true });
  await act(async () => fireEvent.press(card));
  expect(onView()).toBe('ComparativeStatementIndex');
});

describe('deleting', () => {
  // The code and message may be at the top or inside `data`, with either capitalisation, and an
  // inner 400 outweighs an outer 200. Without a code the message decides: "Gone" passes, "Delete
  // failed" does not. A reply without words gets the app's own sentence. Success leaves the hub,
  // while an error stays on it.
  test.each([
    [{ statusCode: 200, message: 'Gone' }, 'success', 'Gone', BELOW],
    [{ data: { StatusCode: 200, Message: 'Gone' } }, 'success', 'Gone', BELOW],
    [{ message: 'Gone' }, 'success', 'Gone', BELOW],
    [{ data: { Message: 'Gone' } }, 'success', 'Gone', BELOW],
    [{ message: 'Delete failed' }, 'error', 'Delete failed', LOCAL],
    [{ StatusCode: 500, Message: 'Ordered already' }, 'error', 'Ordered already', LOCAL],
    [{ statusCode: 200, data: { statusCode: 400, message: 'No' } }, 'error', 'No', LOCAL],
    [[1], 'error', 'The CS could not be deleted.', LOCAL],
  ])('the answer %j is told as %s', async (reply, tone, words, route) => {
    // Lower-case "approved" does not block deletion; "Approved", tested below, does.
    await openWith(LOCAL, ITEM_WISE, ONE_SPLIT, { status: 'approved' });
    answer(DELETION, reply);
    await go('Delete', 'DELETE');
    expect(screen.getByTestId(`toast-${tone}`)).toHaveTextContent(new RegExp(words));
    expect(onView()).toBe(route);
    expect(queries(DELETION)).toEqual(['requestForQuotationId=7']);
  });

  test('it goes once, and without an answer the list has to tell', async () => {
    await openWith(FOREIGN, ITEM_WISE, ONE_SPLIT);
    // While the answer is held, the third tap must not bring the confirmation back. After the
    // release one request has been sent, and the hub closes with a notice that the outcome is not
    // confirmed.
    sandbox.next({ path: DELETION, do: 'dead', held: true });
    for (const name of ['Delete', 'DELETE', 'Delete']) await tapOnly(name);
    expect(isShown('DELETE')).toBe(false);
    sandbox.release();
    await allAnswered();
    expect([queries(DELETION).length, onView()]).toEqual([1, BELOW]);
    expect(isShown(NOT_CONFIRMED)).toBe(true);
  });

  test('an approved statement is not even asked about', async () => {
    await openWith(FOREIGN, ITEM_WISE, ONE_SPLIT, { status: 'Approved' });
    // The refusal comes before the confirmation, so there is no "DELETE" to press.
    await tap('Delete');
    expect(screen.getByTestId('toast-warning')).toHaveTextContent(/You can not delete Approved CS/);
    expect(isShown('DELETE')).toBe(false);
  });
});

// The last column counts the texts that are exactly "N/A": none on the local page, ten on the
// foreign one. The local page cuts the 59-letter address to 55 and three dots, the foreign one
// shows it whole. The second row has no unit and reads "Pcs" on both.
test.each([
  ['RFQDetailsForCS', 'Description:', `${'a'.repeat(55)}...`, 0],
  ['RFQDetailsForCSForeign', 'Description: N/A', 'a'.repeat(59), 10],
] as const)('%s sums tidily, and names each unit', async (route, description, address, missing) => {
  await open(route, {
    rfqDetails: {
      quotationEntryStart: '2024-03-05T14:05:30.123',
      rowList: [
        { rfqquantity: 0.1, uoMname: 'Kg' },
        { rfqquantity: 0.2, description: 'Red' },
      ],
      partnerList: [{ businessPartnerAddress: 'a'.repeat(59) }],
    },
  });
  expect(texts(/Qty|2024|^Quantity|^Description|^aaa/)).toEqual([
    '2 Items, 0.3 Qty',
    '05 Mar, 2024, 2:05 PM',
    'Quantity: 0.1 Kg',
    description,
    'Quantity: 0.2 Pcs',
    'Description: Red',
    address,
  ]);
  expect(texts(/^N\/A$/)).toHaveLength(missing);
});
