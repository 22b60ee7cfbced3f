/*
 * Checks the reading pages through the running app: which indicators the library and the details
 * page show, what they ask for, and what remains when a competency cannot be loaded. Each test
 * queues its answer in the sandbox first and then opens the screen.
 */
import { screen } from '@testing-library/react-native';
import { allAnswered, openApp } from '@testing/app';
import { isShown, queries } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';

/**
 * The text holds the index from 0 and the page numbers from 1, so "3. is 2" proves that the third
 * row kept its number.
 */
const rows = (...signs: (boolean | null)[]) =>
  signs.map((isPositive, at) => ({ demonstratedBehaviour: `is ${at}`, isPositive }));

/**
 * The middle row is negative within the first list, which is what the library leaves out and the
 * details page shows. The second list is missing altogether, so the pages must also draw without
 * it.
 */
const value = { objHeader: { coreValueName: 'Care' }, objListRow: rows(true, false, true) };

const open = async (...at: To) => {
  await openApp({ as: 'rahim', at });
  await allAnswered();
};

test.each<[To, string[], string]>([
  [['BehaviorLibrayIndex'], ['1. Care', '1. is 0', '3. is 2'], 'coreValueId=0&businessUnitId=4'],
  [
    ['CoreValuesDetails', { id: 431 }],
    ['Care', '1. is 0', '2. is 1', '3. is 2'],
    'coreValueId=431&businessUnitId=4',
  ],
])('%j shows the indicators %j under their own numbers', async (at, shown, query) => {
  sandbox.next({ path: 'GetCoreValuesById', do: 'answer', answer: [value] });
  await open(...at);
  // The filter keeps the order of this list, so the expected texts above have to follow it.
  const texts = ['1. Care', 'Care', '1. is 0', '2. is 1', '3. is 2'];
  expect(texts.filter(isShown)).toEqual(shown);
  expect(queries('GetCoreValuesById')).toEqual([query]);
});

test('a competency that cannot be had is drawn without its facts', async () => {
  sandbox.next({ path: 'GetCompetencydetailsById', do: 'fail' });
  await open('CopetencyDetails', { id: 451 });
  // The two are the title and the definition; the caption does not depend on the record.
  expect([screen.getAllByText('N/A').length, isShown('Behaviors')]).toEqual([2, true]);
});
