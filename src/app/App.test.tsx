/*
 * Opens the app on a screen with an app bar, then moves the same running app to "Login", and reads
 * the status bar's style after each.
 */
import { act, screen } from '@testing-library/react-native';
import { openApp, see } from '@testing/app';
import { StatusBar } from 'react-native';
import { NavigationService } from '@/session/NavigationService';

/** Of several, the one that was drawn last counts. */
const statusIcons = () => screen.UNSAFE_getAllByType(StatusBar).at(-1)?.props.barStyle as string;

test('the status icons are white only over an app bar', async () => {
  await openApp({ as: 'rahim', at: ['ChangePasswordMainIndex'] });
  expect(statusIcons()).toBe('light-content');
  // Without `act` the new screen might not be drawn yet when it is looked for.
  await act(async () => NavigationService.navigate('Login', {}));
  await see('LOG IN');
  expect(statusIcons()).toBe('dark-content');
});
