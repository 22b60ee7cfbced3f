/*
 * Sends application forms through the client and checks what the employee's own list, the
 * manager's waiting list and the leave balances show afterwards. The tables take an application
 * through filing, changing and deleting, then through refusals, clashes with an earlier
 * application, and decisions. FORMS supplies the list, the id field and the status field for a
 * form, so one test body serves kinds whose roots name things differently. Each row starts from a
 * reset sandbox, so a list holds just what that row has filed.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';
import {
  FORMS,
  MID_MARCH,
  balances,
  send,
  waiting,
  type Form,
  type FormName,
  type Row,
} from '../../testing/hr';

beforeEach(() => sandbox.reset('nothing yet', MID_MARCH));

const listOf = (client: Client, name: FormName) => FORMS[name].list(client, MID_MARCH.at);
/**
 * Takes the id from the first row of the list, so something must have been filed before this is
 * called.
 */
const newestOf = async (client: Client, name: FormName) =>
  (await listOf(client, name))[0]![FORMS[name].idField] as number;
/**
 * A refusal is a body with these two fields. Used with toEqual, it also fails if the answer
 * carries a further field.
 */
const refusal = (words: string) => ({ statusCode: 500, message: expect.stringContaining(words) });
const days = (appliedFromDate: string, appliedToDate: string) => ({
  appliedFromDate,
  appliedToDate,
});

const DAY = '2025-03-18T00:00:00';
/**
 * The range has to keep its spaced en dash, because the server splits the text there to get 13:30
 * and 17:30.
 */
const HALF = { isHalfDay: true, strHalDayRange: '1:30 PM – 05:30 PM' };
const HOURS = { leaveTime: 270, leaveFrom: '9:00 AM', leaveTo: '1:30 PM' };
/**
 * A `leaveTime` of 0 makes the server ignore the two times, so this turns leave by the hour back
 * into a whole day.
 */
const NO_HOURS = { leaveTime: 0, leaveFrom: '9:00 AM', leaveTo: '6:00 PM' };
const SOME_FILE = 7101;

test.each<[string, FormName, sent: Row, listed: Row, change: Row, changed: Row]>([
  [
    'rahim',
    'leave',
    { documentFile: SOME_FILE },
    { LeaveType: 'Casual Leave', AppliedFromDate: DAY, DocumentFileUrl: SOME_FILE },
    { leaveReason: 'Ill' },
    { Reason: 'Ill', DocumentFileUrl: 0 },
  ],
  [
    'salma',
    'shared leave',
    HALF,
    { HalfDay: true, HalfDayRange: HALF.strHalDayRange },
    {},
    { HalfDay: false },
  ],
  [
    'zahid',
    'leave',
    HOURS,
    { numLeaveTime: 270, strLeaveFrom: '9:00 AM', strLeaveTo: '1:30 PM' },
    NO_HOURS,
    { numLeaveTime: 0 },
  ],
  [
    'mitu',
    'movement',
    {},
    { FromDate: DAY, FromTimeAMPM: '9:05 AM', ToTimeAMPM: '12:15 PM' },
    { movementTypeId: 412 },
    { MovementType: 'Short Movement' },
  ],
  [
    'rahim',
    'overtime',
    {},
    { OvertimeHour: 2.5, EndTime: '00:30:00' },
    { startTime: '', endTime: '', overtimeHour: 2 },
    { OvertimeHour: 2, StartTime: '22:00:00' },
  ],
  [
    'salma',
    'overtime',
    { startTime: '15:00:00', endTime: '15:00:00', overtimeHour: 3 },
    { OvertimeHour: 3, StartTime: null },
    {},
    { StartTime: '22:00:00' },
  ],
  [
    'rahim',
    'loan',
    {},
    { loanType: 'Personal Loan', effectiveDate: DAY },
    { loanAmount: 2400 },
    { loanAmount: 2400 },
  ],
  [
    'rahim',
    'iou',
    {},
    { strIOUCode: expect.stringMatching(/^IOU-2025-/), strDiscription: 'Taxi' },
    { numIOUAmount: 9 },
    { numIOUAmount: 9 },
  ],
  [
    'salma',
    'shared iou',
    {},
    { iouCode: expect.any(String), discription: 'Taxi' },
    { numIOUAmount: 9 },
    { numIOUAmount: 9 },
  ],
  [
    'rahim',
    'attendance adjustment',
    {},
    { isAbsent: true, strRequestStatus: 'Present' },
    { requestStatus: 'Late' },
    { strRequestStatus: 'Late' },
  ],
])('%s files, changes and deletes: %s', async (login, name, sent, listed, change, changed) => {
  const client = signedIn(login);
  const { statusField, deleting }: Form = FORMS[name];
  expect(await send(client, name, sent)).toMatchObject({ statusCode: 200 });
  expect(await listOf(client, name)).toMatchObject([{ ...listed, [statusField]: 'Pending' }]);

  const id = await newestOf(client, name);
  await send(client, name, change, { id });
  // An array in toMatchObject must match in length too, so this also proves that the change did
  // not add a second application.
  expect(await listOf(client, name)).toMatchObject([changed]);

  // Forms without `deleting` fields have no delete to try, so their rows end here.
  if (!deleting) return;
  await send(client, name, deleting, { id });
  expect(await listOf(client, name)).toEqual([]);
});

