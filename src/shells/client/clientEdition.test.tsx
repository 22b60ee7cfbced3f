/*
 * Runs the client edition and its modules as a whole app against a sandbox that plays the server.
 * A test queues special answers with `sandbox.next`, opens the app as some user and checks the
 * screen, the store or the calls received. Answers must be queued before the step that asks for
 * them. Those marked `held` wait for `sandbox.release`, which lets a test act while a call is
 * still open.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, onView, openApp, press, see } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { Linking } from 'react-native';
import { pages } from '@/config';
import { NavigationService } from '@/session/NavigationService';
import { chooseUnit } from '@/session/workingUnit';
import { rootStore } from '@/store/RootStore';
import { PickWindow } from '@/ui/layers/PickWindow';

// Lets the test of the store's version decide what `checkForUpdate` answers.
jest.mock('expo-in-app-updates');

const MENU = 'GetMenuListPermissionWise';
const UNITS = 'GetOrganizationalUnitUserPermission';

const tab = async (name: string) => fireEvent.press(await screen.findByLabelText(name));
const unit = () => rootStore.sbu?.businessUnitName;
const worksIn = (name: string | undefined) => waitFor(() => expect(unit()).toBe(name));
/**
 * Also false when no such button exists, so wait for the button before relying on it.
 */
const isDisabled = (name: string) =>
  Boolean(screen.queryByRole('button', { name, disabled: true }));
/**
 * Passes at once if no spinner has appeared yet.
 */
const settled = () => waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());

/**
 * Waits for the field, since the units may still be loading when a tab opens.
 */
async function pickUnit(name: string) {
  fireEvent.press(await screen.findByRole('combobox', { name: 'SBU' }));
  await press(name);
}

describe('the working unit', () => {
  test('is the own one at first, and the same on every tab of a module', async () => {
    await openApp({ as: 'imran', at: ['ProcurementBottomTab'] });
    await worksIn('Dreswick');
    // Compared again after the choice: picking a unit changes `sbu` and must leave the user alone.
    const before = rootStore.user;

    await tab('Report');
    await press(/^Reports/);
    await press('Quistral Cement');
    expect(rootStore.sbu).toMatchObject({ businessUnitId: 52, sbuId: 352 });
    expect(rootStore.user).toEqual(before);

    await tab('Application');
    await screen.findByRole('combobox', { value: { text: 'Quistral Cement' } });
  });

  test('is known on the approvals of procurement, too, however early they are opened', async () => {
    // Keeps the units back until the Approval tab is open, which is the early opening that the
    // title speaks of.
    sandbox.next({ path: UNITS, do: 'stall', held: true });
    await openApp({ as: 'farida', at: ['ProcurementBottomTab'] });
    await tab('Approval');
    sandbox.release();
    await screen.findByRole('combobox', { value: { text: 'Quistral Cement' } });
  });

  test('has to be picked before the tiles work, when the own one is not granted', async () => {
    // Grants one unit that is not the user's own. The empty object and the 7 are malformed entries
    // that the app has to survive.
    const answer = [{ organizationUnitReffId: 52, organizationUnitReffName: 'Cement' }, {}, 7];
    sandbox.next({ path: UNITS, do: 'answer', answer });
    await openApp({ as: 'imran', at: ['ProcurementBottomTab'] });
    await see('GRN');
    expect(isDisabled('GRN')).toBe(true);

    await pickUnit('Cement');
    await press('GRN');
    expect(onView()).toBe('GrnIndex');
  });

  test('is not replaced by a slow answer once it has been chosen', async () => {
    sandbox.next({ path: UNITS, do: 'stall', held: true });
    await openApp({ as: 'imran', at: ['ProcurementBottomTab'] });
    // The choice is made while the units are still on their way.
    act(() => chooseUnit({ value: 184, label: 'Foods' }));
    sandbox.release();
    fireEvent.press(await screen.findByRole('combobox'));
    // Seeing another unit in the opened list proves that the late answer has arrived. Without this
    // step the last check could pass too early.
    await see('Quistral Cement');
    expect(unit()).toBe('Foods');
  });

  test('is not written by a covered screen, but when that is back in front', async () => {
    sandbox.next({ path: UNITS, do: 'stall', held: true });
    await openApp({ as: 'imran', at: ['ProcurementBottomTab'] });
    await screen.findByRole('combobox');
    // Puts another screen on top while the units are held back.
    act(() => NavigationService.navigate('GrnIndex'));
    sandbox.release();
    // Waits until the options have reached the covered screen, so the undefined unit below is not
    // just a sign of a slow answer. The component is searched by type and its props are read
    // directly, as nothing of it needs to be visible.
    await waitFor(() => expect(screen.UNSAFE_getByType(PickWindow).props.options).not.toEqual([]));
    expect(unit()).toBeUndefined();

    act(() => NavigationService.goBack());
    await worksIn('Dreswick');
  });

  test('is cleared by Services, and set back to the own one by Home', async () => {
    await openApp({ as: 'imran' });
    await tab('Approvals');
    await pickUnit('Marlowend Foods');
    // A unit is picked first, so that clearing it is a real change. The same goes for Home below,
    // where the picked unit must give way to Dreswick.
    await tab('Services');
    await worksIn(undefined);

    await tab('Approvals');
    await pickUnit('Marlowend Foods');
    await tab('Home');
    await worksIn('Dreswick');
  });
});

