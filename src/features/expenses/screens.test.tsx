/*
 * Drives the expense screens through the running app against a sandbox server: the claim form, its
 * rows, the lists and the approval. A test opens the app as some login at some screen, taps and
 * types by label, and then checks what is shown or what the server received. `sandbox.play` lets a
 * claim be made or approved outside the app, and `sandbox.next` fixes a coming answer, so it has
 * to stand before the tap that sends the request.
 */
import { screen } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  onView,
  openApp,
  see,
  setDay,
  tapOnly,
  type,
  retype,
} from '@testing/app';
import { go, pick, pickDay } from '@testing/quickly';
import { asked, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { DateDialogBox } from '@/platform/dateDialog';
import { pickPicture } from '@/platform/pickPicture';
import { chooseUnit } from '@/session/workingUnit';

jest.mock('expo-document-picker');
// The bare mock returns undefined, which stands for a camera that was cancelled.
jest.mock('@/platform/pickPicture', () => ({ pickPicture: jest.fn() }));

const DRESWICK = { value: 4, label: 'Dreswick', sbuId: 304 };
const SAVE = 'CreateExpenceRegisterApps';
const LANDING = 'GetExpenseLandingPaginationApps';
const APPROVE = 'EditExpenseRegisterForApps';

// Each test begins in the middle of June 2026, which is why new claims run from 1 to 30 June.
beforeEach(() => setDay('2026-06-15T10:00:00', 'nothing yet'));

/**
 * Null means that no unit is chosen. Leaving the argument out would not do, since the default then
 * steps in.
 */
async function open(as: string, at: To, unit: typeof DRESWICK | null = DRESWICK) {
  await openApp({ as, at, before: () => unit && chooseUnit(unit) });
  await allAnswered();
}

/**
 * Counts instead of finding, so that a text's absence can be expected as 0.
 */
const shown = (text: string | RegExp) => screen.queryAllByText(text).length;
/**
 * Lists each body that reached the server, including those it refused.
 */
const saved = () =>
  sandbox.received(SAVE).map(({ body }) => body as { objRow: Record<string, unknown>[] });

/**
 * Plays a claim with two rows, together 150.5, and gives back its id.
 */
const fares = (login: string, isDraft = false) =>
  sandbox.play('claim expenses', login, {
    isDraft,
    rows: [
      [6101, 100, 'Bus'],
      [6101, 50.5, 'Rickshaw'],
    ],
  });

/**
 * Leaves the date and the attachment alone, so the row keeps the date that the screen proposes.
 */
async function fillRow(amount: string) {
  await pick('Cost Center', 'Head Office');
  await pick('Cost Element', 'Entertainment');
  await pick('Profit Center', 'Corporate Services');
  await type('Description', 'Tea');
  await type('Amount', amount);
}

describe('the form', () => {
  // The first submission is refused and the second goes through unchanged, so the body of interest
  // is the second one, `saved()[1]`.
  test('a new claim needs comments and a row, and a refusal loses neither', async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    expect(screen.queryByLabelText('Delete')).toBeNull();
    await tapOnly('Other');
    await type('Comments', 'Guests');
    await go('Save as Draft');
    await see('Please select expense item!');

    await go('Add');
    await fillRow('120');
    await go('Add');
    await tapOnly('TA/DA'); // locked by the row
    sandbox.next({ path: SAVE, do: 'refuse', text: 'The books are closed' });
    await go('Bill Submit');
    await see('The books are closed');
    await go('Bill Submit');

    expect(onView()).toBe(BELOW);
    // The row took the first day of the period as its date, and its missing attachment went out as
    // an empty text.
    expect(saved()[1]).toMatchObject({
      objHeader: {
        expenseId: 0,
        IsBillSubmitted: true,
        expenseGroup: 'Other',
        businessUnitId: 4,
        sbuid: 304,
        dteFromDate: '2026-06-01',
        dteToDate: '2026-06-30',
        numTotalAmount: 120,
      },
      objRow: [{ rowId: 0, expenseDate: '2026-06-01', numAmount: 120, attachmentLink: '' }],
    });
  });

  // The end has to be moved first. Once the start is the 20th, the 10th can no longer be picked as
  // the end, but a start after the end can.
  test('a period that ends before it starts takes no row', async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    await pickDay('End Date', '2026-06-10');
    await pickDay('Start Date', '2026-06-20');
    await pick('Applicable for', 'June 2026'); // the same month again leaves its days
    await go('Add');
    await see('Invalid date duration');
    expect(onView()).toBe('CreateEditExpenseApplication');
  });

  test('a draft that failed to load is not saved over, and takes no row of another period', async () => {
    const expenseId = fares('rahim', true);
    // The two empty answers serve the opening and the reload that "Add" starts. The reload after
    // "Update Draft" gets the real claim, hence the two rows at the end.
    sandbox.next({ path: 'GetExpenseById', do: 'answer', answer: [], times: 2 });
    await open('rahim', ['CreateEditExpenseApplication', { expenseId }]);
    await type('Comments', 'Guests');
    await go('Add');
    await see('The draft could not be loaded.');
    expect(onView()).toBe('CreateEditExpenseApplication');
    await go('Update Draft');
    expect(saved()).toEqual([]);
    await see('Total expense 2'); // each press has asked again
  });

  test('a row that is changed twice is still the stored one; the other goes back as it came', async () => {
    await open('rahim', ['CreateEditExpenseApplication', { expenseId: fares('rahim', true) }]);
    // The second round shows that the first change has not lost the row's id.
    for (const amount of ['110', '120']) {
      await go('Description: Bus');
      expect(shown('Add & New')).toBe(0);
      await retype('Amount', amount);
      await go('Add');
    }
    await go('Update Draft');
    await see('Expense successfully created.');
    const [first, second] = saved()[0]!.objRow;
    // The two stored rows have consecutive ids. A row that had turned into a new one would carry 0
    // and break the difference.
    expect(first).toMatchObject({ rowId: Number(second!.rowId) - 1, numAmount: 120 });
    expect(second).toMatchObject({ numQuantity: 1, numRate: 50.5, numAmount: 50.5 });
  });

  // With no chosen unit, the one in the draft's header has to serve both for the pick lists of the
  // new row and for the saved claim.
  test('a draft keeps its own unit while none is chosen', async () => {
    const expenseId = fares('rahim', true);
    await open('rahim', ['CreateEditExpenseApplication', { expenseId }], null);
    await go('Add');
    await fillRow('120');
    await go('Add');
    await go('Update Draft');
    expect(saved()).toMatchObject([
      { objHeader: { businessUnitId: 4, businessUnitName: expect.any(String), sbuid: 304 } },
    ]);
  });

  test('a start date moves back within its month, and bounds the end date', async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    await pickDay('Start Date', '2026-06-20');
    // The boxes come in the order start, end. The start is still bounded by the month's first day,
    // the end by the start that was just picked.
    const boxes = screen.UNSAFE_getAllByType(DateDialogBox);
    expect(boxes.map(({ props }) => props.min as string)).toEqual(['2026-06-01', '2026-06-20']);
  });

  test('a draft is deleted after a question, and stays if that fails', async () => {
    await open('rahim', ['CreateEditExpenseApplication', { expenseId: fares('rahim', true) }]);
    sandbox.next({ path: 'DeleteExpenseById', do: 'refuse' });
    // The first deletion is refused. The form has to stay open after it, or there would be no
    // "Delete" to tap in the second round.
    for (const outcome of ['Something Went Wrong!', 'Deleted successfully!']) {
      await tapOnly('Delete');
      await go('CONFIRM');
      await see(outcome);
    }
    expect(onView()).toBe(BELOW);
  });
});

