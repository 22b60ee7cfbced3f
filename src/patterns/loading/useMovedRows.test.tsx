/*
 * Loads a list twice on a focused screen and looks whether the second answer has raised the
 * shield.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { PressShield } from '@/ui/layers/PressShield';
import { useList } from './useLoad';

const Stack = createNativeStackNavigator();

// From [1, 2, 3] to [1, 3] two places differ, more than the one that a tick may change; to [1, 2]
// only the last does. A longer answer may change none, so [4, 1] after [1] already counts.
test.each([
  ['2', [1, 2, 3], [1, 3], true],
  ['the last', [1, 2, 3], [1, 2], false],
  ['nothing', [1, 2, 3], [1, 2, 3], false],
  ['nothing, and another comes first', [1], [4, 1], true],
  ['nothing, and another comes last', [1, 2], [1, 2, 4], false],
  ['a tick of 2', [1, 2, 3], [1, -2, 3], false],
])('when %s goes, %j becomes %j, and a press waits: %p', async (_, before, after, waits) => {
  const answers = [before, after].map((ids) => ids.map((id) => ({ id })));
  let reload = async () => {};
  function List() {
    ({ reload } = useList(async () => answers.shift()));
    return null;
  }
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="list" component={List} />
      </Stack.Navigator>
      <PressShield />
    </NavigationContainer>,
  );
  await act(async () => {});
  // The first answer moves nothing, as no rows stood before it.
  expect(screen.queryByTestId('shield')).toBeNull();
  await act(() => reload());
  expect(screen.queryByTestId('shield') !== null).toBe(waits);
});
