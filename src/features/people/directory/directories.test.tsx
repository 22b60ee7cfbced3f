/*
 * Runs the directory screens in the app against the sandbox: the own-unit directory, the contact
 * details and the two lists of the drawer. The user a test signs in as selects the edition, and
 * with it the actions, the paging and the reach of a search. Most tests compare the rows on the
 * screen with the queries that were sent, so an extra request fails them as surely as a wrong row.
 */
import { allAnswered, openApp, retype, see } from '@testing/app';
import { isShown, queries, search, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Linking } from 'react-native';
import { clock } from '@/platform/clock';
import type { To } from '@/patterns/screens';

const path = '/Employee/QuillmoranAllLanding';
const ARIF = 'Arif Roy (DG-0058)';

/**
 * Nothing is really dialled or mailed. The calls are cleared before each test, because the spy is
 * shared and the tests compare its calls.
 */
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
beforeEach(() => openURL.mockClear());

async function open(as: string, at?: To) {
  await openApp({ as, at });
  await allAnswered();
}

/**
 * Several lists can be mounted at once; the last in the tree is taken. `rowCount` reads its data,
 * so rows that are not yet rendered count too.
 */
const list = () => screen.UNSAFE_getAllByType(FlatList).at(-1)!;
const rowCount = () => (list().props.data as unknown[]).length;

/**
 * Calls the handler directly in place of a real scroll. A list without one is left alone, so the
 * same step serves for lists that come whole.
 */
async function scrollToEnd() {
  await act(async () => (list().props.onEndReached as (() => void) | undefined)?.());
  await allAnswered();
}

describe('the directory', () => {
  test.each([
    ['rahim', 'EmployeeDirectory', ['Switch board', 'Share business card', 'Meet me']],
    ['rahim', 'EmployeeDirectoryFromHome', ['Switch board', 'Meet me']],
    ['zahid', 'EmployeeDirectory', []],
  ] as const)('offers %s in %s, beside the common actions, %j', async (as, route, more) => {
    await open(as, [route]);
    await tap(ARIF);
    const all = ['Switch board', 'Share business card', 'Meet me', 'Appreciate'];
    // The filter keeps the order of `all`, so the table above must name the actions in that order.
    expect(all.filter((name) => screen.queryByLabelText(name))).toEqual([...more, 'Appreciate']);
  });

  test('narrows the own unit, and from the third letter looks in all units', async () => {
    await open('rahim', ['EmployeeDirectory']);
    await tap('Search');
    await search('FA');
    expect([isShown(/^Omar Faruk/), isShown(/^Farida/), isShown(ARIF)]).toEqual([
      true,
      false,
      false,
    ]);
    // The third letter makes the search wide: Farida, who is not in the own unit's matches,
    // appears, and rows now name their unit.
    await search('FAR');
    expect([isShown(/^Farida/), isShown('Quistral Cement')]).toEqual([true, true]);
    await search('FA');
    expect(isShown(/^Farida/)).toBe(false);
    // Two requests for three texts: the own unit once on opening, then unit 0 with 'FAR'. Going
    // back to 'FA' uses the rows at hand.
    expect(queries(path)).toEqual([
      'TableName=EmployeeContactInfoWeb&AccountId=1&BusinessUnitId=4&intId=',
      'TableName=EmployeeContactInfoWeb&AccountId=1&BusinessUnitId=0&intId=&SearchTxt=FAR&EmpId=1101',
    ]);
  });

  test('narrows on the other editions without asking, also by a code', async () => {
    await open('zahid', ['EmployeeDirectory']);
    await tap('Search');
    // Typed in small letters, the code still finds 'DG-0002', and the single query is the one from
    // opening.
    await search('dg-0002');
    expect([rowCount(), isShown('Nadia Karim (DG-0002)'), isShown('Dreswick')]).toEqual([
      1,
      true,
      false,
    ]);
    expect(queries(path)).toHaveLength(1);
  });

  test.each([
    [undefined, 'Successfull.'],
    ['refuse', 'The server refused this.'],
    ['dead', 'Something went wrong.'],
  ] as const)('after a mark (trouble: %p) ends the search and reloads', async (trouble, said) => {
    await open('rahim', ['EmployeeDirectory']);
    await tap('Search');
    await search('roy');
    await tap(ARIF);
    // Queued only now, so that the mark meets the trouble and the loading before it does not.
    if (trouble) sandbox.next({ path: 'Bookmark', do: trouble });
    await tap('Bookmark');
    expect([isShown(said), isShown('Employee Directory')]).toEqual([true, true]);
    await tap(ARIF);
    expect(screen.getByLabelText(trouble ? 'Bookmark' : 'Remove bookmark')).toBeTruthy();
  });

  test('shows the matches of a text from the first', async () => {
    await open('rahim', ['EmployeeDirectory']);
    await tap('Search');
    // The spy has to be in place before the text is typed, since the jump to the top follows the
    // change of text.
    const scroll = jest.spyOn(list().instance as FlatList, 'scrollToOffset');
    await search('a');
    expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: false });
  });

  test.each(['refuse', 'dead'] as const)(
    'keeps a meet-me that met %p, timed by the screen',
    async (trouble) => {
      // The clock stands at 9:05 when the screen opens and at 9:20 when the row is tapped. The
      // expected arrival time of 9:05 proves that the screen's time is used, not that of the
      // press.
      const now = jest.spyOn(clock, 'now').mockReturnValue(new Date(2030, 0, 1, 9, 5));
      await open('rahim', ['EmployeeDirectory']);
      now.mockReturnValue(new Date(2030, 0, 1, 9, 20));
      await tap(ARIF);
      await tap('Meet me');
      now.mockRestore();
      await retype('Agenda Of Meet Me', 'Tea');
      sandbox.next({ path: 'MeetMe', do: trouble, text: 'Not now' });
      await tap('Send Meet Me');
      expect([isShown(/Not now|may have arrived/), isShown(/successfully/)]).toEqual([true, false]);
      expect(screen.getByLabelText('Agenda Of Meet Me')).toHaveDisplayValue('Tea');
      expect(screen.getByLabelText('Arrival Time')).toHaveDisplayValue('9:05 AM');
    },
  );

  test('does not spin for ever after a failed load', async () => {
    // Set before opening, so that it strikes the first load.
    sandbox.next({ path, do: 'fail' });
    await open('rahim', ['EmployeeDirectory']);
    expect([screen.queryByLabelText('Loading'), rowCount()]).toEqual([null, 0]);
  });
});

