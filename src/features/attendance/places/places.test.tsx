/*
 * Runs the screens for places, phones and office assignments in the whole app, against a simulated
 * server and phone. Each test signs in as a user, opens a screen, presses what a person would
 * press, and then checks both what is shown and what the server received. The logins stand for
 * different rights, and some tests make an answer fail or change the phone's position on the way.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, press, see } from '@testing/app';
import { moveTo, phone, resetPhone } from '@testing/phone';
import { bodies, sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';

// A fixed ID makes it certain which registered phone is this one: "a1" is, and any other counts as
// expired.
jest.mock('@/platform/device', () => ({ device: { id: 'a1', name: 'Mine', systemVersion: '15' } }));

const RAHIM = { EmployeeId: 1101, EmployeeName: 'Rahim Uddin' };
/**
 * `queryAllByText` gives an empty array where the `get` queries would throw, so a count of 0 can
 * be expected like any other.
 */
const count = (text: string) => screen.queryAllByText(text).length;

async function openLists(as: string, employeeData?: object) {
  await openApp({ as, at: ['LocationAndDeviceMainIndex', { employeeData }] });
  await allAnswered();
}

// Every test starts with nothing registered; those that need an ordinary day reset the sandbox
// again themselves.
beforeEach(() => sandbox.reset('nothing yet'));

test.each([
  ['rahim', undefined, { Delete: 0, Expired: 1 }],
  ['nadia', undefined, { Delete: 2, Expired: 1 }],
  ['nadia', RAHIM, { Delete: 2, Expired: 0 }],
  ['imran', RAHIM, { Delete: 0, Expired: 1 }],
])('%s, for %j, is shown %j', async (login, acting, shown) => {
  // Registers two phones for the employee whose lists are opened, of which only "a1" is the phone
  // in use.
  for (const id of ['a1', 'b2'])
    sandbox.play('registerPhone', acting ? 'rahim' : login, { id, name: id });
  await openLists(login, acting);
  // Who may delete gets one button for each phone. "Expired" stands at "b2" alone, and at neither
  // phone when a user with that right looks at another employee.
  expect({ Delete: count('Delete'), Expired: count('Expired') }).toEqual(shown);
  // The one notice belongs to the places, since there are phones. None of these logins has the tab
  // for offices.
  expect([count('No data found'), count('ADMIN LOCATION')]).toEqual([1, 0]);
});

test.each([
  ['rahim', [], []],
  ['salma', ['BusinessUnitId', 'WorkplaceGroupId'], ['BusinessUnitId']],
])("%s's lists are asked for in the root's own words", async (login, ofPlaces, ofPhones) => {
  // Spoils both answers, so that the last check can show that a failed load is not taken for an
  // empty list.
  sandbox.next({ path: 'AllLanding', do: 'garbage', times: 2 });
  await openLists(login);
  // The order matters here: the places are asked for before the phones, and the extra keys stand
  // between `intId` and `TableName`.
  expect(sandbox.received('AllLanding').map(({ query }) => Object.keys(query))).toEqual(
    [ofPlaces, ofPhones].map((own) => ['AccountId', 'intId', ...own, 'TableName']),
  );
  expect(count('No data found')).toBe(0);
});

test('a phone is registered without a fix, and only once', async () => {
  phone.position = null;
  await openLists('rahim');
  // The second round tries the same phone again and expects the server's refusal.
  for (const said of [/^Device registered/, /already been registered/]) {
    await press('Add');
    await press('Device Registration');
    await press('REGISTER');
    await see(said);
    // After each round there is one card and one watch: asking for a new reading must not leave
    // the old watch running.
    expect([count('Mine'), phone.watches.size]).toEqual([1, 1]);
  }
  expect(bodies('AttendanceRegistration')[0]).toMatchObject({
    partId: 1,
    latitude: '',
    deviceId: 'a1',
  });
});

