/*
 * Tests to-dos through the requests of several colleagues: which filter lists which task, what
 * each action may change, and how a task passes from one person to another. Tasks are mostly
 * written straight into the world with `sandbox.play`, and every check reads them back as a named
 * person, since lists and rights differ with who asks.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../testing/client';

type Row = Record<string, unknown>;

const ALL = { toDoType: 'All', priority: 'All', assignType: '', filter: 'All' };
/**
 * A query replaces only the filters that it names; the others stay at the widest choice.
 */
const listOf = (who: Client, query = {}) =>
  who.get<Row[]>('/Employee/GetToDoLanding', { ...ALL, ...query });
const read = (who: Client, toDoId: number) =>
  who.get<Row>('/Employee/GetToDoDetailsById', { toDoId });
/**
 * `more` carries the fields of the action, and in some tests also fields that the action ought to
 * leave alone.
 */
const change = (who: Client, intToDoId: number, strEditCompleteDelete: string, more = {}) =>
  who.put<Row>(
    '/Employee/EditCompleteDeleteToDo',
    {},
    { intToDoId, strEditCompleteDelete, ...more },
  );

beforeEach(() => sandbox.reset('nothing yet'));

test.each([
  [{ toDoType: 'Project Based' }, ['given']],
  [{ priority: 'Delegated Me' }, ['given']],
  [{ priority: 'Schedule' }, ['given']],
  [{ priority: 'Do First' }, ['done']],
  [{ priority: 'Delegate' }, ['passed on']],
  [{ priority: 'Don’t Do' }, ['declined']],
  [{ filter: 'Completed' }, ['done']],
  [{ filter: 'InProgress' }, ['passed on', 'given', 'declined']],
])('%j lists %j', async (query, names) => {
  // Five tasks are written for every case, so each filter has to pick its own out of the same set.
  // The one called 'not his' must turn up in none of them.
  sandbox.play('write task', 'rahim', { name: 'done', isComplete: true });
  // An empty reason still makes a refusal, so this task belongs under Don’t Do.
  sandbox.play('write task', 'rahim', { name: 'declined', declined: '' });
  sandbox.play('write task', 'nadia', { name: 'not his' });
  const given = { to: 'rahim', project: 'Year-end audit', ownPriority: 'Schedule' };
  sandbox.play('write task', 'nadia', { name: 'given', ...given });
  sandbox.play('write task', 'rahim', { name: 'passed on', to: 'imran' });
  // The order counts too: 'passed on', 'given', 'declined' is the reverse of the order of writing,
  // so the newest comes first.
  expect((await listOf(signedIn('rahim'), query)).map((row) => row.strToDoName)).toEqual(names);
});

test('an action changes only what it names, and a stranger nothing', async () => {
  const facts = { to: 'rahim', start: '2026-03-11', ownPriority: 'Schedule', isComplete: true };
  const id = sandbox.play('write task', 'nadia', facts);
  const rahim = signedIn('rahim');
  // The time of the last update is left out, because the actions below may move it while all else
  // is compared.
  const { dteUpdatedAt: _, ...before } = await read(rahim, id);

  // Only the star may change, though the request also carries an empty name and `isComplete:
  // false`.
  await change(rahim, id, 'Favourite', { isImportant: true, isComplete: false, strToDoName: '' });
  await change(rahim, id, 'Edit', { strNewStatus: 'Don’t Do', strReason: 'No', isComplete: false });
  expect(await change(signedIn('imran'), id, 'Delete')).toMatchObject({ statusCode: 500 });
  const declined = { strNewStatus: 'Don’t Do', strReason: 'No' };
  // The later spread wins: everything must be as before except the refusal, its reason and the
  // star.
  expect(await read(rahim, id)).toMatchObject({ ...before, ...declined, isImportant: true });

  // A reset takes the refusal back but keeps the star, and the task stays complete in spite of the
  // flag sent along.
  await change(rahim, id, 'Reset', { isComplete: false });
  expect(await read(rahim, id)).toMatchObject({ ...before, isImportant: true });
});

test('the next colleague does not inherit a refusal, and "Do First" takes a task back', async () => {
  const id = sandbox.play('write task', 'nadia', { to: 'rahim', declined: 'No time' });
  const [nadia, imran] = [signedIn('nadia'), signedIn('imran')];
  const person = { intResponsePersonId: imran.id };
  // The form sends the old refusal along with the new person, yet imran must get the task with an
  // empty status.
  await change(nadia, id, 'Edit', { ...person, strNewStatus: 'Don’t Do', strReason: 'No time' });
  expect(await listOf(imran)).toMatchObject([{ strNewStatus: '', strEmployeeName: 'Nadia Karim' }]);
  // The request still names imran, but the priority outweighs that and the task leaves his list.
  await change(nadia, id, 'Edit', { ...person, strPriority: 'Do First' });
  expect(await listOf(imran)).toEqual([]);
});

test('one bad row refuses the whole list', async () => {
  const rahim = signedIn('rahim');
  // The second name is a single blank, which is as bad as none.
  const rows = ['Good', ' '].map((strToDoName) => ({ strToDoName, strToDoType: 'Instant' }));
  expect(await rahim.post('/Employee/CreateToDo', rows)).toMatchObject({ statusCode: 500 });
  // The good row came first and still must not be kept: the list is entered whole or not at all.
  expect(await listOf(rahim)).toEqual([]);
});

test('an action plan is a to-do: completed or deleted there, it is so in its meeting', async () => {
  const meetingId = sandbox.play('plan meeting', 'nadia');
  const id = sandbox.play('give action plan', 'rahim', meetingId);
  const [nadia, rahim] = [signedIn('nadia'), signedIn('rahim')];
  // Fetches the meeting again at each call, so that it shows what the to-do requests have changed
  // since.
  const plans = async () =>
    (await nadia.get<Row>('/Meeting/GetMeetingAgendaDetails', { meetingId })).tasksList;
  const under = (who: Client, assignType: string) =>
    listOf(who, { toDoType: 'Meeting', assignType });

  expect(await under(rahim, 'Assigned Me')).toMatchObject([{ meetingInformation: { meetingId } }]);
  expect(await under(nadia, 'Assigned To')).toHaveLength(1);
  // The same plan must not show on the wrong side: rahim has it to do, and nadia has given it.
  expect([await under(rahim, 'Assigned To'), await under(nadia, 'Assigned Me')]).toEqual([[], []]);
  await change(rahim, id, 'Complete', { isComplete: true });
  expect(await plans()).toMatchObject([{ taskStatus: 'Completed' }]);
  // Deleted as a to-do by nadia, the plan is gone from the meeting as well, even though it was
  // completed.
  await change(nadia, id, 'Delete');
  expect(await plans()).toEqual([]);
});
