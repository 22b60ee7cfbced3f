/*
 * Drives the application screens as a person would, by labels and buttons, against a sandbox that
 * stands in for the server. A usual test files an application with `sandbox.play`, opens the app
 * as some login at a list, and goes from the row to its details and on to the form. It then checks
 * the route on view, the words shown, or the requests that `sandbox.received` has kept.
 * `sandbox.next` sets how a coming request is answered, so it has to run before the press or
 * navigation that sends that request. The sandbox, the clock spies and `rootStore` are shared by
 * the tests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  choose,
  onView,
  openApp,
  press,
  retype,
  see,
  setDay,
  type,
} from '@testing/app';
import { pickDay } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import { clock } from '@/platform/clock';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';
import { _todayDate } from '@/ui/format/dates';

// Jest hoists this call above the imports, so the screens already get the mocked picker when they
// load.
jest.mock('expo-image-picker');

/**
 * Answers at once and never waits, so first await something that proves the screen has rendered.
 * Otherwise a false may only mean that it was asked too early.
 */
const has = (name: string) => screen.queryByRole('button', { name }) !== null;
/**
 * Retries until the route is on view, for moves that happen only once an answer has come.
 */
const lastly = (route: string) => waitFor(() => expect(onView()).toBe(route));

// In the middle of a year and late in a month, so that every list holds what is filed for it.
beforeEach(() => {
  // Months count from 0, so 5 is June: this is noon on 28 June 2026, the same moment that the
  // sandbox is given below. If the two differed, what is filed could fall outside the dates that
  // the lists ask for.
  const now = new Date(2026, 5, 28, 12);
  jest.spyOn(clock, 'now').mockReturnValue(now);
  jest.spyOn(clock, 'serverNow').mockReturnValue(now);
  sandbox.reset('nothing yet', { at: '2026-06-28T12:00:00' });
});

// For a login whose leave is counted in hours, a whole day has no hours of its own. The field must
// stay blank, and the update must still carry a `leaveTime` of 0 with the times from 9:00 AM to
// 6:00 PM.
test("a whole day's leave is corrected where leave is counted in hours", async () => {
  sandbox.play('apply', 'zahid', { kind: 'leave' });
  await openApp({ as: 'zahid', at: ['LeaveApplicationMainIndex'] });
  fireEvent.press(await see('Pending'));
  await press('Edit');
  // `type` adds to what the field already holds, while `retype` replaces it.
  await type('Reason', '!');
  expect(screen.getByLabelText('Total Hours')).toHaveDisplayValue('');
  await press('Update');
  await see('Leave application updated.');
  const [saved] = sandbox.received('CRUDLeave');
  expect(saved?.body).toMatchObject({ leaveTime: 0, leaveFrom: '9:00 AM', leaveTo: '6:00 PM' });
});

// The last column tells whether the manager is offered Delete as well as Edit: for the first four
// kinds yes, for an IOU and an attendance adjustment no.
test.each([
  ['leave', 'LeaveApplicationMainIndex', 'Update', true],
  ['movement', 'MovementApplicationMainIndex', 'Update', true],
  ['overtime', 'OvertimeApplicationMainIndex', 'Update Request', true],
  ['loan', 'LoanApplicationMainIndex', 'Update Request', true],
  ['iou', 'IOUApplicationMainIndex', 'Update Request', false],
  ['attendance adjustment', 'AttendanceAdjustmentMainIndex', 'Send Request', false],
] as const)("a manager changes a member's %s, once", async (kind, list, button, canWithdraw) => {
  sandbox.play('apply', 'rahim', { kind });
  const rahim = { EmployeeId: 1101, EmployeeName: 'Rahim Uddin' };
  // The same member goes in under both names, so that one set of parameters serves the lists of
  // all six kinds.
  const params = { empLeaveData: rahim, employeeData: rahim };
  await openApp({ as: 'nadia', at: [list, params] });

  fireEvent.press(await see('Pending'));
  await press('Edit');
  await see('For Rahim Uddin [1101]');
  const send = await screen.findByRole('button', { name: button });
  fireEvent.press(send);
  // The second press follows with no await between, so it lands before the first can have been
  // answered. Only one save may come of the two.
  fireEvent.press(send);
  await see(/application updated/);
  await lastly(list);
  // Between them the three patterns match the save path of each kind and leave out the calls that
  // load lists. The count is taken before the deletion below, whose own request therefore cannot
  // disturb it.
  const saves = sandbox.received().filter(({ path }) => /CRUD|CreateEdit|ManualAtt/.test(path));
  expect(saves).toHaveLength(1);

  fireEvent.press(await see('Pending'));
  // Edit is awaited first because `has` does not wait: without this, a missing Delete might only
  // mean that the details are not drawn yet.
  await screen.findByRole('button', { name: 'Edit' });
  expect(has('Delete')).toBe(canWithdraw);
  if (!canWithdraw) return;
  await press('Delete');
  await press('CONFIRM');
  // The member had a single application, so its deletion leaves the list empty.
  await see('No data found');
});