// The first column is a piece of the expected message, which ties a row to its own rule and not to
// just some refusal. Casual leave comes to ten days, so the eleven days from 1 to 11 April are one
// too many.
test.each<[string, string, FormName, Row]>([
  ['before the first', 'rahim', 'leave', days('2025-03-20', '2025-03-19')],
  ['date is missing', 'rahim', 'leave', { appliedToDate: '' }],
  ['Not enough Casual Leave', 'rahim', 'leave', days('2025-04-01', '2025-04-11')],
  ['leave type', 'rahim', 'leave', { leaveTypeId: 0 }],
  ['not uploaded', 'rahim', 'leave', { documentFile: 5 }],
  ['one day only', 'salma', 'shared leave', { ...HALF, appliedToDate: '2025-03-19' }],
  ['after the start', 'zahid', 'leave', { ...HOURS, leaveFrom: '2:00 PM' }],
  ['after the start', 'rahim', 'movement', { toTime: '08:00:00' }],
  ['not a time', 'rahim', 'movement', { fromTime: '' }],
  ['at most 12 hours', 'rahim', 'overtime', { overtimeHour: 25 }],
  ['whole number', 'rahim', 'loan', { numberOfInstallment: 0 }],
  ['guarantors', 'salma', 'loan', { intGurrantorId: '"1109","1101"' }],
  ['above zero', 'rahim', 'iou', { numIOUAmount: 0 }],
  ['late or absent', 'rahim', 'attendance adjustment', { attendanceDate: '2025-03-05' }],
  ['cannot act for Nadia', 'rahim', 'leave', { employeeId: 1102 }],
])('refused with "%s": %s, %s', async (words, login, name, fields) => {
  const client = signedIn(login);
  expect(await send(client, name, fields)).toEqual(refusal(words));
  // A refused application must leave nothing behind in the list.
  expect(await listOf(client, name)).toEqual([]);
});

