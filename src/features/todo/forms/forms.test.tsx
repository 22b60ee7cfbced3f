/*
 * Drives the task forms, the person picker and the own-priority form as a user would, against a
 * sandbox server, and then checks the recorded request bodies, the messages and the view that is
 * left. The helpers at the top press, type and pick dates by label, so a test reads as a sequence
 * of steps in which later ones build on the state before them. sandbox.play changes stored tasks
 * from outside the open form, and sandbox.next prepares the next answer on a path; together they
 * produce stale data, refusals and lost answers.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, retype, see, setDay } from '@testing/app';
import { chosenIn, go, isShown, openScreen, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { DateDialogBox } from '@/platform/dateDialog';

const CREATE = 'CreateToDo';
const CHANGE = 'EditCompleteDeleteToDo';
const [RAHIM, NADIA, IMRAN] = [1101, 1102, 1103];

// The fixed day matters: 2026-03-10 returns below as the earliest due date of a new task that
// shows no start date.
beforeEach(() => setDay('2026-03-10T10:00:00', 'nothing yet'));

const open = (...at: To) => openScreen('rahim', ...at);

type Place = Pick<typeof screen, 'getByLabelText' | 'getAllByLabelText'>;
/**
 * The rows have fields with equal labels, so a query has to be confined to one of them. The
 * numbers start at 1.
 */
const row = (number: number) => within(screen.getByTestId(`task ${number}`));
const fire = (place: Place, label: string | RegExp, event: string, value?: string) =>
  act(async () => fireEvent(place.getByLabelText(label), event, value));

async function prioritise(place: Place, title: string) {
  // The line comes before its sheet, which may still be sinking.
  await act(async () => fireEvent.press(place.getAllByLabelText(/^Priority/)[0]!));
  // The options are looked up on the whole screen, whichever row the line was pressed in.
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: title })));
}

async function search(text: string) {
  await retype(screen.getByPlaceholderText('Search'), text);
  await allAnswered();
}

async function delegate(place: Place, name: string) {
  await fire(place, /^Response person/, 'press');
  await search(name);
  await go(name, 'Add');
}

/**
 * Reads the bounds from the props of the date boxes, in the order in which they are rendered. A
 * row that shows no box with this label adds no entry.
 */
const limits = (label: string, end: 'min' | 'max') =>
  screen
    .UNSAFE_getAllByType(DateDialogBox)
    .filter(({ props }) => props.label === label)
    .map(({ props }) => props[end] as string);