// Once a change is saved, the row in the old list still holds the former values. It must not open
// until the list has been loaded again, or the next edit would start from what is no longer true.
test.each([
  ['leave', 'LeaveApplicationMainIndex', 'Update'],
  ['movement', 'MovementApplicationMainIndex', 'Update'],
  ['overtime', 'OvertimeApplicationMainIndex', 'Update Request'],
  ['loan', 'LoanApplicationMainIndex', 'Update Request'],
  ['iou', 'IOUApplicationMainIndex', 'Update Request'],
  ['attendance adjustment', 'AttendanceAdjustmentMainIndex', 'Send Request'],
] as const)('a %s that was changed opens only from a fresh list', async (kind, list, button) => {
  sandbox.play('apply', 'rahim', { kind });
  await openApp({ as: 'rahim', at: [list] });
  await see('Pending');
  await allAnswered();
  // With everything answered, the last request is the one that loaded the list. Its path and query
  // are kept to single out the same call later.
  const { path, query } = sandbox.received().at(-1)!;
  fireEvent.press(await see('Pending'));
  await press('Edit');
  await allAnswered();
  // `after: 1` lets one such request through, and the next one fails. The save therefore succeeds
  // while the reload of the list after it does not, which leaves the old row standing.
  sandbox.next({ path, query, after: 1, do: 'dead' });
  await press(button);
  await see(/application updated/);
  await allAnswered();

  // `hidden: true` finds the row even if it is hidden from accessibility, so that the test can
  // press it and show that nothing opens.
  const row = screen.getByText('Pending', { hidden: true });
  await act(async () => fireEvent.press(row));
  expect(onView()).toBe(list);
  // Going to another screen and back makes the list load again. This time the answer arrives, and
  // the row opens as usual.
  await act(async () => NavigationService.navigate('SalesMainIndex'));
  await act(async () => NavigationService.goBack());
  fireEvent.press(await see('Pending'));
  await screen.findByRole('button', { name: 'Edit' });
});

// Each row names what a colleague corrects behind the open form, and a different field in which
// the member is typing meanwhile. Both have to be in what is finally sent.
test.each([
  ['leave', 'LeaveApplicationMainIndex', 'Update', { address: 'Sylhet' }, 'Reason'],
  ['movement', 'MovementApplicationMainIndex', 'Update', { place: 'Sylhet' }, 'Reason'],
  [
    'overtime',
    'OvertimeApplicationMainIndex',
    'Update Request',
    { hours: { start: '19:00:00', end: '20:30:00' }, length: 1.5 },
    'Reason',
  ],
  ['loan', 'LoanApplicationMainIndex', 'Update Request', { amount: 9000 }, 'Description'],
  ['iou', 'IOUApplicationMainIndex', 'Update Request', { amount: 9000 }, 'Description'],
  [
    'attendance adjustment',
    'AttendanceAdjustmentMainIndex',
    'Send Request',
    { wanted: 'Late' },
    'Remarks',
  ],
] as const)(
  'what somebody else has corrected in a %s stays, and so does what is typed',
  async (kind, list, button, facts, field) => {
    // `play` returns the id of what was filed, by which the colleague's correction below finds it.
    const id = sandbox.play('apply', 'rahim', { kind });
    await openApp({ as: 'rahim', at: [list] });
    fireEvent.press(await see('Pending'));
    await press('Edit');
    await type(field, 'For two days');
    await allAnswered();
    // Everything the form asked for has been answered by now, so it holds the values from before
    // this correction.
    sandbox.play('correct', 'nadia', id, facts);
    await press(button);
    await see(/^This has changed meanwhile/);
    // A function rather than a value, because it is read twice: after the first press, when
    // nothing may have been saved, and again after the second.
    const changes = () =>
      sandbox.received().filter(({ path }) => /CRUD|CreateEdit|ManualAtt/.test(path));
    expect(changes()).toEqual([]);
    // The first press only brought the notice and took over the correction. It takes this second
    // one to send the form.
    await press(button);
    await see(/application updated/);
    const sent = JSON.stringify(changes().map(({ body }) => body));
    // Only the first fact is looked for. A loan's 9000 becomes '9000', and the overtime hours
    // become '19:00', the beginning of their start '19:00:00', which is found whether or not the
    // seconds are sent.
    const [corrected] = Object.values(facts).map((fact: object | string | number) =>
      typeof fact === 'object' ? '19:00' : String(fact),
    );
    // The bodies are searched as text, since the kinds do not share the names of their fields.
    expect([sent.includes(corrected!), sent.includes('For two days')]).toEqual([true, true]);
  },
);