test('a delete names its own card, and the lists reload even after a refusal', async () => {
  // Its ID is kept because the second card on the screen is the one for this older place.
  const older = sandbox.play('registerPlace', 'rahim');
  sandbox.play('registerPlace', 'rahim');
  await openLists('nadia', RAHIM);
  sandbox.next({ path: 'DeleteRegistered', do: 'refuse', text: 'In use' });
  for (const said of ['In use', 'Location deleted.']) {
    // Both rounds press the second button. The refusal in the first must leave the card where it
    // was, or the next press would miss it.
    fireEvent.press(screen.getAllByText('Delete')[1]!);
    await see('Are you sure to delete the registered Location?');
    await press('CONFIRM');
    await see(said);
    await allAnswered();
  }
  expect(sandbox.received('DeleteRegistered')[1]?.query).toEqual({
    EmployeeId: '1101',
    attendanceRegisterId: `${older}`,
  });
  // Six requests are two lists read three times: on opening, after the refusal and after the
  // deletion.
  expect([count('Delete'), sandbox.received('AllLanding').length]).toEqual([1, 6]);
});

test('an office admin adds an office location, and deletes it', async () => {
  await openLists('farida', RAHIM);
  fireEvent.press(screen.getByText('ADMIN LOCATION'));
  await press('Add');
  await screen.findAllByDisplayValue(/Dhaka/);
  // A home office exists only for an employee's place, so an office has no such box.
  expect(screen.queryByRole('checkbox')).toBeNull();
  await press('Register');
  await see('23.76390°N');
  await see('Pending');
  await press('Delete');
  await see('Are you sure to delete the Master Location?');
  await press('CONFIRM');
  await see('No data found');
  // The office is added in the name of the employee shown, 1101, but removed in the name of the
  // signed-in admin, 1104.
  expect(bodies('MasterLocationRegistration')).toMatchObject([
    { intMasterLocationId: 0, strLatitude: '23.7639', isActive: true, actionBy: 1101 },
    { strLatitude: '', isActive: false, actionBy: 1104 },
  ]);
});

test('a home office is registered once', async () => {
  await openApp({ as: 'rahim', at: ['AddLocationIndex'] });
  await screen.findAllByDisplayValue(/Dhaka/);
  fireEvent.press(screen.getByRole('checkbox'));
  // Two presses in a row must lead to a single request, as the check of the bodies below expects
  // exactly one.
  await press('Register');
  await press('Register');
  await see(/^Location registered/);
  expect(onView()).toBe(BELOW);
  expect(bodies('AttendanceRegistration')).toMatchObject([
    { partId: 2, longitude: '90.4003', deviceId: '', isHomeOffice: true, isLocationRegister: true },
  ]);
});

test('what is registered is the place where one stands, once it has been seen', async () => {
  await openApp({ as: 'nadia', at: ['AddLocationIndex', { employeeData: RAHIM }] });
  await see('For Rahim Uddin [1101]');
  const [gate] = await screen.findAllByDisplayValue(/Dhaka/);
  const before: unknown = gate?.props.value;
  await moveTo({ latitude: 23.8, longitude: 90.42 });
  // Sets the clock two minutes ahead of the fix on the screen before the button is pressed.
  const now = jest.spyOn(clock, 'moment').mockReturnValue(new Date(Date.now() + 120_000));
  await press('Register');
  await see(/^You are at another place now/);
  // The first press only brings the new address to the screen; the second sends it.
  expect(bodies('AttendanceRegistration')).toEqual([]);
  await allAnswered();
  await press('Register');
  await see(/^Location registered/);
  expect(bodies('AttendanceRegistration')).toMatchObject([{ latitude: '23.8', employeeId: 1101 }]);
  expect(bodies('AttendanceRegistration')).not.toMatchObject([{ address: before }]);
  // Restored by hand so that the shifted clock does not outlast this test.
  now.mockRestore();
});

// The number is how many permission alerts are expected: only a refused permission raises one.
test.each([
  ['the permission', () => (phone.allows = 'nothing'), 1],
  ['a fix', () => (phone.position = null), 0],
  ['an address', () => sandbox.next({ path: '/map/reverse', do: 'html' }), 0],
])('without %s no place is registered, and a press asks for it again', async (_, lose, alerts) => {
  lose();
  await openApp({ as: 'rahim', at: ['AddLocationIndex'] });
  await allAnswered();
  expect(count('Location Permission')).toBe(alerts);
  resetPhone();
  // With the address field empty this press only looks for the place again. Nothing is sent before
  // the next press, when the address has been seen.
  await press('Register');
  await screen.findAllByDisplayValue(/Dhaka/);
  expect(bodies('Registration')).toEqual([]);
  await press('Register');
  await see(/^Location registered/);
});

