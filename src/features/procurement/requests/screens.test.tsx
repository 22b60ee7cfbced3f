/*
 * Drives the purchase request screens through their buttons and fields against a sandbox that
 * plays the server. Requests are raised or approved with sandbox.play, single answers are bent
 * with sandbox.next, and the test then checks both what is on view and what was asked for or sent.
 * The cart lives in rootStore, outside the screens, so several tests read it there directly. Clock
 * and sandbox are set anew before each test; within one, a bent answer has to be arranged before
 * the press that triggers its call.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, press, retype, see, type } from '@testing/app';
import { open } from '@testing/buying';
import { chosenIn, pickDay } from '@testing/quickly';
import { asked, sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';

const has = (name: string) => screen.queryByRole('button', { name }) !== null;
/**
 * The async act lets the work that follows the press run on before the test continues. The button
 * must be there already, as getByRole throws instead of waiting.
 */
const pressAndSettle = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const inCart = () => rootStore.productItemListArray.map(({ id }) => id);
const search = (text: string) => retype(screen.getByRole('searchbox'), text);

beforeEach(() => {
  // Months count from 0, so this is 10 February, the same moment that the sandbox is given. Dates
  // made by the app and by the sandbox then agree.
  jest.spyOn(clock, 'now').mockReturnValue(new Date(2026, 1, 10, 12));
  sandbox.reset('nothing yet', { at: '2026-02-10T12:00:00' });
});

describe('the list', () => {
  // Reads the last four characters of each code as a number, so a code ending in 0002 gives 2. The
  // order on the screen is kept.
  const numbers = () =>
    screen.queryAllByText(/^PR Code/).map(({ props }) => Number(String(props.children).slice(-4)));
  const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

  // Leaves request 1 approved and request 2 pending. The inner play returns the id that the
  // approval needs, so it has to run first.
  beforeEach(async () => {
    sandbox.play(
      'approve document',
      sandbox.play('raise request', 'imran', { purpose: 'R&D = 100%?' }),
    );
    sandbox.play('raise request', 'imran');
    await open('PurchaseReqestIndex');
  });

  test('a tab narrows the rows at once, "All" clears them, and a late answer is dropped', async () => {
    expect(numbers()).toEqual([2, 1]);
    // Holds the answer for "Pending" back by 150 ms, long enough for the next tab to be pressed.
    // Were it still accepted when it came, the list would show 2 under "Approved".
    sandbox.next({ path: 'Landing', query: { status: 'Pending' }, do: 'stall', ms: 150 });
    tab('Pending');
    expect(numbers()).toEqual([2]);
    tab('Approved');
    await allAnswered();
    expect(numbers()).toEqual([1]);
    // The rows held are those of "Approved" and cannot stand for all, so the list is empty until
    // the new answer is there.
    tab('All');
    expect(numbers()).toEqual([]);
    await allAnswered();
  });

  test('a search arrives whole, and a return asks for it again', async () => {
    async function visit() {
      // Counting before and after gives the calls of this one visit, whatever was asked for
      // earlier.
      const before = asked('Landing').length;
      await press(/0001/);
      await press('Back');
      await allAnswered();
      return asked('Landing').length - before;
    }
    expect(await visit()).toBe(1);
    await press('Search');
    await search('R&D = 100%?');
    await allAnswered();
    // The characters &, =, % and ? would split or change the query if they were not encoded.
    // Joining the entries also checks the order of the parameters and that there are no others.
    expect(Object.entries(asked('Landing').at(-1)!).join(' ')).toBe(
      'businessUnitId,4 plantId,0 warehouseId,0 status,All pageNo,1 pageSize,30 search,R&D = 100%?',
    );
    expect(await visit()).toBe(1);
    // The return must repeat the search as well; without it, both requests would be listed again.
    expect(asked('Landing').at(-1)).toMatchObject({ search: 'R&D = 100%?' });
    expect(numbers()).toEqual([1]);
  });
});