// The loan starts as 60,000 in 12 instalments of 5,000. The member types 20 for the count while a
// colleague makes it 24,000 at 2,000 each. The form must take the corrected amount, keep the typed
// count and reckon 24,000 / 20 = 1,200, so neither of the stored instalments survives.
test('an instalment is reckoned anew from a corrected amount and the count that was typed', async () => {
  const facts = { amount: 60_000, instalments: 12, instalment: 5000 };
  const id = sandbox.play('apply', 'rahim', { kind: 'loan', facts });
  await openApp({ as: 'rahim', at: ['LoanApplicationMainIndex'] });
  fireEvent.press(await see('Pending'));
  await press('Edit');
  await retype('Installment No.', '20');
  sandbox.play('correct', 'nadia', id, { amount: 24_000, instalment: 2000 });
  await press('Update Request');
  await see(/^This has changed meanwhile/);
  const shown = ['Loan Amount', 'Installment No.', 'Amount Per Install'];
  const figures = shown.map((label) => Number(screen.getByLabelText(label).props.value));
  expect(figures).toEqual([24_000, 20, 1200]);
});

// The save is still under way when its form is left, and the list loads before that save is
// answered. The new row must appear all the same once the answer comes.
test('what arrives after its form was left shows in the list', async () => {
  await openApp({ as: 'rahim', at: ['IOUApplicationMainIndex'] });
  await press('Add');
  await pickDay('From Date', _todayDate());
  await pickDay('To Date', _todayDate());
  await type('IOU Amount (BDT)', '500');
  await type('Description', 'Fares');
  const path = 'IOUApplicationCreateEdit';
  // `held` keeps the answer back until `sandbox.release()`, so the test decides the order of
  // events and depends on no timer.
  sandbox.next({ path, do: 'stall', held: true });
  await press('Send Request');
  // The form may be left only after its request has gone out, or there would be nothing to arrive
  // late.
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(1));
  const list = 'GetAllIOULanding';
  const before = sandbox.received(list).length;
  sandbox.next({ path: list, do: 'answer', answer: [] }); // from before it was stored
  await act(async () => NavigationService.goBack());
  // The empty answer has to be used up by this load before the save is released. Otherwise it
  // could go to the later load, the one that should bring the row.
  await waitFor(() => expect(sandbox.received(list).length).toBeGreaterThan(before));
  sandbox.release();
  await see('Pending');
});

// The list is opened on the last evening of 2026 and looked at again in 2027. If it asked for the
// new year alone, the application would vanish two days after it was filed.
test.each([
  ['loan', 'LoanApplicationMainIndex'],
  ['iou', 'IOUApplicationMainIndex'],
] as const)("a %s filed on New Year's Eve stays in its list", async (kind, list) => {
  setDay('2026-12-31T19:00:00', 'nothing yet');
  sandbox.play('apply', 'rahim', { kind });
  await openApp({ as: 'rahim', at: [list] });
  await see('Pending');

  const later = new Date(2027, 0, 2, 9);
  // The sandbox and both clocks of the app move together to 9:00 on 2 January, since either side
  // may take the year from its own time.
  sandbox.clock('2027-01-02T09:00:00');
  jest.spyOn(clock, 'now').mockReturnValue(later);
  jest.spyOn(clock, 'serverNow').mockReturnValue(later);
  await act(async () => NavigationService.navigate('SalesMainIndex'));
  await act(async () => NavigationService.goBack());
  // Without this wait, the row seen next could be the one left from the first load, and the test
  // would prove nothing.
  await allAnswered();
  await see('Pending');
});