describe('new tasks', () => {
  test('rows go in one list: a hidden start date with them, a hidden colleague not', async () => {
    await open('CreateEditToDo', { name: 'Project Based' });
    await go('Add More task', 'Add More task');
    for (const n of [1, 2, 3]) await retype(row(n).getByLabelText('Task Name'), `Task ${n}`);
    for (const n of [1, 2]) await prioritise(row(n), 'Delegate');
    await delegate(row(1), 'Nadia Karim');
    await delegate(row(2), 'Imran Kabir');
    await fire(row(2), 'Due Date', 'pick', '2026-03-12');
    await prioritise(row(1), 'Schedule');
    await fire(row(1), 'Start Date', 'pick', '2026-03-02');
    // Three rows but two entries: the third has no priority and shows no due date. The first is
    // bound by its own start of 2 March, the second by today.
    expect(limits('Due Date', 'min')).toEqual(['2026-03-02', '2026-03-10']);
    // This hides the start date, so the bound returns to today, yet the date stays in the row and
    // is still expected in the body.
    await prioritise(row(1), 'Do First');
    expect(limits('Due Date', 'min')).toEqual(['2026-03-10', '2026-03-10']);

    await tap('Save'); // without a project
    await choose('Select Project', 'Year-end audit');
    sandbox.next({ path: CREATE, do: 'refuse', text: 'Not now' });
    await tap('Save');
    await see('Not now');
    // Both presses come without a wait between them and may add only one request together.
    for (const name of ['Save & New', 'Save']) fireEvent.press(screen.getByLabelText(name));
    await see('3 to-dos created');

    const each = {
      intToDoId: 0,
      strToDoType: 'Project Based',
      intEmployeeId: RAHIM,
      intProjectOrJd: 0,
      strProjectOrJd: 'Year-end audit',
      intCreatedBy: RAHIM,
    };
    const list = [
      {
        ...each,
        strToDoName: 'Task 1',
        strPriority: 'Do First',
        dteStartDate: '2026-03-02T00:00:00.000Z',
      },
      {
        ...each,
        strToDoName: 'Task 2',
        strPriority: 'Delegate',
        intResponsePersonId: IMRAN,
        dteDueDate: '2026-03-12T00:00:00.000Z',
      },
      { ...each, strToDoName: 'Task 3' },
    ];
    // toEqual, unlike toMatchObject, fails on an additional key, which proves that the first
    // colleague's id is gone from "Task 1". The two equal lists are the refused request and the
    // repeated one; the Save without a project left no body.
    expect([bodies(CREATE), onView()]).toEqual([[list, list], BELOW]);
  });

  test('only the last row can go, and another type keeps the tasks', async () => {
    await open('CreateEditToDo', { name: 'Project Based' });
    await choose('Select Project', 'Year-end audit');
    await retype('Task Name', 'Kept');
    await go('Add More task', 'Add More task');
    await retype(row(3).getByLabelText('Task Name'), 'Dropped');
    expect(screen.getAllByLabelText(/^Remove task/)).toHaveLength(1);
    // Adding again after the removal gives a fresh third row, so the text "Dropped" must not come
    // back with it.
    await go('Remove task 3', 'Add More task');
    await go('Change Type', 'Instant Task');
    expect(isShown('Select Project')).toBe(false);
    for (const n of [2, 3]) await retype(row(n).getByLabelText('Task Name'), `Task ${n}`);
    await tap('Save');
    // The project chosen before the switch of type is not sent along: its name goes out empty.
    const each = { strToDoType: 'Instant', strProjectOrJd: '' };
    const names = ['Kept', 'Task 2', 'Task 3'];
    // toMatchObject also compares the lengths of arrays, so this asks for exactly one request with
    // three tasks.
    expect(bodies(CREATE)).toMatchObject([names.map((strToDoName) => ({ ...each, strToDoName }))]);
  });

  test('"Delegate" needs a colleague', async () => {
    await open('CreateEditToDo', { name: 'Instant' });
    await retype('Task Name', 'Call');
    await prioritise(screen, 'Delegate');
    await tap('Save');
    await see('Set Response Person');
    expect(bodies(CREATE)).toEqual([]);
    await delegate(screen, 'Nadia Karim');
    await tap('Save');
    expect(bodies(CREATE)).toMatchObject([[{ intResponsePersonId: NADIA }]]);
  });
});

describe('the picker', () => {
  test('hands back only a mark that is on show', async () => {
    await open('CreateEditToDo', { name: 'Instant' });
    await prioritise(screen, 'Delegate');
    await tap('Response person');
    // The second press moves the mark, hence one checked radio after two presses.
    for (const person of screen.getAllByRole('radio').slice(0, 2)) fireEvent.press(person);
    expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
    await search('im');
    expect(screen.getByLabelText('Add')).toBeDisabled();
    await search('imr');
    await tap('Imran Kabir');
    // OnePerson compares rows by identity, so the mark does not pass to a row that a new search
    // brings, though "imra" still fits the name.
    await search('imra');
    expect(screen.getByLabelText('Add')).toBeDisabled();
    await search('');
    expect(screen.getByLabelText('Add')).toBeDisabled(); // not with the one whom Imran replaced
  });

  // Without a mark the button is absent here, whereas the picker above shows it disabled. The
  // second tap on the same person takes the mark away.
  test('"Select Employee" has its button only while somebody is marked', async () => {
    await open('EmployeeSelect', {});
    await search('Imran');
    await tap('Imran Kabir');
    expect(isShown('Add')).toBe(true);
    await tap('Imran Kabir');
    expect(isShown('Add')).toBe(false);
  });
});