test('an assignment sends every office, and cannot change one in process', async () => {
  sandbox.reset('an ordinary day');
  await openApp({ as: 'nadia', at: ['LocationAssignMainIndex', { employeeData: RAHIM }] });
  await see('Process');
  await press('Add');
  for (const name of [/^উত্তরা/, /^North Works/, /^Dreswick Head/])
    fireEvent.press(await screen.findByRole('checkbox', { name }));
  await press('Apply');
  await see('Locations assigned.');
  await allAnswered();
  // All five offices go along with their ticks, not just the changed ones.
  const ticks = [false, false, true, true, false].map((isCreate) => ({ isCreate }));
  expect(bodies('LocationAssaign')).toMatchObject([
    { intEmployeeId: 1101, intActionBy: 1102, listLocations: ticks },
  ]);
  // One office was ticked and the other unticked, and the list shows both changes after its
  // reload.
  expect([count('North Works & Warehouse'), count('Dreswick Headquarters')]).toEqual([1, 0]);

  // From the old ticks the next assignment would undo this one.
  await press('Add');
  await allAnswered();
  sandbox.next({ path: '/TimeSheet/EmployeeWiseLocation', after: 1, do: 'dead' });
  await press('Apply');
  await allAnswered();
  // The failed reload leaves the old card on the list, but takes the Add button away.
  expect([onView(), count('North Works & Warehouse')]).toEqual(['LocationAssignMainIndex', 1]);
  expect(screen.queryByRole('button', { name: 'Add' })).toBeNull();
});

test('an office that somebody else has assigned meanwhile stays assigned', async () => {
  sandbox.reset('an ordinary day');
  await openApp({ as: 'nadia', at: ['LocationAssignMainIndex', { employeeData: RAHIM }] });
  await see('Process');
  await press('Add');
  fireEvent.press(await screen.findByRole('checkbox', { name: /^Dreswick Head/ }));
  // The other user's assignment falls between opening the form and applying it, so the form's
  // ticks are out of date.
  sandbox.play('assignOffice', 'rahim', 'North Works & Warehouse');
  await press('Apply');
  await see(/^This has changed meanwhile/);
  // The first press sends nothing and only reports the change. After the second, both the other
  // user's office and this user's own removal hold.
  expect(bodies('LocationAssaign')).toEqual([]);
  await press('Apply');
  await see('Locations assigned.');
  await allAnswered();
  expect([count('North Works & Warehouse'), count('Dreswick Headquarters')]).toEqual([1, 0]);
});

test('of many offices few are drawn and all are sent; no tick changes on the way', async () => {
  const resultList = Array.from({ length: 500 }, (_, at) => ({ intMasterLocationId: at + 1 }));
  const locationAssignData = { resultList };
  const path = '/TimeSheet/EmployeeWiseLocation';
  sandbox.next({ path, do: 'answer', answer: locationAssignData });
  await openApp({ as: 'nadia', at: ['CreateEditNewLocationAssign', { locationAssignData }] });
  const boxes = await screen.findAllByRole('checkbox');
  // Far fewer boxes than the 500 offices may exist, which holds only while the list draws just the
  // rows near the screen.
  expect(boxes.length).toBeLessThan(100);

  sandbox.next({ path: 'LocationAssaign', do: 'refuse', text: 'Not now' });
  fireEvent.press(screen.getByText('Apply'));
  // This press comes while the request is under way and must not tick the box, or the screen would
  // differ from what was sent.
  fireEvent.press(boxes[0]!);
  await see('Not now');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
  // The body is built from the data and not from the drawn boxes, hence all 500.
  expect(bodies('LocationAssaign')).toHaveProperty('0.listLocations.length', 500);
});
