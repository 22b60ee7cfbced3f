/*
 * Checks how the store's state is written to `mmkv` and read back. `keepSaving` watches a fresh
 * store before each test, and fake timers stand in for the quiet time. `restarted` plays the next
 * start of the app by restoring whatever text lies in `mmkv` into a second store. Leaving the app
 * is played by calling the callback that `keepSaving` handed to the mocked `onLeaving`.
 */
import { render } from '@testing-library/react-native';
import { onLeaving } from '@/platform/leaving';
import { mmkv } from '@/platform/secureStore';
import { createRootStore, type RootStore } from './RootStore';
import { RootStoreProvider, useRootStore } from './RootStoreProvider';
import { dropPendingSave, keepSaving, restore, saveNow } from './snapshot';

// The inner function is the stop function: `keepSaving` calls it when saving ends, so the mock
// must return one.
jest.mock('@/platform/leaving', () => ({ onLeaving: jest.fn(() => () => {}) }));

const KEY = 'persistentStore';
/**
 * Runs the `flush` registered last, which belongs to the current test's store because `beforeEach`
 * registers anew.
 */
const leave = () => jest.mocked(onLeaving).mock.lastCall?.[0]();

let store: RootStore;
let stopSaving: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  mmkv.clearAll();
  store = createRootStore();
  stopSaving = keepSaving(store);
});
// Stopping also flushes a save that still waits, so `mmkv` may hold text afterwards; `clearAll` in
// the next `beforeEach` removes it.
afterEach(() => stopSaving());

/**
 * The second store is not watched by `keepSaving`, so filling it plans no save of its own.
 */
function restarted() {
  const next = createRootStore();
  restore(next);
  return next;
}

test('a burst of changes is written once, 1500 ms after the last', () => {
  const set = jest.spyOn(mmkv, 'set');
  for (const businessUnitId of [1, 2, 3]) {
    store.sbuSave({ businessUnitId });
    jest.advanceTimersByTime(1499);
  }
  // The changes fall at 0, 1499 and 2998 ms, and each calls off the timer before it. The last is
  // due at 4498 ms, and the clock now stands at 4497.
  expect(set).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(set).toHaveBeenCalledTimes(1);
  expect(restarted().sbu?.businessUnitId).toBe(3);
});

test('a restart brings everything back, the maps in their order, but not `hydrated`', () => {
  store.userInfoSave({ strDisplayName: 'রহিম' });
  store.setUserColorScheme('dark');
  store.hydrate();
  // As keys of a plain record these would come back as 5, 7, 12, so the test fails if the
  // separately saved order is ignored.
  for (const id of ['12', '5', '7']) {
    store.addToEmployee({ id });
    store.addToSupplier({ id, attachmentList: [{ attachmentId: `file ${id}` }] });
  }
  saveNow(store);

  const next = restarted();
  expect(next.empListArray.map(({ id }) => id)).toEqual(['12', '5', '7']);
  expect(JSON.stringify(next.supplierListArray)).toBe(JSON.stringify(store.supplierListArray));
  expect(next.user).toEqual(store.user);
  expect([next.userColorScheme, next.hydrated]).toEqual(['dark', false]);
});

test('who signs in and leaves at once is still signed in', () => {
  store.userInfoSave({ token: 'T' });
  // No time has passed, so the 1500 ms timer is still waiting and `flush` has something to write.
  leave();
  expect(restarted().user.token).toBe('T');
});

test('who signs out with a save still waiting stays out', () => {
  store.userInfoSave({ token: 'T' });
  store.logout();
  // Signing out changes the state too and may plan a save. Once that is dropped, `flush` finds
  // nothing waiting and writes nothing.
  dropPendingSave();
  leave();
  jest.runAllTimers();
  expect(mmkv.getString(KEY)).toBeUndefined();

  // A later change may be saved again, but must not bring the person back.
  store.hydrate();
  jest.runAllTimers();
  expect(restarted().userInfo).toBeUndefined();
});

// The first two are not valid JSON and fail in `JSON.parse`; the other three parse, but are no
// records.
test.each(['{"userInfo":{"token":"secret', 'secret', '7', '[]', 'null'])(
  'the saved text %p is deleted without being quoted, and the app starts',
  (text) => {
    // Spying again on a method already spied on gives the same mock, so calls from the case before
    // are cleared, or the count of 1 would fail.
    const warn = jest.spyOn(console, 'warn').mockClear().mockImplementation();
    mmkv.set(KEY, text);
    expect(restarted().userInfo).toBeUndefined();
    expect(mmkv.getString(KEY)).toBeUndefined();
    expect(warn).toHaveBeenCalledTimes(1);
    expect(warn.mock.calls.join()).not.toContain('secret');
  },
);

test('of an outdated state, what still fits is kept', () => {
  // Each entry misfits in its own way. The order names a key "9" that has no entry, and of the
  // three employees just "1" has a usable record, hence the size of 1.
  const outdated = {
    userColorScheme: 'sepia',
    userInfo: { token: 'T', intEmployeeId: '42', retired: true },
    sbu: 4,
    empployee: { 1: { id: '1' }, 2: { EmployeeName: 'No id' }, 3: null },
    supplier: [],
    order: { empployee: ['9'] },
  };
  mmkv.set(KEY, JSON.stringify(outdated));
  const next = restarted();
  expect(next.user).toMatchObject({ token: 'T', intEmployeeId: 42 });
  expect([next.userColorScheme, next.sbu, next.empployee.size]).toEqual([null, undefined, 1]);
});

test('the very first drawing knows the saved user', () => {
  mmkv.set(KEY, JSON.stringify({ userInfo: { token: 'T' } }));
  const seen = jest.fn();
  function Screen() {
    seen(useRootStore().user.token);
    return null;
  }
  render(<Screen />, { wrapper: RootStoreProvider });
  // One call with the token: a first drawing without the user, followed by a second with them,
  // would fail.
  expect(seen.mock.calls).toEqual([['T']]);
});