// After a lost answer nobody can tell whether the change was stored. The details still hold the
// old values, so Edit is withheld there until the application is opened from a newly loaded list.
test('a change whose answer was lost is not followed by one of the old values', async () => {
  sandbox.play('apply', 'rahim', { kind: 'leave' });
  await openApp({ as: 'rahim', at: ['LeaveApplicationMainIndex'] });
  fireEvent.press(await see('Pending'));
  await press('Edit');
  // The path is matched in part: 'CRUD' is enough to catch the save of a leave.
  sandbox.next({ path: 'CRUD', do: 'cut' });
  await press('Update');
  await see('Something went wrong.');
  await act(async () => NavigationService.goBack());
  await see('Leave Details');
  expect(has('Edit')).toBe(false);
  await act(async () => NavigationService.goBack());
  fireEvent.press(await see('Pending'));
  await screen.findByRole('button', { name: 'Edit' });
});

// Blanks and capitals in the status do not matter, so ' PENDING ' counts as pending. Approved, or
// no status at all, allows neither Edit nor Delete.
test.each([
  [' PENDING ', true],
  ['Approved', false],
  [undefined, false],
])('with the status %p a leave can be changed: %p', async (ApprovalStatus, can) => {
  await openApp({
    as: 'rahim',
    at: ['LeaveApplicationDetails', { leaveDetails: { ApprovalStatus } }],
  });
  await see('Leave Details');
  expect([has('Edit'), has('Delete')]).toEqual([can, can]);
});

// While the save is under way, the send button differs by kind: for a leave it is busy and
// disabled, for overtime it looks as before, and for a loan or an IOU it is not there under its
// name.
test.each([
  ['leave', 'LeaveApplicationMainIndex', 'Update', 'spins'],
  ['overtime', 'OvertimeApplicationMainIndex', 'Update Request', 'stays'],
  ['loan', 'LoanApplicationMainIndex', 'Update Request', 'goes'],
  ['iou', 'IOUApplicationMainIndex', 'Update Request', 'goes'],
] as const)('while a %s is sent from %s, %p %s', async (kind, list, name, does) => {
  sandbox.play('apply', 'rahim', { kind });
  await openApp({ as: 'rahim', at: [list] });
  fireEvent.press(await see('Pending'));
  await press('Edit');
  const path = kind === 'iou' ? 'CreateEdit' : 'CRUD';
  // A minute is longer than the test takes, so the form is looked at while it is still waiting.
  sandbox.next({ path, do: 'stall', ms: 60_000 });
  await press(name);
  await waitFor(() => expect(sandbox.received(path)).toHaveLength(1));

  // Role, name and state must match together. A button that has the name but another state gives
  // false.
  const isShown = (state: object) => screen.queryByRole('button', { name, ...state }) !== null;
  // All three states are worked out, but only the one named in the row is compared, because
  // `toMatchObject` ignores the others.
  expect({
    spins: isShown({ busy: true, disabled: true }),
    stays: isShown({ busy: false, disabled: false }),
    goes: !has(name),
  }).toMatchObject({ [does]: true });
  // The button goes for the loan too, yet only the IOU shows something labelled 'Sending' in the
  // meantime.
  expect(screen.queryByLabelText('Sending') !== null).toBe(kind === 'iou');
});

// Returning to the form asks for the leave types again. When that fails, the earlier types are not
// kept: the list opens empty, although a type had been chosen from it.
test('a bad answer empties the leave types', async () => {
  await openApp({ as: 'rahim', at: ['CreateEditLeaveApplication', { leaveDetails: {} }] });
  await choose('Leave Type', 'Casual Leave');
  await act(async () => NavigationService.navigate('PDFViewer'));
  sandbox.next({ path: 'AllDDL', do: 'fail' });
  await act(async () => NavigationService.goBack());
  fireEvent.press(screen.getByRole('combobox', { name: 'Leave Type' }));
  await see('No Data Found');
});

