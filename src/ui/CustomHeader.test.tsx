/*
 * Draws the app bar through the real root store, with a sandbox in place of the server, and
 * presses it as a user would. Picking a unit and picking a workplace group are checked to write to
 * separate places, `sbu` and `user`. The remaining tests cover the shortening of titles and the
 * props a button needs before it appears. Store and mock are shared by all the tests and emptied
 * after each one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import { CustomHeader, type HeaderProps } from './CustomHeader';

const GROUPS = '/QuillmoranDDL/QuillmoranAllDDL';
const cement = { value: 184, label: 'Cement', sbuId: 58 };
const setRerender = jest.fn();

/**
 * Saves the user before rendering, so that the bar finds somebody logged in at its first draw.
 * `changes` overrides fields of the sandbox's record, and `bar` comes last, so it can override the
 * defaults here.
 */
function drawPicker(login: string, bar?: HeaderProps, changes?: object) {
  rootStore.userInfoSave({ ...sandbox.userRecord(login), ...changes });
  render(<CustomHeader title="Report" isSubtitleClickable setRerender={setRerender} {...bar} />);
}

/**
 * `findByRole` waits, so a press may follow at once on one that opens the picker or starts a
 * request.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

afterEach(() => {
  rootStore.logout();
  setRerender.mockClear();
});

test.each(['rahim', 'salma', 'mitu'])(
  'a unit picked by %s leaves the workplace group alone',
  async (login) => {
    drawPicker(login, { subTitleData: [cement], picks: 'unit' });
    // Taken before the presses, to compare with the user after the pick.
    const { user } = rootStore;
    await press('Report');
    await press('Cement');
    expect(rootStore.sbu).toMatchObject({
      businessUnitId: 184,
      businessUnitName: 'Cement',
      sbuId: 58,
    });
    expect(rootStore.user).toEqual(user);
    expect(setRerender).toHaveBeenCalledWith(true);
    // The list came in `subTitleData`, so no request may have gone out.
    expect(sandbox.received()).toEqual([]);
  },
);

test.each<[string, HeaderProps]>([
  [
    "the screen's list",
    { subTitleData: [{ value: 77, label: 'Depot' }], picks: 'workplace group' },
  ],
  ["the bar's own list, whatever the screen picks", { picks: 'unit' }],
])('a workplace group from %s leaves the unit alone', async (_, bar) => {
  // Holds the same group as the screen's list above, so both cases share their expectations.
  const answer = [{ intWorkplaceGroupId: 77, strWorkplaceGroup: 'Depot' }];
  sandbox.next({ path: GROUPS, do: 'answer', answer });
  drawPicker('salma', bar);
  const { user } = rootStore;
  await press('Report');
  await press('Depot');
  expect(rootStore.user).toEqual({ ...user, intWorkplaceGroupId: 77, strWorkplaceGroup: 'Depot' });
  expect(rootStore.sbu).toBeUndefined();
});

test('the groups are asked for once, on opening, and a refusal is an empty list', async () => {
  sandbox.next({ path: GROUPS, do: 'refuse' });
  // The query below still expects 4 and 8, which therefore cannot be the values of these emptied
  // fields.
  const without = { intBusinessUnitId: 0, intWorkplaceGroupId: 0, originalWorkplaceGroupId: null };
  drawPicker('salma', {}, without);
  await press('Report');
  await screen.findByText('No Data Found');
  expect(sandbox.received().map(({ query }) => query)).toEqual([
    { DDLType: 'WorkplaceGroup', BusinessUnitId: '4', WorkplaceGroupId: '8', intId: '1109' },
  ]);
});

// The first title has exactly 20 letters and stays whole. The second has 21 and keeps 18, the last
// of them a space that does not show; the subtitle, also 21, keeps 19.
test.each([
  [{ title: 'Twenty letters, just' }, 'Twenty letters, just'],
  [{ title: 'Location & Device App' }, 'Location & Device...'],
  [{ subtitle: 'Quillmoran Cement Ltd' }, 'Quillmoran Cement L...'],
])('%j reads %p', (bar, text) => {
  render(<CustomHeader {...bar} />);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

const run = () => {};

// An icon without its handler gives no button, nor does a handler whose icon is missing or empty.
// The last case lists Back first because the names follow the order on screen, not that of the
// props.
test.each<[HeaderProps, string[]]>([
  [{ deleteIcon: 'delete' }, []],
  [{ deleteIconPress: run, alterIcon: '', alterIconPress: run }, []],
  [
    {
      alterIcon: 'edit',
      alterIconPress: run,
      deleteIcon: 'delete',
      deleteIconPress: run,
      onBackPress: run,
    },
    ['Back', 'Delete', 'Edit'],
  ],
])('%j has the buttons %j', (bar, names) => {
  render(<CustomHeader {...bar} />);
  expect(screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual(
    names,
  );
});
