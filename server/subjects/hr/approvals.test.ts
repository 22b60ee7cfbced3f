/*
 * Tests HR applications from filing to decision: who sees them waiting, who may decide, what the
 * counts show and who is notified. Most steps go through the client as the named person, and
 * `sandbox.play` shortens those that are not under test. It returns an application's id, which the
 * later calls use.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';
import {
  FORMS,
  INBOXES,
  MID_MARCH,
  decide,
  pendingCounts,
  send,
  waiting,
  type Row,
} from '../../testing/hr';
import type { FormKind } from '../../world/hr/applications';

// Each test starts from the same world and the same moment, so ids, days and counts do not carry
// over.
beforeEach(() => sandbox.reset('nothing yet', MID_MARCH));

/**
 * `EmpId` is the applicant's id and not the reader's. The default is Rahim's, which is why Nadia
 * can look up his leave below without giving it.
 */
const lookUp = (client: Client, intId: number, EmpId = 1101) =>
  client.get<Row[]>('/Employee/QuillmoranAllLanding', {
    TableName: 'LeaveApplicationGetByEmployeeIdAndApplicationId',
    intId,
    EmpId,
  });
const notesOf = ({ get, id }: Client) =>
  get<Row[]>('/Notification/GetAllNotificationByUser', { employeeId: id });
/**
 * Asks for the word "fail" first and the reason somewhere after it, as the refusal is a plain text
 * without a status of its own.
 */
const failure = (words: string) => expect.stringMatching(new RegExp(`fail.*${words}`));

const NAME = 'Rahim Uddin';

// The seven kinds name the applicant and the application's id in different fields, so each case
// brings a function that builds the expected row from an id.
test.each<[FormKind, (id: number) => Row]>([
  ['leave', (id) => ({ employeeName: NAME, leaveApplication: { intApplicationId: id } })],
  ['movement', (id) => ({ employeeName: NAME, movementApplication: { intApplicationId: id } })],
  ['overtime', (id) => ({ strEmployeeName: NAME, intOverTimeId: id })],
  ['loan', (id) => ({ strEmployeeName: NAME, intLoanApplicationId: id })],
  ['iou', (id) => ({ employeeName: NAME, application: { intIouid: id } })],
  ['iou adjustment', (id) => ({ strEmployeeName: NAME, application: { intIouadjustmentId: id } })],
  ['attendance adjustment', (id) => ({ strEmployeeName: NAME, intId: id })],
])('%s waits for the supervisor alone, is counted, and is decided once', async (kind, rowOf) => {
  const [nadia, omar] = [signedIn('nadia'), signedIn('omar')];
  const count = async () =>
    (await pendingCounts(nadia)).find(({ pipelineCode }) => pipelineCode === INBOXES[kind][2])
      ?.totalCount;
  // Two applications are needed to show the order of the list and to leave one waiting while the
  // other is decided.
  const [first, second] = [1, 2].map(() => sandbox.play('apply', 'rahim', { kind })) as [
    number,
    number,
  ];
  // The later application comes first in the approver's list.
  expect(await waiting(nadia, kind)).toMatchObject([rowOf(second), rowOf(first)]);
  expect(await waiting(omar, kind)).toEqual([]);
  expect(await decide(omar, kind, [first])).toEqual(failure('waits for Nadia'));
  expect(await count()).toBe(2);

  // The second call names an open application ahead of a decided one. It is refused as a whole:
  // the count stays at 1, so the open one was not approved on the way.
  expect(await decide(nadia, kind, [first])).toBe('Approved Successfully');
  expect(await decide(nadia, kind, [second, first])).toEqual(failure('already been approved'));
  expect(await count()).toBe(1);
  expect(await decide(nadia, kind, [second], true)).toBe('Rejected Successfully');
  expect(await count()).toBe(0);
});

// Two days of Rahim's leave need the supervisor alone, and three days need the line manager as
// well. Salma's three days end with Omar. In the last case Farida decides although the turn is
// Nadia's.
test.each([
  ['rahim', 2, ['nadia']],
  ['rahim', 3, ['nadia', 'farida']],
  ['salma', 3, ['omar']],
  ['rahim', 1, ['farida']], // an office admin, in Nadia's turn
])("%s's leave of %i days is approved by %j", async (login, days, approvers) => {
  // The status is read before each decision, so the test fails if the leave is approved a step too
  // early.
  const applicant = signedIn(login);
  const id = sandbox.play('apply', login, { kind: 'leave', days });
  for (const approver of approvers) {
    expect(await lookUp(applicant, id, applicant.id)).toMatchObject([{ Status: 'Pending' }]);
    await decide(signedIn(approver), 'leave', [id]);
  }
  expect(await FORMS.leave.list(applicant, MID_MARCH.at)).toMatchObject([
    { ApprovalStatus: 'Approved' },
  ]);
});