// Covers two waits in one form. Sending during an upload is turned away with a message and no
// request, and a send that fails leaves the form filled, so that a second press is enough.
test('an IOU is not sent without the picture that is on its way, nor lost by a failure', async () => {
  const path = 'IOUApplicationCreateEdit';
  await openApp({ as: 'rahim', at: ['CreateEditIOUApplication', { iouDetails: {} }] });
  await pickDay('From Date', _todayDate());
  await pickDay('To Date', _todayDate());
  await type('IOU Amount (BDT)', '500');
  await type('Description', 'Fares');
  // The upload stays open until `release`, so the first press on Send Request surely falls within
  // it.
  sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
  await press('File Upload');
  await see('Uploading...');
  await press('Send Request');
  await see('Please wait until the document is uploaded.');
  sandbox.release();
  await see('Document uploaded successfully.');
  expect(sandbox.received(path)).toEqual([]);

  sandbox.next({ path, do: 'dead' });
  await press('Send Request');
  await see(NOT_CONFIRMED);
  await press('Send Request');
  await lastly(BELOW);
  // The last request is taken because the failed one may have been recorded before it. The typed
  // '500' goes out as the number 500, along with the id of the one picture.
  expect(sandbox.received(path).at(-1)?.body).toMatchObject({
    numIOUAmount: 500,
    urlIdViewModelList: [expect.any(Number)],
  });
});

// The guarantors live in `rootStore`, outside the form, and would carry over to the next loan if
// leaving did not empty them.
test('a loan on the shared root needs two guarantors, who are gone however the form is left', async () => {
  await openApp({ as: 'salma', at: ['LoanApplicationMainIndex'] });
  // Puts a colleague straight into the store, without going through the page where one is picked.
  const addGuarantor = (EmployeeId: number) =>
    act(async () => void rootStore.addToEmployee({ id: String(EmployeeId), EmployeeId }));
  await press('Add');
  await see('Guarantor Employee');
  await addGuarantor(1103);
  await act(async () => NavigationService.goBack());
  expect(rootStore.empListArray).toEqual([]);

  await press('Add');
  await choose('Loan Type', 'Personal Loan');
  await type('Loan Amount', '1000');
  await type('Installment No.', '4');
  expect(screen.getByLabelText('Installment No.')).toHaveProp('inputMode', 'numeric');
  await pickDay('Effective Date', _todayDate());
  await type('Description', 'Roof');
  await type('Interest (%)', '0');
  // One guarantor is too few. Were 1103 still there from the abandoned form, this would already
  // make two, and the refusal awaited below would not come.
  await addGuarantor(1110);
  await press('Send Request');
  await see('There should be at least 2 Guarantor Employee needed');
  await addGuarantor(1101);
  await press('Send Request');
  await see('Pending');
  // Arrays must agree in length, so the refused press sent nothing. The ids stand in the order
  // they were added, each in its own quotes, and 1000 over 4 instalments gives 250.
  expect(sandbox.received('LoanCRUD')).toMatchObject([
    {
      body: { intGurrantorId: '"1110","1101"', numberOfInstallmentAmount: 250, intInterest: '0' },
    },
  ]);
});

// The access token is made to expire before the form opens, before the upload, before the
// colleagues are loaded and before sending. None of this may reach the person or cost what was
// filled in.
test('a form is filled and sent although the token expires at every step', async () => {
  const expire = () => sandbox.expire('salma', 'access');
  await openApp({
    as: 'salma',
    at: ['CreateEditLoanApplication', { loanDetails: {} }],
    before: expire,
  });
  await choose('Loan Type', 'Personal Loan');
  await type('Loan Amount', '1000');
  await type('Installment No.', '4');
  await pickDay('Effective Date', _todayDate());
  await type('Description', 'Roof');
  expire();
  await press('File Upload');
  await see(/Document uploaded successfully/);
  expire();
  await press('Add Employee');
  const colleagues = await screen.findAllByRole('checkbox');
  // The last two in the list are ticked, as this login's loan needs two guarantors.
  colleagues.slice(-2).forEach((one) => fireEvent.press(one));
  const typesAsked = () => sandbox.received('QuillmoranAllDDL').length;
  const before = typesAsked();
  await press('Next');
  // Back on the form, the types are asked for again. Without this wait, that request could meet
  // the next expired token in place of the send, which would then be refused no longer, and the
  // count of two below would fail.
  await waitFor(() => expect(typesAsked()).toBeGreaterThan(before));
  expire();
  await press('Send Request');
  await see('Loan application submitted.');
  expect(sandbox.received('LoanCRUD')).toHaveLength(2); // the refused one, and the one that counts
});

// The balance is worded by login: for zahid the title says hourly and the figure is 80, for the
// other two it is 10.
test.each([
  ['rahim', 'Leave Balance', '10 Remaining'],
  ['salma', 'Leave Balance', '10 Remaining'],
  ['zahid', 'Leave Balance (Hourly)', '80 Remaining'],
])('%s sees the %s', async (as, title, casual) => {
  await openApp({ as, at: ['LeaveApplicationMainIndex'] });
  await press('Information');
  await see(title);
  await see(casual);
});

