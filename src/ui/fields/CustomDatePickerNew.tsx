import type { FieldValues } from 'react-hook-form';
import { View } from 'react-native';
import { DateDialogBox } from '@/platform/dateDialog';
import { dateFormater, pickedDay, type DateInput } from '../format/dates';
import { dateOr } from '../format/fallbacks';
import { COLORS } from '../theme';
import { FieldLabel, FieldMessage, fieldStyles, PickedValue } from './fieldParts';
import { useField, type FieldProps } from './useField';

type Props<Form extends FieldValues> = FieldProps<Form, Date> & {
  placholder?: string;
  isImportant?: boolean;
  isDisable?: boolean;
  minimumDate?: DateInput;
  maximumDate?: DateInput;
};

const calendar = { name: 'calendar-outline', size: 23, color: COLORS.graySubText };

/**
 * A day. The form gets midnight UTC of it, so that its ISO text names that day in every zone.
 * A journey fills the field with "2026-03-05"; a screen test fires 'pick' on it with the same text.
 */
export function CustomDatePickerNew<Form extends FieldValues>(props: Props<Form>) {
  const { label, placholder, isImportant, isDisable, minimumDate, maximumDate } = props;
  const { value, write, message, isMissing } = useField(props);
  const date = value as DateInput;
  const text = dateOr(date, '');

  return (
    <View>
      <DateDialogBox
        mode="date"
        day={dateFormater(date)}
        min={dateFormater(minimumDate) || '1900-02-01'}
        max={dateFormater(maximumDate) || '4050-02-01'}
        onPick={(day) => write(pickedDay(day))}
        disabled={isDisable}
        label={label ?? placholder}
        valueText={text}
        style={[fieldStyles.picker, fieldStyles.line, isMissing && fieldStyles.missing]}
      >
        <FieldLabel label={label} isImportant={isImportant} />
        <PickedValue
          text={text}
          placeholder={placholder}
          icon={calendar}
          textFirst={text !== ''}
          disabled={isDisable}
        />
      </DateDialogBox>
      {isMissing && <FieldMessage text={message} lines={1} />}
    </View>
  );
}