// Sends two applications in a row and expects the first to pass. Leave includes both end dates, so
// 17 to 18 March clashes with the usual 18 March while 16 to 17 does not. Movements may touch: the
// usual one ends at 12:15, so another can start at 12:15 but not at 12:00. Two half days fit on
// one date if their hours are apart, and a second loan is accepted beside the first.
test.each<[string, FormName, first: Row, second: Row, number]>([
  ['rahim', 'leave', days('2025-03-17', '2025-03-18'), {}, 500],
  ['rahim', 'leave', days('2025-03-16', '2025-03-17'), {}, 200],
  ['rahim', 'leave', days('2025-04-01', '2025-04-10'), {}, 500], // pending days are held back
  ['rahim', 'leave', days('2025-12-23', '2026-01-10'), {}, 200], // nine of them are this year's
  ['salma', 'shared leave', HALF, {}, 500],
  ['salma', 'shared leave', HALF, { ...HALF, strHalDayRange: '8:30 AM – 12:30 PM' }, 200],
  ['rahim', 'movement', {}, { fromTime: '12:00:00', toTime: '14:00:00' }, 500],
  ['rahim', 'movement', {}, { fromTime: '12:15:00', toTime: '14:00:00' }, 200],
  ['rahim', 'overtime', {}, {}, 500],
  ['rahim', 'attendance adjustment', {}, {}, 500],
  ['salma', 'loan', { intGurrantorId: '"1101","1105"' }, { intGurrantorId: '"1101","1105"' }, 200],
])('%s, %s: after %j, %j gets %i', async (login, name, first, second, statusCode) => {
  const client = signedIn(login);
  expect(await send(client, name, first)).toMatchObject({ statusCode: 200 });
  expect(await send(client, name, second)).toMatchObject({ statusCode });
});

// Both decisions close the application to changes, but they differ for the date: approved leave
// still occupies it, so the same form gets 500, while a rejected one frees it and gets 200.
test.each([
  ['approve', 'approved', 500],
  ['reject', 'rejected', 200],
] as const)('after "%s" nothing is changed or deleted', async (move, word, applyingAgain) => {
  const rahim = signedIn('rahim');
  await send(rahim, 'leave');
  const id = sandbox.play(move, 'nadia');
  // The empty fields try a change, and `partId` 3 tries a delete.
  for (const fields of [{}, { partId: 3 }])
    expect(await send(rahim, 'leave', fields, { id })).toEqual(refusal(`already been ${word}`));
  expect(await send(rahim, 'leave')).toMatchObject({ statusCode: applyingAgain });
});

test("a manager files for the team, and a change cannot take over another's application", async () => {
  const [rahim, nadia] = [signedIn('rahim'), signedIn('nadia')];
  await send(nadia, 'leave', {}, { employee: rahim.id });
  const id = await newestOf(rahim, 'leave');
  // Without `employee` the form is in Nadia's own name, so this would move Rahim's application to
  // her.
  expect(await send(nadia, 'leave', {}, { id })).toEqual(refusal('another employee'));
  expect(await send(signedIn('imran'), 'leave', { partId: 3 }, { id })).toEqual(
    refusal('cannot act'),
  );
});

test('a changed IOU keeps the document that its row could not name', async () => {
  const rahim = signedIn('rahim');
  await send(rahim, 'iou', { urlIdViewModelList: [SOME_FILE] });
  await send(rahim, 'iou', {}, { id: await newestOf(rahim, 'iou') });
  // The document is read from the manager's waiting list, as the employee's own IOU list has no
  // field for it.
  expect(await waiting(signedIn('nadia'), 'iou')).toMatchObject([
    { application: { intDocumentFileId: SOME_FILE } },
  ]);
});

test.each<[string, FormName, Row, string, Row]>([
  [
    'rahim',
    'leave',
    days('2025-03-18', '2025-03-19'),
    'nadia',
    { RemainingDays: 8, LeaveTakenDays: 2 },
  ],
  ['salma', 'shared leave', HALF, 'omar', { intAllocatedLveInDay: 10, intTakenLveInDay: 0.5 }],
  ['zahid', 'leave', HOURS, 'omar', { RemainingDaysForApp: 75.5, LeaveTakenDaysForApp: 4.5 }],
])("%s's balance changes with the approval", async (login, name, fields, approver, casual) => {
  const client = signedIn(login);
  const before = await balances(client);
  await send(client, name, fields);
  // A pending application does not show in the balance, although its days already count when the
  // next one is checked.
  expect(await balances(client)).toEqual(before);
  sandbox.play('approve', approver);
  // Casual leave is the first balance, and the rest must stay as they were. Rahim's two days of
  // ten leave 8, Salma's half day counts as 0.5, and Zahid's 9:00 to 1:30 is 4.5 hours, leaving
  // 75.5.
  expect(await balances(client)).toMatchObject([casual, ...before.slice(1)]);
});
