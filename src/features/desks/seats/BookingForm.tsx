/*
 * Asks for the day and hours of a booking and shows what they will cost before "Book" is pressed.
 * The form object belongs to the screen, so what is typed outlives this component when it moves
 * under another desk. `Preview` follows the fields as they change, while `onBook` gets the hours
 * once the required ones are filled.
 */
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { _todayDate, timeFormater } from '@/ui/format/dates';
import { plain } from '@/ui/format/fallbacks';
import type { DeskHours } from '../operations';
import { costOf, minutesBetween, momentOf } from '../times';

/**
 * A function, so that each reset takes the current day and not the day on which the app was
 * started.
 */
export const blankHours = (): DeskHours => ({
  bookDate: _todayDate(),
  fromTime: '',
  toTime: '',
});

type Props = {
  form: UseFormReturn<DeskHours>;
  ratePerHour: unknown;
  disabled: boolean;
  onBook: (hours: DeskHours) => void;
};

export const BookingForm = ({ form, ratePerHour, disabled, onBook }: Props) => (
  <View style={styles.form}>
    <Fields
      form={form}
      fields={[
        { name: 'bookDate', as: 'date', label: 'Book Date', required: true },
        [
          { name: 'fromTime', as: 'time', label: 'From Time', required: true },
          { name: 'toTime', as: 'time', label: 'To Time', required: true },
        ],
      ]}
    />
    <View style={styles.preview}>
      <Preview form={form} ratePerHour={ratePerHour} />
    </View>
    <CustomButtonNew
      btnText="Book"
      disabled={disabled}
      onBtnPress={() => void form.handleSubmit((hours) => onBook(hours))()}
    />
  </View>
);

/**
 * A component of its own, so that a changed field redraws this line and not the whole form.
 */
function Preview({ form, ratePerHour }: Pick<Props, 'form' | 'ratePerHour'>) {
  const [day, from, to] = useWatch({
    control: form.control,
    name: ['bookDate', 'fromTime', 'toTime'],
  });
  // Without both times or a rate there is nothing to reckon, and the line stays empty.
  if (!from || !to || plain(ratePerHour) === '') return null;
  // At 50 an hour, 15:30 to 17:00 gives 90 minutes and "75.00".
  const [start, end] = [from, to].map((time) => momentOf(timeFormater(time), day));
  const minutes = minutesBetween(start, end);
  return (
    <CustomTextNew
      text={`Rate will be ${costOf(minutes, ratePerHour)} for ${minutes} minutes.`}
      txtWeight="500"
      lineHight={20}
    />
  );
}

const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 8 },
  // Its room is there from the start, or "Book" would move away from under the thumb.
  preview: { minHeight: 20 },
});
