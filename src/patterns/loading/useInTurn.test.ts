/*
 * Queues two questions, the first slow and failing, and checks that the second neither overtakes
 * it nor fails with it.
 */
import { renderHook } from '@testing-library/react-native';
import { useInTurn } from './useInTurn';

test('a question waits for the one before, also for one that fails', async () => {
  const inTurn = renderHook(useInTurn).result.current;
  const asked: string[] = [];
  const first = inTurn(async () => {
    await new Promise((resume) => setTimeout(resume));
    asked.push('first');
    throw new Error('No line');
  });
  const second = inTurn(async () => asked.push('second'));
  await expect(first).rejects.toThrow('No line');
  // `push` answers the new length: 2 only if 'first' is already in.
  expect([await second, asked]).toEqual([2, ['first', 'second']]);
});
