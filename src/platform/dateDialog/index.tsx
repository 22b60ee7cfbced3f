import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable } from 'react-native';
import { clock } from '../clock';
import type { DateDialogProps } from './types';

const two = (number: number) => String(number).padStart(2, '0');
const localNoon = (day?: string) => (day ? new Date(`${day}T12:00:00`) : undefined);

const asText = {
  date: (at: Date) => `${at.getFullYear()}-${two(at.getMonth() + 1)}-${two(at.getDate())}`,
  time: (at: Date) => `${two(at.getHours())}:${two(at.getMinutes())}`,
};

/** A box that opens the phone's own date or time dialog when it is pressed. */
export function DateDialogBox(props: DateDialogProps) {
  const { mode, day, min, max, onPick, label, valueText, ...box } = props;

  // The dialog runs in the phone's zone: in any other, Android greys out the wrong days.
  const open = () =>
    DateTimePickerAndroid.open({
      mode,
      value: localNoon(day) ?? clock.now(),
      minimumDate: localNoon(min),
      maximumDate: localNoon(max),
      onValueChange: (_, picked) => onPick(asText[mode](picked)),
    });

  return (
    <Pressable
      {...box}
      role="button"
      aria-label={label}
      aria-valuetext={valueText}
      onPress={open}
    />
  );
}