describe('the details', () => {
  // An open request offers both buttons, and an approved or closed one neither. The last answer
  // has no id and a text in place of its rows, and must offer neither as well.
  test.each([
    [{ purchaseRequestId: 7 }, true],
    [{ purchaseRequestId: 7, isApproved: true }, false],
    [{ purchaseRequestId: 7, isClosed: true }, false],
    [{ rowList: 'none' }, false],
  ])('%j can be edited and deleted: %p', async (answer, can) => {
    sandbox.next({ path: 'DetailsById', do: 'answer', answer });
    await open('DetailsItemForPurchase', { purchaseRequestId: 7 });
    expect([has('Edit'), has('Delete')]).toEqual([can, can]);
  });

  test('a refused delete stays, and a double press deletes once', async () => {
    const purchaseRequestId = sandbox.play('raise request', 'imran');
    await open('DetailsItemForPurchase', { purchaseRequestId });
    await press(/^V-Belt B72 \[BLT-B.72\]/);
    await see('V-Belt B72 [5003]');
    await press('Close');

    // Applies to the next such call alone, so the second delete goes through.
    sandbox.next({ path: 'UpdatePurchaseRequestStatus', do: 'refuse', text: 'Locked' });
    await press('Delete');
    await see('Something Went Wrong!');
    await allAnswered(); // the request is read again first
    // The button is looked up once and pressed twice in a row, with no waiting in between, as a
    // double tap would do.
    const bin = screen.getByRole('button', { name: 'Delete' });
    fireEvent.press(bin);
    fireEvent.press(bin);
    await see('Deleted successfully!');
    expect(onView()).toBe(BELOW);
    const sent = { purchaseRequestId: String(purchaseRequestId), type: 'Delete', actionBy: '3103' };
    // Two calls in all: the refused one and one for the double press. A third would mean that the
    // second tap got through.
    expect(asked('UpdatePurchaseRequestStatus')).toEqual([sent, sent]);
  });

  test('once it has been approved meanwhile, a refused delete shows that', async () => {
    const purchaseRequestId = sandbox.play('raise request', 'imran');
    await open('DetailsItemForPurchase', { purchaseRequestId });
    // The approval happens behind the open page, which still offers "Delete". No refusal is
    // arranged here; the page learns of the new state after the press.
    sandbox.play('approve document', purchaseRequestId);
    await press('Delete');
    await see('Approved');
    expect([has('Edit'), has('Delete')]).toEqual([false, false]);
  });
});

