import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { daysFields } from '@/patterns/forms/daysFields';
import { AskRow } from '@/patterns/forms/filter';

export type Days = { fromDate?: Date; toDate?: Date };

type Props = { form: UseFormReturn<Days>; onAsk: (days: Days) => void };

/** The days of a list, with the arrow that loads it. */
export function DaysFilter({ form, onAsk }: Props) {
  const fromDate = useWatch({ control: form.control, name: 'fromDate' });
  return (
    <View style={styles.filter}>
      <AskRow form={form} fields={[daysFields({ fromDate })]} onAsk={onAsk} />
    </View>
  );
}

const styles = StyleSheet.create({ filter: { paddingVertical: 10 } });