describe('an edit', () => {
  // Stores a task and opens its edit form through the details, so a save has both views to return
  // through. What the sketch leaves out is filled in by the sandbox; the tests below rely on a due
  // date of 2026-03-17.
  async function edit(sketch: object) {
    const intToDoId = sandbox.play('write task', 'rahim', sketch);
    await open('TodoDetails', { todo: { intToDoId } });
    await tap('Edit');
  }

  test.each([
    ['Project Based', 'Year-end audit', 'Select Project', 'North Works extension', 7102],
    ['Job Description', 'Compliance', 'JD Type', 'Daily routine', 7201],
  ])('of a %s task sends what its own drop-down holds', async (kind, project, list, label, id) => {
    await edit({ type: kind, project, priority: 'Schedule', start: '2026-03-11' });
    await see(project);
    await choose(list, label);
    await tap('SAVE');
    // Dates that nobody touched are expected without a time, while picked ones carry midnight in
    // UTC, as "2026-03-18T00:00:00.000Z" further down.
    const days = { dteStartDate: '2026-03-11', dteDueDate: '2026-03-17' };
    expect(bodies(CHANGE)).toMatchObject([{ intProjectOrJd: id, strProjectOrJd: label, ...days }]);
    expect(onView()).toBe('TodoDetails');
    // Both lists are asked for once, whichever type the task has.
    expect(queries('AllDDL')).toEqual(
      ['JDType', 'Project'].map((of) => `DDLType=${of}ForToDoCreate&AccountId=1`),
    );
  });

  test('needs a priority, and a start date for "Schedule", which then limits the due date', async () => {
    await edit({ priority: '' });
    await tap('SAVE');
    await see('Set priority');
    await prioritise(screen, 'Schedule');
    await tap('SAVE');
    await see('Set Start Date');
    // Without a start date the lower bound is this early day and not today, as it would be for a
    // new task.
    expect(limits('Due Date', 'min')).toEqual(['1900-02-01']);
    await fire(screen, 'Start Date', 'pick', '2026-03-12');
    await prioritise(screen, 'Do First');
    // Here the start date still bounds the due date after the change to "Do First", unlike in a
    // new task. No body exists, as both attempts to save were refused.
    expect([limits('Due Date', 'min'), bodies(CHANGE)]).toEqual([['2026-03-12'], []]);
  });

  test('to a start after the due date asks for another one', async () => {
    await edit({ priority: 'Schedule', start: '2026-03-11' });
    await fire(screen, 'Start Date', 'pick', '2026-03-17'); // the day on which it is due
    expect(isShown('17 Mar, 2026')).toBe(true);
    // One day past the due date of the 17th empties that field, so SAVE asks for a new date
    // instead of sending a start that lies after the end.
    await fire(screen, 'Start Date', 'pick', '2026-03-18');
    expect(isShown('17 Mar, 2026')).toBe(false);
    await tap('SAVE');
    await see('Set Due Date');
    await fire(screen, 'Due Date', 'pick', '2026-03-20');
    await tap('SAVE');
    const days = {
      dteStartDate: '2026-03-18T00:00:00.000Z',
      dteDueDate: '2026-03-20T00:00:00.000Z',
    };
    expect(bodies(CHANGE)).toMatchObject([days]);
  });

  test('of a name keeps what the colleague did with the task', async () => {
    await edit({ to: 'imran', ownPriority: 'Do First' });
    await retype('Task Name', 'Call the other bank');
    await tap('SAVE');
    // Only the name was typed, but the body has to carry the colleague's priority and id as well.
    expect(bodies(CHANGE)).toMatchObject([
      { strDelegatedPriority: 'Do First', intResponsePersonId: IMRAN },
    ]);
  });

  test('keeps what the colleague did since the list came', async () => {
    const own = { ownPriority: 'Schedule', start: '2026-03-14' };
    const intToDoId = sandbox.play('write task', 'rahim', { to: 'imran', ...own });
    // What the form is opened with: a start of 12 March and no priority of the colleague, whereas
    // the stored task has 14 March and "Schedule".
    const row = {
      strToDoType: 'Instant',
      strToDoName: 'Call the bank',
      strPriority: 'Delegate',
      intResponsePersonId: IMRAN,
      dteStartDate: '2026-03-12T00:00:00',
      dteDueDate: '2026-03-17T00:00:00',
    };
    await open('EditTodoMaster', { intToDoId, ...row });
    // Saving reads the task anew before it sends. When that reading fails nothing may go out,
    // since the older values could replace the colleague's newer ones.
    sandbox.next({ path: 'GetToDoDetailsById', do: 'fail' });
    await tap('SAVE');
    await see(/^No answer from the server, so nothing was sent/);
    expect(bodies(CHANGE)).toEqual([]);
    await tap('SAVE');
    expect(bodies(CHANGE)).toMatchObject([
      { strDelegatedPriority: 'Schedule', dteStartDate: '2026-03-14' },
    ]);
  });

  test('that is sent again after a lost answer keeps what the colleague did meanwhile', async () => {
    const intToDoId = sandbox.play('write task', 'rahim', { to: 'imran' });
    await open('TodoDetails', { todo: { intToDoId } });
    await tap('Edit');
    // The request arrives and its answer is lost, so its body still counts among the recorded
    // ones.
    sandbox.next({ path: CHANGE, do: 'cut' });
    await tap('SAVE');
    sandbox.play('change task', 'imran', intToDoId, { ownPriority: 'Do First' });
    await tap('SAVE');
    // The empty object matches whatever the first body holds. What counts is the second, which has
    // the priority set between the two saves.
    expect(bodies(CHANGE)).toMatchObject([{}, { strDelegatedPriority: 'Do First' }]);
  });

  test('from the list leaves what the creator has corrected since', async () => {
    const id = sandbox.play('write task', 'nadia', { to: 'rahim' });
    await open('TodoMasterMainIndex');
    const hold = () => fireEvent(screen.getByText('Call the bank'), 'longPress');
    await act(async () => hold());
    await tap('Edit Task');
    await retype('Task Name', 'Call both banks');
    // The creator moves the due date while the form is open. The first SAVE only reports this; the
    // second sends the typed name together with the new date.
    sandbox.play('change task', 'nadia', id, { due: '2026-04-08' });
    await tap('SAVE');
    await see(/^This has changed meanwhile/);
    expect(bodies(CHANGE)).toEqual([]);
    await tap('SAVE');
    expect(bodies(CHANGE)).toMatchObject([
      { strToDoName: 'Call both banks', dteDueDate: '2026-04-08' },
    ]);
  });

  test('to another type or priority takes along neither job type nor colleague', async () => {
    await edit({
      type: 'Job Description',
      project: 'Compliance',
      to: 'imran',
      ownPriority: 'Do First',
    });
    await go('Task type: Job Description', 'Project Based Task');
    // The job type does not become a project: the drop-down starts empty, and the SAVE that
    // follows sends nothing.
    expect(chosenIn('Select Project')).toBe('');
    await tap('SAVE');
    expect(bodies(CHANGE)).toEqual([]);
    await go('Task type: Project Based', 'Instant Task');
    await prioritise(screen, 'Do First');
    await tap('SAVE');
    // The cleared fields must be present as 0 or empty text; a body that left them out would not
    // match.
    expect(bodies(CHANGE)).toMatchObject([
      { intProjectOrJd: 0, strProjectOrJd: '', intResponsePersonId: 0, strDelegatedPriority: '' },
    ]);
  });

  test('to "Delegate" needs a colleague', async () => {
    await edit({});
    await prioritise(screen, 'Delegate');
    await tap('SAVE');
    await see('Set Response Person');
    expect(bodies(CHANGE)).toEqual([]);
  });

  test('hands a delegated task to another, and closes the details too', async () => {
    await edit({ to: 'imran' });
    await see('Imran Kabir');
    await delegate(screen, 'Nadia Karim');
    await tap('SAVE');
    expect(bodies(CHANGE)).toMatchObject([{ intResponsePersonId: NADIA }]);
    expect(onView()).toBe(BELOW);
  });
});