describe('the form', () => {
  // The order matters: the warehouses are asked for by plant, so the plant has to be chosen first.
  async function fillHead(requestType: string) {
    await pickDay('Required Date', '2026-03-01');
    await choose('Purchase Org.', 'Local Procurement');
    await choose('Plant', 'North Works');
    await choose('Warehouse', 'North Main Store');
    await choose('Request Type', requestType);
    await type('Request Purpose', 'Repairs');
  }

  // Expects the head to be filled in, since the form does not open the picker before that. It ends
  // once the form is back on view and all calls are answered, so the cart can be checked right
  // after.
  async function addService() {
    await pressAndSettle('Add Item');
    await choose('Item', /^Motor Rewinding/, 'mot');
    await type('Request Quantity', '2');
    await type('Item Purpose', 'Kiln fan');
    await press('Add');
    await waitFor(() => expect(onView()).toBe('CreateEditPurchase'));
    await allAnswered();
  }

  test('asks for its head and an item first; another plant takes its warehouse along, and another type its items', async () => {
    await open('CreateEditPurchase');
    // Slicing off the first 17 and the last 3 characters leaves the bare name of each list. No
    // warehouses are among them, as no plant has been chosen yet.
    expect(sandbox.received('/EProcurement').map(({ path }) => path.slice(17, -3))).toEqual([
      'PurchaseRequestTypeList',
      'PurchaseOrganization',
      'PermissionWisePlant',
    ]);
    await press('Add Item');
    await see('Please fill up required fields first');
    await press('Save & Send');
    await see('Please select some item first');

    await fillHead('Service PR');
    await addService();
    await choose('Plant', 'River Works');
    // A new plant empties the warehouse but leaves the item in the cart.
    expect([chosenIn('Warehouse'), inCart()]).toEqual(['', ['5009']]);
    expect(asked('WarehouseDDL').at(-1)).toEqual({
      userId: '3103',
      businessUnitId: '4',
      plantId: '72',
      orgUnitTypeId: '8',
    });
    // Going from service to standard changes where items come from, so the cart is emptied and the
    // user is told.
    await choose('Request Type', 'Standard PR');
    await see('The items of the earlier choice were removed.');
    expect(inCart()).toEqual([]);
  });

  test('an edit keeps its date and lines through the picker and a refusal, and asks for no purpose', async () => {
    const prId = sandbox.play('raise request', 'imran', {
      purpose: '',
      lines: [
        [5009, 1],
        [5010, 4],
      ],
    });
    await open('CreateEditPurchase', { prId });
    expect(screen.getByRole('combobox', { name: 'Plant' })).toBeDisabled();
    // Item 5009 is removed and then picked again. It thereby moves behind 5010 and counts as a new
    // line, which the rowId of 0 further down confirms.
    await press('Remove Motor Rewinding [SRV-MOT]');
    await addService();
    expect(inCart()).toEqual(['5010', '5009']);

    sandbox.next({ path: 'EditPurchaseRequest', do: 'refuse', text: 'The budget is spent' });
    // The first round meets the refusal and the second succeeds. Nothing is filled in again
    // between them, so the form must have kept everything.
    for (const said of ['The budget is spent', 'Updated Successfully']) {
      await press('Update & Send');
      await press('CONFIRM');
      await see(said);
    }
    // Index 1 is the second attempt, the one that was accepted.
    expect(sandbox.received('EditPurchaseRequest')[1]?.body).toMatchObject({
      requiredDate: '2026-02-24T00:00:00',
      rowList: [
        { itemId: '5010', requestQuantity: 4 },
        { itemId: '5009', rowId: 0, restQuantity: 2 },
      ],
    });
    // Success leaves the form and empties the cart.
    expect([onView(), inCart()]).toEqual([BELOW, []]);
  });

  test('an edit keeps an item that stands there twice, and takes another of its sub-category', async () => {
    // The rows name their sub-category but give no id for it, so the item added later can be
    // matched to them by name alone.
    const row = {
      itemId: 5001,
      itemName: 'Ball Bearing 6205',
      itemSubCategoryName: 'Bearings & Belts',
    };
    const answer = {
      purchaseRequestId: 7,
      requestDate: '2026-02-24T00:00:00',
      purchaseRequestTypeId: 2,
      purchaseRequestTypeName: 'Standard PR',
      purchaseOrganizationId: 11,
      plantId: 71,
      warehouseId: 81,
      purpose: 'Repairs',
      rowList: [
        { ...row, rowId: 91, requestQuantity: 4 },
        { ...row, rowId: 92, requestQuantity: 6 },
      ],
    };
    // Both reads of the details get this answer, so the made-up request 7 never has to exist in
    // the sandbox.
    sandbox.next({ path: 'DetailsById', do: 'answer', answer, times: 2 });
    await open('CreateEditPurchase', { prId: 7 });
    await pressAndSettle('Add Item');
    await choose('Item Type', 'Spare Parts');
    await choose('Item Category', 'Mechanical');
    await choose('Item Sub Category', 'Bearings & Belts');
    await choose('Item', /^V-Belt/, 'bel');
    await type('Request Quantity', '2');
    await type('Item Purpose', 'Fans');
    await press('Add');
    await see('Item Added Successfully');
    await allAnswered();
    await press('Update & Send');
    await press('CONFIRM');
    await allAnswered();
    // Both stored lines keep their own rowId and quantity although they share an item; merging
    // them by itemId would lose one.
    expect(sandbox.received('EditPurchaseRequest')[0]?.body).toMatchObject({
      rowList: [
        { itemId: '5001', rowId: 91, requestQuantity: 4 },
        { itemId: '5001', rowId: 92, requestQuantity: 6 },
        { itemId: '5003', rowId: 0, requestQuantity: 2 },
      ],
    });
  });

  test('the cart stays as it is while the request is on its way', async () => {
    await open('CreateEditPurchase', { prId: sandbox.play('raise request', 'imran') });
    // With held, the refusal waits for sandbox.release(), which keeps the request on its way while
    // the buttons are tried.
    sandbox.next({ path: 'EditPurchaseRequest', do: 'refuse', text: 'Locked', held: true });
    await press('Update & Send');
    await pressAndSettle('CONFIRM');
    // Neither press may have an effect: afterwards the form is still on view and the cart holds
    // its three items.
    for (const name of ['Remove V-Belt B72 [BLT-B.72]', 'Add Item'])
      fireEvent.press(screen.getByRole('button', { name }));
    sandbox.release();
    await see('Locked');
    expect([onView(), inCart()]).toEqual(['CreateEditPurchase', ['5001', '5002', '5003']]);
  });

  test("a cart left by the system's back, or by a crash, is in no other request", async () => {
    await open('CreateEditPurchase', { prId: sandbox.play('raise request', 'imran') });
    expect(inCart()).toHaveLength(3);
    // Goes back without any button of the form, so the cart has to be emptied by the leaving
    // itself.
    act(() => NavigationService.goBack());
    expect(inCart()).toEqual([]);

    // Puts an item into the store with no form open, as a crash could leave it. The void keeps the
    // call's result from being returned to act.
    act(() => void rootStore.addToProdectItem({ id: '5001', itemName: 'Left over' }));
    act(() => NavigationService.navigate('CreateEditPurchase'));
    await allAnswered();
    expect(screen.queryByText(/Left over|Bearing/)).toBeNull();
  });
});

