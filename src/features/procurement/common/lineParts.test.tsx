/*
 * Draws a quantity line together with the press shield, presses "Make All" once and checks that
 * "Reset" has taken the link's place while the shield is up.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { PressShield } from '@/ui/layers/PressShield';
import { QuantityInput } from './lineParts';

test('the second half of a double press on "Make All" does not reach "Reset"', () => {
  const Line = () => (
    <QuantityInput form={useForm({ defaultValues: { qty: '' } })} name="qty" label="Qty" all="40" />
  );
  render(
    <NavigationContainer>
      <Line />
      <PressShield />
    </NavigationContainer>,
  );
  expect(screen.queryByTestId('shield')).toBeNull();
  fireEvent.press(screen.getByText('Make All'));
  // `getBy` queries throw when nothing matches, so these two lines are assertions.
  screen.getByLabelText('Reset');
  screen.getByTestId('shield');
});
