/*
 * Drives the task list through the whole app and checks how its pages are fetched, joined and
 * ended. The tests open the list, fire its end-reached handler, then count rows and queries
 * together. An answer or failure set with `sandbox.next` has to be in place before the step that
 * sends the request.
 */
import { act, screen } from '@testing-library/react-native';
import { allAnswered, openApp } from '@testing/app';
import { go, isShown, queries } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { FlatList } from 'react-native';

const PATH = 'MyTaskLanding';

/**
 * Looked up afresh at each call, because props taken from an earlier render would still hold the
 * old rows.
 */
const list = () => screen.UNSAFE_getByType(FlatList);
const rowCount = () => (list().props.data as unknown[]).length;

async function scrollToEnd() {
  await act(async () => (list().props.onEndReached as (() => void) | undefined)?.());
  await allAnswered();
}

async function open() {
  await openApp({ as: 'rahim', at: ['MyTasksIndex'] });
  await allAnswered();
}

test('pages follow until all tasks are there, and a return shows none of them twice', async () => {
  await open();
  expect(['-  36 (Total job role id 401)', '-  12 High, 12 Medium, 12 Low'].map(isShown)).toEqual([
    true,
    true,
  ]);
  await scrollToEnd();
  sandbox.next({ path: PATH, do: 'fail' });
  await scrollToEnd();
  expect(rowCount()).toBe(30);
  await scrollToEnd();
  await scrollToEnd();
  // Pages 1 and 2 give 30 rows, page 3 fails once and then brings 6. The last scroll sends
  // nothing, so the queries stay at four.
  expect([rowCount(), queries(PATH).length]).toEqual([36, 4]);

  await go('Collect the bank statements', 'Back');
  expect(rowCount()).toBe(36);
  expect(queries(PATH)[1]).toBe('employeeId=1101&BusinessUnitId=4&pageNo=2&pageSize=15');
});

test('a full page that holds all tasks is the last', async () => {
  const data = Array.from({ length: 15 }, (_, at) => ({ intTaskId: at, priority: 'schedule' }));
  sandbox.next({ path: PATH, do: 'answer', answer: { data, totalCount: 15 } });
  await open();
  await scrollToEnd();
  expect([rowCount(), queries(PATH).length]).toEqual([15, 1]);
});

test('a further page that comes empty takes nothing from the summary', async () => {
  await open();
  sandbox.next({ path: PATH, do: 'answer', answer: { data: [], totalCount: 15 } });
  await scrollToEnd();
  expect([rowCount(), isShown('-  36 (Total job role id 401)')]).toEqual([15, true]);
});