test('one’s own priority starts empty, and stays chosen when its mark goes', async () => {
  const intToDoId = sandbox.play('write task', 'nadia', { to: 'rahim', ownPriority: 'Do First' });
  await open('TodoDetails', { todo: { intToDoId } });
  await go('Do First', 'Save');
  await see('Set priority');
  await prioritise(screen, 'Schedule');
  // The second press on the same option takes its mark away, but not the choice.
  await prioritise(screen, 'Schedule');
  // The latest start is the task's due date, which PrioritySetup passes on as latestStart.
  expect(limits('Start Date', 'max')).toEqual(['2026-03-17']);
  await tap('Priority: Schedule');
  // "Delegate" is not offered here, so two options remain, and neither is marked although the line
  // still reads "Schedule".
  expect(screen.getAllByRole('radio', { checked: false })).toHaveLength(2);
  await go('Close', 'Save');
  // The creator's priority stays "Delegate"; the colleague's own goes into a separate field.
  expect(bodies(CHANGE)).toMatchObject([
    { strPriority: 'Delegate', strDelegatedPriority: 'Schedule' },
  ]);
  expect([onView(), isShown('Schedule')]).toEqual(['TodoDetails', true]);
});

test('one’s own priority leaves what the creator has corrected meanwhile', async () => {
  const sketch = { to: 'rahim', name: 'Call the other bank' };
  const intToDoId = sandbox.play('write task', 'nadia', sketch);
  // The route brings an outdated name. The body must hold the stored one, so a save may not simply
  // send this item back.
  const todoItem = { intToDoId, strToDoName: 'Call the bank', strPriority: 'Delegate' };
  await open('PrioritySetup', { todoItem });
  await prioritise(screen, 'Do First');
  await tap('Save');
  expect(bodies(CHANGE)).toMatchObject([{ strToDoName: sketch.name }]);
});