test.each([
  ['EmployeeDirectory', 0, true],
  ['EmployeeDirectoryNew', 1, false],
] as const)('%s awaits a switch board with %d spinners', async (route, spinners, showsRows) => {
  await open('rahim', [route]);
  await tap(/^Arif Roy/);
  // The stall keeps the answer away long enough to look at the screen while it waits; the checks
  // therefore come before `allAnswered`.
  sandbox.next({ path, query: { TableName: 'GetSwitchBoard' }, do: 'stall', ms: 500 });
  fireEvent.press(screen.getByLabelText('Switch board'));
  expect(screen.queryAllByLabelText('Loading')).toHaveLength(spinners);
  expect(isShown(/^Arif Roy/)).toBe(showsRows);
  await allAnswered();
  await see(/^Arif Roy/);
});

test('the contact details mail, and never dial in place of it', async () => {
  // Only a mail address is passed, so the phone row has nothing to dial and the mail must be the
  // sole link opened.
  await open('rahim', ['EployeeDirectoryDetails', { employeeDetails: { Email: 'a@b.example' } }]);
  await tap('Mobile Number');
  expect(isShown('Phone no is empty.')).toBe(true);
  await tap('Email');
  expect(openURL.mock.calls).toEqual([['mailto:a@b.example']]);
});

describe("the drawer's lists", () => {
  const TABLE = 'EmployeeContactInfo';
  // Drops what precedes the unit in each query, leaving the part that differs between these lists.
  const asked = () => queries(path, TABLE).map((query) => query.split('BusinessUnitId=4&')[1]);

  async function openInDrawer(as: string, item: string) {
    // No route is given, because the list has to be reached through the drawer.
    await open(as);
    // The animation that reveals the side panel does not run here.
    fireEvent.press(screen.getByText(item, { includeHiddenElements: true }));
    await allAnswered();
  }

  test('the directory pages on the shared root, but not its matches; its rows only call', async () => {
    await openInDrawer('omar', 'Employee Directory');
    await tap(ARIF);
    expect(screen.queryByLabelText('Thumbs down')).toBeNull();
    await tap('Call Arif Roy');
    expect(openURL).toHaveBeenCalledWith('tel:01700001158');

    await scrollToEnd();
    // The first page brings 30 rows and the second the remaining 17.
    expect(rowCount()).toBe(47);
    await tap('Search');
    await search('a');
    await scrollToEnd();
    expect(rowCount()).toBe(30);
    const page = (no: number, text = '') =>
      `SearchTxt=${text}&EmpId=1110&workplaceGroupId=8&pageNo=${no}&pageSize=30&SearchText=${text}`;
    // The first page is asked for a second time with an empty text before 'a' goes out. No page 2
    // follows for 'a', since this table has `pagesMatches` set to false.
    expect(asked()).toEqual([page(1), page(2), page(1), page(1, 'a')]);
  });

  test('the team pages its matches too, under the swapped names', async () => {
    await openInDrawer('omar', 'Employee Management');
    await tap('Search');
    await search('a');
    await scrollToEnd();
    expect(rowCount()).toBeGreaterThan(30);
    // Here `SearchText` comes first and `SearchTxt` last, the reverse of the directory, and the
    // matches do go on to page 2.
    expect(asked().at(-1)).toBe(
      'EmpId=1110&SearchText=a&workplaceGroupId=8&pageNo=2&pageSize=30&SearchTxt=a',
    );
  });

  test('elsewhere the directory comes whole, and a mark opens its search bar', async () => {
    await openInDrawer('zahid', 'Employee Directory');
    await scrollToEnd();
    await tap(ARIF);
    await tap('Thumbs down');
    expect(screen.getByLabelText('Search text')).toHaveDisplayValue('');
    // The second query is the reload after the mark, again with an empty text.
    expect(asked()).toEqual(['SearchTxt=&EmpId=1111', 'SearchTxt=&EmpId=1111']);
  });

  test.each([
    ['Employee Directory', 'refuse', 30],
    ['Employee Directory', 'dead', 30],
    ['Employee Management', 'refuse', 0],
  ] as const)('%s after a search that met %p shows %d rows', async (item, trouble, rows) => {
    await openInDrawer('omar', item);
    await tap('Search');
    // Queued after the search bar is open, so that the request for 'x' is the one that fails. The
    // directory then keeps its 30 rows, as its `bad: 'keep'` asks, while the team's list ends up
    // empty.
    sandbox.next({ path, query: { TableName: TABLE }, do: trouble });
    await search('x');
    await scrollToEnd();
    expect(rowCount()).toBe(rows);
    // Scrolling after the failure must not ask for a second page.
    expect(asked().at(-1)).toContain('pageNo=1');
  });
});
