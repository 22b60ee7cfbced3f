/*
 * Sends a form whose call hangs on a promise that the test settles itself, and tries the drop-down
 * before and after the answer. `wait` leaves the button unchanged, so only the form's behaviour
 * can show that it is held.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { useAction } from '../acting/useAction';
import { FieldForm } from './FieldForm';

const Stack = createNativeStackNavigator();
const OPTIONS = [{ value: 1, label: 'Annual' }];

test('a form takes no entry while it is sent, also where nothing shows it', async () => {
  const hideKeyboard = jest.spyOn(Keyboard, 'dismiss');
  // Replaced by the promise's own resolver once `call` runs, so it must not be used before the
  // press on Send.
  let answer = (_given: unknown) => {};
  function Leave() {
    const form = useForm<{ type: null }>({ defaultValues: { type: null } });
    const { run, busy } = useAction({
      call: () => new Promise((given) => (answer = given)),
      says: {},
    });
    return (
      <FieldForm
        title="Leave"
        form={form}
        fields={[{ name: 'type', as: 'choice', label: 'Type', options: OPTIONS }]}
        button="Send"
        onSend={() => run()}
        busy={busy}
        wait="unchanged"
      />
    );
  }
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Leave" component={Leave} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const canChoose = () => {
    fireEvent.press(screen.getByRole('combobox'));
    return screen.queryByText('Annual') !== null;
  };

  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  // The calls are counted before `canChoose` presses the drop-down, so that press cannot add to
  // them.
  expect([hideKeyboard.mock.calls.length, canChoose()]).toEqual([1, false]);
  // A failed answer ends the wait as well, and the list opens again.
  await act(async () => answer({ statusCode: 500 }));
  expect(canChoose()).toBe(true);
  hideKeyboard.mockRestore();
});