describe('a row', () => {
  // 500 is the lowest amount that needs a receipt, so "Add & New" is refused until a file has been
  // picked.
  test('of 500 needs a receipt, and waits for one that is on its way', async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    await pickDay('End Date', '2026-06-01');
    await type('Comments', 'Guests');
    await go('Add');
    await fillRow('500');
    await go('Add & New');
    await see('Attachment must need.');

    // The upload hangs until `sandbox.release`, which leaves time to press "Add & New" twice while
    // it is on its way.
    sandbox.next({ path: '/EProcurement/UploadFile', do: 'stall', held: true });
    await tapOnly(/^\+\s+Add/);
    await tapOnly('File');
    await tapOnly('Add & New');
    await tapOnly('Add & New');
    sandbox.release();
    await allAnswered();
    await see('File uploaded successfully.');
    // The finished upload belongs to the row just added, so the attachment card has to be empty
    // for the next one.
    expect(shown('100% uploaded')).toBe(0);

    await fillRow('20'); // the period's one day has stayed
    await go('Add');
    await go('Save as Draft');
    // The lists must be equally long, so a row that was added twice by the double press would fail
    // here.
    expect(saved()[0]!.objRow).toMatchObject([
      { numAmount: 500, attachmentLink: expect.stringMatching(/\.pdf$/) as string },
      { numAmount: 20, attachmentLink: '', expenseDate: '2026-06-01' },
    ]);
  });

  // After the cancelled file picker, "Camera" can be tapped only because the sheet is still open.
  // After the cancelled camera it is gone, and nothing was uploaded.
  test('the sheet outlasts a cancelled file picker, but not a cancelled camera', async () => {
    const picker = jest.requireMock<{ getDocumentAsync: jest.Mock }>('expo-document-picker');
    picker.getDocumentAsync.mockResolvedValueOnce({ canceled: true, assets: null });
    await open('rahim', ['CreateEditExpenseApplication']);
    await go('Add');
    await tapOnly(/^\+\s+Add/);
    await go('File');
    await go('Camera');
    expect(pickPicture).toHaveBeenCalledTimes(1);
    expect(shown('Select Upload Option')).toBe(0);
    expect(sandbox.received('UploadFile')).toEqual([]);
  });

  test('another cost centre empties the element; its list is searched from three letters', async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    await go('Add');
    await pick('Cost Center', 'Head Office');
    // 'g &' has just the three characters that start a search, and its ampersand has to reach the
    // server intact.
    await pick('Cost Element', 'Printing & Stationery', 'g &');
    await pick('Cost Center', 'Sales');
    expect(shown('Printing & Stationery')).toBe(0);
    // Two letters are too few: the list stays as it was and no request with `Search` goes out.
    await pick('Cost Element', 'Sales Promotion', 'zz');
    expect(asked('GetCostElementBy')).toEqual([
      { AccountId: '1', UnitId: '4', CostCenterId: '6001' },
      { AccountId: '1', UnitId: '4', CostCenterId: '6001', Search: 'g &' },
      { AccountId: '1', UnitId: '4', CostCenterId: '6002' },
    ]);
  });

  // 'Tour' narrows the list for the first row. The next row picks the same centre, so a list left
  // over from the search would lack "Daily Allowance".
  test("the next row's cost centre offers all elements again, whatever was searched", async () => {
    await open('rahim', ['CreateEditExpenseApplication']);
    await go('Add');
    await fillRow('120');
    await pick('Cost Element', 'Tour & Travel', 'Tour');
    await go('Add & New');
    await pick('Cost Center', 'Head Office');
    await pick('Cost Element', 'Daily Allowance');
    await see('Daily Allowance');
  });

  test('in unit 184 the profit centres hang on no cost centre', async () => {
    const unit = { value: 184, label: 'Marlowend Foods', sbuId: 384 };
    await open('imran', ['CreateEditExpenseApplication'], unit);
    await go('Add');
    // Works before a cost centre is picked, and picking one afterwards neither empties the list
    // nor asks for it again: a single request, for centre 0.
    await pick('Profit Center', 'Bakery');
    await pick('Cost Center', 'Kitchen');
    await pick('Profit Center', 'Frozen Foods');
    expect(asked('GetProfitcenter')).toMatchObject([{ costCenterId: '0' }]);
  });
});