test('a change starts the steps afresh, and withdrawing ends them', async () => {
  // The leave runs to 20 March so that it needs both steps; a shorter one would be finished after
  // Nadia and would never reach Farida.
  const [rahim, nadia, farida] = [signedIn('rahim'), signedIn('nadia'), signedIn('farida')];
  const long = { appliedToDate: '2025-03-20' };
  await send(rahim, 'leave', long);
  const id = sandbox.play('approve', 'nadia');
  expect(await waiting(farida, 'leave')).toMatchObject([{ waitingStage: 'Line Manager' }]);
  expect(await decide(nadia, 'leave', [id])).toEqual(failure('waits for Farida'));

  // Sending the form again with an id changes the leave instead of adding one. Nadia's approval no
  // longer counts, so it leaves Farida's list and goes back to the first stage.
  await send(rahim, 'leave', long, { id });
  expect(await waiting(farida, 'leave')).toEqual([]);
  expect(await waiting(nadia, 'leave')).toMatchObject([{ waitingStage: 'Supervisor' }]);

  // Part 3 withdraws the leave. It can still be looked up, but a decision on it is refused.
  await send(rahim, 'leave', { partId: 3 }, { id });
  expect(await lookUp(nadia, id)).toMatchObject([{ Status: 'Withdrawn' }]);
  expect(await decide(nadia, 'leave', [id])).toEqual(failure('withdrawn'));
});

test("an id of another kind or of another's application finds nothing", async () => {
  // The id is a real one in both calls. The first asks for it as a loan, and the second gives
  // Nadia as the applicant.
  const nadia = signedIn('nadia');
  const id = sandbox.play('apply', 'rahim', { kind: 'leave' });
  expect(await decide(nadia, 'loan', [id])).toEqual(failure('no such'));
  expect(await lookUp(nadia, id, nadia.id)).toEqual([]);
});

test.each([
  ['leave', 'Leave'],
  ['movement', 'Movement'],
] as const)('%s: the approver is told, and then the applicant', async (kind, routeName) => {
  // The phones are registered before anything is filed, since the messages are read from the first
  // phone of each person.
  const [rahim, nadia] = [signedIn('rahim'), signedIn('nadia')];
  for (const { post, id } of [rahim, nadia])
    await post('/PushNotify/PushNotifyDeviceRegistration', {
      intEmployeeId: id,
      strDeviceId: `${id}`,
    });
  const id = sandbox.play('apply', 'rahim', { kind });
  const push = { routeName, intId: `${id}`, empId: `${rahim.id}`, employeeName: NAME };
  expect(sandbox.phones('nadia')[0]!.messages).toMatchObject([{ ...push, status: 'Pending' }]);
  expect(await notesOf(rahim)).toEqual([]);

  // Nadia has one note, from the time of filing, yet it reads "Rejected". The note shows the
  // application's present status and not the one it had when the note was written.
  await decide(nadia, kind, [id], true);
  expect(sandbox.phones('rahim')[0]!.messages).toMatchObject([{ ...push, status: 'Rejected' }]);
  expect(await notesOf(nadia)).toMatchObject([
    {
      strRealTimeNotifyTitle: `${routeName} Application`,
      notificationMaster: { intFeatureTableAutoId: id, intEmployeeId: rahim.id },
      [`${kind}Application`]: { strStatus: 'Rejected' },
    },
  ]);
});

// Three days need a second approver, so Nadia's approval passes the leave on. Farida gets the
// title that opens an application, and Rahim gets a different one.
test('a leave that is passed on opens for the next approver, not for the applicant', async () => {
  sandbox.play('apply', 'rahim', { kind: 'leave', days: 3 });
  sandbox.play('approve', 'nadia');
  const titles = async (login: string) =>
    (await notesOf(signedIn(login))).map((row) => row.strRealTimeNotifyTitle);
  expect(await titles('farida')).toEqual(['Leave Application']);
  expect(await titles('rahim')).toEqual(['Leave Application Forwarded']);
});

// The difference from 500 falls on one side: 700 spent leaves 200 payable, and 450 spent leaves 50
// receivable. The other figure is 0.
test.each([
  [700, { numPayableAmount: 200, numReceivableAmount: 0 }],
  [450, { numPayableAmount: 0, numReceivableAmount: 50 }],
])('%i spent of an IOU of 500 shows in its row', async (spent, figures) => {
  // The IOU is approved first, and its id then ties the adjustment to it. The figures show while
  // the adjustment is still pending.
  const rahim = signedIn('rahim');
  await send(rahim, 'iou');
  const iou = sandbox.play('approve', 'nadia');
  sandbox.play('apply', 'rahim', { kind: 'iou adjustment', facts: { iou, spent } });
  expect(await FORMS.iou.list(rahim, MID_MARCH.at)).toMatchObject([
    { ...figures, numAdjustedAmount: spent, AdjustmentStatus: 'Pending' },
  ]);
});
