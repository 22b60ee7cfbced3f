/*
 * Checks the rules that approval kinds share by running the same cases over several of them. Short
 * scripts are played against the list's state to see what is shown, selected and decided, and the
 * request bodies are compared as plain text. The last tests look at single kinds: the days a
 * movement is decided with, which status wins, and when a leave shows its hours. Nothing here
 * calls the server, as the functions under test are given their rows and user directly.
 */
import { commonURL, kyvURL } from '@/config';
import { decisionsOf } from '@/patterns/approvals/decisions';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { effectOf, isAllSelected, moved, NOTHING_YET } from '@/patterns/approvals/listRules';
import { selectedOf, type ListState, type Move } from '@/patterns/approvals/listRules';
import type { UserInfo } from '@/store/models/user';
import { attendanceAdjustment } from './kinds/attendanceAdjustment';
import { iou } from './kinds/iou';
import { iouAdjustment } from './kinds/iouAdjustment';
import { leave } from './kinds/leave';
import { loan } from './kinds/loan';
import { movement } from './kinds/movement';
import { overtime } from './kinds/overtime';

/**
 * The employee, account, unit, group and workplace ids all differ, so a value sent under the wrong
 * name shows up in the comparison. The address puts this user outside the shared root, and tests
 * that need the shared one replace `strUrl`.
 */
const user = {
  strUrl: kyvURL,
  intEmployeeId: 7,
  intAccountId: 1,
  isOfficeAdmin: false,
  isSupNLMORManagement: 2,
  intBusinessUnitId: 30,
  intWorkplaceGroupId: 40,
  intWorkplaceId: 50,
} as UserInfo;

/**
 * Each name serves a search: "rah" finds the first and third in any case, "(" just the first, "."
 * just the third, and the Bengali text the second. The signs would fail or match too much if the
 * search took them as a pattern.
 */
const NAMES = ['Rahim (Sales)', 'রহিমা খাতুন', 'Md. Rahman'];

/** A kind with three rows, whose ids are 1, 2 and 3. */
const sample = <Row extends object>(kind: ApprovalKind<Row>, row: (id: number) => Row) => ({
  noun: kind.noun,
  kind: kind as unknown as ApprovalKind<object>,
  rows: NAMES.map((name, at) => ({ employeeName: name, strEmployeeName: name, ...row(at + 1) })),
});

/**
 * Each kind keeps its id in a different place, so these rows also test `idOf`. The names are set
 * under both spellings for the same reason.
 */
const samples = [
  sample(leave, (id) => ({ leaveApplication: { intApplicationId: id } })),
  sample(movement, (id) => ({ movementApplication: { intApplicationId: id } })),
  sample(overtime, (id) => ({ intOverTimeId: id })),
  sample(loan, (id) => ({ intLoanApplicationId: id })),
  sample(iou, (id) => ({ application: { intIouid: id } })),
  sample(iouAdjustment, (id) => ({ application: { intIouadjustmentId: id } })),
  sample(attendanceAdjustment, (id) => ({ intId: id })),
];

/** Plays moves such as "hold 3, tap 1, type rah" on a freshly loaded list. */
function play({ kind, rows }: (typeof samples)[number], script: string) {
  // Turns one word of a script into a move. Rows are counted from 1, as their ids are, so "tap 1"
  // means `rows[0]`.
  const moveOf = (word: string, rest: string): Move<object> => {
    if (word === 'tap' || word === 'hold') return { is: word, row: rows[Number(rest) - 1]! };
    if (word === 'type') return { is: word, text: rest };
    if (word === 'search') return { is: word, isSearch: true };
    // What nobody asked for brings rows that have not changed as the very same ones.
    if (word === 'answer')
      return { is: word, answer: rest ? rows : rows.map((row) => ({ ...row })) };
    // "all" keeps its name, and a word not handled above, such as "decided", starts the list
    // afresh.
    return { is: word === 'all' ? word : 'start afresh' };
  };
  // Each script begins with an empty list, and the "answer again" put in front of it brings in the
  // rows.
  let state: ListState<object> = NOTHING_YET;
  const effects = [];
  // A comma with a space parts the moves, and the first space parts a word from its text. "type"
  // on its own therefore types an empty text.
  for (const [word = '', ...rest] of `answer again, ${script}`
    .split(', ')
    .map((one) => one.split(' '))) {
    const move = moveOf(word, rest.join(' '));
    // The effect is worked out from the state before the move, so it has to come ahead of the line
    // that replaces the state.
    effects.push(effectOf(state, move));
    state = moved(kind, state, move);
  }
  // Adds to the final state what a user would notice. `decides` holds the ids that an approval
  // would send for the current selection, and moves without an effect are left out of `effects`.
  return {
    ...state,
    shown: state.rows.map(kind.idOf),
    decides: decisionsOf(kind, selectedOf(state), 'approve', user).map((one) => one.applicationId),
    isAll: isAllSelected(state),
    effects: effects.filter(Boolean),
  };
}