test.each([
  ['ExpenseApplicationMainIndex', 'rahim', '4'],
  // The claims of all units would be gone as soon as one of them has been approved.
  ['ExpenseApprovalMainIndex', 'farida', '52'],
  ['ExpenseApplicationMainIndex', 'mitu', undefined], // the ERP does not grant her her own unit
] as const)(
  '%s, without a chosen unit, asks once for %s, for the unit %s',
  async (at, who, unit) => {
    await open(who, [at], null);
    // Comparing the whole list checks two things at once: that one request went out, and for which
    // unit. An undefined entry is a request that names no unit.
    expect(asked(LANDING).map(({ BusinessUnitId }) => BusinessUnitId)).toEqual([unit]);
  },
);

test('whose own unit is not granted is told to choose one, and then enters a claim', async () => {
  await open('mitu', ['ExpenseApplicationMainIndex'], null);
  await go('Add');
  await see('Please choose a business unit first.');
  // The first "Add" after the choice opens the claim form, the second one its row screen.
  await go('Choose', 'Quistral Cement', 'Add', 'Add');
  await pick('Cost Center', 'Kiln');
});

describe('the own claims', () => {
  // Her claim is made first and the server lists in descending order, so the 61 claims of her team
  // come before it. The list has to read on until hers turns up.
  test("are found behind whole pages of the team's", async () => {
    fares('nadia');
    for (let n = 0; n < 61; n++) fares('rahim');
    await open('nadia', ['ExpenseApplicationMainIndex']);
    await go('Pending');
    expect(shown('BDT 150.5')).toBe(1);
  });

  test('are not sought for ever on a server that answers every page alike', async () => {
    const data = Array.from({ length: 30 }, () => ({ expenseId: 1, expenseForId: '1' }));
    // The same full page is ready for up to 100 requests, so the server does not end the search;
    // the app has to stop by itself, well before that.
    sandbox.next({ path: LANDING, do: 'answer', answer: { data }, times: 100 });
    await open('nadia', ['ExpenseApplicationMainIndex']);
    expect(asked(LANDING).length).toBeLessThan(30);
    expect(screen.queryByLabelText('Loading')).toBeNull();
  });

  test('the details add up the rows, whatever the header says', async () => {
    // The id has to match the one in the route, or `readRegister` would drop the answer. The
    // header's total of 0 contradicts the rows, which make 150.50.
    const objHeader = {
      expenseId: 7,
      totalAmount: 0,
      expenseForEmployeeId: 1,
      expenseForName: 'Al',
    };
    const answer = [{ objHeader, objRow: [{ amount: 100 }, { amount: 50.5 }] }];
    sandbox.next({ path: 'GetExpenseById', do: 'answer', answer });
    await open('rahim', ['ExpenseDetails', { expenseId: 7 }]);
    for (const text of ['In Employee', 'Al', 'Total Amount BDT: 150.50']) await see(text);
  });
});

