/*
 * Plays the Loader's waits on fake timers, stopping a millisecond before and on each limit. The
 * splash is held where its time matters, and the app is drawn after that, because the Loader works
 * out its waits once, when it is first drawn.
 */
import { act, render } from '@testing-library/react-native';
import { onView } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { splash } from '@/platform/splash';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';
import { saveNow } from '@/store/snapshot';
import { App } from './App';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a first start shows the splash, then the logo, then "Login"', async () => {
  splash.hold();
  render(<App />);
  await pass(0);
  await pass(499);
  expect(splash.isVisible()).toBe(true);
  // The 500th millisecond hides the splash and starts the logo's 1000.
  await pass(1);
  await pass(999);
  expect([splash.isVisible(), onView()]).toEqual([false, 'Loader']);
  await pass(1);
  expect(NavigationService.openRoutes()).toEqual(['Login']);
});

test('a slow start does not wait on top of its slowness', async () => {
  splash.hold();
  // Of the 1500 milliseconds for both waits 1200 are spent, so the splash goes at once and the
  // logo stays for 300.
  await pass(1200);
  render(<App />);
  await pass(0);
  await pass(0);
  await pass(299);
  expect([splash.isVisible(), onView()]).toEqual([false, 'Loader']);
  await pass(1);
  expect(onView()).toBe('Login');
});

test.each([
  ['a link that is followed in a shell leaves one shell', 'ambertide', ['SupDrawer'], 'SupDrawer'],
  ['a user without a shell is not locked in', 'trial', [], 'Login'],
])('%s', async (_, login, below, landing) => {
  rootStore.userInfoSave(sandbox.userRecord(login));
  // The user must be stored before the app is drawn, since the Loader chooses its route from what
  // it hydrates.
  saveNow();
  render(<App initialState={{ routes: [...below, 'Loader'].map((name) => ({ name })) }} />);
  await pass(0);
  await pass(1000);
  // One route proves that the stack was reset: a replaced Loader would leave "SupDrawer" there
  // twice.
  expect(NavigationService.openRoutes()).toEqual([landing]);
});
