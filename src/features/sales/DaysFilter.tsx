import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { daysFields } from '@/patterns/forms/daysFields';
import { AskRow } from '@/patterns/forms/filter';
import { useShownWhole } from '@/patterns/lists/whole';

export type Days = { fromDate?: Date; toDate?: Date };

type Props = { form: UseFormReturn<Days>; onAsk: (days: Days) => void };

/** The days of a list, with the arrow that loads it. A new entry without an answer is shown by its own day. */
export function DaysFilter({ form, onAsk }: Props) {
  const fromDate = useWatch({ control: form.control, name: 'fromDate' });
  useShownWhole((day) => {
    if (!(day instanceof Date)) return;
    const days = { fromDate: day, toDate: day };
    form.reset(days);
    onAsk(days);
  });
  return (
    <View style={styles.filter}>
      <AskRow form={form} fields={[daysFields({ fromDate })]} onAsk={onAsk} />
    </View>
  );
}

const styles = StyleSheet.create({ filter: { paddingVertical: 10 } });
