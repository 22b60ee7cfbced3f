/*
 * Checks what the Android date dialog is opened with, and which text comes out of the moment
 * picked in it. No real dialog is answered: the helper presses the box, then calls the handler
 * that `open` was given.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateDialogBox } from './index';
import type { DateDialogProps } from './types';

/** Opens the dialog and answers it with a local time. */
function pickDay(at: string, props: Omit<DateDialogProps, 'onPick' | 'children'>) {
  const onPick = jest.fn();
  render(
    <DateDialogBox {...props} onPick={onPick}>
      {null}
    </DateDialogBox>,
  );
  fireEvent.press(screen.getByRole('button'));
  // `open` has to be a mock before the press: a spy first made here would have no last call.
  const [dialog] = jest.spyOn(DateTimePickerAndroid, 'open').mock.lastCall!;
  dialog.onValueChange?.({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, new Date(at));
  return { ...dialog, onPick };
}

test('the date dialog opens on the given day, within its bounds, and answers the day on view', () => {
  const days = { day: '2026-03-04', min: '2026-03-02', max: '2026-03-31' };
  // Two in the morning tells local days from UTC ones: three hours east of UTC, the UTC day is
  // still the 4th.
  const { value, minimumDate, maximumDate, onPick } = pickDay('2026-03-05T02:00:00', {
    mode: 'date',
    ...days,
  });
  expect([value, minimumDate, maximumDate].map((day) => day?.getDate())).toEqual([4, 2, 31]);
  expect(onPick).toHaveBeenCalledWith('2026-03-05');
});

test('the time dialog opens on the present', () => {
  const { value, onPick } = pickDay('2026-03-05T09:05:00', { mode: 'time' });
  expect(Date.now() - value.getTime()).toBeLessThan(10000);
  expect(onPick).toHaveBeenCalledWith('09:05');
});