/**
 * The kinds whose list allows a selection. Overtime is missing because holding one of its rows
 * selects nothing.
 */
const several = ['Leave', 'Movement', 'Loan', 'IOU', 'IOU Adjustment', 'Attendence Adjustment'];
/**
 * Drops the first two names, Leave and Movement, so the order of the list above matters.
 */
const searched = several.slice(2);

// Expected ids follow the order of the rows, not of the taps: "hold 3, tap 1" decides 1 and 3. In
// "hold 1, tap 1, tap 1" the first tap clears the selection and the second opens the row. A bare
// "answer" brings copies of the rows and the selection is lost, while "answer again" brings the
// very same rows and keeps it.
test.each([
  [[...several, 'Overtime'], 'tap 2', { decides: [], effects: ['open'] }],
  [['Overtime'], 'hold 2, tap 1', { decides: [], effects: ['open'] }],
  [several, 'hold 3, tap 1', { decides: [1, 3], isAll: false, effects: [] }],
  [several, 'hold 3, tap 1, hold 2', { decides: [1, 2, 3], isAll: true }],
  [several, 'hold 1, tap 1, tap 1', { decides: [], effects: ['open'] }],
  [several, 'hold 1, all, tap 2', { decides: [1, 3], isAll: false }],
  [several, 'hold 1, all, all', { decides: [] }],
  [several, 'hold 1, decided', { decides: [], effects: ['reload'] }],
  [several, 'hold 1, answer', { decides: [], effects: [] }],
  [several, 'hold 1, answer again', { decides: [1], effects: [] }],
  [searched, 'search, type RAH', { shown: [1, 3] }],
  [searched, 'search, type (', { shown: [1] }],
  [searched, 'search, type .', { shown: [3] }],
  [searched, 'search, type রহি', { shown: [2] }],
  [searched, 'search, type rahi, type rah', { shown: [1, 3], effects: [] }],
  [searched, 'search, type', { effects: [] }],
  [searched, 'search, type r, type, answer', { shown: [1, 2, 3], effects: ['reload'] }],
  [searched, 'search, type rah, answer', { shown: [1, 3] }],
  [searched, 'search, type rah, hold 3', { isSearch: false, inputText: 'rah' }],
  [searched, 'search, type rah, hold 3, all', { decides: [1, 3] }],
  [searched, 'search, type rah, hold 3, tap 3', { shown: [1, 2, 3], inputText: '' }],
  [searched, 'search, type rah, hold 3, all, all', { shown: [1, 2, 3], inputText: '' }],
  [searched, 'search, type rah, hold 3, decided, answer', { shown: [1, 2, 3], inputText: '' }],
])('list rules %#: %j after "%s"', (nouns, script, expected) => {
  // Plays the script once for each kind named in the case, from a fresh state every time.
  const results = samples
    .filter(({ noun }) => nouns.includes(noun ?? ''))
    .map((one) => play(one, script));
  // Builds one expectation per name. The lengths of the arrays must agree too, so a misspelt kind
  // fails the test instead of being passed over.
  expect(results).toMatchObject(nouns.map(() => expected));
});

/**
 * Writes a body as "name=value" pairs in the order of its fields, so the order is tested as well.
 * Undefined and null come out as nothing after the sign, just like an empty text.
 */
const written = (body: object) =>
  Object.entries(body)
    .map((field) => field.join('='))
    .join(' ');

const anybody = 'departmentId=0 designationId=0 applicantId=0';
/**
 * Ends without a value on purpose: each case adds "=0" or "=2" directly after it.
 */
const rights = 'applicationStatus=Pending isAdmin=false isSupOrLineManager';

