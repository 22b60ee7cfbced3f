/*
 * Presses the link as a user would, first with nothing typed and then after each of two texts.
 */
import { screen } from '@testing-library/react-native';
import { openApp, type } from '@testing/app';
import { go, isShown } from '@testing/quickly';

test('behaviours are gathered in their order, and an empty one is refused', async () => {
  await openApp({ as: 'rahim', at: ['CompetencyCreate'] });
  await go('Add More');
  expect(isShown('Please Provide Behaviour')).toBe(true);
  for (const behaviour of ['Listens', 'Asks']) {
    await type('Behaviour', behaviour);
    await go('Add More');
  }
  expect(screen.getAllByText(/^(Listens|Asks)$/).map(({ props }) => props.children)).toEqual([
    'Listens',
    'Asks',
  ]);
  // An accepted behaviour leaves the field, so a second press cannot add it again.
  expect(screen.getByLabelText('Behaviour')).toHaveDisplayValue('');
});
