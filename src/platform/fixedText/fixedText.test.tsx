/*
 * Checks that importing the module for its effect alone turns font scaling off in texts and
 * inputs, while a text that asks for scaling keeps it.
 */
import './index';
import { render } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';

test('texts and inputs ignore the font scale unless they say otherwise', () => {
  const { getByText, getByTestId } = render(
    <>
      <Text>plain</Text>
      <Text allowFontScaling>scaled</Text>
      <TextInput testID="input" />
    </>,
  );
  expect(getByText('plain').props.allowFontScaling).toBe(false);
  expect(getByText('scaled').props.allowFontScaling).toBe(true);
  expect(getByTestId('input').props.allowFontScaling).toBe(false);
});