test('failed calls leave the menu and the units that were there', async () => {
  await openApp({ as: 'nadia' });
  await tab('Approvals');
  await press('Overtime');
  sandbox.next({ path: MENU, do: 'fail' });
  sandbox.next({ path: UNITS, do: 'html', held: true }); // its spinner outlasts the menu's failure
  // Going back to the tab asks for menu and units again, and both calls now go wrong. The tile and
  // the unit from the first load must still work.
  await press('Back');
  await screen.findByLabelText('Loading');
  sandbox.release();
  await settled();
  await see('Overtime');
  await pickUnit('Dreswick');
});

test('who approves no purchases finds no approvals there, and no failure', async () => {
  await openApp({ as: 'imran', at: ['ProcurementBottomTab'] });
  await tab('Approval');
  // The check for a missing text would pass trivially while calls are still open.
  await allAnswered();
  expect(screen.queryByText(/could not be loaded/)).toBeNull();
});

test.each([
  ['More', 'KyvDrawer', 'Leave Policy'],
  ['Report', 'ProcurementBottomTab', 'GRN'],
] as const)('the tab %s renews an expired token', async (name, shell, first) => {
  await openApp({ as: 'imran', at: [shell] });
  await see(first);
  // Lets the opening calls end, so that the token read next is not replaced by one of them.
  await settled();
  const { token } = rootStore.user;
  sandbox.expire('imran', 'access');
  await tab(name);
  await waitFor(() => expect(rootStore.user.token).not.toBe(token));
  // A token that was merely lost would pass the check above, so this one asks for a real value.
  expect(rootStore.user.token).toBeTruthy();
});

test('a group of approvals without entries is left out', async () => {
  await openApp({ as: 'nadia' });
  await see('Leave');
  // 'Supply' has no `childList` and should vanish, while 'HR' has one entry and should stay.
  const groups = [{ label: 'Supply' }, { label: 'HR', childList: [{ label: 'Separation' }] }];
  sandbox.next({ path: MENU, do: 'answer', answer: [{ label: 'Approval', childList: groups }] });
  await tab('Approvals');
  // Finding this tile shows that the new menu is in place before the absence of 'Supply' is
  // checked.
  await press('Separation');
  await see('Upcoming...');
  expect(screen.queryByText('Supply')).toBeNull();
});

test('a newer version in the store is offered, also after a check has failed', async () => {
  // Each opening of More uses up one prepared answer: the first offers an update and the second
  // fails. The third has none prepared, so the offer is expected to go.
  jest
    .requireMock<{ checkForUpdate: jest.Mock }>('expo-in-app-updates')
    .checkForUpdate.mockResolvedValueOnce({ updateAvailable: true })
    .mockRejectedValueOnce(new Error('The store does not answer'));
  // Keeps the press from really opening the store and records the address.
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openApp({ as: 'rahim' });
  await tab('More');
  await see('Update Available');
  // Leaving the tab and coming back triggers the second check, the one that fails. The offer must
  // outlive it.
  await tab('Services');
  await tab('More');
  await settled();
  await press('Update Available');
  expect(opened).toHaveBeenCalledWith(pages.store);

  await tab('Services');
  await tab('More');
  await waitFor(() => expect(screen.queryByText('Update Available')).toBeNull());
});

// Nadia gets the card for employee management and one further call for it, Rahim neither.
test.each([
  ['nadia', 1],
  ['rahim', 0],
])('the HR-core applications ask for the employees of %s %d times', async (as, times) => {
  await openApp({ as, at: ['HrCoreBottomTab'] });
  await allAnswered();
  // The opening page may call the same path, so its calls are counted first and only the increase
  // is tested: with 2 before, Nadia must reach 3 and Rahim must stay at 2.
  const ofDashboard = sandbox.received('QuillmoranAllLanding').length;
  await tab('Application');
  await see('Applications');
  expect(screen.queryAllByText('Employee Management')).toHaveLength(times);
  await waitFor(() =>
    expect(sandbox.received('QuillmoranAllLanding')).toHaveLength(ofDashboard + times),
  );
});

test('More shows no wait, and Approvals no word of a menu that failed', async () => {
  await openApp({ as: 'nadia' });
  await allAnswered();
  await tab('More');
  // Checked right after the press, without waiting, because a spinner that came and went would be
  // a failure as well.
  expect(screen.queryByLabelText('Loading')).toBeNull();

  sandbox.next({ path: MENU, do: 'fail' });
  await tab('Approvals');
  await allAnswered();
  // Neither the note for an empty list nor a tile may appear, so the page stays silent about the
  // menu.
  expect(screen.queryByText(/No data found|Overtime/)).toBeNull();
});
