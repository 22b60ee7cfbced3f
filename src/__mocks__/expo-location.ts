// The phone of `testing/phone.ts`: its `allows`, `position` and `moveTo` are played here.
import { phone } from '@testing/phone';

export const Accuracy = { High: 4 };

/**
 * Read afresh at each call, so a test can change `allows` midway. Any value but 'nothing' and
 * 'everything' means granted, but only coarse.
 */
const standing = () => ({
  status: phone.allows === 'nothing' ? 'denied' : 'granted',
  granted: phone.allows !== 'nothing',
  canAskAgain: false,
  android: { accuracy: phone.allows === 'everything' ? 'fine' : 'coarse' },
});

export const getForegroundPermissionsAsync = async () => standing();
export const requestForegroundPermissionsAsync = async () => standing();

export async function getCurrentPositionAsync({ mayShowUserSettingsDialog = true }) {
  if (phone.position) return { coords: phone.position };
  // Counts the times a user would have seen the dialog. The call fails either way, as there is
  // still no position.
  if (mayShowUserSettingsDialog) phone.askedToSwitchOn += 1;
  throw new Error('No fix');
}

export async function watchPositionAsync(
  _options: object,
  onReading: (reading: object) => void,
  onError: () => void,
) {
  // Nothing is reported on subscribing: a reading or an error comes only when something calls this
  // watch.
  const watch = () => (phone.position ? onReading({ coords: phone.position }) : onError());
  phone.watches.add(watch);
  return { remove: () => phone.watches.delete(watch) };
}