test('on the page of all applications, blanks around most labels count', async () => {
  // The blanks at the end of 'Leave ' and 'Expense ' are part of the test, so an editor must not
  // trim them.
  const childList = ['Leave ', 'IOU Adjustment', 'Expense ', 'Overtime'].map((label) => ({
    label,
  }));
  const answer = [{ label: 'Application', childList }];
  sandbox.next({ path: 'GetMenuListPermissionWiseApps', do: 'answer', answer });
  await openApp({ as: 'salma', at: ['AllApplicationFromDash'] });
  fireEvent.press(await see('Leave'));
  // 'Leave ' is shown but leads nowhere, while 'IOU Adjustment' and 'Overtime' are not shown at
  // all. Only 'Expense ', pressed next, opens its page in spite of the blank.
  expect([onView(), screen.queryByText(/IOU|Overtime/)]).toEqual(['AllApplicationFromDash', null]);
  fireEvent.press(await see('Expense'));
  await lastly('ExpenseApplicationMainIndex');
});

// The answer holds the manager's own loan as well as the member's. With two filed and one row
// expected, the list itself must keep to employee 1101.
test("a member's list of loans holds none of the colleagues' that come with them", async () => {
  sandbox.play('apply', 'rahim', { kind: 'loan' });
  sandbox.play('apply', 'nadia', { kind: 'loan' });
  const employeeData = { EmployeeId: 1101 };
  await openApp({ as: 'nadia', at: ['LoanApplicationMainIndex', { employeeData }] });
  expect(await screen.findAllByText('Pending')).toHaveLength(1);
});

// Both file an IOU, and the list may show one. Without `employeeData` it is the manager's own, and
// with 1109 it is salma's.
test.each([
  ['his own', undefined, 'omar'],
  ["a member's", { EmployeeId: 1109 }, 'salma'],
])('on the shared root a manager sees %s IOUs and no others', async (_, employeeData, whose) => {
  // The ids are kept beside their logins because the code on the card ends in the id, which tells
  // whose IOU is shown.
  const ids = ['omar', 'salma'].map((login) => ({
    login,
    id: sandbox.play('apply', login, { kind: 'iou' }),
  }));
  await openApp({ as: 'omar', at: ['IOUApplicationMainIndex', { employeeData }] });
  await see(`IOU-2026-${String(ids.find(({ login }) => login === whose)?.id)}`);
  expect(screen.getAllByText('Pending')).toHaveLength(1);
});

// Navigating to the route already on view hands new parameters to the same open form. The same
// application again must keep what was typed, while another one must replace it altogether.
test('an open form that is handed another application keeps nothing of the first', async () => {
  const route = 'CreateEditLeaveApplication';
  // The file id is ten times the application's, 10 for the first and 20 for the second, so the
  // body shows which application it came from.
  const leaveOf = (id: number, Reason: string) => ({
    leaveDetails: {
      intApplicationId: id,
      LeaveTypeId: 1,
      LeaveType: 'Sick Leave',
      AppliedFromDate: '2026-07-01T00:00:00',
      AppliedToDate: '2026-07-01T00:00:00',
      AddressDuetoLeave: 'Home',
      DocumentFileUrl: id * 10,
      Reason,
    },
  });
  const hand = (params: object) => act(async () => NavigationService.navigate(route, params));
  await openApp({ as: 'rahim', at: [route, leaveOf(1, 'Fever')] });
  await type('Reason', ' and cold');
  await press('Remove file');
  await hand(leaveOf(1, 'Fever'));
  // `getBy` throws when nothing matches, so this line is a check in itself.
  screen.getByDisplayValue('Fever and cold');

  // The added words and the removed file both belonged to the first. Had either stayed, the body
  // below would not hold 'Dentist' and file 20.
  await hand(leaveOf(2, 'Dentist'));
  await press('Update');
  await waitFor(() =>
    expect(sandbox.received('CRUDLeaveApplication')).toMatchObject([
      { body: { leaveApplicationId: 2, leaveReason: 'Dentist', documentFile: 20 } },
    ]),
  );
});

test('details that were opened without their application say so', async () => {
  // The route's type asks for parameters; `as never` lets the test leave them out.
  await openApp({ as: 'rahim', at: ['LeaveApplicationDetails'] as never });
  await see('No data found');
});
