import type { FieldValues } from 'react-hook-form';
import { View } from 'react-native';
import { DateDialogBox } from '@/platform/dateDialog';
import { pickerTime } from '../format/dates';
import { FieldLabel, FieldMessage, fieldStyles, PickedValue } from './fieldParts';
import { useField, type FieldProps } from './useField';

/**
 * A time of day. The form gets a text such as "3:30 PM".
 * A journey fills the field with "15:30"; a screen test fires 'pick' on it with the same text.
 */
export function CustomTimePickerNew<Form extends FieldValues>(props: FieldProps<Form, string>) {
  const { value, write, message, isMissing } = useField(props);
  const text = typeof value === 'string' ? value : '';

  return (
    <View>
      <DateDialogBox
        mode="time"
        onPick={(time) => write(pickerTime(time))}
        label={props.label}
        valueText={text}
        style={[fieldStyles.picker, fieldStyles.line, isMissing && fieldStyles.missing]}
      >
        <FieldLabel label={props.label} />
        <PickedValue text={text} icon={{ name: 'clock-outline' }} />
      </DateDialogBox>
      {isMissing && <FieldMessage text={message} lines={1} />}
    </View>
  );
}
