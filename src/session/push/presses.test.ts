/*
 * Plays presses on notifications to `followPresses` and looks at which screens it asks
 * `NavigationService` for. The spies on taking the launch press and on listening stand between the
 * test and the system, and fake timers measure the wait before a screen opens. The spied
 * `navigate` still runs, but does nothing, as no navigator was handed over.
 */
import { sandbox } from '@testing/sandbox';
import { notifications } from '@/platform/notifications';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push/types';
import { rootStore } from '@/store/RootStore';
import { NavigationService } from '../NavigationService';
import { followPresses } from './presses';

const navigate = jest.spyOn(NavigationService, 'navigate');
const openRoutes = jest.spyOn(NavigationService, 'openRoutes');
const takeLaunchPress = jest.spyOn(notifications, 'takeLaunchPress');
const onPress = jest.spyOn(notifications, 'onPress');

const enter = (login: string) => rootStore.userInfoSave(sandbox.userRecord(login));
const opened = () => navigate.mock.calls.map(([name]) => name);

/**
 * The launch press has to be in place before `followPresses` runs; a later one goes to the
 * listener registered last.
 */
function press(when: 'at launch' | 'later', message: PushMessage) {
  takeLaunchPress.mockReturnValue(when === 'at launch' ? message : undefined);
  followPresses();
  if (when === 'later') onPress.mock.lastCall?.[0](message);
}

beforeEach(() => {
  jest.useFakeTimers();
  navigate.mockClear();
  openRoutes.mockReturnValue(['KyvDrawer']);
  enter('nadia');
});

test.each([
  ['later', ' Movement ', 1500, 'MovementNewApprovalDetails'],
  ['later', 'FoodCorner', 1500, 'CafeteriaManageIndex'],
  ['at launch', ' Leave ', 3000, 'LeaveNewApprovalDetails'],
] as const)('a press %s on %p opens its screen after %d ms', (when, routeName, wait, route) => {
  const data = { routeName, intId: '7' };
  press(when, { data });
  // One millisecond short of the wait, such as 1499 of 1500, nothing may have opened yet.
  jest.advanceTimersByTime(wait - 1);
  expect(opened()).toEqual([]);
  jest.runAllTimers();
  expect(navigate.mock.calls).toEqual([[route, { leaveDetails: data }]]);
});

// `FoodCorner` opens its screen only when pressed later, not at launch. `constructor` is a name
// that every plain object inherits, so a bare lookup in a table of routes would find something.
test.each([
  ['at launch', 'FoodCorner'],
  ['later', 'constructor'],
  ['later', undefined],
] as const)('a press %s on %p opens nothing', (when, routeName) => {
  press(when, { data: { routeName } });
  jest.runAllTimers();
  expect(opened()).toEqual([]);
});

// No timer runs until the second user is in. By then the first press belongs to a user who has
// left, and the second was made while nobody was signed in.
test('nothing opens for nobody, nor for whoever signs in after the press', () => {
  press('later', { data: { routeName: 'Leave' } });
  rootStore.logout();
  press('at launch', { data: { routeName: 'Leave' } });
  enter('rahim');
  jest.runAllTimers();
  expect(opened()).toEqual([]);
});

test('on a slow start the screen waits for the Loader to leave', () => {
  openRoutes.mockReturnValue(['Loader']);
  press('at launch', { data: { routeName: 'Default' } });
  // Well past the 3000 ms of a launch press: the press has to stay pending, not be dropped.
  jest.advanceTimersByTime(5000);
  expect(opened()).toEqual([]);

  openRoutes.mockReturnValue(['KyvDrawer']);
  jest.runAllTimers();
  expect(opened()).toEqual(['NotificationIndex']);
});

test('a notification that the push service showed itself is followed like our own', async () => {
  jest.spyOn(push, 'takeLaunchPress').mockResolvedValueOnce({ data: { routeName: 'Leave' } });
  const onItsPress = jest.spyOn(push, 'onPress');
  // Our own launch press carries no data here, so what opens comes from the push service. Its
  // answer is a promise, which needs the asynchronous advance.
  press('at launch', {});
  await jest.advanceTimersByTimeAsync(3000);
  onItsPress.mock.lastCall?.[0]({ data: { routeName: 'FoodCorner' } });
  jest.advanceTimersByTime(1500);
  expect(opened()).toEqual(['LeaveNewApprovalDetails', 'CafeteriaManageIndex']);
});