describe('the item picker', () => {
  // The label is empty for most choices, but the request type needs its own: isStandard checks the
  // label as well as the value.
  const option = (value: number, label = '') => ({ value, label });
  const prInfo = {
    plantId: option(71),
    warehouseId: option(81),
    prOrgId: option(11),
    requestTypeId: option(2, 'Standard PR'),
  };

  beforeEach(async () => {
    await open('AddItemForPurchase', { prInfo });
    await choose('Item Type', 'Spare Parts');
    await choose('Item Category', 'Mechanical');
    await choose('Item Sub Category', 'Bearings & Belts');
  });

  test('searches from three letters, and a search without a find leaves the choices', async () => {
    fireEvent.press(screen.getByRole('combobox', { name: 'Item' }));
    const offered = [];
    // Here type adds to the text and retype replaces it, so the field reads "be", "bel", "belx"
    // and "be" in turn.
    const steps = [
      [type, 'be'],
      [type, 'l'],
      [type, 'x'],
      [retype, 'be'],
    ] as const;
    for (const [enter, text] of steps) {
      await enter(screen.getByRole('searchbox'), text);
      await allAnswered();
      offered.push(screen.queryByText(/^V-Belt/) !== null);
    }
    // "belx" finds nothing, yet the V-Belt found by "bel" is still offered. Back at two letters it
    // is gone, and no call was made for either "be".
    expect(offered).toEqual([false, true, true, false]);
    expect(asked('SearchDDL').map(({ searchTerm }) => searchTerm)).toEqual(['bel', 'belx']);
  });

  test('takes only a quantity, adds once, and stays ready for the next item', async () => {
    await choose('Item', /^V-Belt/, 'bel');
    await see(/Sub-Category: Bearings & Belts/);
    await type('Request Quantity', '2,5');
    // A comma is refused rather than read as a decimal point, so 2,5 can turn into neither 25 nor
    // 2.
    await press('Add & New');
    await see('"2,5" is not a number');
    await retype('Request Quantity', '2.5');
    await type('Item Purpose', 'Fans');
    const again = screen.getByRole('button', { name: 'Add & New' });
    fireEvent.press(again);
    fireEvent.press(again);
    await see('Item Added Successfully');
    // The second tap must be ignored altogether. Had it been handled, the item just added would
    // have been refused as a duplicate.
    expect(screen.queryByText('Item is already added')).toBeNull();
    expect(rootStore.productItemListArray).toMatchObject([
      {
        id: '5003',
        itemCode: 'BLT-B.72',
        baseUomName: 'Pcs',
        rqstQuantity: 2.5,
        itemSubCategoryId: 542,
      },
    ]);
    // "Add & New" clears the item and keeps the filter, so a further item of the same kind can be
    // picked at once.
    expect([chosenIn('Item Sub Category'), chosenIn('Item')]).toEqual(['Bearings & Belts', '']);

    await choose('Item', /^V-Belt/);
    await type('Request Quantity', '3');
    await type('Item Purpose', 'Pumps');
    await press('Add');
    await see('Item is already added');
    // A refused item leaves the entry as typed, so it can be corrected.
    expect(screen.getByLabelText('Item Purpose')).toHaveDisplayValue('Pumps');
  });
});

test("the report's warehouses, once failed, come with the next pick of the same plant", async () => {
  await open('PRStatementMainIndex');
  sandbox.next({ path: 'forWearhouse', do: 'fail' });
  await choose('Plant', 'North Works');
  await allAnswered();
  // Picks the plant that is chosen already. This has to ask again, or the failed list could not be
  // had without a detour over another plant.
  await choose('Plant', 'North Works');
  await choose('Warehouse', 'North Main Store');
  expect(asked('forWearhouse').map(({ PlantId }) => PlantId)).toEqual(['71', '71']);
});

test('the report is asked for by the arrow alone, with a whole filter', async () => {
  sandbox.play('raise request', 'imran');
  await open('PRStatementMainIndex');
  // Tells whether the raised request's item is in the report once everything has been answered.
  async function show() {
    await pressAndSettle('Show');
    await allAnswered();
    return screen.queryByText('V-Belt B72') !== null;
  }
  await choose('Purchase Organization', 'Local Procurement');
  await choose('Type', 'All');
  await choose('Plant', 'River Works');
  await choose('Warehouse', 'River Jetty Store');
  // The change of plant takes the warehouse away, so the filter is incomplete again and "Show"
  // must send nothing.
  await choose('Plant', 'North Works');
  expect([await show(), asked('GetIndentStatement')]).toEqual([false, []]);

  await choose('Warehouse', 'North Main Store');
  expect(await show()).toBe(true);
  await pickDay('From Date', '2026-03-02');
  // A new date alone leaves the old rows standing until "Show" is pressed.
  await see('V-Belt B72');
  expect(await show()).toBe(false);
  // The two calls differ in fromDate alone. From 2026-03-02 to 2026-02-28 there is no day, which
  // is why the second report lacks the item.
  expect(asked('GetIndentStatement').map((query) => Object.entries(query).join(' '))).toEqual(
    ['2026-02-01', '2026-03-02'].map(
      (from) =>
        'AccountId,1 BusinessUnitId,4 Sbu,304 SortType,3 PurchaseOrganizationId,11 Plant,71 ' +
        `WearHouse,81 fromDate,${from} toDate,2026-02-28 pageNo,0 pageSize,200`,
    ),
  );
});
