/*
 * Checks the body that changeRequest builds for each of the four forms. The first table compares
 * whole bodies, so a field too many fails as well as one too few. The second looks only at the
 * fields that depend on the stored task, above all on whether an edit gives it to somebody else.
 */
import { changeRequest, type Change } from './changes';
import type { ToDoRecord } from './records';

/**
 * Creator and responsible person differ in name, id and image, so a body that mixes them up is
 * noticed. Both flags are true, so the false ones in a body cannot have been copied from here.
 */
const task: ToDoRecord = {
  intToDoId: 7,
  intEmployeeId: 1102,
  strEmployeeName: 'Nadia',
  strEmployeeDesig: 'Manager',
  intEmployeeImage: 55,
  strToDoType: 'Project Based',
  strToDoName: 'Count',
  dteStartDate: '2026-03-11T00:00:00',
  dteDueDate: '2026-03-20T00:00:00',
  strPriority: 'Delegate',
  strDelegatedPriority: 'Schedule',
  strNewStatus: null,
  isComplete: true,
  isImportant: true,
  intResponsePersonId: 1101,
  strResponsePerson: 'Rahim',
  intResponsePersonImage: 66,
  intProjectOrJd: 9,
  strProjectOrJd: 'Audit',
};

/**
 * Midnight in UTC, so its text is the same in whatever time zone the tests run.
 */
const DAY = new Date('2026-03-12T00:00:00Z');
/**
 * Going through JSON drops undefined fields and turns dates into text, as happens on sending. The
 * 1 is the user making the change, an id that nobody in the task has.
 */
const sent = (change: Change, stored?: ToDoRecord) =>
  JSON.parse(JSON.stringify(changeRequest({ ...task, ...stored }, change, 1))) as object;

/** Each field in the short, the status, the priority and the edit form; `_` is not sent. */
const _ = undefined;
/**
 * For dteStartDate the first two forms send nothing, the priority form sends the chosen day, and
 * the edit form, given no start, sends the stored day as '2026-03-11'. The order of the rows
 * counts too, for the last two columns.
 */
const FIELDS = {
  strPriority: ['', 'Delegate', 'Delegate', 'Do First'],
  strReason: [_, 'No time', '', ''],
  intToDoId: [7, 7, 7, 7],
  strToDoType: ['', 'Project Based', 'Project Based', 'Instant'],
  strToDoName: ['', 'Count', 'Count', 'Recount'],
  dteDueDate: [task.dteDueDate, task.dteDueDate, task.dteDueDate, '2026-03-12T00:00:00.000Z'],
  strResponsePerson: ['', '', 'Nadia', 'Nadia'],
  strResponsePersonDesig: ['', '', 'Manager', 'Manager'],
  intResponsePersonImage: [0, _, _, _],
  strResponsePersonImage: [_, 0, 55, 55],
  intProjectOrJd: [0, 9, 9, 9],
  strProjectOrJd: ['', 'Audit', 'Audit', 'Audit'],
  intCreatedBy: [1, 1, 1, 1],
  isComplete: [false, false, true, true],
  isImportant: [false, _, _, _],
  strEditCompleteDelete: ['Favourite', 'Edit', 'Edit', 'Edit'],
  strNewStatus: [_, 'Don’t Do', '', ''],
  intEmployeeId: [1102, 1102, 1102, 1102],
  intResponsePersonId: [0, 1101, 1101, 0],
  strDelegatedPriority: [_, _, 'Schedule', ''],
  dteStartDate: [_, _, '2026-03-12T00:00:00.000Z', '2026-03-11'],
};

const edit = { form: 'edit', name: 'Recount', priority: 'Do First' } as const;
const delegate = { ...edit, priority: 'Delegate' } as const;
const refused = { strNewStatus: 'Don’t Do', strReason: 'No time' };
/**
 * What is left of a colleague's answer once the task is no longer his.
 */
const fresh = { strNewStatus: '', strReason: '', strDelegatedPriority: '' };

test.each<[Change, number]>([
  [{ form: 'short', action: 'Favourite', isImportant: false }, 0],
  [{ form: 'status', action: 'Edit', reason: 'No time' }, 1],
  [{ form: 'priority', priority: 'Schedule', start: DAY }, 2],
  [{ ...edit, type: 'Instant', due: DAY }, 3],
])('%j carries its own fields', (change, column) => {
  const fields = Object.entries(FIELDS)
    .map(([name, values]) => [name, values[column]] as const)
    .filter(([, value]) => value !== undefined);
  expect(sent(change)).toEqual(Object.fromEntries(fields));
  // toEqual ignores the order of keys, so it is compared separately for the priority and the edit
  // form.
  if (column >= 2) expect(Object.keys(sent(change))).toEqual(fields.map(([name]) => name));
});

// "Delegate" without a person keeps 1101 and his refusal; person 1103, or a priority that is not
// delegated, clears it. In the last case the stored null counts as 0 and the edit gives 0 too, so
// nothing changes hands and the refusal stays.
test.each<[Change, ToDoRecord, object]>([
  [
    { form: 'status', action: 'Reset', reason: '' },
    { strNewStatus: 'Don’t Do' },
    { strNewStatus: '', strEditCompleteDelete: 'Reset' },
  ],
  [edit, {}, { strToDoType: 'Project Based', dteDueDate: task.dteDueDate }],
  [{ ...edit, project: null }, {}, { intProjectOrJd: 0, strProjectOrJd: '' }],
  [delegate, refused, { ...refused, intResponsePersonId: 1101, strDelegatedPriority: 'Schedule' }],
  [{ ...delegate, person: 1103 }, refused, { ...fresh, intResponsePersonId: 1103 }],
  [edit, refused, { ...fresh, intResponsePersonId: 0 }],
  [edit, { ...refused, strPriority: 'Schedule', intResponsePersonId: null }, refused],
])('%j of a task with %j sends %j', (change, stored, fields) => {
  expect(sent(change, stored)).toMatchObject(fields);
});