// What stands in brackets is sent as [elsewhere|on the shared root].
test.each(
  Object.entries({
    Leave: `${rights}=0 approverId=7 workplaceGroupId=[0|40] ${anybody} leaveTypeId=0 fromDate= toDate= accountId=1[| workplaceId=50 businessUnitId=30]`,
    Movement: `applicantId=0 applicationStatus=Pending approverId=7 departmentId=0 designationId=0 fromDate= isAdmin=false isSupOrLineManager=2 toDate= workplaceGroupId=40 accountId=1[| workplaceId=50 businessUnitId=30]`,
    Overtime: `approverId=7 intId=0 workplaceGroupId=0 ${anybody} fromDate= toDate= ${rights}=2 accountId=1`,
    Loan: `approverId=7 workplaceGroupId=[0|40] ${anybody} leaveTypeId=0 fromDate= toDate= ${rights}=2 accountId=1 businessUnitId=30[| workplaceId=50]`,
    IOU: `${rights}=2 approverId=7 ${anybody} accountId=1 intId=0 workplaceGroupId=40 workplaceId=50 businessUnitId=30`,
    'IOU Adjustment': `${rights}=2 approverId=7 workplaceId=0 businessUnitId=30 workplaceGroupId=0 ${anybody} accountId=1 intId=0`,
    'Attendence Adjustment': `${rights}=2 approverId=7 workplaceId=[0|50] businessUnitId=30 workplaceGroupId=40 ${anybody} accountId=1 intId=0`,
  }),
)('the list of %s asks in its own words', (noun, body) => {
  const { filter } = samples.find((one) => one.noun === noun)!.kind;
  // Matches as little as possible, so two brackets in one line are replaced separately. For Loan,
  // `workplaceGroupId=[0|40]` becomes 0 with the first choice and 40 with the second.
  const choice = /\[(.*?)\|(.*?)\]/g;
  expect(written(filter(user))).toBe(body.replace(choice, '$1'));
  // The same user with the common address is on the shared root, so the second choice is expected.
  expect(written(filter({ ...user, strUrl: commonURL }))).toBe(body.replace(choice, '$2'));
});

// The fetched record holds just the first day. That day replaces "old", while "end" is kept from
// the row.
test('a movement is decided with the days that are on view', () => {
  const movementApplication = { intApplicationId: 4, dteFromDate: 'old', dteToDate: 'end' };
  const row = { movementApplication, fetched: { FromDate: 'new' } };
  expect(decisionsOf(movement, [row], 'reject', user).map(written)).toEqual([
    'applicationId=4 approverEmployeeId=7 isReject=true fromDate=new toDate=end accountId=1 isAdmin=false',
  ]);
});

// The fetched status outranks the one the page was opened with, in both directions, and spaces
// around the word do not matter. With no status at all, the leave cannot be decided.
test.each([
  [' Pending ', undefined, true],
  [undefined, ' Pending ', true],
  ['Pending', 'Approved', false],
  ['Approved', 'Pending', true],
  [undefined, undefined, false],
])('opened as %p and fetched as %p, a leave can be decided: %p', (status, Status, expected) => {
  expect(leave.details.isDecidable?.({ status, fetched: { Status } })).toBe(expected);
});

// The record's own status has to say "Pending", and a fetched status that says otherwise overrules
// it.
test.each([
  ['Pending', undefined, true],
  ['Approved', undefined, false],
  ['Pending', 'Rejected', false],
])('a movement that is %p, fetched as %p, says "Pending": %p', (strStatus, Status, expected) => {
  const row = { movementApplication: { strStatus }, fetched: { Status } };
  expect(movement.details.saysPending?.(row)).toBe(expected);
});

// 90 minutes are shown as 1.5 hours. No minutes, or the shared edition, leave the fact out.
test.each([
  ['zub', 90, [1.5]],
  ['zub', 0, []],
  ['shared', 90, []],
] as const)(
  'on the %s root a leave of %d minutes shows the hours %p',
  (edition, minutes, hours) => {
    const facts = leave.details.facts!({ leaveApplication: { numLeaveTime: minutes } }, edition);
    // A fact whose `when` is false counts as hidden, so the filter needs both the label and that
    // flag.
    const shown = facts.filter(({ label, when }) => label === 'Total Hours' && when);
    expect(shown.map(({ value }) => value)).toEqual(hours);
  },
);
