/*
 * Runs `asking` on a fixed standing and calls the result twice before either call has answered, to
 * show that both share one rationale and one request.
 */
import { Alert } from 'react-native';
import { asking } from './permission';

const NEVER_ASKED = { status: 'undetermined', granted: false, canAskAgain: true };
/**
 * `canAskAgain` stays true: without it the rationale would be skipped.
 */
const REFUSED = { ...NEVER_ASKED, status: 'denied' };
const GRANTED = { status: 'granted', granted: true, canAskAgain: true };

test.each([
  [GRANTED, undefined, true, 0],
  [NEVER_ASKED, undefined, true, 1],
  [REFUSED, 'OK', true, 1],
  [REFUSED, 'Ask Me Later', false, 0],
])(
  'standing at %j and pressing %p, two who ask at once get %p',
  async (standing, pressed, answer, requests) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear();
    // Presses the button while `Alert.alert` is still running.
    alert.mockImplementation((_title, _text, buttons) =>
      buttons?.find(({ text }) => text === pressed)?.onPress?.(),
    );
    // The system grants every request here, so a `false` can come only from the rationale.
    const request = jest.fn(async () => GRANTED);
    const ask = asking({ get: async () => standing, request });
    const rationale = { title: 'Why', message: 'Because' };

    expect(await Promise.all([ask(rationale), ask(rationale)])).toEqual([answer, answer]);
    expect(request).toHaveBeenCalledTimes(requests);
    expect(alert).toHaveBeenCalledTimes(pressed ? 1 : 0);
  },
);