describe('the approval', () => {
  async function approve() {
    await tapOnly('Approve');
    await go('CONFIRM');
  }

  // The approver's own 30 claims are newer and come first, yet must not be listed. The one claim
  // that counts lies behind them.
  test("lists the team's claims, also behind a page of the approver's own", async () => {
    fares('rahim');
    for (let n = 0; n < 30; n++) fares('nadia');
    await open('nadia', ['ExpenseApprovalMainIndex']);
    expect([shown('Rahim Uddin'), shown('Nadia Karim')]).toEqual([1, 0]);
  });

  // In one case the request fails; in the other it succeeds with a header that has no id, which
  // `readRegister` rejects. Only the first read is spoilt, so the second approval goes through.
  test.each([{ do: 'fail' }, { do: 'answer', answer: [{ objHeader: {}, objRow: [] }] }] as const)(
    'sends nothing after the claim came as %j',
    async (trouble) => {
      sandbox.next({ path: 'GetExpenseById', ...trouble });
      await open('nadia', ['ExpenseApprovalDetails', { expenseId: fares('rahim') }]);
      await approve();
      await see('Something Went Wrong!');
      expect(sandbox.received(APPROVE)).toEqual([]);
      await approve();
      await see('Successfully Approved');
    },
  );

  test('shows no sum that leaves a row out', async () => {
    const answer = [{ objHeader: { expenseId: 7 }, objRow: [{ amount: 100 }, { amount: null }] }];
    sandbox.next({ path: 'GetExpenseById', do: 'answer', answer });
    await open('nadia', ['ExpenseApprovalDetails', { expenseId: 7 }]);
    // Adding only the known amount would give 100, which would pass for the whole claim.
    await see('Amount BDT 0');
  });

  // The refusal leaves the approver on the claim instead of leading back as a success does.
  test("is refused in another's turn", async () => {
    await open('farida', ['ExpenseApprovalDetails', { expenseId: fares('rahim') }]);
    await approve();
    await see('Something Went Wrong!');
    expect(onView()).toBe('ExpenseApprovalDetails');
  });

  test('of a claim that was approved elsewhere meanwhile sends nothing, and shows it', async () => {
    const id = fares('rahim');
    await open('nadia', ['ExpenseApprovalDetails', { expenseId: id }]);
    // Played after the screen has opened, so the app still shows the claim as pending when
    // "Approve" is tapped.
    sandbox.play('approve claim', id, 'nadia');
    await approve();
    await see(/ changed meanwhile, so nothing was sent/);
    expect([sandbox.received(APPROVE), shown('Status Approved')]).toEqual([[], 1]);
  });

  // Here the list is where the user ends up, unlike in the test before, where the claim stays on
  // show with its new status.
  test('of such a claim on the shared root leads back to the list', async () => {
    const id = fares('salma');
    await open('omar', ['ExpenseApprovalMainIndex']);
    await go('Salma Begum');
    sandbox.play('approve claim', id, 'omar');
    await approve();
    await see(/ changed meanwhile, so nothing was sent/);
    expect(sandbox.received('ExpenseApprovalEngine')).toEqual([]);
    expect(onView()).toBe('ExpenseApprovalMainIndex');
  });

  test('goes out although the claim on show could not be loaded again', async () => {
    await open('nadia', ['ExpenseApprovalDetails', { expenseId: fares('rahim') }]);
    await go(/Bus$/);
    // This failure hits the reload on the way back from the row. The older claim stays on show
    // with a note, and the approval still goes out.
    sandbox.next({ path: 'GetExpenseById', do: 'fail' });
    await go('Back');
    await see('This may not be the latest.');
    await approve();
    await see('Successfully Approved');
  });

  // Unit 52 is the chosen one, yet the list opens with the claim from Dreswick. The claim of unit
  // 52 appears only after that unit is picked in the list itself.
  test('on the shared root begins with the own unit, and approves for any other that is picked', async () => {
    fares('salma');
    sandbox.play('claim expenses', 'mitu', { unit: 52 });
    await open('omar', ['ExpenseApprovalMainIndex'], { value: 52, label: 'Quistral', sbuId: 352 });
    expect([shown('Salma Begum'), shown('Mitu Das')]).toEqual([1, 0]);
    await go('Dreswick', 'Quistral Cement');
    expect([shown('Salma Begum'), shown('Mitu Das')]).toEqual([0, 1]);
    await go('Mitu Das');
    await approve();
    await see('Successfully Approved');
    expect(shown('Mitu Das')).toBe(0);
  });

  test('on the shared root goes by the row alone, and believes no refusal', async () => {
    const applicationId = fares('salma');
    await open('omar', ['ExpenseApprovalMainIndex']);
    await go('Salma Begum');
    await see('01 Jun, 2026');
    // Only what the list's row holds can be shown, so the approvers and the expense rows are
    // missing.
    expect([shown('Approver'), shown('Expense List')]).toEqual([0, 0]);

    const path = 'ExpenseApprovalEngine';
    // Both answers arrive as successful requests. The second even contains the words of a success,
    // but neither may count as an approval.
    for (const answer of ['Saved', 'Failed: 0 Approved Successfully']) {
      sandbox.next({ path, do: 'answer', answer });
      await approve();
      expect(onView()).toBe('ExpenseApprovalDetails');
    }
    await approve();
    await see('Successfully Approved');
    expect(shown('Salma Begum')).toBe(0);
    expect(sandbox.received('/fino/')).toEqual([]);
    // The two attempts before were sent as well, so the last body is the one that was accepted.
    expect(sandbox.received(path).at(-1)?.body).toEqual([
      { applicationId, approverEmployeeId: 1110, isReject: false, accountId: 1, isAdmin: false },
    ]);
  });
});
